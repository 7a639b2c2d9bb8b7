/*
 * Describes Thailand by its differences from the common record, plus the fields that a country
 * must give itself. Order matters around the spread of expressionsWith: it receives the Thai
 * character ranges, and the two name fields after it replace anything it returns under those
 * names. Several settings have to change together. The states in partnerDeliveryStates are listed
 * by the word found under deliveryOrderStatusKeyApi, and dine-in stands both in allowedServices
 * and in its own switch. Phone numbers have 10 digits in length, masks and expression alike:
 * 0812345678 passes, 0212345678 does not. With a conversion factor of 100, an amount of 12350 is
 * 123.50 baht.
 */
import { partnerDeliveryStates } from '@/config/tenants/deliveryStates';
import { expressionsWith } from '@/config/tenants/expressions';
import { clock24 } from '@/config/tenants/formats';
import { validateNameRegex } from '@/config/tenants/names';
import type { CountryDefinition } from '@/config/tenants/types';

/**
 * Five digits, the first not zero: 10110 passes, 01011 fails on its first digit, and 1011 and
 * 101100 fail on length because both ends are anchored. A space before or after the digits fails
 * as well. The address form and personal information share this one object, which works because it
 * has no g flag: test keeps no position from one call to the next. The two postalCodeLength
 * settings of 5 further down repeat the length, so whoever admits longer codes here has to raise
 * them too, or a valid code exceeds the limit of its field.
 */
const postalCode = /^[1-9]\d{4}$/;

/** Thailand: cards and QR codes of KBank, the TrueMoney wallet, Thai and English. */
export const thailand: CountryDefinition = {
  countryCode: ['th'],
  countryCodeNumeric: '764',

  currencySymbol: '฿',
  rupeeIcon: '฿',
  currencyShortName: 'THB',
  currencyFormat: 'th-TH',
  currencyConversionFactor: 100,

  basic: {
    allowedLanguages: [
      { key: 'th-TH', value: 'ไทย', short_value: 'TH', googleSearchLanguage: 'th' },
      { key: 'en-US', value: 'English', short_value: 'EN', googleSearchLanguage: 'en' },
    ],
    defaultLanguage: { key: 'th-TH', value: 'ไทย', short_value: 'TH' },
    allowedServices: ['pickup', 'delivery', 'dine-in'],
    displayAddressInSelectedLang: true,
  },
  allowXLanguage: true,
  isDineInDispositionOptionEnabled: true,
  dineInAsapCheck: true,

  ...clock24,
  promoDateFormat: 'DD/MM/YYYY',
  pastOrderDateformat: 'D MMM YYYY',
  postOrderDateformat: 'D MMM YYYY',
  startDateFormat: 'D MMM',
  reOrderCardDateFormat: 'dddd D MMM',
  cateringMonthDateFormat: 'D MMMM',

  addressPostalCodeRegex: postalCode,
  ...expressionsWith('\\u0E01-\\u0E3A\\u0E3F-\\u0E4D\\u0E50-\\u0E59'),
  firstNameRegex: validateNameRegex,
  nameRegexAU: validateNameRegex,

  analyticsProviders: { web: ['GTM'], mobile: ['GA4', 'Braze'] },
  defaultAnalyticsProviders: { web: ['GTM'], mobile: ['GA4', 'Braze'] },
  analyticsUniqueIdentifier: 'PHONE_NUMBER',
  isFullstoryEnabled: false,

  genericMenuName: 'VynThailandMenu-Generic',
  kilojoule: 'kcal',
  showPer100gTab: false,
  shouldCalculateEstimatedDeliveryTime: true,

  addLineIdInSignInAPI: true,

  defaultLocation: { lat: 13.75, lng: 100.5 },
  // Addresses along side streets are hard to write down: customers put a pin on the map.
  pinLocationEnabledOnMyAddress: true,
  isCurrentLocationPressEnabled: true,
  useLatLngForReverseGeocode: true,
  savedAddressPage: { shouldCheckDisposition: true },
  deliveryAddressMapping: {
    pinCode: 'postal_code',
    country: 'country',
    state: 'administrative_area_level_1',
    city: 'locality|administrative_area_level_2|sublocality_level_1',
    addressLine1Prepend: 'street_number',
    addressLine1: 'premise+route',
    addressLine1Alt: 'sublocality+administrative_area_level_2',
    addressLine2: 'sublocality_level_2|sublocality_level_1',
  },

  deliveryOrderStatusKeyApi: 'deliveryDetails.riderStatus',
  deliveryProgressBar: 5,
  deliveryOrderStatus: partnerDeliveryStates,

  componentOptions: {
    phoneNumberConstants: {
      phoneNumberMinLength: 10,
      phoneNumberMaxLength: 12,
      phoneNumberDigit11: 11,
      phoneNumberDigit6: 0,
      phoneNumberDigit0: '6',
      phoneNumberDigit91: '66',
    },
    accountSettings: { phoneNumberMask: '[000]-[000]-[0000]' },
    checkout: {
      enableGuestOtpCheckout: true,
      phoneNumberLength: 10,
      phoneNumberMask: '[000]-[000]-[0000]',
      phoneNumberRegExp: /^0[689]\d{8}$/,
    },
    payment: {
      paymentProvider: 'thailandPayments',
      showSavedCardView: true,
    },
    homePage: { enableGuestOrderTracking: true, greeting: { showMrMiss: true } },

    more: { showMorePageUIV2Changes: true },
    pdp: { enableDefaultModifierCalculation: true, showSelectPieces: true },
    cartPage: {
      addVynFoodDonation: true,
      validateRemoveCoupon: true,
      showErrorMessageForUnavailableItems: true,
    },

    coupons: { showOnlineCouponsNonLocalizedUsers: true },

    app: {
      home: { callFetchMenu: true },
      coupons: { showLongDescription: true },
      global: { enableTrackOrderForDITA: true },
      checkout: {
        countrycode: '66',
        showContactInfo: false,
        enablePersonalInfoEditCheckout: true,
        showCloseModalAndCloseSoonModal: true,
        defaultDeliveryPartner: 'vyn',
        showTimeSlot: true,
        showTableNumber: true,
        displayTableField: true,
      },
      account: { showMyPaymentMethods: true },
      accountSettings: { postalCodeLength: 5, postalCodeRegEx: postalCode },
      address: { postalCodeLength: 5 },
      more: { showSubHeadersInMiddle: true, activeSocialIconsWrapping: true },
      disposition: { showDispositionTimeView: true, showDeliveryFee: true },
      scheduledDelivery: {
        allowScheduleOrderForDispositions: ['pickup', 'delivery'],
        displayASAPForDelivery: true,
      },
      storeSearch: {
        showMapAutomaticLocalization: true,
        showMapOnChangeAddress: true,
        showConfirmCtaForMap: true,
        moveMarkerOnMapScroll: true,
        showPlacePinHint: true,
      },
      plp: { showCategoryLocalTitle: true },
    },
  },
};
