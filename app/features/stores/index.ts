export * from './actions';
export * from './screenActions';

export { FavouriteHeart } from './components/FavouriteHeart';
export { StoreStatus } from './components/StoreStatus';
export { navigateToStoreDetails } from './links';
export { getPayload } from './rules/basketContext';
export { validStoresWithSummary } from './rules/specialEvent';
export {
  filterValidStoresWithSummary,
  firstOfEach,
  getStoreId,
  isSameStore,
} from './rules/storeRecords';
export { initializeStoreCardValues } from './rules/texts';
