export * from './actions';
export * from './screenActions';

export { getPayload } from './rules/basketContext';
export { validStoresWithSummary } from './rules/specialEvent';
export {
  filterValidStoresWithSummary,
  firstOfEach,
  getStoreId,
  isSameStore,
} from './rules/storeRecords';
