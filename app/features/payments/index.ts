/* Paying: the section at the end of the checkout, and the one step that pays through any gateway. */

export { payOrder } from './pay/payOrder';
export type { Handover, PaymentOutcome, PaymentSteps, WayOfPaying } from './rules/way';
export { PaymentSection } from './section/PaymentSection';
export { chooseTender } from './tenders/chooseTender';

// ---- How tenders present themselves
export { formatTenderName, PaymentTenderType, type TenderDisplay } from './tenders/content';
export { getTendersContent } from './tenders/request';
export { useTenders } from './tenders/useTenders';
export { resetPurchaseAction } from './actions';
