/*
 * Holds Japan's differences as one plain object, which `defineCountry` lays over the common
 * record. Nested records merge key by key, so `savedAddressPage` names one switch and keeps the
 * other from the common record, while lists such as `allowedServices` replace the common ones
 * whole. Order matters inside the object: the date formats follow `clock24` and the address and
 * name expressions follow `expressionsWith`, because each replaces a key that the spread has just
 * set. `postalCode` serves both the address and the account settings, and their length of 8 is its
 * longest form, three digits, a hyphen and four digits.
 */
import { partnerDeliveryStates } from '@/config/tenants/deliveryStates';
import { expressionsWith } from '@/config/tenants/expressions';
import { clock24 } from '@/config/tenants/formats';
import type { CountryDefinition } from '@/config/tenants/types';

// Both kana with their marks, kanji with their variants, and full-width digits and letters. Rare kanji, such
// as 𠮷, come in two halves.
const letters =
  '\\u3005\\u3041-\\u3096\\u30A1-\\u30FC\\u4E00-\\u9FFF\\uF900-\\uFAFF\\uFF10-\\uFF5A' +
  '\\uD840-\\uD87F\\uDC00-\\uDFFF';

// What Japanese keyboards write for a blank and for a hyphen.
const wideBlank = '\\u3000';
const wideHyphens = '\\u2212\\uFF0D';

// Phones fill it in with and without its hyphen.
const postalCode = /^\d{3}-?\d{4}$/;

const personName = new RegExp(`^(?=.*[a-zA-Z${letters}])[a-zA-Z${letters}${wideBlank}' -]{1,100}$`);

