/*
 * The menu's screen on the Order tab. Others open it by its route, with the parameters of
 * `ListingParams`; the card that it draws belongs to `features/product`.
 */
export * from './actions';
export { askForUIFlags } from './contentRequests';
export { hasExpired } from './steps/followLink';
export { keepWish } from './steps/keepWish';
export { selectOrderKey } from './selectors';
