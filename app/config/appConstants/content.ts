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
export const RED = 'Red';
export const MEDIA_TYPES = {
  image: 'image',
  video: 'video',
  svg: 'svg',
  png: 'png',
  gif: 'gif',
} as const;

// ---- Marketing cards, offers and promotions
export const BRAZE_CONTENT_CARDS_LOCATION = { MENU: 'MENU', CART: 'CART' } as const;
export const BRAZE_CONTENT_CARDS_TYPE = { BANNER: 'ImageOnly' } as const;
export const contentCardFilterType = {
  COUPON: 'coupon',
  HOME_PAGE: 'home',
  PLP: 'plp',
  CART: 'cart',
} as const;
export const CustomCultureProperties = { LegalText: 'legalText' } as const;
export const offerDealTabs = {
  offlineCoupon: 'offlineCoupon',
  onlineOrdering: 'onlineOrdering',
  redemptionHub: 'redemptionHub',
} as const;
export const OFFERS_AND_DEALS = 'Offers and Deals';
export const TEXT = 'text';
export const IMAGE = 'image';
export const IMAGE_TEXT = 'image-text';

// ---- Forms that come from the CMS
export const FORM_CONTENT_TYPE = 'form';
export const CONTENT_FILTERS = 'fields.title';
export const SAVE_ADDRESS_CONTENT_NAME = 'RegisteredCheckoutSaveAddress';
export const SAVE_ADDRESS_SECTIONS = {
  nickname: 'AddressNickname',
  checkbox: 'Save Address Check',
  addressTabs: 'Address Tabs',
} as const;
/** The tab that lets the customer type a name for the address. */
export const OTHER = 'Other';
export const REFERENCE_NUMBER_CHECK = 'Store tax id';

// ---- Ids of the same tab in different countries
export const promos = 'promos';
export const promosZA = 'rewards';
