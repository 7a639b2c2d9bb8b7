// ---- Flexible pages
export const flexibleComponentsTypes = {
  COUPON_LIST: 'fctPageModuleCouponList',
  FLEXIBLE_TOUT: 'fctPageModuleFlexibleTout',
} as const;
export const flexibleComponentElements = {
  PICTOGRAM: 'fctModuleComponentPictogram',
  HEADLINE: 'fctModuleComponentHeadline',
  CTA: 'fctModuleComponentCta',
  CTA_LIST: 'fctModuleComponentCtaList',
  TEXT: 'fctModuleComponentText',
} as const;
export const CONTENT_DESCRIPTION = 'Content Description';
export const flexibleLayoutType = {
  LIST: 'List',
  HORIZONTAL: 'Horizontal',
  SINGLE: 'Single',
} as const;
export const templateColors = {
  black: 'Brand Black',
  dark: 'Dark',
  gray: 'Warm Gray',
  light: 'Light',
  red: 'Primary Red',
  white: 'White',
} as const;

// ---- Marketing cards, offers and promotions
export const BRAZE_CONTENT_CARDS_LOCATION = { MENU: 'MENU', CART: 'CART' } as const;
export const contentCardFilterType = {
  COUPON: 'coupon',
  HOME_PAGE: 'home',
  PLP: 'plp',
  CART: 'cart',
} as const;
export const offerDealTabs = {
  offlineCoupon: 'offlineCoupon',
  onlineOrdering: 'onlineOrdering',
  redemptionHub: 'redemptionHub',
} as const;

// ---- Forms that come from the CMS
/** The tab that lets the customer type a name for the address. */
export const OTHER = 'Other';
