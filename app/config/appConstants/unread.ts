import { cancelledArrayStatus } from '@/config/appConstants/orders';
import { sharedConstants } from '@/config/sharedConstants';

/*
 * Constants that the app does not use. They are kept apart so that the other files hold only those
 * that it does. To use one, move it to the file of its subject.
 */

/** These three are the same words as in `sharedConstants`. */
export const { creditCard, storeClosed, storeOpen } = sharedConstants;

// ---- Analytics
/** For a user without a store: written before `LOC_GUEST` or `LOC_MEMBER`, with a blank between. */
export const NonLocalised = 'non';
export const CRM_OFFER = 'CRM OFFER';
export const MAP_VIEW = 'Map View';
export const LIST_VIEW = 'List View';
export const MANUAL = 'manual';
export const AUTO = 'auto';
export const CHANGE = 'Change';
export const KEEPIT = 'Keep It';
export const CART = 'cart';
/** Flags as texts: in events, in storage and in queries. */
export const boolTrue = 'true';
export const boolFalse = 'false';

// ---- Basket
export const GIFT_CARD = 'GIFTCARD';
export const voucher = 'VOUCHER';
export const APPLIED = 'Applied';
export const INVALIDATED = 'Invalidated';
export const paymentDiscountCode = 'paymentDiscountCode';
export const PAYMENT_DISCOUNT_LINES = 'paymentDiscountLines';
export const couponDiscountLines = 'discountLines';
export const COUPON = 'coupon';
export const applyFreeDelivery = 'ApplyFreeDelivery';
export const GOAL_PRICE = 'GoalPrice';
export const APPLY_ITEM_BASED_PROMO = 'ApplyItemBasedPromo';
export const VALIDSERVICE = 'ValidService';
export const ISITEMEXIST = 'IsItemExist';
export const EMPLOYEEPROMOTION = 'employeePromotion';
export const ACTUAL_PRICE = 'actualprice';
export const LTOText = 'limited-time-only';
export const DELIVERY_CHARGE = 'delivery-charge';
export const INDIA_CHARGE_TYPE = 'in-delivery-charge';
export const paperBagFee = 'Paper Bag Fee';
export const EIGHT_PERCENT = '8%';
export const REDUCED_TAX_KEY = 'reducedtax';
export const TEN_PERCENT = '10%';
export const STANDARD_TAX_KEY = 'standardtax';
export const NO_DISCOUNT = '0.00';
export const ABSOLUTE = 'absolute';
export const PERCENTAGE = 'percentage';
export const COMPOSITE = 'composite';
export const NOT_NOW_TEXT = 'Not Now';
export const OTHERS = 'Other';

// ---- Content of the CMS
export const RED = 'Red';
export const MEDIA_TYPES = {
  image: 'image',
  video: 'video',
  svg: 'svg',
  png: 'png',
  gif: 'gif',
} as const;
export const BRAZE_CONTENT_CARDS_TYPE = { BANNER: 'ImageOnly' } as const;
export const CustomCultureProperties = { LegalText: 'legalText' } as const;
export const OFFERS_AND_DEALS = 'Offers and Deals';
export const TEXT = 'text';
export const IMAGE = 'image';
export const IMAGE_TEXT = 'image-text';
export const FORM_CONTENT_TYPE = 'form';
export const CONTENT_FILTERS = 'fields.title';
export const SAVE_ADDRESS_CONTENT_NAME = 'RegisteredCheckoutSaveAddress';
export const SAVE_ADDRESS_SECTIONS = {
  nickname: 'AddressNickname',
  checkbox: 'Save Address Check',
  addressTabs: 'Address Tabs',
} as const;
export const REFERENCE_NUMBER_CHECK = 'Store tax id';
export const promos = 'promos';
export const promosZA = 'rewards';

// ---- Display
export const CHECKED = 'checked';
export const UNCHECKED = 'unchecked';
/** Importance of a decorative icon for screen readers. */
export const NO = 'no';

