// ---- Deep links and redirects
export const INTERNAL_DEEPLINK_URL = 'vyn://';
export const SLASH = '/';
export const DOUBLE_SLASH = '//';
export const redirectUri = 'vyn://api/ui/home';
export const homeRedirectUri = 'vyn://app/ui/home';
export const appRedirectUri = 'vyn://app';

// ---- Parts of a link that tell where it leads
export const ORDER_TYPE_EVENT = 'ordertype=event';
export const DELIVERY_MENU_URL = '/delivery-menu';
export const ACCOUNT_URL = 'account';
export const FOOD_DONATION_URL = '/food-donation';
export const FOOD_DONATION = 'Food Donation';
export const ORDER_TRACKING = 'order-tracking';
export const SIGNUP = 'signup';
export const PROMOS = 'promos-rewards';
export const MENU = 'menu';
export const FINDSTORE = 'find-store';

// ---- Web pages
export const COMMUNICATION_PREFERENCE = 'communication-preferences';
export const MOBILE_ANDROID = 'mobile-android';
export const MOBILE_IOS = 'mobile-ios';
export const LOAD_NO_CACHE = 'LOAD_NO_CACHE';
/** Where the CMS answers with unpublished content. */
export const CONTENTFUL_PREVIEW_HOST = 'preview.contentful.com';

// ---- Query of the gift-card purchase page
export const IS_LOGGED_IN_USER = 'isLoggedInUser';
export const CUSTOMER_NAME = 'customerName';
export const CUSTOMER_EMAIL = 'customerEmail';
export const CUSTOMER_ID = 'id';
export const CUSTOMER_LAST_NAME = 'lastName';
export const CUSTOMER_PHONE = 'phone';
