/**
 * Fixed words exported by name, so that modules which send or compare them spell them alike; the
 * strings themselves are the contract.
 */
export const LOC_GUEST = 'lo-guest';
export const LOC_MEMBER = 'lo-member';

export const CART_PAGE = 'cart page';
export const POPUP = 'popup';
export const UPSIZE_SELECTED_AND_CUSTOMIZED = 'upsize_selected_and_customized';
export const UPSIZE_SELECTED = 'upsize_selected';
export const PRODUCT_CUSTOMIZED = 'product_customized';

export const OFFLINE_COUPON_ANALYTICS = {
  APPLIED: 'offline_coupon_applied',
  REMOVED: 'offline_coupon_removed',
} as const;