// ---- Formats
export const YEAR_MONTH_DATE_FORMAT = 'YYYY-MM-DD';
export const YEAR_MONTH_DATE_FORMAT_NO_DASH = 'YYYYMMDD';
/** With slashes, whatever the name says. */
export const YEAR_MONTH_DATE_FORMAT_WITH_DASH = 'YYYY/MM/DD';
export const dateFormatString = 'DD/MM/YYYY';
export const cateringMonthDateFormatString = 'MMMM DD';
export const FULL_MONTH_DATE_FORMAT = 'MMMM DD';
export const MONTH_DATE_FORMAT = 'MMM DD';
export const FULFILLMENT_DATETIME_FORMAT = 'YYYY-MM-DDTHH:mm:ssZ';
export const POST_ORDER_DATE_TIME_FORMAT = 'dddd D MMMM, hh:mma';
export const POST_ORDER_SCHEDULED_TIME_FORMAT = 'D MMMM, hh:mma';
export const POST_ORDER_MONTH_DAY_FORMAT = 'MMMM D';
export const POST_ORDER_SCHEDULED_TIME_FORMAT_24_HOUR = 'YYYY/MM/DD, HH:mm';
export const CURRENT_WEEK_DAY = 'dddd';
export const CURRENT_DATE_FORMAT = 'D MMMM YYYY';
export const TIME_FORMAT_HOURS_MINS_SECS = 'HHmmss';
export const TIME_FORMAT_HOURS_MINS_WITH_COLON = 'HH:mm';
export const TIME_FORMAT_HOURS_MINS_WITH_AM_PM = 'h:mm a';
export const TIME_FORMAT_HOURS_MINS_WITH_AM_PM_TWO_DIGITS = 'hh:mm a';
export const ZERO_SECS = '00';
export const ZERO_MINS = ':00';
export const UTC = 'UTC';
export const TWO_DIGIT = '2-digit';
export const DAY = 'day';
export const MONTH = 'month';
export const MINUTES = 'minutes';
export const CATEGORY_NAME_FORMAT = '%categoryName%';
/** Tracking texts are cut at this mark; a piece that equals one of the words below is filled in. */
export const ORDER_STATUS_SPLIT_FORMAT = '##';
export const STORE_NAME = 'storename';
export const TIME = 'time';
export const ORDER_ID = 'orderid';
export const DAY_MONTH_TIME_STAMP_FORMAT = 'fullLengthDate';
export const TIME_STAMP_FORMAT = 'shortLengthDate';
export const TOTAL_AMOUNT_FORMAT = 'totalAmount';
export const CAR_NUMBER = 'carNumber';
export const CUSTOMER_NAME_REGEX = /##customerName##/g;
export const nonNumericRegex = /\D/g;
export const SPACE_REGEX = /\s/g;
/** Together these turn 1130 into 11:30. */
export const timeRegex = /\b(\d{1,2})(\d{2})/g;
export const replaceTimeFormat = '$1:$2';
export const DEFAULT_PHONE_NUMBER_MASK = '[0000000000]';
export const HYPHEN = '-';
export const COMMA = ', ';
export const SPACE = ' ';
export const BULLET_POINT = '●';
export const PLUS = '+';
export const MINUS = '-';
export const ZERO = '0';

// ---- Limits
export const DEFAULT_ZOOM_LEVEL_MAP = 15;
export const itemVisiblePercentThreshold = 50;
export const extraHeight = 300;
export const PLP_CARD_HEIGHT = 230;
/** For a country record that lacks a value of the store search. Metres and minutes. */
export const defaultValues = {
  in: {
    maxDeliveryDistanceMtrs: 7500,
    driveTime: 12,
    maxPickupDistanceMtrs: 20000,
    calculatedDistance: 1000,
  },
  au: {
    maxDeliveryDistanceMtrs: 3600,
    driveTime: 12,
    maxPickupDistanceMtrs: 15000,
    calculatedDistance: 1600,
  },
} as const;

