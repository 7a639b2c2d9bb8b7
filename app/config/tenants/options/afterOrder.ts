/** Order history and the list of active orders. */
export const orderHistory = {
  /** Order history begins with the order-lookup button. */
  showOrderLookup: false,
  /** Items of a past order carry the favourite-item icon. */
  showFavouriteItemIcon: false,
  /** Items of a past order show their description. */
  showItemDescription: false,
  /** Items of a past order show the picture addressed by image name. */
  showCartLineItemImage: false,
  /**
   * Active pickup orders in history offer the "pickupMethods" button (else "trackOrder" when
   * showTrackOrderCTA).
   */
  showPickupMethods: true,
  /** Active pickup orders in history offer a "trackOrder" button. */
  showTrackOrderCTA: false,
  /** A pickup order in history shows its time, store and order number. */
  showPickupOrderInfo: false,
  /** That phone number is the customer's maskedPhoneNumber (when present). */
  maskCustomerPhoneInOrderSurfaces: false,
  /** Within that block, the time of the order (true when absent) … */
  showPickupDateTime: undefined as boolean | undefined,
  /** … and its number (true when absent). */
  showOrderNumber: undefined as boolean | undefined,
  /** The date line of an entry in history shows the time alone, where that is today's. */
  showTimeOnly: false,
  /**
   * When history is sorted, a checked-in pickup, dine-in or event order is listed among the
   * completed orders.
   */
  completedWhenCheckedIn: true,
  /** The list of active orders writes dates as numbers of month and day, each with its word. */
  showDateAndMonth: false,
  /** The multi-order list shows the delivery or collection time line. */
  showDeliveryOrderedDate: false,
  /** The past-order receipt shows the pickup method with the amounts. */
  showPickupMethodOnReceipt: false,
};

/** Reorder buttons of history and home. */
export const reorder = {
  /** Non-catering history entries and home reorder cards carry the review-order button. */
  showReviewOrder: true,
  /** They carry the one-tap reorder button instead or as well. */
  showReOrder: false,
  /**
   * Home reorder cards carry a "viewdetails" button, which loads the accepted order and opens its
   * summary.
   */
  showViewDetails: false,
  /** Home reorder cards show the text of "order", then " #" and the order's orderTrackingNo. */
  useOrderId: false,
  /** The past-order item summary's reorder view uses its newer coupon layout. */
  showCouponsNewUI: false,
};

/** Quick reorder. */
export const quickReorder = {
  /**
   * Quick reorder creates the basket when it opens and, once the menu is in, adds the rebuilt lines
   * to it.
   */
  createBasketOnLoad: false,
  /** Rebuilt lines keep only the modifiers marked as added in the past order. */
  modifierFilterForIsAdded: true,
  /** The reorder pop-up shows the unavailable-items message at its top. */
  unAvailableItemErrorOnTopRequired: false,
  /** It shows the changed-price message at its top. */
  ItemPriceChangeErrorOnTopRequired: false,
  /** It shows the "when" row with today and ASAP. */
  whenOptionRequired: false,
  /** It ends with the cancel and continue-to-payment buttons. */
  continuePaymentOption: false,
  /** In the reorder pop-up the order type can be changed. */
  orderTypeChangeRequired: true,
  /** In the reorder pop-up the location can be changed. */
  locationChangeRequired: true,
  /** The reorder pop-up uses the order-again button layout. */
  orderAgainButtonOption: true,
  /** In the reorder pop-up the store can be changed. */
  restaurantChangeRequired: true,
  /** For a delivery reorder the store change follows this option. */
  restaurantChangeRequiredForDelivery: true,
  /** The reorder pop-up shows the store-change warning. */
  showRestaurantChangeWarningMessage: true,
  /** The pop-up's order-type section shows its warning for a reorder. */
  showOrderTypeChangeWarningMessage: true,
  /** The past-order item summary shows its unavailable-item warning. */
  itemUmAvailableWarningRequired: true,
  /** The past-order item summary shows its "add or modify" view. */
  wantToAddModifyRequired: false,
  /** The past-order item summary shows its expand and collapse control. */
  expandCollapseRequired: true,
  /** The past-order item summary shows its payment-type row. */
  isPaymentTypeRequired: false,
  /** Reorder item summaries show each item's amount. */
  showAmountView: false,
  /** Reorder item summaries show each item's modifiers. */
  showModifier: false,
};

