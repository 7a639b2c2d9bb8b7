/** The cart screen and its parts. */
export const cart = {
  /** A cart line whose base price is zero gets no quantity stepper. */
  freeItem: false,
  showRecommendationsView: {
    /** Calories text. */
    showCalories: true,
    /** Add-to-cart button, and the card height that goes with it. */
    showAddToCart: false,
    /** Description (not on the listing's upsell). */
    showDescription: false,
    /** Quantity stepper. */
    showQuantityModifier: true,
    /** Vegetarian mark (not on the listing's upsell). */
    showVeg: true,
    /** Favourite control for members. */
    showFav: true,
    /** The card cannot be tapped (together with `PlpProductCard.plp_disableScreenClick`). */
    plpClickDisable: false,
  },
  /**
   * After a line was customised again on the product page, the cart shows the item-updated message.
   */
  showToastAfterItemCustomized: true,
  /** A toast after a quantity change. */
  showToastOnUpdateQuantity: false,
  /** Removal of items is confirmed in the remove-confirmation modal. */
  showRemoveItemConfirmPopUp: false,
  /** Adding an item shows a toast at the bottom of the menu, home and favourites. */
  showCartBottomToast: true,
  /**
   * Together with showAddMoreMenuBtn, the cart body shows a row with the remove-all control and the
   * add-more-from-menu control.
   */
  showRemoveAllBtn: false,
  /**
   * With items in the cart, the cart's top row is an offers banner instead of the "backtomenu" link
   * with the offers link.
   */
  showAddMoreMenuBtn: false,
  /** A customised line carries the "custom" badge. */
  shouldShowCustomTextMeridiFlag: true,
  /** Lines added by a promotion get a remove button. */
  showRemoveButtonForPromoItem: true,
  /** Customisable lines get an edit button. */
  showEditButtonIfCustomizable: false,
  /**
   * Lines not handled by showEditButtonIfCustomizable get the show-options button that opens the
   * product page.
   */
  showCustomiseBtnIfModData: true,
  /** Free (discounted) lines get the edit button too. */
  showCustomizeForFreeItem: false,
  /** A line that is the product of the basket's item promotion carries the "promo" label. */
  showProductPromoFlag: true,
  /** An excluded item chosen as a first-level modifier does not make its line unavailable. */
  disableModifierExclusion: true,
  /**
   * The cart offers indulgent add-ons in a pop-up, and its inline recommendations block is left
   * out.
   */
  showCartIndulgentAddOnsInPopup: true,
  /**
   * The message of an item unavailable for the order type ends with the word store instead of the
   * translated order type.
   */
  itemNotAvailableAtStoreMsg: false,
  /** The cart's tax line shows the tax amount beside its label. */
  showGstValue: false,
  /** Translation key of the tax line's label (shown with or without the amount). */
  cartGstText: 'cartGstIncluded',
  /** The amounts of the cart and of past orders list the tax lines by type. */
  showTaxLines: false,
  /** The delivery-fee row shows also when the fee is zero (cart and past-order summary). */
  showZeroDeliveryFee: true,
  /**
   * The delivery charge is always listed, and reads as free when it is zero; the free-delivery
   * banner can show.
   */
  showFreeDelivery: false,
  /** The price details show the carry-bag charge row. */
  showCarryBagFee: true,
  /** The price details offer the large carry-bag choice. */
  showCarrybagCheckbox: false,
  /**
   * The large carry-bag choice is offered for pickup orders in every store, not only in stores that
   * require a paper bag.
   */
  showCarryBagForAllStores: false,
  /** The charity donation is offered as tiles of several amounts instead of one check box. */
  displayMultiLumenComponent: false,
  /**
   * The store's maximum order is compared with the subtotal, else with the total plus the discount,
   * when a gift card or voucher is applied.
   */
  validateSubtotal: false,
  /**
   * The cart's store check shows the time-passed error when a scheduled order's time has passed
   * while the store is open.
   */
  showAsap: false,
  /** A store that closes for a while, but not for the day, also stops an order for now. */
  showRescheduleModalForStoreOpen: false,
  /** The price details show the coupon-code entry (apply and remove). */
  enableApplyCoupon: false,
  /** Where the basket holds applied coupons, and what is said of them. */
  applyCoupon: { discountLineAttribute: ['discountLines'] } as {
    discountLineAttribute: string[];
    showCouponRemovedToast?: boolean;
    showCouponValAppliedMsg?: boolean;
    showInlineAlert?: boolean;
  },
  /**
   * The back-to-menu and offers-link row is drawn inside the cart body, after the campaign section.
   */
  applyCouponAfterCampaign: false,
  /** Text key of the offers link beside the back-to-menu link; no link when empty. */
  offersAndDealsLinkText: 'viewAllPromos',
  /**
   * The cart's offers link and the view-all link of the offers strips go to the promos tab instead
   * of the offers screen.
   */
  navigateToPromosTab: true,
  /**
   * The price details show an offers banner with a "cartViewAll" button to the promos screen or the
   * offers screen.
   */
  showApplyOffersWithViewAll: false,
  /**
   * Guests whose basket has discount lines see the promotion's condition warning and cannot check
   * out until they sign in.
   */
  showPromosAndRewardSigInNotMet: true,
  /** The "promosUnmetSummaryMessage" toast when a promotion's conditions are not met. */
  showPromosUnMetConditionToast: true,
  /** The price details show the applied-offers view. */
  showPromosAppliedView: true,
  /** The cart shows the discount card of its discount lines. */
  showPromosInfoContainer: true,
  /** An applied coupon's discounted amount is shown only to signed-in users. */
  showDiscountedPriceAfterLogin: true,
  /** An applied coupon shows its discount text. */
  showDiscountText: false,
  /** An expired applied coupon shows its expiry error. */
  showErrorMessageForExpiredCoupon: false,
  /** An applied coupon has its own remove button. */
  showCouponRemovalButton: false,
  /** The cart shows the "couponSuccess" toast when a coupon has been applied. */
  showCouponAppliedToast: false,
  /** Coupons that the basket marks "Invalidated" are removed when its last food line goes. */
  removeInvalidatedCoupons: false,
  /** Cart errors are shown as a toast with the error message. */
  showErrorToast: true,
  /** Ordering at another store moves the basket there instead of creating a new one. */
  cartRetained: true,
  /**
   * After a successful basket validation from the cart, the order is created first and the checkout
   * opens on success.
   */
  callCreateOrder: true,
  /** The checkout opens at once, and the checks run behind it. */
  openCheckoutInstantly: undefined as boolean | undefined,
  /**
   * With callCreateOrder, a delivery order's create request carries the custom property "street_no"
   * with the street number.
   */
  passStreetNoToOrder: false,
  /**
   * The empty cart's start-order button opens the order-type chooser when no store is chosen, else
   * the menu tab.
   */
  navigateUsingLocalization: true,
  /** The cart's order-type header stays fixed at the top. */
  isDispositionHeaderSticky: true,
  /** The cart's order-type header scrolls with the content. */
  isDispositionHeaderScrollable: false,
};