// ---- Links
export const INTERNAL_DEEPLINK_URL = 'vyn://';
export const SLASH = '/';
export const DOUBLE_SLASH = '//';
export const appRedirectUri = 'vyn://app';
export const ORDER_TYPE_EVENT = 'ordertype=event';
export const ACCOUNT_URL = 'account';
export const ORDER_TRACKING = 'order-tracking';
export const SIGNUP = 'signup';
export const PROMOS = 'promos-rewards';
export const MENU = 'menu';
export const FINDSTORE = 'find-store';
export const LOAD_NO_CACHE = 'LOAD_NO_CACHE';
export const IS_LOGGED_IN_USER = 'isLoggedInUser';
export const CUSTOMER_NAME = 'customerName';
export const CUSTOMER_EMAIL = 'customerEmail';
export const CUSTOMER_ID = 'id';
export const CUSTOMER_LAST_NAME = 'lastName';
export const CUSTOMER_PHONE = 'phone';

// ---- Menu
export const CALORIES = 'calories';
export const SERVINGS = 'servings';
export const AVERAGE_SERVING_SIZE = 'Average serving size';
export const BREAKFAST = 'breakfast';
export const imageTypePng = '.png';
/** With one of these values, the badge of an attribute shows its own text instead of the value. */
export const boolValues: readonly string[] = ['True', 'False'];
export const CAROUSEL = 'carousel';
export const ONEUP = 'oneUp';
export const SEARCH_RESULTS_ID = 'search-results-id';
export const NORESULTS = 'No Results';
export const SKIPSCROLL = 'skip-scroll';
export const isViewAllMenu = 'isViewAllMenu';
export const MARKETING_HERO = 'Marketing Hero';
export const FAVOURITE_ORDERS = 'FAVOURITE ORDERS';
export const FINDAVYN = 'Find A Vyn';
export const filterList = [
  {
    title: 'FILTER BY',
    filters: ['Order for 1', 'Order for 2-3', 'Order for 4+', 'Breakfast', 'Lunch', 'Dinner'],
  },
  { title: 'DIETARY', filters: ['All', 'Vegetarian', 'Vegan', 'Gluten-free', 'Halal'] },
  { title: 'SORT BY', filters: ['New', 'Bestsellers', 'Best Value'] },
] as const;
export const ADD = 'ADD';
export const REMOVE = 'REMOVE';
export const PER_OPTION_MAXIMUM = 'peroptionmaximum';
export const MENU_CHANGE_WARNING_MODAL = 'MenuChangeWarningModal';
export const CART_REVIEW_ORDER_MODAL = 'CartReviewOrderModel';
export const ITEM_UNAVAILABLE_MODAL = 'ItemUnavailableModal';

// ---- Orders
/**
 * Nothing more happens to the order. The list mixes statuses of orders and of riders, so ask
 * `isOver` instead: `utils/ordering/orderStatus` says what each word means.
 */
export const extendedOrderCompletedStatus: readonly string[] = [
  'checkedIn-closed',
  'checkedIn-abandoned',
  'checkedIn-expired',
  ...cancelledArrayStatus,
  'dasher_dropped_off',
  'driver_dropped_off',
  'delivery_cancelled',
  'cancel',
  'delivered',
];
export const orderStatus: readonly string[] = [
  'sent-to-pos-completed',
  'created',
  'accepted',
  'pending',
  'assigned',
  'picked-up',
  'out for delivery',
  'arrived',
  'delivered',
];
export const refundInitiated = 'refund-initiated';
/** From the CMS key to the service. A key that is not here is the service itself. */
export const dispositionServices: Readonly<Record<string, string | undefined>> = {
  pickup: 'pickup',
  delivery: 'delivery',
  festive_ordering: 'event',
};
export const dispositionTypeEventKey = 'festive_ordering';
export const dispositionTypeDineInKey = 'dine-in';
export const CHRISTMAS_ORDERING_DISPOSITION = 'festive_ordering';
export const LEAVE_AT_DOOR = 'leave_at_door';
export const MEET_AT_DOOR = 'meet_at_door';
export const deliveryOption: readonly string[] = ['Leave at my door', 'Hand it to me'];
export const FORBIDDEN_ERROR_CODE = 403;
export const SUCCESS = 200;
export const UI_ERROR_CODE = 'uiErrorCode';
export const VYN_ERROR_CODE = '(G';
export const linkProcessing = 'link-processing';

