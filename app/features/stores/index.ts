/*
 * Stores: which are near, whether they are open, what they offer, and the order that a customer is
 * setting up at one of them. The state stands in `storesReducer` and `allStoresReducer`.
 */

// ---- What can happen
export * from './actions';
export * from './screenActions';

// ---- Records of stores
export {
  filterValidStoresWithSummary,
  firstOfEach,
  getStoreId,
  isSameStore,
} from './rules/storeRecords';
export { deliversTo, isInArea } from './rules/deliveryArea';
export { nameOf, ofApp } from './rules/storePage';
export { refusesStores } from './rules/statusAnswers';
export { getStoresWithEventFutureSchedule, validStoresWithSummary } from './rules/specialEvent';
export { getStreetAddress, statusRequestFor } from './statusRequest';

// Errors that keep a customer from a store or a time
export * from './errorMessages';
export { ErrorMessage } from './components/ErrorMessage';

// ---- Hours and status, on the store's own clock
export { getCloseTime, getOpenTime } from './rules/hours';
export type { PopupTimings } from './rules/closingTimes';
export { getPopupTimings } from './popupTimings';
export {
  isByCourier,
  isPastLastOrder,
  isServing,
  momentOfOrder,
  takesOrdersNow,
} from './lastOrder';
export { onlineOrderUnavailable } from './rules/openState';
export { getIsOpenToday, getOpenLater } from './openLater';

// ---- From a store to an order
export { fulfillmentOf } from './rules/basketContext';
export { getCatalogName, getOrderMode } from './rules/orderContext';
export {
  basketErrorCallback,
  browseMenu,
  logLocalisationFinish,
  openReorder,
  orderNowAu,
  scheduleOrderNavigation,
} from './startOrder';
export { mapOnPress } from './links';

// ---- Parts of a store's card; the gallery at "/stores" shows them together
export { AmenityIcons } from './components/AmenityIcons';
export { FavouriteHeart } from './components/FavouriteHeart';
export { StoreAddress } from './components/StoreAddress';
export { ScheduleOrderButton, StoreCardButton } from './components/StoreCardButtons';
export { DirectionsLink, MoreInfoLink } from './components/StoreLink';
export { AvailableServices, UnavailableServices } from './components/StoreServices';
export { StoreStatus, StoreStatusRow } from './components/StoreStatus';
export { TradingHours } from './components/TradingHours';
