import { maskMobileNumber, withoutPhoneMasking } from '@/config/expressions';
import { restrictedBadWordsList } from '@/config/tenants/names';

export type PaymentProvider =
  | 'billdesk'
  | 'braintree'
  | 'globalpayment'
  | 'paygate'
  | 'adyen'
  | 'japanpayments'
  | 'thailandPayments'
  | 'phonepe';

export interface CardValidation {
  minCvvLength: number;
  maxCvvLength: number;
  minCardNumberLength: number;
  maxCardNumberLength: number;
  minNameLength: number;
  maxNameLength: number;
  expiryDateLength: number;
  creditCardNumberMask: string;
  expiryMask: string;
  cvvMask: string;
  giftCardMask: string;
  pinNumberLength: number;
  pinNumberMask: string;

  // The app does not read these two.
  expiryDateFormat: string;
  otpMaxAttempt: number;
}

/** Order history. */
export const orderHistory = {
  /** A refunded order says "gift card provided" when its last refund went to a gift card. */
  showGiftCardRefundStatus: false,
  /**
   * The store registration number depends on the order date: the CMS entry "Store tax id" holds the
   * old and the new one.
   */
  showStoreRegistrationNumberNewLogic: false,
  /** Hides the "addToOccasion" / "viewInFavourites" button of an order-history card. */
  hideAddToFavourite: false,
  /** Hides the reorder button of an order-history card (catering orders never have it). */
  hideReorderButton: false,
};

/** Coupons to show at the counter. */
export const offlineCoupons = {
  /**
   * The offers page, opened on its own, shows the tab bar between online-ordering offers and
   * offline coupons.
   */
  showOfflineCoupons: false,
};

/** Store and address search. */
export const storeSelection = {
  /** Store and address search offer guests a sign-in link. */
  showDispositionSignInSection: true,
  /** Delivery-address search shows a dismissible warning above saved and recent addresses. */
  showSavedAndRecentAddressesAlert: false,
};

/** Store card. */
export const ScheduledDeliveryComponent = {
  /** The store card offers "schedule order". */
  allowScheduleOrder: true,
};

/** Analytics of sign-in and profile. */
export const analyticsUtils = {
  /** The "completeRegistration" analytics event reports the login method "mobile" as "email". */
  loginMethodCheck: false,
  /** After sign-in and after a profile edit, the date of birth is also logged to analytics. */
  updateAnalyticsDateOfBirth: false,
};

/** Offers and coupons. */
export const coupons = {
  /** Coupons that a basket keeps: when a newer one exceeds the number, the first is removed. */
  noOfCoupopnAllowed: 1,
  /** Promo details show the end date as "YYYY/MM/DD" instead of the tenant's promo date format. */
  YYYYMMDDWithSlash: false,
  /**
   * The cart's line for an item unavailable for the order type reads "itemCurrentlyUnavailable".
   */
  noAvailableCouponsLongText: false,
  /** The offline-coupon tab shows its coupons to guests (else a sign-in link). */
  showOfflineCouponsForNonLocalizedUsers: false,
  /**
   * Customers who have not chosen a store still see coupons; tapping one opens the order-type
   * chooser first.
   */
  showOnlineCouponsNonLocalizedUsers: false,
  /**
   * Offline coupons are general coupon cards, which ask guests to sign in; only members see their
   * tab.
   */
  enableGuestGeneralCoupon: false,
  /**
   * The offline-coupon tab shows guests its list under a sign-in banner instead of the sign-in
   * link.
   */
  loginToDisplayCouponBannerStyle: false,
  /** Promotion cards of flexible pages show their end date in the tenant's promo date format. */
  showPromoCardEndDate: true,
};

/** Where links lead. */
export const routes = {
  Home: {
    /**
     * A home banner with an outside address opens it in the in-app web page, else in the explore
     * page.
     */
    bannerWebComponent: false,
  },
};