/** Japan: miles and point cards, addresses by prefecture, coupons for the counter. */
export const japan: CountryDefinition = {
  countryCode: ['jp'],
  countryCodeNumeric: '392',

  currencySymbol: '¥',
  rupeeIcon: '¥',
  currencyShortName: 'JPY',
  // "ja-JP" would write a wide sign, beside the amounts that carry the one above.
  currencyFormat: 'en-JP',
  // The yen has no smaller unit.
  currencyConversionFactor: 1,

  basic: {
    allowedLanguages: [
      { key: 'ja-JP', value: '日本語', short_value: 'JA', googleSearchLanguage: 'ja' },
    ],
    defaultLanguage: { key: 'ja-JP', value: '日本語', short_value: 'JA' },
    allowedServices: ['pickup', 'delivery', 'dine-in'],
    displayAddressInSelectedLang: true,
  },
  allowXLanguage: true,
  isDineInDispositionOptionEnabled: true,
  dineInAsapCheck: true,
  showCustomerPhoneNumber: true,
  ShowOrderStatusAsResponse: true,
  showBriefAddToFavouriteOrderToastMessage: true,

  ...clock24,
  dateFormat: 'YYYY/MM/DD',
  promoDateFormat: 'YYYY/MM/DD',
  pastOrderDateformat: 'YYYY/MM/DD',
  postOrderDateformat: 'YYYY/MM/DD',
  startDateFormat: 'M月D日',
  orderTrackingDateTimeFormat: 'M月D日 HH:mm',
  reOrderCardDateFormat: 'M月D日(ddd)',
  activeOrderDateFormat: 'M月D日(ddd)',
  cateringMonthDateFormat: 'M月D日',

  addressPostalCodeRegex: postalCode,
  postalCodePrefix: '〒',
  isAddressShowWithoutComma: true,
  ...expressionsWith(letters + wideBlank),
  addressRegex: new RegExp(`^[a-zA-Z${letters}${wideBlank}${wideHyphens}0-9/ .,-]{0,40}$`),
  firstNameRegex: personName,
  nameRegexAU: personName,

  analyticsProviders: { web: ['GTM'], mobile: ['GA4', 'EnhancedBraze', 'AppFlyer'] },
  defaultAnalyticsProviders: { web: ['GTM'], mobile: ['GA4', 'EnhancedBraze', 'AppFlyer'] },
  isFullstoryEnabled: false,

  genericMenuName: 'VynJapanMenu-Generic',
  kilojoule: 'kcal',
  showPer100gTab: false,

  showAllRanking: true,
  loyaltyUserPostSignIn: true,
  addLineIdInSignInAPI: true,

  defaultLocation: { lat: 35.68, lng: 139.77 },
  enableAddressLocalisation: true,
  enableDeliveryMenuOption: true,
  isUberServiceableEnabled: true,
  isCurrentLocationPressEnabled: true,
  savedAddressPage: { shouldCheckDisposition: true },
  deliveryAddressMapping: {
    pinCode: 'postal_code',
    country: 'country',
    state: 'administrative_area_level_1',
    city: 'locality|administrative_area_level_2',
    addressLine0: '',
    addressLine1: 'sublocality_level_2+sublocality_level_3+sublocality_level_4+premise',
    addressLine1Alt: 'sublocality_level_1|sublocality',
    addressLine2: 'sublocality_level_1',
  },

  deliveryOrderStatusKeyApi: 'deliveryDetails.riderStatus',
  deliveryProgressBar: 5,
  deliveryOrderStatus: partnerDeliveryStates,

  showPromiseTimeCartGuidance: true,

  componentOptions: {
    phoneNumberConstants: {
      phoneNumberMinLength: 10,
      phoneNumberMaxLength: 12,
      phoneNumberDigit11: 11,
      phoneNumberDigit6: 0,
      phoneNumberDigit0: '0',
      phoneNumberDigit91: '81',
    },
    accountSettings: {
      phoneNumberMask: '[000]-[0000]-[0000]',
      dobDateFormat: 'YYYY年M月D日',
      anniversaryDetails: { showAnniversarySection: true },
    },
    checkout: {
      enableGuestOtpCheckout: true,
      // Mobile numbers have eleven digits, others ten.
      phoneNumberLength: 11,
      phoneNumberLengthWith10: 10,
      accountPhoneNumberLimtCheck: true,
      phoneNumberMask: '[000]-[0000]-[0000]',
      phoneNumberRegExp: /^0[1-9]\d{8,9}$/,
    },
    payment: {
      paymentProvider: 'japanpayments',
      showSavedCardView: true,
      giftCardPaymentEnabled: true,
      cardValidation: { expiryMask: '[00]/[00]', expiryDateLength: 4 },
    },
    offlineCoupons: { showOfflineCoupons: true },
    coupons: { YYYYMMDDWithSlash: true, loginToDisplayCouponBannerStyle: true },
    orderHistory: { showGiftCardRefundStatus: true, showStoreRegistrationNumberNewLogic: true },
    homePage: {
      enableGuestOrderTracking: true,
      // The courtesy title follows the name.
      greeting: { showMrMiss: true, showMrMissToLeft: false },
    },
    cartPage: { showUtensilsComponent: true },

    web: { accountPage: { removeInputSpaces: true } },
    app: {
      home: { callFetchMenu: true },
      more: { showPebblemark: true },
      coupons: { showOfflineCouponAsSelectedTab: true },
      global: { useBrazeCachedContentCards: false, enableTrackOrderForDITA: true },
      checkout: {
        countrycode: '81',
        showContactInfo: false,
        showDeliveryInstructionsAndNote: true,
        showFullDateTime: true,
        defaultDeliveryPartner: 'vyn',
        showTimeSlot: true,
        showTableNumber: true,
        displayTableField: true,
        showReducedAndStandardTax: true,
        showAstreikForProduct: true,
        swapSubTotalView: true,
        showDeliveryFeeInProductSection: true,
      },
      accountSettings: { postalCodeLength: 8, postalCodeRegEx: postalCode },
      address: {
        postalCodeLength: 8,
        showPrefectureAddAddressScreen: true,
        shouldShowPrefectureSaveAddressList: true,
      },
      disposition: {
        showDispositionTimeView: true,
        showMonthAndDate: true,
        showPostalAndAddressFormating: true,
      },
      scheduledDelivery: {
        allowScheduleOrderForDispositions: ['pickup', 'delivery'],
        dateFormat: 'YYYY/MM/DD',
        displayASAPForDelivery: true,
      },
      // Customers confirm the pin on the map before stores are looked up.
      storeSearch: { showConfirmCtaForMap: true },
      pdp: { showPlusSymbol: true, showPromoImageAndPrice: true },
      plp: { showCategoryLocalTitle: true },
      orderHistory: {
        showDateAndMonth: true,
        showDeliveryOrderedDate: true,
        showPickupOrderInfo: true,
        maskCustomerPhoneInOrderSurfaces: true,
        showPickupMethodOnReceipt: true,
      },
      // Receipts name the store's tax registration.
      pickupTracking: {
        showStoreRegistrationNumber: true,
        showOrderScheduleInLeftPosition: true,
        showOrderDateTime: true,
        showOrderMode: true,
        showOrderStatus: true,
        showPickupOrDeliveryTime: true,
      },
      deliveryTracking: {
        showDeliveryRegistrationNumber: true,
        showDeliveryOrderDateTime: true,
        showDeliveryOrderMode: true,
        showDeliveryOrderStatus: true,
      },
    },
  },
};
