/*
 * Finding a store: from a typed place, the phone's position or a known address to the stores that
 * serve it, and from a store's card to an order. The screen is `screens/ModalStoreSelection`.
 */

// ---- The search, whole and step by step
export { gatherStores, measureStores } from './findStores';

// ---- A store that was found, with the ways to order there
export { StoreCard } from './components/StoreCard';
