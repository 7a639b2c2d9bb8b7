import { postalCodeRegexZA } from '@/config/expressions';
import { partnerDeliveryStates } from '@/config/tenants/deliveryStates';
import { expressionsWith } from '@/config/tenants/expressions';
import { clock24 } from '@/config/tenants/formats';
import type { CountryDefinition } from '@/config/tenants/types';

// Surnames such as "van der Merwe" hold blanks.
const personName = /^(?=.*[a-zA-ZÀ-ÿ])[a-zA-ZÀ-ÿ' -]{1,100}$/;

/** South Africa: missions and rewards, AfriGis maps, PayGate. */
export const southAfrica: CountryDefinition = {
  countryCode: ['za'],
  countryCodeNumeric: '710',

  currencySymbol: 'R',
  rupeeIcon: 'R',
  currencyShortName: 'ZAR',
  currencyFormat: 'en-ZA',
  currencyConversionFactor: 100,
  // A free voucher may be all that a member wants.
  isZeroDollarEnabled: true,

  basic: {
    allowedLanguages: [
      { key: 'en-ZA', value: 'English', short_value: 'EN', googleSearchLanguage: 'en' },
    ],
    defaultLanguage: { key: 'en-ZA', value: 'English', short_value: 'EN' },
    allowedServices: ['pickup', 'delivery'],
    displayAddressInSelectedLang: false,
  },

  ...clock24,
  promoDateFormat: 'DD/MM/YYYY',
  pastOrderDateformat: 'D MMM YYYY',
  postOrderDateformat: 'D MMM YYYY',
  startDateFormat: 'D MMM',
  reOrderCardDateFormat: 'dddd, D MMM',
  cateringMonthDateFormat: 'D MMMM',

  addressPostalCodeRegex: postalCodeRegexZA,
  ...expressionsWith('À-ÿ'),
  firstNameRegex: personName,
  nameRegexAU: personName,

  analyticsProviders: { web: ['GTM'], mobile: ['GA4', 'Braze'] },
  defaultAnalyticsProviders: { web: ['GTM'], mobile: ['GA4', 'Braze'] },
  isFullstoryEnabled: false,

  genericMenuName: 'VynSouthAfricaMenu-Generic',

  activateCheckinLimitedWindow: true,
  useAfriGis: true,
  // Many live in complexes: they are asked for their unit before a store is chosen.
  mergeLocationStepsEnabled: false,
  isCurrentLocationPressEnabled: true,
  savedAddressPage: { shouldCheckDisposition: true },
  defaultLocation: { lat: -26.2, lng: 28.05 },
  deliveryAddressMapping: {
    pinCode: 'postal_code',
    country: 'country',
    state: 'administrative_area_level_1',
    city: 'locality|administrative_area_level_2',
    addressLine1Prepend: 'street_number',
    addressLine1: 'route|street_address',
    addressLine1Alt: 'sublocality+administrative_area_level_2',
    addressLine2: 'sublocality|sublocality_level_1',
  },

  deliveryOrderStatusKeyApi: 'deliveryDetails.riderStatus',
  deliveryProgressBar: 5,
  deliveryOrderStatus: partnerDeliveryStates,

  enablePickupMethodDuringCheckout: true,
  showAddPickUpInstructions: true,

  componentOptions: {
    showRecentAddressesForMembers: true,
    storeSelection: { showSavedAndRecentAddressesAlert: true },
    phoneNumberConstants: {
      phoneNumberMinLength: 10,
      phoneNumberMaxLength: 12,
      phoneNumberDigit11: 11,
      phoneNumberDigit6: 0,
      phoneNumberDigit0: '2',
      phoneNumberDigit91: '27',
    },
    accountSettings: { phoneNumberMask: '[000] [000] [0000]' },
    checkout: {
      enableGuestOtpCheckout: true,
      phoneNumberLength: 10,
      phoneNumberMask: '[000] [000] [0000]',
      phoneNumberRegExp: /^0[6-8]\d{8}$/,
      nameOnCardRegex: /^([a-zA-ZÀ-ÿ]{1,})([ \-']{0,1}[a-zA-ZÀ-ÿ]+){0,3}$/,
    },
    payment: { paymentProvider: 'paygate', paygateSavedCard: true },
    homePage: { enableGuestOrderTracking: true },

    plp: { navToPDPWhenAddAddonsItem: true },
    app: {
      global: { enableTrackOrderForDITA: true },
      orderHistory: { showPickupMethods: false },
      plp: { showFirstCarousel: true, showItemDetailsMultiline: true },
      home: { callFetchMenu: true, showZALoyaltyRewards: true, showZASpecialMissionCards: true },
      // The promos tab holds the missions: offers have their own page.
      cart: {
        navigateToPromosTab: false,
        enableApplyCoupon: true,
        displayMultiLumenComponent: true,
        applyCoupon: {
          discountLineAttribute: ['paymentDiscountLines'],
          showCouponRemovedToast: true,
          showCouponValAppliedMsg: true,
          showInlineAlert: true,
        },
      },
      checkout: {
        countrycode: '27',
        showContactInfo: false,
        defaultDeliveryPartner: 'vyn',
        showTimeSlot: true,
      },
      account: { showMyPaymentMethods: true },
      accountSettings: {
        showMarketingPreference: true,
        showEmailPreference: false,
        showSmsPreference: false,
        postalCodeLength: 4,
        postalCodeRegEx: postalCodeRegexZA,
      },
      address: { postalCodeLength: 4 },
      more: { shouldUserRedirectToFindVyn: true },
      help: { showContactButtonText: true },
      disposition: { showDispositionTimeView: true },
      scheduledDelivery: {
        allowScheduleOrderForDispositions: ['pickup', 'delivery'],
        displayASAPForDelivery: true,
      },
      pickupTracking: { callSupportToCancelOrder: true },
      deliveryTracking: {
        showStorePhoneNumber: true,
        showDirections: true,
      },
    },
  },
};
