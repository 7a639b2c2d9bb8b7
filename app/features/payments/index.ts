/* Paying: the section at the end of the checkout, and the one step that pays through any gateway. */

export { payOrder } from './pay/payOrder';
export type { Handover, WayOfPaying } from './rules/way';
export { PaymentSection } from './section/PaymentSection';
export { WalletWait } from './components/WalletWait';
export { chooseTender } from './tenders/chooseTender';

// ---- How tenders present themselves
export { useTenders } from './tenders/useTenders';
export { resetPurchaseAction } from './actions';
