/** Keys of the device's key-value storage. */
export const asyncStorageKeys = {
  DEFAULT_LANGUAGE: 'defaultLanguage',
  SELECTED_PLACE: 'selectedPlace',
  TOTAL_SUCCESSFUL_ORDER: 'totalSuccessfulOrder',
  LAST_NATIVE_RATING_CALLED: 'lastNativeRatingCalled',
  APP_CLOSED_AT_MILLIS: 'appClosedAtMilliseconds',
  DYNAMIC_MENU_TIMER: 'dynamicMenuTimer',
  SELECTED_SAVED_STORE: 'selectedSavedStore',
  IS_SAVED_STORE: 'isSavedStore',
  LAST_ATTEMPT_DATE: 'lastAttemptDate',
  ATTEMPTS_COUNT_FOR_VYN_CARD: 'atteptsCountForVYNCard',
  ENV: 'ENV',
  FIXED_RANDOM_NUMBER: 'fixedRandomNumber',
  UBER_ADDRESS_CUSTOM_PROPERTIES: 'uberAddressCustomProperties',
  ORDER_IN_PAYMENT: 'orderInPayment',
  GIFT_CARDS_IN_PAYMENT: 'giftCardsInPayment',
  BASKET_CHANGE_ON_ITS_WAY: 'basketChangeOnItsWay',
  MEMBER_CHANGE_ON_ITS_WAY: 'memberChangeOnItsWay',
  OWN_ORDERS: 'ownOrders',
  LAST_COMPLETED_ORDER: 'last_completed_order',
  GUEST_ORDERS: 'guest_orders',
  STREET_NUMBER: 'streetNumber',
  UTENSIL_QUANTITIES: 'utensil_quantities',
  UTENSIL_SWITCH: 'utensil-switch',
  GLOBAL_QUEUE_TOKEN: 'globalQueueToken',
  GLOBAL_QUEUE_TOKEN_EXPIRES_AT: 'globalQueueTokenExpiresAt',
  CHECKOUT_QUEUE_TOKEN: 'checkoutQueueToken',
  CHECKOUT_QUEUE_TOKEN_EXPIRES_AT: 'checkoutQueueTokenExpiresAt',

  // The app stores nothing under these.
  LOCALE: 'locale',
  FALLBACK_LANGUAGE: 'fallbackLanguage',
  PHONEPE_ANDROID_PACKAGE_SIGNATURE: 'phonepeAndroidPackageSignature',
} as const;

/** Two more keys, stored under directly. */
export const ITEMUPDATED = 'itemupdated';
/**
 * It stands outside `asyncStorageKeys`, so code that goes through that record, or a type derived
 * from it, does not meet this key. The string is what the value lies under on a device: after a
 * change to its spelling, an updated app would no longer find what an earlier one had stored. Case
 * counts as well, and this key is in capitals while its neighbour is in small letters.
 */
export const VYN_DONATION_ITEM = 'VYN_DONATION_ITEM';
