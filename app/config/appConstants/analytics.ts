export const LOC_GUEST = 'lo-guest';
export const LOC_MEMBER = 'lo-member';
/** For a user without a store: written before one of the two above, with a blank between. */
export const NonLocalised = 'non';

export const CRM_OFFER = 'CRM OFFER';
export const MAP_VIEW = 'Map View';
export const LIST_VIEW = 'List View';
export const MANUAL = 'manual';
export const AUTO = 'auto';
export const CHANGE = 'Change';
export const KEEPIT = 'Keep It';
export const CART = 'cart';
export const CART_PAGE = 'cart page';
export const POPUP = 'popup';
export const UPSIZE_SELECTED_AND_CUSTOMIZED = 'upsize_selected_and_customized';
export const UPSIZE_SELECTED = 'upsize_selected';
export const PRODUCT_CUSTOMIZED = 'product_customized';

export const OFFLINE_COUPON_ANALYTICS = {
  APPLIED: 'offline_coupon_applied',
  REMOVED: 'offline_coupon_removed',
} as const;

/** Flags as texts: in events, in storage and in queries. */
export const boolTrue = 'true';
export const boolFalse = 'false';
