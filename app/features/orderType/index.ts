/*
 * How and when: the order type, the time, and the bar that shows them. It has no slice of its own:
 * what it settles stands in the basket and in the order context of `storesReducer`.
 */

// ---- The one step from a choice to an order, and the ways on and back
export {
  betweenOrders,
  clearCart,
  type Confirmed,
  confirmOrder,
  isNewestOrder,
  noteAddress,
  type OrderWanted,
  retimeOrder,
} from './confirmOrder';
export { deeplinkNavigationPDP, goOnToMenu } from './goOnToMenu';
export { changeYourOrder, storeNow } from './changeOrder';
export { selectTimeInForce, timeAt } from './timeInForce';
export { findAVynNavigation, openPickupSearch } from './findAVyn';
export { logOrderStart } from './analytics';

// ---- Rules
export { ASAP, fulfillmentFor, type TimeChoice } from './rules/timeChoice';
export { addressForBasket, courierAddress } from './rules/address';
export type { OrderDraft } from './rules/scheduleParams';
export { getChangeCTA } from './rules/changeLinks';
export { getStoreName } from './rules/placeTexts';

// ---- Bars, pickers and prompts
export { CartClearancePrompt } from './components/CartClearancePrompt';
export { DeliveryFee } from './components/DeliveryFee';
export {
  getDispositionComponent,
  getDispositionModuleHeader,
  START_ORDER_BLOCK,
} from './components/getDispositionComponent';
export { LocalDispositionStarter, OrdersUnderWay } from './components/LocalDispositionStarter';
export { LocationDispositionStarter, openDisposition } from './components/StartBars';
export { MessageRow, WarningRow } from './components/ScheduleRows';

// ---- The schedule screen, for quick reorder to fill
export { ScheduleDeliveryComponent } from './screens/ScheduleDeliveryComponent';

// ---- Events; both draw nothing for another order
export { EventTimeSelector } from './event/EventTimeSelector';
export { MagicButtonComponent } from './event/MagicButtonComponent';
