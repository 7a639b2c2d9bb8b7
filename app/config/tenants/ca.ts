/*
 * Supplies the settings record for Canada as plain data, built once when the module loads. The
 * constants at the top hold what several places of the record share: one postcode expression for
 * two fields, and sets of flags that the delivery states spread and then complete with a status
 * and a progress index. In such a spread the later field wins, so a state's own fields have to
 * stand after it. The name expressions come from `expressionsWith`, called with the accented
 * letters that French needs, and are spread into the record in the same way.
 */
import { expressionsWith } from '@/config/tenants/expressions';
import type { CountryDefinition } from '@/config/tenants/types';

/**
 * Takes small letters and one optional blank or hyphen: "K1A 0B1", "k1a-0b1" and "K1A0B1" pass,
 * "K1A  0B1" with two blanks does not. It is looser than `postalCodeRegexCA`, which refuses small
 * letters, the hyphen and some capitals. The longest match has seven characters, the same as the
 * `postalCodeLength` in the record, so a longer separator would need both changed. Having no
 * global flag, the one object can be shared by both fields without a position carrying over
 * between tests.
 */
const postalCode = /^[A-Za-z]\d[A-Za-z][ -]?\d[A-Za-z]\d$/;

/**
 * Base of the five states from `posCompleted` to `undelivered`; a flag changed here changes them
 * all. `delivered` and `cancel` do not spread it and list their own flags: the first leaves out
 * `showOrderDetails`, the second `showAddFav`, and neither has `showdefault`.
 */
const order = { showdefault: true, showOrderDetails: true, showAddFav: true };
/**
 * For the states at index 0 and 1. `posCompleted`, for example, ends up with the three flags of
 * `order`, `showEsimatedArrival` false, index 0 and `showCancelOrder`. `unassigned` shares index 1
 * with `dasherEnroute` but sets `collapseAccordion` in place of `showCancelOrder`.
 */
const beforeDriver = { ...order, showEsimatedArrival: false };
/**
 * `outForDelivery` and `undelivered` differ in nothing but their status, so both stay at index 2,
 * the highest that a state here has. Counted from 0, that is the third place, in line with the
 * `deliveryProgressBar` of 3. `showEsimatedArrival` is absent here, not true, so code that reads
 * it has to tell false from undefined if the estimate is to differ between the two groups.
 */
const onTheWay = { ...order, progressIndex: 2, showMapWebView: true, collapseAccordion: true };