/** The offers and coupon pages. */
export const coupons = {
  /** Offer cards show a redeem button in place of the add-to-order button. */
  showRedeemBtn: false,
  /** The offers strip of home and of the menu listing ends with a view-all link. */
  showViewAllPromosLink: true,
  /**
   * Guests see the "forMembersOnly" note on the offers list (when a store is chosen, or none is
   * needed).
   */
  showMembersOnly: true,
  /** Part of the promotion details pop-up. */
  showGotItBtn: true,
  /** Part of the promotion details pop-up. */
  showRedeemBtnDetails: false,
  /** Part of the promotion details pop-up. */
  showReviewConditions: true,
  /** Part of the promotion details pop-up. */
  showLongDescription: false,
  /** Part of the promotion details pop-up. */
  showLegalInfo: true,
  /** Translation key written with the end date in the promotion details and on redemption cards. */
  validToText: 'validTo',
  /**
   * Image folder of offer-card images in the image address (with imageType and the bucket size).
   */
  cardImagePath: 'offers/card',
  /** Image folder of the promotion-details image. */
  detailsImagePath: 'offers/detail',
  /** File type of offer images. */
  imageType: '.png',
  /** Offer image addresses include the app's image bucket size. */
  useBucketSize: false,
  /** Offers depend on a chosen store. */
  shouldCheckLocalization: true,
  /** Translation key of the sign-in card of the offers list. */
  signInCardText: 'vynSignInExclusivePromos',
  /** Translation key of the offers list title and of the cart's applied-offers heading. */
  promosTitle: 'promosRewards',
  /** Translation key of the choose-a-store prompt of the offers list. */
  nonLocalizedText: 'seePromosForYou',
  /** The offers list and the promos page leave out their top banner image strip. */
  hideTopBannerImage: false,
  /** The offers page, opened on its own, starts on the offline-coupon tab. */
  showOfflineCouponAsSelectedTab: false,
  /** The guest sign-in view of the empty offers list is laid out in line with the coupon cards. */
  alignSignInBannerWithCoupons: false,
  /**
   * When the user leaves home from its offers block and comes back, home scrolls back to that
   * block.
   */
  scrollAfterNavigation: false,
  /**
   * The built-in fallback of the tenant record's maxNoOfVoucher when the server's tenant
   * configuration gives none.
   */
  maxNoOfVoucherCanBeApplied: 1,
};
