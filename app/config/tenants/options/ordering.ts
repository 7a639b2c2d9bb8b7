/** Order-type bar and headers. */
export const disposition = {
  /** For a delivery order, the starter bar and the store card show the store's delivery fee. */
  showDeliveryFee: false,
  /** The order-type bar is shown beside active orders, else only when there are none. */
  showDispostionWithActive: false,
  /** The order-type bar shows the order time after the store name. */
  showDispositionTimeView: false,
  /** That time is a date and a time, else a span of half an hour. */
  showMonthAndDate: false,
  /** Stands between date and time, there and in checkout's order details. */
  dispositionDateFormatWithComma: ', ',
  /** The order-type bar asks whether to keep or change the order type (true when absent). */
  showKeepitModal: true,
  /** A delivery address is shown in full with its postcode, else as the geocoder formats it. */
  showPostalAndAddressFormating: false,
  /** Accessibility label of the change button. */
  dispositionButtonText: 'changeStore',
  /**
   * The home screen draws the order-type blocks of its CMS content where they stand in the list.
   */
  showDispositionHeaderFlag: false,
  /** The home screen draws its CMS order-type header fixed above the list. */
  showDispositionHeaderStickyFlag: true,
  /**
   * Home asks customers who denied their location for one, and looks up the position of the others.
   */
  showNonLocalization: false,
  /** Order mode that the active-order banner asks for, without `global.enableTrackOrderForDITA`. */
  activeOrderPayload_OrderMode: '',
  /** The error of an invalid store from a link has a close icon. */
  findVynNavigation: false,
};

/** Scheduling pop-up. */
export const scheduledDelivery = {
  /** The order types that can be ordered for a later time. */
  allowScheduleOrderForDispositions: [] as string[],
  /** How scheduling and checkout write dates. */
  dateFormat: 'DD/MM/YYYY',
  /**
   * If this equals the customer's word for as soon as possible, the time field begins with that.
   */
  initialDisplayTime: 'asap',
  /** Separator inside the scheduled date-and-time text of the pop-up. */
  appendComma: ', ',
  /** A delivery order for now reads "asap". */
  displayASAPForDelivery: false,
  /** The time list starts with ASAP on every day, else only today. */
  alwaysShowAsapInTimeslot: false,
  /** A store with a single future date takes orders past midnight, not for another day. */
  midnightOrderSupport: false,
  /**
   * For delivery, the pop-up also shows the serving store ("YourVynLocation") with its change
   * button.
   */
  showVynStoreNameForDelivery: true,
  /** That change button is shown when the flow allows a store change. */
  showChangeCTAForRestaurant: true,
  /** Changing the order type with food in the cart first asks to clear it. */
  clearCartOnChangeDisposition: false,
  /** The same for the store. */
  clearCartOnChangeStore: false,
  /** The same for the delivery address. */
  clearCartOnChangeAddress: false,
  /** Changing the location lists the stores of the current address at once. */
  prePopulationWhileDeliveryAddressChange: false,
  /** The pop-up's delivery location line leaves out the flat-number prefix. */
  hideFlatNumberFromDeliveryAddressPrefix: true,
  /** Delivery search treats a single store like a list of stores, closed ones included. */
  showStoreCardForClosedStore: false,
};

