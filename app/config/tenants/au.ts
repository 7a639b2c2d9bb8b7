import { postalCodeRegExAU } from '@/config/expressions';
import { partnerDeliveryStates } from '@/config/tenants/deliveryStates';
import type { CountryDefinition } from '@/config/tenants/types';

/** Australia, the country that a build serves when it names none. */
export const australia: CountryDefinition = {
  countryCode: ['au'],
  countryCodeNumeric: '036',

  currencySymbol: '$',
  rupeeIcon: '$',
  currencyShortName: 'AUD',
  currencyFormat: 'en-AU',
  currencyConversionFactor: 100,
  isZeroDollarEnabled: true,
  storeCloseStatusMessages: ['TECHNICAL_SHUTDOWN', 'HOLIDAY_CLOSED'],

  basic: {
    allowedLanguages: [
      { key: 'en-AU', value: 'English', short_value: 'ENG', googleSearchLanguage: 'en' },
    ],
    defaultLanguage: { key: 'en-AU', value: 'Eng' },
    allowedServices: ['pickup', 'delivery'],
    displayAddressInSelectedLang: false,
  },

  addressPostalCodeRegex: /^\d{4}$/,

  analyticsProviders: { web: ['GTM'], mobile: ['MParticle', 'FullStory'] },
  defaultAnalyticsProviders: { web: ['GTM'], mobile: ['MParticle', 'FullStory'] },
  analyticsUniqueIdentifier: 'EMAIL',
  sendCartCouponWithItemforPurchaseEvent: true,
  deepLinkProviders: { mobile: ['MParticleBranchKit'] },

  genericMenuName: 'VynAustraliaMenu-677-web-pickup',
  orderReadyDateTimeUpdate: false,
  useTradingHoursForStoreCloseCalculation: true,
  updateStoreDataFromBasket: true,

  defaultLocation: { lat: -35, lng: 149 },
  autoSuggestionPickupFilter: ['(regions)'],
  deliveryAddressMapping: {
    pinCode: 'postal_code',
    country: 'country',
    state: 'administrative_area_level_1',
    city: 'locality|administrative_area_level_2',
    addressLine1Prepend: 'street_number',
    addressLine1:
      'route+street_address+neighborhood+sublocality_level_1+sublocality_level_2+sublocality_level_3',
    addressLine1Alt: 'sublocality+administrative_area_level_1',
    addressLine2: 'locality',
  },

  deliveryOrderStatusKeyApi: 'deliveryDetails.riderStatus',
  deliveryProgressBar: 5,
  deliveryOrderStatus: partnerDeliveryStates,

  // Reset when the country is chosen.
  isNavigateFromPromos: false,
  isNavigateFromHome: false,
  isNavigateFromOffers: false,

  componentOptions: {
    phoneNumberConstants: {
      phoneNumberMinLength: 10,
      phoneNumberMaxLength: 12,
      phoneNumberDigit11: 11,
      phoneNumberDigit6: 0,
      phoneNumberDigit0: '6',
      phoneNumberDigit91: '61',
    },
    accountSettings: { phoneNumberMask: '[0000] [000] [000]' },
    checkout: {
      phoneNumberLength: 10,
      phoneNumberMask: '[000]-[000]-[0000]',
      phoneNumberRegExp: /^0(4)\d{8}$/,
    },
    analyticsUtils: { loginMethodCheck: true },
    coupons: { showPromoCardEndDate: false },
    // Card details are typed into the gateway's own drop-in.
    payment: { paymentProvider: 'braintree', cardValidation: undefined },
    pdp: { isThirdMealOption: true },
    web: {
      global: { showVipBanner: false, showCreateAccountTitle: true, showCreateAccountList: true },
      accountPage: {
        preferenceCenter: {
          showCommunicationPreferences: true,
        },
      },
    },
    app: {
      home: { hideBrandMark: true },
      global: { defaultLoaderImage: 'vynLoaderAUGif' },
      accountSettings: { postalCodeLength: 4, postalCodeRegEx: postalCodeRegExAU },
      address: { postalCodeLength: 4 },
      checkout: {
        countrycode: '',
        defaultDeliveryPartner: 'doordash',
        showContactInfo: false,
        showGuestCheckout: false,
      },
    },
  },
};
