/*
 * Decides under which name the answer to a CMS query is stored. The fetching saga passes each
 * query to `keyOf`, and the slice builds the type of its state from `PageKey`. The selectors read
 * by those same names, so a renamed key has to change on both sides.
 */
import * as types from '@/store/actionTypes';

import type { CmsQuery } from '../entries';

export const GUEST_CHECKOUT_PAGE = 'GuestCheckOut';

/** Under which key an answer is kept, by the title (or picture kind) that the query asks for. */
const keys = {
  [types.ADD_LUMEN_THANK_YOU]: 'addLumenThankYou',
  [types.Order_Tracking]: 'orderTracking',
  [types.Gift_Card]: 'giftCardContent',
  [types.Charge]: 'freeDeliveryContent',
  [types.Charge_APP]: 'freeDeliveryContent',
  [types.Charge_WEB]: 'freeDeliveryContent',
  [types.UBER_EATS_ALERT]: 'uberTermsAndConditions',
  [types.REGISTERED_CHECKOUT_SAVE_ADDRESS]: 'registeredCheckoutSaveAddress',
  [types.OFFLINE_COUPONS_CONTENT]: 'OfflineCouponsContent',
  [GUEST_CHECKOUT_PAGE]: 'guestCheckoutForm',
  [types.UTENSILS]: 'utensils',
  [types.VYN_FOOD_DONATION]: 'foodDonation',
  [types.REWARDS_APP_IMAGES_AND_ICONS]: 'rewardsAppImagesAndIcons',
  [types.PDP_SIZE_DESCRIPTION]: 'pdpSizeDescription',
} as const;

export const RAKUTEN_TERMS_URL = '/rakuten-terms-condition';

export type PageKey = (typeof keys)[keyof typeof keys] | typeof types.ADD_LUMEN | 'rakutenTerms';

/**
 * The page field is compared first, then the address, and the title or picture kind comes last.
 */
export function keyOf(query: CmsQuery): PageKey | undefined {
  if (query[types.FIELD_PAGE] === types.ADD_LUMEN) return types.ADD_LUMEN;
  if (query[types.FIELD_PAGE] === GUEST_CHECKOUT_PAGE) return keys[GUEST_CHECKOUT_PAGE];
  if (query['fields.url'] === RAKUTEN_TERMS_URL) return 'rakutenTerms';
  // A query with neither field becomes the text "undefined", which is no key, so the result is
  // undefined.
  const title = String(query[types.FIELD_TITLE] || query[types.FIELD_ICON_AND_IMAGE_TYPE]);
  return Object.hasOwn(keys, title) ? keys[title as keyof typeof keys] : undefined;
}