/** Product cards of the menu listing. */
export const PlpProductCard = {
  /**
   * With the special-event order type, listing cards use the vertical special-event layout and its
   * card height.
   */
  enableSpecialFestiveOrderingPLPCard: false,
  /** Recommended-product (upsell) cards cannot be tapped. */
  plp_disableScreenClick: false,
  /** Any value other than false hides the add-to-cart block of listing cards. */
  plp_HideAddToCartButton: false,
  /**
   * New-design listing cards show the product description in their description section and are
   * measured for it.
   */
  showDescription: false,
  /**
   * Users without a store see prices on listing cards (not for items unavailable or available only
   * later).
   */
  showPriceForNonLocalized: false,
  /** With the special-event order type, listing cards show the add-to-cart button. */
  showAddtoCartBtnForEvent: false,
  /** With the special-event order type, listing cards show the description. */
  showProductDescriptionForEvent: false,
  /**
   * The menu listing uses the new product card design, with its own card heights and a taller
   * localisation header.
   */
  newProductCard: false,
  /**
   * New-design listing cards leave out their description section and keep the classic card height
   * rule.
   */
  hideDescriptionSection: true,
};

/** Gift-card balance. */
export const checkBalance = {
  /** The gift-card balance screen hides the recipient e-mail field. */
  emaildisbledFlag: true,
};

/** Account settings and the one-time-password screen. */
export const accountSettings = {
  /** Input and display mask of the customer's phone number. */
  phoneNumberMask: '[0000] [000] [000]',
  /** Countdown of the one-time-password screen, in seconds … */
  countDownTimer: 179,
  /** … and the seconds before a new code can be requested there. */
  resendTime: 30,
  /** Number of code boxes. */
  otpInputCount: 4,
  /** How a date of birth is written. */
  dobDateFormat: 'D MMMM YYYY',
  /** Names that the guest contact form refuses when the whole value equals one of them. */
  restrictedBadWordsList,
  /** Agreements that the hosted sign-in page asks for. */
  termsConditionsCheckbox: undefined as boolean | undefined,
  marketingCommunicationCheckbox: undefined as boolean | undefined,
  anniversaryDetails: {
    /** Account settings show the anniversary section. */
    showAnniversarySection: false,
  },
};

