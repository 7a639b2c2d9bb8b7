/**
 * What most countries share. A country's own file says only where it differs, so a value that
 * changes here changes every country that does not name it.
 */
import {
  AccountNameRegex,
  addressRegex,
  alphaNumericRegex,
  nameRegexAU,
  occasionRegex,
} from '@/config/expressions';
import { dateFormats } from '@/config/tenants/formats';
import { commonOptions } from '@/config/tenants/options';

export const commonRecord = {
  /** Sign written before discount amounts. */
  minusSign: '−',
  /** Menu, product, cart and order-summary prices show the amount before tax. */
  displayPriceWithoutTax: false,
  /** The same for product banners. */
  displayPriceWithoutTaxInHomeBanner: false,
  /** A cart total of zero does not raise the minimum-order message. */
  isZeroDollarEnabled: false,
  /** Name of the basket line that holds the charity donation, by which it is told from food. */
  addLumen: 'Add Lumen',
  /** Name of the basket line that holds the carry bag. */
  carryBag: 'Carry Bag',
  /** Upper limit of a line's quantity; 0 means none. */
  maxItemCountPerLineItem: 0,
  /** Unit written after a product's energy value. */
  kilojoule: 'kJ',
  /** Requests carry the x-language header, and the sign-in page is given the language. */
  allowXLanguage: false,
  /** Dates in general: schedules, time slots, offers. */
  dateFormat: 'DD/MM/YYYY',
  /** Dates sent to and compared with the ordering back end. */
  orderServDateFormat: 'YYYY-MM-DD',
  /** Store-local clock times compared with opening hours. */
  orderservTime: 'HH:mm',
  ...dateFormats,
  /**
   * A clock text that counts as a duration: a catering order shows among the active ones only
   * while its time is further ahead than this. Without it they all do.
   */
  cateringMinPickupTime: '06:00:00' as string | undefined,
  /** Clock format of the windows in which an item is sold. */
  itemAvailabilityTime: 'HHmm',
  /** Times are shown on the 24-hour clock. */
  is24HoursFormatEnabled: false,
  /** "Today" is written instead of today's date. */
  isEnabledTodayStringLiteral: true,
  /** Name of a favourite order, as it is typed … */
  favouriteOrderRegex: /^[A-Za-z0-9 ]{0,50}$/,
  /** … and after an order, tested in capitals. */
  occasionRegex,
  /** Finds a character that such a name must not hold. */
  alphaNumericRegex,
  /** Name of a saved address. */
  AccountNameRegex,
  /**
   * Address lines typed in the address form, the store-search address confirmation and the
   * checkout.
   */
  addressRegex,
  /** The address form skips the check of address lines. */
  addressValidRemove: false,
  /** Last name … */
  nameRegexAU,
  /** … and first name of personal information. */
  firstNameRegex: nameRegexAU,
  /** Shape of the purchase events that the marketing platform gets. */
  analyticsSkipEvents: {
    EnhancedBraze: {
      skipLogPurchase: false,
      useNewParams: false,
      forceCurrencyCodeUSD: false,
    },
    /** One purchase event for each item. */
    isItemLevelPurchaseLog: false,
    /** An event of its own for a completed order. */
    isCompletedOrderCustomEvent: false,
  },
  /** Purchase and checkout events carry the cart's coupon code on each item. */
  sendCartCouponWithItemforPurchaseEvent: false,
  /** The registration event carries the full details. */
  registrationAnalyticsWithDetails: true,
  /** The order-completed event of a special-event order carries the fulfilment date. */
  includeFulfillmentDateInOrderComplete: false,
  /**
   * Session replay is switched on once the remote flags have arrived, and on consent to its
   * category.
   */
  isFullstoryEnabled: true,
  /** Customers without a location can browse the generic menu. */
  showGenericMenuForNonLocalizedUsers: false,
  /** A deep link to a product opens the product for a customer without a location. */
  showDeeplinkPDPForNonLocalizedUsers: false,
  /** The Delivery icon of the tab bar works as a menu tab. */
  enableDeliveryMenuOption: false,
  /** Basket lines from the product page carry the page's discount code. */
  includeCouponCode: true,
  /** Share of an upsell card that must be visible before it counts as viewed. */
  itemVisibleThresholdPercent: 80,
  /** The nutrition panel offers the per-100-g tab. */
  showPer100gTab: true,
  /** Restricted add-ons are limited per product … */
  addOnLimitedQuantityPerProduct: false,
  /** … or, without that, per order. */
  addOnLimitedQuantityPerOrder: false,
  /** The product list leaves room for the seasonal-ordering note. */
  FestiveOrderingShowTextNote: false,
  /** Cart and order summaries show the delivery fee in their own row. */
  showCustomDeliveryFee: false,
  /** The cart's price details show the promised-time guidance. */
  showPromiseTimeCartGuidance: false,
  /** The cart shows a floating checkout bar. */
  enableFloatingCheckout: false,
  /** The offers list lets a customer apply more than one coupon. */
  allowMultipleCoupon: false,
  /** Sign-up prompts appear in the cart offers, on the home screen and on the tracking screen. */
  signUpEnabled: true,
  /** A changed order time is sent to the basket's order-ready-time request. */
  orderReadyDateTimeUpdate: true,
  /**
   * The store-closing-soon times come from the store's trading hours while it trades, instead of
   * its operating hours.
   */
  useTradingHoursForStoreCloseCalculation: false,
  /** The scheduling screen warns when ASAP is not available for the chosen service. */
  showASAPServiceWarningMessage: false,
  /**
   * The time finder shows its magic button when a closest available time is found for the cart's
   * items.
   */
  enableMagicButton: false,
  /** The time finder asks again whenever the cart or the chosen time changes. */
  capacityPerformanceTimeslotSearch: false,
  /** The reorder pop-up is titled "reviewOrder" and goes back by itself, else "quickReorder". */
  configTenantFlag: true,
  /** Checkout offers the pickup methods for pickup orders and selects the only one available. */
  enablePickupMethodDuringCheckout: false,
  /** Checkout and the pickup-method selector show the pickup-instructions field. */
  showAddPickUpInstructions: false,
  /** After ordering, a pickup customer may change the collection point (except dine-in). */
  enablePickupMethodChangePostOrder: false,
  /** Pickup check-in is allowed only within its time window. */
  activateCheckinLimitedWindow: false,
  /**
   * The order-placement screen goes on to the summary also when sending the order to the store
   * failed.
   */
  showOrderSummaryOnSentToPosFailed: false,
  /** A short toast confirms adding an order to favourites. */
  showBriefAddToFavouriteOrderToastMessage: false,
  /** Android phones with less memory than this, in GiB, count as low-memory. */
  lowEndDeviceRamSize: 4,
  /** Marks every customer as internal, who then sees debug information. */
  isDevMenuEnabled: false,
  /** Product-name header titles have no letter spacing. */
  disableHeaderTitleLetterSpacing: false,
  /** On Android, sign-in opens in Chrome. */
  chromeRequird: false,
  /** The account and personal-information screens show the members'-club line. */
  wardensClubEnabled: true,
  /**
   * The line id carried by the sign-in token is kept and sent as lineid in the signed-in customer
   * request.
   */
  addLineIdInSignInAPI: false,
  /** Home keeps a stored order type only if the CMS or `basic.allowedServices` admits it. */
  checkForDataInContentful: true,
  /** The mileage details offer the link to all rankings. */
  showAllRanking: false,
  /** Only geocoder results of this type count as addresses; empty means all. */
  addressTypeFilter: '',
  /** Reverse geocoding sends the position as `latlng` instead of `address`. */
  useLatLngForReverseGeocode: false,
  /** Place types asked of autocomplete for delivery addresses. */
  autoSuggestionDeliveryFilter: ['address'],
  /** Place types asked of autocomplete for pickup searches; none for any place, a road or a station. */
  autoSuggestionPickupFilter: [] as string[],
  /** A phone number's countryCode prefix is replaced by replacementCode. */
  replaceCountryCode: { countryCode: '', replacementCode: '' },
  /** Maps, address search and distances come from AfriGis instead of Google. */
  useAfriGis: false,
  /** The delivery map's current-location button is active. */
  isCurrentLocationPressEnabled: false,
  /** The address confirmation and the order-type choice are one step. */
  mergeLocationStepsEnabled: true,
  /** With the merged steps, the delivery address line is shown in the confirmation. */
  showDeliveryAddressLineInConfirmOrder: true,
  /** A status reply for another single store makes that store the current one. */
  updateStoreDataFromBasket: false,
  /** Store card and store details have no view-menu action. */
  isViewMenuDisabled: false,
  /** Stores are named by their display name in the store card, the order-type bar and checkout. */
  showStoreDisplayName: false,
  /**
   * The store card, the post-order summaries and the past-order details offer directions to the
   * store.
   */
  showMapsDirections: true,
  storeSearch: {
    /** Longest drive time, in minutes, from a store to a delivery address. */
    maxDriveTimeMins: 12,
    /** Each store brings its own drive-time limit. */
    isDriveTimeFromAdminPortal: false,
    /** Unit of distances shown and compared. */
    distanceMetrics: 'km',
    /** Farthest store, in metres, for delivery. */
    maxDeliveryDistanceMtrs: 6000,
    /** Farthest store, in metres, for pickup. */
    maxPickupDistanceMtrs: 15000,
    /** Precision of the geohash cells in which stores are searched. */
    geohashprecision: 4,
    /** Size of the search area around a position, in metres. */
    boundingBoxSizeMeters: 10000,
    /** Pickup stores listed when the caller names no number. */
    numOfStoresToShow: 10,
    /** Number of stores kept for a delivery address. */
    numOfStoresToShowDelivery: 7,
    /** Distance threshold, in metres, of the store card's and address screen's distance rule. */
    calculateDistance: 1000,
    /**
     * Distances to stores are asked of the distance service instead of computed from coordinates.
     */
    shouldCallGoogleDistanceApi: false,
    /** Operating entity of each point-of-sale type, for purchase analytics. */
    storeEntities: undefined as Record<string, string> | undefined,
    /** After a store is chosen, the flow goes on to the pickup order-type step. */
    shouldNavigateToPickupDisposition: false,
    /** The store card of a favourite store offers a scheduled order while the store is open. */
    showScheduleOrderCtaInFav: false,
  },

  /** The courier service's delivery, with its address fields, contact card and checks. */
  isUberServiceableEnabled: false,
  /** Delivery tracking computes and shows the time of arrival. */
  shouldCalculateEstimatedDeliveryTime: false,
  /** Active orders and order history show the customer's phone number. */
  showCustomerPhoneNumber: false,
  /** Active orders show their status as the back end words it. */
  ShowOrderStatusAsResponse: false,

  savedAddressPage: {
    /** Choosing an order type checks it against the saved address. */
    shouldCheckDisposition: false,
    /** Scheduling from the store card asks for a pickup time. */
    showSelectPickUpTimeText: false,
  },

  componentOptions: commonOptions,
};
