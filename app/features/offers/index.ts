/*
 * Deals for online orders, coupons for the counter, and the pages of the rewards programme. The
 * online list stands in `cartReducer`, the counter's coupons in `offlineCouponsReducer`.
 */

export { OnboardingComponent } from './info/OnboardingComponent';
export { OfferDealComponent } from './list/OfferDealComponent';
export { PromosComponent } from './screens/PromosComponent';