/** Pickup summary and tracking. */
export const pickupTracking = {
  /** The order's field whose value is shown as the order number. */
  orderRef: 'referenceNumber',
  /** Path of a pickup order's status word. */
  orderStatus: 'deliveryDetails.riderStatus',
  /** The pickup summary follows the order: it polls its status and shows the tracking card. */
  enablePickupTracking: false,
  /** The tracking card shows the status headline. */
  showTrackingHeader: true,
  /** The tracking card shows the collection time line ("dineInCollection" for dine-in). */
  showReceiptHeader: false,
  /** The tracking card shows the confirmation-e-mail text. */
  showEmailText: false,
  /**
   * For a scheduled pickup order, the tracking card's schedule block uses its left-aligned layout.
   */
  showOrderScheduleInLeftPosition: false,
  /** Checking in for collection first asks for the store's status at the order's time. */
  showOrderCheckInClosePopup: false,
  /** The summary offers the pickup methods, such as in store and drive-thru (true when absent). */
  showPickupMethods: true,
  /**
   * With the record's `enablePickupMethodChangePostOrder`, the curbside option ("curbside",
   * "parkInTheStore").
   */
  showCollectionMethodCTA: false,
  /** The summary's item list carries its view-details control. */
  showViewDetails: false,
  /** The summary ends with the save-as-favourite block until the order is saved. */
  showSaveOrderBottom: true,
  /**
   * Pickup and collection summaries offer the cancel link, except for cancelled, checked-in or
   * refunded orders.
   */
  showCancelOrder: true,
  /** Confirm button of the cancel prompt of the pickup summary and of delivery tracking. */
  cancelOrderText: 'cancelOrderButtonText',
  /** Confirming the cancel prompt dials the store instead of cancelling the order. */
  callSupportToCancelOrder: false,
  /** The summaries offer calling the support number of the market configuration. */
  showContactUs: false,
  /** The post-order description shows the store's phone button (with directions beside it). */
  showStorePhonenumber: false,
  /** It shows the store's hours. */
  showOperatingHrs: true,
  /** It shows the store's address. */
  showStoreAddress: false,
  /** It shows the store's registration number. */
  showStoreRegistrationNumber: false,
  /** The order's date and time are shown. */
  showOrderDateTime: false,
  /** The order's mode is shown. */
  showOrderMode: false,
  /** The order's status is shown. */
  showOrderStatus: false,
  /**
   * It shows the pickup date-and-time row ("pickupDateTime") instead of the "scheduledCaps" heading
   * with the time.
   */
  showPickupOrDeliveryTime: false,
  /** A comma stands between date and time of a scheduled order. */
  showCommaOnPickupOrDeliveryTime: true,
  /** The description can be collapsed (true when absent). */
  showDownArrow: true,
};

/** Delivery tracking. */
export const deliveryTracking = {
  /** Path of a delivery order's status for tracking. */
  orderStatus: 'deliveryDetails.riderStatus',
  /** Field of the order's delivery details that holds the rider's name. */
  riderName: 'riderName',
  /** Field of the order's delivery details that holds the rider's phone number. */
  riderPhone: 'riderPhoneForCustomer',
  /** Field of the order's delivery details that holds the courier's tracking link. */
  trackingUrl: 'deliveryTrackingUrl',
  /** For a scheduled (not ASAP) order the progress bar has one step fewer. */
  displayScheduleProgressBar: false,
  /** Tracking texts per status come from the CMS. */
  fetchContentfulData: false,
  /** The rider contact card also shows the store's details. */
  showStoreDetailsInContact: false,
  /** The rider contact card offers a text message to the rider. */
  showSMSviewInContact: true,
  /** Number shown with the cancelled-delivery screen's customer-care contact. */
  custmerCareNumber: '',
  /** The scheduled date-and-time text is split at its comma into date and time. */
  splitToShowDateTime: false,
  /** The order details offer directions to the store … */
  showDirections: undefined as boolean | undefined,
  /** … and its phone number. */
  showStorePhoneNumber: undefined as boolean | undefined,
  /** The order details show the address line's instruction instead of the order's instruction. */
  addressLineInstruction: false,
  /** The order details show the scheduled date. */
  showDeliveryScheduleDate: true,
  /**
   * The order details show the line "registrationNumber", a colon and the store's registration
   * number.
   */
  showDeliveryRegistrationNumber: false,
  /** The order's date and time are shown. */
  showDeliveryOrderDateTime: false,
  /** The order's mode is shown. */
  showDeliveryOrderMode: false,
  /** The order's status is shown. */
  showDeliveryOrderStatus: false,
  /** Tracking offers calling the support number of the market configuration. */
  showContactUs: false,
};

/** Summaries after an order. */
export const postOrderSummary = {
  /** Guests get no save-as-favourite block on the pickup, collection and delivery summaries. */
  hideCreateAccountCta: false,
  /** Takeaway orders have a check-in step on the pickup summary. */
  takeAwayCheckIn: false,
  /** The pickup summary polls the order until the food is reported ready. */
  dineInTakeawayMFR: false,
};
