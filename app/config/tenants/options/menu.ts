/** Menu listing and its product cards. */
export const plp = {
  /** Customers who have not chosen a store can browse the generic menu. */
  showGenericMenu: false,
  /** Tapping a product card opens the product page. */
  navigateToPDP: true,
  /**
   * Product cards carry the add-to-cart control; tapping such a card does not open the product
   * page.
   */
  showAddtoCartBtn: false,
  /** Quantity steppers go down to 0, which removes the line. */
  removeSingleItemInCartFromPLP: false,
  /** Product cards (classic design) show the favourite icon. */
  showFavouriteIcon: false,
  /** Product cards show the short description. */
  showProductDescription: false,
  /** Product cards (classic design) show the food-type marker (vegetarian or not). */
  showFoodType: false,
  /** Product cards show the product's badge. */
  showCardBadge: false,
  /** Price, energy and serving size of a product card stand on separate lines. */
  showItemDetailsMultiline: false,
  /**
   * Product cards show the picture of the product's CMS content instead of the one addressed by
   * name.
   */
  getImageFromContent: true,
  /** The listing has the promotions section at its head (not for event orders). */
  showPromosSection: true,
  /** The listing ends with the legal information block. */
  showLegalInfo: true,
  /** The listing offers the secret menu (true when absent). */
  showSecretMenu: true,
  /**
   * Category tabs and section titles use the category's localised name (dname) instead of its
   * title.
   */
  showCategoryLocalTitle: false,
  /** Category tab names are shown as they come. */
  disableTitleCasing: true,
  /** The header of search results begins with the "noOfItems" text. */
  showItemsTextOnSearch: false,
  /** Button of the listing's error prompt. */
  modelButtonText: 'BrowseStoreMenu',
  /** An emergency closure raises its own prompt in the listing (true when absent). */
  checkIsProductAvailableMeridiFlag: true,
  /** Store search, on opening, looks up locations from the selected store's location. */
  enableGettingLocationsUsingSearchText: false,
  /** The listing draws its banner with the brand mark in its second section. */
  showFirstCarousel: undefined as boolean | undefined,
};

/** Product page. */
export const pdp = {
  /**
   * The product picture comes from the product's CMS content (also in the customisation pop-up, 600
   * wide).
   */
  getImageFromContent: true,
  /** The page shows the allergy and nutrition section (when the content does not hide both). */
  showAllergyNutrition: true,
  /** The page shows the legal information section. */
  showLegalInfo: true,
  /** The page begins with the order-type header when a store is selected. */
  showDispositionHeaderFlag: true,
  /** The meal-options description comes from the CMS content's longDescription. */
  getMealOptionsFromContent: true,
  /** Title of the meal-options section. */
  mealOptionsTitleTxt: 'mealOptions',
  /** Price and energy are shown also where no store is chosen. */
  showPromoImageAndPrice: false,
  /** Adding from a linked product page asks customers without a store for an order type first. */
  showPickupMethodMessage: false,
  /** Customised items in the page's accordions carry the custom tag. */
  isShowCustomTag: true,
  /**
   * Adding to the cart when no basket exists opens the scheduling pop-up instead of creating the
   * basket at once.
   */
  navigateToOrderModeAsap: false,
  /** The same, for delivery orders only. */
  navigateToOrderModeAsapDelivery: false,
  /** Prices of options are written with a leading "+". */
  showPlusSymbol: false,
};

/** Cart bar. */
export const addToCart = {
  /** The cart bar hides while the secret menu is shown. */
  shouldCheckSecretMenu: true,
};

/** Favourites. */
export const favouriteMenu = {
  /** Favourite orders and favourite items, else orders alone. */
  showFavItems: false,
  /** Section headers show the title alone. */
  sectionHeaderValue: true,
  /** Remove button of an order card. */
  itemButtonText: 'removeFavourites',
  /** Order cards (not catering) carry a review-order button. */
  showReviewOrderButton: true,
  /** Favourite item cards carry a heart that adds or removes the favourite. */
  favIcon: false,
  /** Favourite item cards show the unavailable text for items that cannot be ordered. */
  unavailableErrorText: false,
  /** Favourite order items show the picture from the CMS content. */
  getImageFromContent: true,
  /** The remove prompt explains itself on two lines, else it names the order. */
  delDescriptionValue: true,
  /** Confirm button of the remove prompt (the rename prompt uses "save"). */
  submitButtonText: 'cartRemove',
  /** Toast after a removal. */
  deleteAddressItemText: 'removedFromFav',
};