/** Canada: French and English, cards of Global Payments. */
export const canada: CountryDefinition = {
  countryCode: ['ca'],
  countryCodeNumeric: '124',

  currencySymbol: '$',
  rupeeIcon: '$',
  currencyShortName: 'CAD',
  currencyFormat: 'en-CA',
  currencyConversionFactor: 100,

  basic: {
    allowedLanguages: [
      { key: 'fr-CA', value: 'Français', short_value: 'FR', googleSearchLanguage: 'en' },
      { key: 'en-CA', value: 'English', short_value: 'EN', googleSearchLanguage: 'en' },
    ],
    defaultLanguage: { key: 'en-CA', value: 'English', short_value: 'EN' },
    allowedServices: ['pickup', 'delivery'],
    displayAddressInSelectedLang: false,
  },
  allowXLanguage: true,

  promoDateFormat: 'MM/DD/YYYY',
  isEnabledTodayStringLiteral: false,

  addressPostalCodeRegex: postalCode,
  ...expressionsWith('À-ÿœŒ'),

  analyticsProviders: { web: ['GTM'], mobile: ['Braze', 'FullStory', 'GA4'] },
  defaultAnalyticsProviders: { web: ['GTM'], mobile: ['Braze', 'FullStory', 'GA4'] },
  analyticsProvidersConsentMap: {
    functional: ['Braze', 'Branch'],
    performance: ['GA4'],
    target: ['FullStory'],
  },
  analyticsUniqueIdentifier: 'EMAIL',
  analyticsSkipEvents: {
    EnhancedBraze: { useNewParams: true },
    isItemLevelPurchaseLog: true,
    isCompletedOrderCustomEvent: true,
  },
  deepLinkProviders: { mobile: ['Branch'] },

  genericMenuName: 'VynCanadaMenu-111111-web-pickup-en',
  carryBag: 'Paper Bag Fee',
  kilojoule: '',
  includeCouponCode: false,
  allowMultipleCoupon: true,
  disableHeaderTitleLetterSpacing: true,
  enablePickupMethodChangePostOrder: true,

  defaultLocation: { lat: 43.7, lng: -79.4 },
  deliveryAddressFilter: ['street_address', 'subpremise', 'premise'],
  storeSearch: { numOfStoresToShowDelivery: 1 },
  deliveryAddressMapping: {
    pinCode: 'postal_code',
    country: 'country',
    state: 'administrative_area_level_1',
    city: 'locality|administrative_area_level_2',
    addressLine0: '',
    addressLine1Prepend: 'street_number',
    addressLine1:
      'route+street_address+neighborhood+sublocality_level_1+sublocality_level_2+sublocality_level_3',
    addressLine1Alt: 'sublocality+administrative_area_level_2',
    addressLine2: 'locality',
  },

  // Reset when the country is chosen.
  isNavigateFromPromos: false,
  isNavigateFromHome: false,
  isNavigateFromOffers: false,

  // The headlines of these states come from the CMS.
  deliveryOrderStatusKeyApi: 'deliveryDetails.riderStatus',
  deliveryProgressBar: 3,
  deliveryOrderStatus: {
    posCompleted: {
      ...beforeDriver,
      status: 'sent-to-pos-completed',
      progressIndex: 0,
      showCancelOrder: true,
    },
    dasherEnroute: {
      ...beforeDriver,
      status: 'dasher_enroute_to_pickup',
      progressIndex: 1,
      showCancelOrder: true,
    },
    unassigned: {
      ...beforeDriver,
      status: 'unassigned',
      progressIndex: 1,
      collapseAccordion: true,
    },
    outForDelivery: { ...onTheWay, status: 'dasher_enroute_to_dropoff' },
    undelivered: { ...onTheWay, status: 'undelivered' },
    delivered: { status: 'dasher_dropped_off', showDeliveredScreen: true, showAddFav: true },
    cancel: { status: 'delivery_cancelled', showCancelledScreen: true, showOrderDetails: true },
  },

  componentOptions: {
    phoneNumberConstants: {
      phoneNumberMinLength: 10,
      phoneNumberMaxLength: 12,
      phoneNumberDigit11: 11,
      phoneNumberDigit6: 2,
      phoneNumberDigit0: '1',
      phoneNumberDigit91: '1',
    },
    accountSettings: { phoneNumberMask: '[000] [000] [0000]' },
    checkout: {
      phoneNumberLength: 10,
      phoneNumberMask: '[000]-[000]-[0000]',
      phoneNumberRegExp: /^[2-9]\d{9}$/,
      nameOnCardRegex: /^([a-zA-ZÀ-ÿŒœ]{1,})([ \-']{0,1}[a-zA-ZÀ-ÿŒœ]+){0,2}$/,
      displayDeliveryTipping: true,
    },
    payment: { paymentProvider: 'globalpayment' },
    showNativeAppReviewPrompt: true,
    web: {
      global: {
        showVipContent: true,
        showVipLogo: true,
        showPostalCode: true,
        showTermsConditions: true,
        showTermsUsePwa: true,
        showMandatoryItem: true,
        showPersonalInfoAccountTitle: true,
      },
      accountPage: { showSavedCardCvv: true, termsAndConditionsShow: false },
    },

    app: {
      home: { callFetchMenu: true },
      plp: { showCategoryLocalTitle: true },
      cart: { showTaxLines: true, showCarrybagCheckbox: true, showCouponRemovalButton: true },
      checkout: {
        countrycode: '1',
        showContactInfo: false,
        showGuestCheckout: false,
        defaultDeliveryPartner: 'doordash',
        showTimeSlot: true,
      },
      account: {
        showMyPaymentMethods: true,
        showAddNewCardOption: true,
        showMaxSavedCardWarningToast: true,
        limitSavedCardList: true,
        maxSavedCardLimit: 5,
      },
      accountSettings: {
        isEmailPrefGroupSubscription: true,
        postalCodeLength: 7,
        postalCodeRegEx: postalCode,
        formatPostalCode: true,
        joinChar: ' ',
      },
      address: { postalCodeLength: 7 },
      disposition: { showDispositionTimeView: true },
      scheduledDelivery: {
        allowScheduleOrderForDispositions: ['pickup', 'delivery'],
        dateFormat: 'MM/DD/YYYY',
        displayASAPForDelivery: true,
      },
      pickupTracking: {
        enablePickupTracking: true,
        showCollectionMethodCTA: true,
        showReceiptHeader: true,
        showEmailText: true,
        showOrderCheckInClosePopup: true,
        showContactUs: true,
      },
      deliveryTracking: {
        fetchContentfulData: true,
        displayScheduleProgressBar: true,
        splitToShowDateTime: true,
        showContactUs: true,
      },
    },
  },
};