// ---- Payments
export const reorder = 'reorder';
export const cardNotVerified = 'NOT_VERIFIED';
export const UPI_INTENT_PACKAGES = { phonepe: 'PHONEPE', gpay: 'GPAY', paytm: 'PAYTM' } as const;
export const UPI_INTENT_FLOW = 'upi-intent-flow';
export const UPI_INTENT = 'UPI_INTENT';
export const PAY_PAGE = 'PAY_PAGE';
export const SANDBOX = 'SANDBOX';
export const PHONEPE_SANDBOX_SIMULATOR_PACKAGE = 'com.phonepe.simulator';
export const PHONEPE_SANDBOX_SIMULATOR_APP_NAME = 'phonepe simulator';
/** Milliseconds. */
export const DEFAULT_PHONEPE_TIMEOUT = 30000;
export const adyenDropIn = 'dropin';
/** Milliseconds. */
export const ADYEN_DISMISS_DELAY = 200;
export const ADYEN_CANCELED_BY_SHOPPER = 'canceledByShopper';
export const scheme = 'scheme';
export const FAILURE = 'failure';
export const applepay = 'applepay';
export const DGFTCREDITCARD = 'dgft-credit-card';
export const CANAL = 'canal';
export const CANALSERVICEMODE = '02';
export const InActive = 'InActive';
export const GIFTCARD = 'Gift Card Refund';
export const IMAGE_AFTER_TEXT_FORMAT = 'Image after text';
export const TEXT_AFTER_IMAGE_FORMAT = 'Text after image';
export const CREDITCARDFORMAT = 'x - ';
/** Stands before a two-digit expiry year. */
export const appendYear = '20';
export const cardInfoKeys = {
  name: 'name',
  mmdd: 'mmdd',
  cvv: 'cvv',
  postalCode: 'postalCode',
  cardNumber: 'cardNumber',
} as const;
export const giftCardInfoKeys = {
  name: 'name',
  pin: 'pin',
  cvv: 'cvv',
  postalCode: 'postalCode',
  cardNumber: 'cardNumber',
} as const;
export const VYN = 'vyn';

// ---- Profile and addresses
/** Kinds of address components that the geocoder answers. */
export const SUBPREMISE = 'subpremise';
export const STREET_NUMBER = 'street_number';
/** Keys of custom properties. */
export const STREET_NO = 'street_no';
/** The fields that a deep link may name. */
export const PERSONAL_INFO_FIELD = {
  firstName: 'firstName',
  lastName: 'lastName',
  postalCode: 'postalCode',
  mobileNumber: 'mobileNumber',
  dob: 'dateOfBirth',
  anniversary: 'anniversary',
} as const;
export const marketingOptIn = 'marketingOptIn';
export const INPUT = 'input';
export const TEL = 'tel';
export const FULL_NAME = 'Full Name';
export const PHONE_NO = 'phoneNumber';

// ---- Shell
export const PROD = 'PROD';
export const ENV_NAME = 'env_name';
export const languages = {
  th: 'th-TH',
  en: 'en-US',
  au: 'en-AU',
  fr: 'fr-CA',
  ca: 'en-CA',
  za: 'en-ZA',
  jp: 'ja-JP',
} as const;
export const DISPLAY_API_ERROR_LOG = 'DISPLAY_API_ERROR_LOG';
export const IOS = 'ios';
/** How a screen makes room for the keyboard. */
export const HEIGHT = 'height';
export const PADDING = 'padding';
export const APP = 'app';
/** Only a word: the list of countries is `COUNTRY` of `sharedConstants`. */
export const COUNTRY = 'country';
export const accessTokenConst = 'access_token';
export const refreshTokenConst = 'refresh_token';
export const idTokenConst = 'id_token';
export const tokenRefreshBuffer = 900;

// ---- Opening hours
export const shutdown: readonly string[] = [
  'HOLIDAY_CLOSED',
  'TECHNICAL_SHUTDOWN',
  'EMERGENCY_SHUTDOWN',
];
export const NO_TIME = '00:00';