/** Limits, masks and expressions of the checkout and of other forms. */
export const checkout = {
  /** The checkout's delivery options (leave at the door, hand it to me) hold hand-it-to-me only. */
  getDeliveryOptionsHandItToMeOnly: false,
  /** Required number of digits of phone fields. */
  phoneNumberLength: 10,
  /** A second allowed length of phone numbers, with `accountPhoneNumberLimtCheck`. */
  phoneNumberLengthWith10: 10,
  /**
   * Personal information accepts a phone number of phoneNumberLength or of phoneNumberLengthWith10
   * digits.
   */
  accountPhoneNumberLimtCheck: false,
  /** Mask of the phone fields of the guest contact form and the gift-card purchase form. */
  phoneNumberMask: '[000]-[000]-[0000]',
  /** Maximum length of name fields. */
  nameCharacterLimit: 100,
  /** Maximum length of e-mail fields. */
  emailCharacterLimit: 100,
  /** The checkout offers an address-line input, and delivery orders need it filled. */
  displayAddressLine2: true,
  /** Maximum length of that input. */
  addressCharacterLimit: 100,
  /**
   * A valid phone number of the country: personal information, wallet phone field, one-time
   * password.
   */
  phoneNumberRegExp: /^0(4)\d{8}$/,
  /** How the one-time-password screen shows the number that matched phoneNumberRegExp. */
  maskPhoneNumber: {
    maskMobileNumber,
    maskDigits: '•••• ••• ',
    withoutPhoneMasking,
    unMaskedDigits: '$1 $2 $3',
  },
  /** Name-on-card check of the card form. */
  nameOnCardRegex: /^([a-zA-Z]{1,})([ \-']{0,1}[a-zA-Z]+){0,2}$/,
  /** Input mask of a table number. */
  tableNumberMask: undefined as string | undefined,
  /** The checkout shows driver tipping. */
  displayDeliveryTipping: false,
  /**
   * A guest's phone number is verified by a one-time code inside the guest contact form before the
   * order is placed.
   */
  enableGuestOtpCheckout: false,
  /** Accepted form of a custom tip amount. */
  tippingRegex: /^(\d*\.{0,1}\d{0,2}$)/,
  /** After a delivery order the address can be saved to the member's addresses. */
  enableSaveAddressFeature: true,
  /** The save-address check box starts ticked. */
  enableDefaultCheckboxForSaveAddress: false,
  /** The address nickname is chosen from tabs. */
  isTabNicknameEnabled: false,
  /** The nickname error shows as soon as the block is drawn. */
  showErrorMessageOnLoad: false,
  /** An address without a location counts as saved when its lines are equal to a saved one's. */
  isSavedAddressValid: false,
};

/** Payment methods. */
export const payment = {
  /** Limits and masks of the card form and of gift cards, where the app draws them itself. */
  cardValidation: {
    minCvvLength: 3,
    maxCvvLength: 4,
    minCardNumberLength: 13,
    maxCardNumberLength: 16,
    minNameLength: 1,
    maxNameLength: 200,
    expiryDateLength: 6,
    expiryDateFormat: 'MM/YYYY',
    creditCardNumberMask: '[0000]-[0000]-[0000]-[0000]',
    expiryMask: '[00]/[0000]',
    cvvMask: '[0000]',
    giftCardMask: '[0000000000000000]',
    pinNumberLength: 6,
    pinNumberMask: '[000000]',
    otpMaxAttempt: 3,
  } as CardValidation | undefined,
  /** Google Pay over UPI is offered. */
  supportGPay: false,
  /** A gift card can be chosen as tender, and its balance is fetched. */
  giftCardPaymentEnabled: false,
  /**
   * The payment gateway. It decides the checkout's payment flow, the tender list and the saved
   * cards.
   */
  paymentProvider: 'braintree' as PaymentProvider,
  /**
   * The payment methods list the saved cards under "savedCardPaymentTitle", the other methods under
   * "otherPaymentTitle".
   */
  paygateSavedCard: false,
  /**
   * As `paygateSavedCard`; each card shows its first four and last two digits and can be deleted.
   */
  showSavedCardView: false,
};

/** Phone numbers that the guest order lookup accepts, told apart by their length. */
export const phoneNumberConstants = {
  /** With the dialling code: it begins with `phoneNumberDigit91`. */
  phoneNumberMaxLength: 12,
  /** With one digit more than the shortest: it begins with `phoneNumberDigit0`. */
  phoneNumberDigit11: 11,
  /** The number alone, which does not begin with the dialling code. */
  phoneNumberMinLength: 10,
  /** The least digit with which the number itself begins. */
  phoneNumberDigit6: 6,
  phoneNumberDigit91: '91',
  phoneNumberDigit0: '0',
};

/** Home. */
export const homePage = {
  /** Guests' orders are followed like members' ones: banner, placement progress, order-type bar. */
  enableGuestOrderTracking: false,
  /** The home menu-category tiles hide the category name. */
  hideCategoryNameOnHomeTiles: false,
  greeting: {
    /** The welcome message adds the "mrMiss" text to the first name. */
    showMrMiss: false,
    /** That text stands before the first name, else after it. */
    showMrMissToLeft: true,
  },
};

/** Cart. */
export const cartPage = {
  /**
   * The brand's food donation: tiles in the cart, a row in the price details, a line in past
   * orders.
   */
  addVynFoodDonation: false,
  /** The offers link stands beside the cart's back-to-menu link. */
  cartShowSeeAllCouponsLink: true,
  /**
   * After each basket change invalid coupons are removed; when off, checkout waits until every
   * discount is applied.
   */
  validateRemoveCoupon: false,
  /** Unavailable items are reported in the price details instead of above the cart lines. */
  showErrorMessageForUnavailableItems: false,
  /**
   * A store found closed raises the store-closed pop-up; when off, the reschedule pop-up (true when
   * absent).
   */
  isShowPreAlertStoreClosePopup: true,
  /** Applied item-based promotions are left out of the cart's promo details. */
  hideProductBasedPromoCoupon: false,
  /** A toast tells when removing an item takes its add-ons with it. */
  showAddonRemovedToast: undefined as boolean | undefined,
  /** The cart offers the utensils choice when the store has utensils. */
  showUtensilsComponent: false,
};

/** Product page. */
export const pdp = {
  /** The nutrition-and-allergens link opens the explore page instead of the pop-up. */
  redirectAllergyNutritionInfo: false,
  /** A modifier group's limit reads "3 select pieces" instead of "max 3". */
  showSelectPieces: false,
  /** The product page's starting total includes the prices of the default modifiers. */
  enableDefaultModifierCalculation: false,
  /** Size choices take their titles and descriptions from the CMS entry "pdpSizeDescription". */
  isThirdMealOption: false,
};

/** Menu listing. */
export const plp = {
  /** The menu listing recommends products below one just added, and offers add-ons in a pop-up. */
  isAddonsAndUpsellEnabled: false,
  /** An add-on that still needs choices opens the product page instead of being added at once. */
  navToPDPWhenAddAddonsItem: false,
};
