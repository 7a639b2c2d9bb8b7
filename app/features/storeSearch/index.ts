/*
 * Finding a store: from a typed place, the phone's position or a known address to the stores that
 * serve it, and from a store's card to an order. The screen is `screens/ModalStoreSelection`.
 */

// ---- The search, whole and step by step
export { findStores, gatherStores, measureStores, type StoreQuestion } from './findStores';
export {
  checkIfStoreIsOpen,
  chooseStores,
  type Found,
  listable,
  withinDrive,
} from './rules/eligibility';

export { StoreCard } from './components/StoreCard';
export type { SearchParams } from './rules/opening';
