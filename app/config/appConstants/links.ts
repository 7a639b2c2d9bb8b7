// ---- Deep links and redirects
export const redirectUri = 'vyn://api/ui/home';
export const homeRedirectUri = 'vyn://app/ui/home';

// ---- Parts of a link that tell where it leads
export const DELIVERY_MENU_URL = '/delivery-menu';
export const FOOD_DONATION_URL = '/food-donation';
export const FOOD_DONATION = 'Food Donation';

// ---- Web pages
export const COMMUNICATION_PREFERENCE = 'communication-preferences';
export const MOBILE_ANDROID = 'mobile-android';
export const MOBILE_IOS = 'mobile-ios';
/** Where the CMS answers with unpublished content. */
export const CONTENTFUL_PREVIEW_HOST = 'preview.contentful.com';