/** Store search, store cards and maps. */
export const storeSearch = {
  /** Orders for now need the store's own consent (`summary.orderingAttribute.isAsapOrder`). */
  asapFlagFromOloAdminRequired: false,
  /** With delivery polygons, the first open store is chosen without a list. */
  autoSelectDeliveryStore: false,
  /** A single store found is listed instead of chosen. */
  showStoreListForOneStore: false,
  /** Delivery: the first store that is open, now or later today, is chosen without a list. */
  autoSelectDeliveryStoreIfMultipleStores: false,
  /** Delivery: stores are looked up only once the place on the map is confirmed. */
  showConfirmCtaForMap: false,
  /** The use-this-address step after picking a place is taken by itself once. */
  skipUseThisAddress: false,
  /**
   * A picked delivery address is used without the use-this-address prompt, and its text is used as
   * entered.
   */
  isAutoLocaliseForDelivery: false,
  /** Using the current position for delivery looks up stores at once when the map is not shown. */
  isAutoCurrentLocationForDelivery: false,
  /** Picking a delivery suggestion shows the map. */
  showMapAutomaticLocalization: false,
  /** Delivery search shows the map when the position is known. */
  showMapOnChangeAddress: false,
  /** With all-time location permission, search starts from the position at once. */
  enableAutoAddressFlow: false,
  /** Floor and unit must be filled in. */
  isAdditionalAddressRequired: false,
  /**
   * Delivery search shows the use-this-address suggestion, whose header also serves as the error
   * description.
   */
  showAdditionalView: true,
  /** The pickup search field reads "search by location", else "address". */
  showSearchFieldPlaceholder: false,
  /** The map above the results has a fixed height, else a measured one. */
  tradingHours: true,
  /** An open store reads "open until", else "open now". */
  showStoreOpenStatus: false,
  /** The store card's button reads "order now" or "start order", else "select store". */
  showOrderNowString: false,
  /**
   * The store card keeps its order-now button even where the schedule-order button would replace
   * it.
   */
  showOrderNowCTADelivery: true,
  /**
   * The store card offers the schedule-order button also for a closed store that takes future
   * orders.
   */
  showSheduledOrderCtaWhenStoreClosed: false,
  /** The store card starts an order by itself, else through the scheduling pop-up. */
  enableScheduleOrderNowFunctionality: false,
  /** The store card's trading-hours rows show each day's date after the weekday. */
  enableDateHighlight: false,
  /** Store details show the delivery section (heading "delivery", delivery channels). */
  showOutboundInRDP: true,
  /**
   * Pickup from the store details goes straight to the menu, else through the scheduling pop-up.
   */
  navigateToMenuPickUpFlow: false,
  /** Delivery search also keeps closed stores that take future orders. */
  checkStoreOperatingStatus: false,
  /** With delivery polygons, the status of every store that serves the address is asked for. */
  isSendEntireStoreAsPayloadInStatusApi: false,
  /**
   * Store status requests (start-up store sync, reorder) carry the drop-off address's latitude and
   * longitude.
   */
  addPickupAndDropoffLatLngInStatusApi: false,
  /** Look of store-search errors. */
  addressErrorMessage: {
    showIcon: true,
    headerStyle: { color: '#D42600', fontFamily: 'BrandSans-Regular' },
  },
  /** Map views (store map, delivery map, address map) use the Google map provider. */
  useGoogleMapsForLocalizationiOS: false,
  /** The delivery map does not zoom while its pin is being dragged. */
  disableMapZoomWhilePinDragging: false,
  /** The pin stays in the middle, and the map moves below it. */
  moveMarkerOnMapScroll: undefined as boolean | undefined,
  /** A tap on the map does not move the pin. */
  disableTapOnMapToMoveMarker: undefined as boolean | undefined,
  /** The delivery map shows the place-pin hint. */
  showPlacePinHint: false,
  /** A reverse-geocoded address keeps its plus code. */
  showPlusCode: false,
  /** Word before the store name when directions open in the phone's map app … */
  mapSearchQuery: 'vyn',
  /** … and the word after it. */
  appendStore: '',
  /** Analytics is told whether the store was found on the map or in the list. */
  callLocalisationViewEventOnStartOrder: true,
};

/** Saved addresses and the address form. */
export const address = {
  /** Title of the saved addresses. */
  headerForAddress: 'savedAddressHeaderTitle',
  /** Text of the empty saved-address list. */
  textForEmptyAddress: 'emptySavedStore',
  /** Without favourite stores the list says so. */
  shouldRenderEmptyStoreList: true,
  /** A saved address has a line of its own for the flat. */
  shouldshowflatSection: true,
  /** Addresses carry a delivery option, such as leaving the order at the door. */
  showdeliveryOptions: true,
  /** Addresses carry delivery instructions. */
  showdeliveryInstructionAddress: true,
  /** Addresses may have a nickname … */
  nickNameOptional: true,
  /** Addresses must have a nickname. */
  nickNameMandatory: false,
  /** … of at most this many characters. */
  addressNickNameCharacterLimit: 50,
  /** The postcode cannot be typed: it comes from the map (true when absent). */
  disablePostalCodeField: true,
  /** City and town cannot be typed: they come from the map (true when absent). */
  disableCityTownField: true,
  /** The state cannot be typed: it comes from the map (true when absent). */
  disableStateField: true,
  /** The form shows the postcode error under its input. */
  showPostalCodeError: false,
  /** Maximum length of the form's postcode. */
  postalCodeLength: 4,
  /**
   * A picked suggestion's place name becomes the address text and search query instead of the
   * formatted address.
   */
  includeStreetNumberInAddress: false,
  /**
   * Adding an address opens the delivery-address search pop-up instead of the address form pop-up.
   */
  showPrefectureAddAddressScreen: false,
  /** The saved-address list uses its prefecture layout. */
  shouldShowPrefectureSaveAddressList: false,
};
