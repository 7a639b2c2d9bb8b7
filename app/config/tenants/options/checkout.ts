/** The checkout, and how an order is validated and paid. */
export const checkout = {
  /**
   * The checkout route draws the checkout through the place-order container instead of the plain
   * checkout container.
   */
  isHOCRequired: false,
  /** The checkout screen's header is built in its account variant. */
  isProfileRequired: false,
  /** The checkout shows the contact-information block. */
  showContactInfo: true,
  /** Guests get the guest contact form at checkout. */
  showGuestCheckout: true,
  /** The sign-in block of the checkout offers a sign-up button. */
  showSignUpBtn: true,
  /** Guests whose form is not complete see the guest warning message. */
  showMemberWarningMessage: true,
  /** Signed-in users get the personal-information edit block at checkout. */
  enablePersonalInfoEditCheckout: false,
  /**
   * The checkout's item and price summary is taken from the created order instead of the basket.
   */
  showOrderSummary: true,
  /** The order-details block shows the order time row. */
  showTimeSlot: false,
  /**
   * That row writes the full date with a 12-hour time instead of "today" or "tomorrow" with the
   * time.
   */
  showFullDateTime: false,
  /** For delivery, the order-details block shows the address-line input. */
  addressLineRequired: false,
  /**
   * The delivery-instructions input is shown even when the order itself does not ask for
   * instructions.
   */
  showDeliveryInstructionsAlways: true,
  /** For delivery, the checkout shows the delivery instructions with the order note. */
  showDeliveryInstructionsAndNote: false,
  /** Maximum length of the delivery instructions. */
  deliveryInstructionMaxLen: 500,
  /** Helper text of the payment section. */
  checkOutHelperText: false,
  /** Helper text of the payment section. */
  placeOrderHelperText: false,
  /** Dine-in orders ask for and carry a table number. */
  showTableNumber: false,
  /**
   * The table field is shown in the order details, the payment methods, order cancellation and
   * pickup tracking.
   */
  displayTableField: false,
  /** The most characters that the table field of the order details takes. */
  tableNumberLength: 2,
  /**
   * The delivery partner of the validate-order request and of the hosted card-payment page's data
   * when the basket names none.
   */
  defaultDeliveryPartner: 'doordash',
  /** A pickup order's validate-order request carries deliveryPartners too. */
  passDeliveryPartnerForPickup: false,
  /** Tender type of an order whose remaining amount is zero. */
  tendertypeWithoutPayment: 'coupon',
  /** Orders carry the delivery option in the customer's language instead of the fixed word. */
  isDeliveryOptionTranslationEnabled: false,
  /**
   * When pickup methods are chosen at checkout, the first one is selected even when there are
   * several.
   */
  defaultSelectedPickupCollectionMethod: false,
  /**
   * Placing an order while the store is closed or about to close shows the store-closed pop-up and
   * stops.
   */
  showCloseModalAndCloseSoonModal: false,
  /**
   * The reschedule and order-capacity pop-ups of the cart, the menu listing and the checkout offer
   * the order-now button.
   */
  showOrderCapacityOrderAsapAlertCta: true,
  /**
   * When the basket's customer first name and last name have both changed, the order is created
   * again with the basket id.
   */
  updateCustomerInfoToPos: false,
  /** An order that could not be sent to the store counts as placed. */
  completeOrderOnPosFail: false,
  /**
   * Country code sent with a one-time-code request for the phone number (one-time-password screen,
   * guest form).
   */
  countrycode: '',
  /** Translation key of the payment methods' section title. */
  paymentSectionTitleText: 'paymentOptions',
  /** The payment methods do not preselect their first method. */
  disableDefaultPaymentMethod: false,
  /** The first UPI app offered is preselected. */
  UPIPreSelect: false,
  /** Guests can add a payment method before their contact details are complete. */
  enableGuestAddPaymentWithoutContactInfo: false,
  /**
   * The card drop-in's Apple Pay configuration allows adding a card to the wallet
   * (allowOnboarding).
   */
  applePayAllowOnboarding: false,
  /** The past-order summary shows the tax lines as excluded tax. */
  showTaxExcluded: true,
  /**
   * The past-order summary shows reduced-rate and standard-rate tax rows instead of the included
   * tax row.
   */
  showReducedAndStandardTax: false,
  /**
   * The subtotal row follows the tax rows instead of preceding them, in the past-order summary and
   * in the cart's price details.
   */
  swapSubTotalView: false,
  /** The past-order summary lists the delivery and handling charges with the products. */
  showDeliveryFeeInProductSection: false,
  /** The past-order summary can show the free-delivery banner. */
  showFreeDeliveryBanner: false,
  /** Product names in the past-order summary carry an asterisk. */
  showAstreikForProduct: false,
};
