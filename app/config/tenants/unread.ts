import { postalCodeRegexCA } from '@/config/expressions';
import type { CountryCode } from '@/config/keys';

/**
 * Settings that every country's record holds, but that nothing in the app reads: the chain's other
 * channels share the record. They stand here, and in no type, so that nobody takes them for working
 * switches: whoever needs one moves it to where it belongs.
 */
export const unreadSettings = {
  errorScreenBtnClose: 'Take Me Home',
  paymentStatusMaxCallCount: 5,
  imageCacheBurstingTag: 'gdOZD5',
  brazeEmailGroupId: '123',
  brazeSMSGroupId: '123',
  brazeSMSMarketingOption: true,
  brazeSMSAndEmailCommon: false,
  enableCookieAcceptance: true,
  allowRemoteWipeOut: true,
  removeFillFromImg: true,
  removeCTAFlag: true,
  customizeFieldFlag: false,
  showContactUsForIn: false,
  showBrandPage: false,
  showHomePageLocation: false,
  showNeedHelp: false,
  showFavouriteMenu: false,
  showFavItemIcon: false,
  phoneNumberValidation: false,
  shouldRedirectToExternalFindAVyn: false,
  shouldShowMapLink: false,
  showProfileEditOption: false,
  showOccasionFavIcon: false,
  showFootercopyrightNavLinks: false,
  showCarryBagInLineItem: false,
  useDeviceDefaultLanguage: false,
  postalCodesLength: 6,
  favouriteNameMinLength: 0,
  favouriteNameMaxLength: 20,
  addressLineTwoMaxLength: 40,
  postalcodeRemoveRegex: null,
  specialCharRemoveRegex: null,
  scheduleOrderDateFormat: false,
  orderServTimeFormat: 'LT',
  enableQueueIt: false,
  showFormDirectlyWithoutSpecificDropdown: false,
  enableSlotFinderButton: false,
  enableDigitalGiftCardEnhancements: false,
  showPublicCouponForNonLocalizedUsers: false,
  isShowDefulteMapForDelivery: false,
  redirectToCart: false,
  showProfileDetailOnCheckout: false,
  isAsapDisabledForTenant: false,
  isStoreAddressStartWithPincode: false,
  showPostalCode: false,
  isPostalCodeRequired: false,
  showState: false,
  isStateRequired: false,
  autoFillPostalCodeState: false,
  fieldAddressMaxLengthFlag: false,
  showVoucherRemoveModal: false,
  showPromoTitleCartSummary: false,
  showErrorMessageForGuestCheckout: false,
  showErrorMessageForHiddenCatogary: false,
  showStoreNameInWelcomeBackMsg: false,
  activeOrderTimeForScheduleOrders: false,
  paymentAgreementAndOrderFlag: false,
  swapPDPContentData: false,
  showServiceInTeanatLanauage: false,
  showDeliveryFeeInProductSection: false,
  showasterik: false,
  elementUniqueLocator: false,
  ShowPromoPriceWithoutLoacalized: false,
  taxAmountRoundOff: false,
  allowHiddenMenuViaExternalUrl: false,
  postorderStoreShutdownPopup: false,
  showMDPTimeIn24HourTimeFormat: false,
  showDescriptionInChangeFlow: false,
  disableOrderTypeAnalytic: false,
  vynMenu: '',
  pontaRedirectUri: '',
  showHeroBannersInAllScenario: true,
  enableUpsellItemsModalInPLP: false,
  disableAlertBackupImage: false,
  hideFlatNumber: false,
  useAdditionalAddress: false,
  storeSearch: {
    boundingBoxSizeDivider: 1000,
    showScheduleOrder: false,
    enableOrderFromFavoriteStoreCard: false,
  },
  savedAddressPage: {
    showPrefectureAddAddressScreen: false,
    showStateCityAddAddress: false,
    showDefaultLabelOnNewLine: false,
    showMapIcon: false,
    showAddressWithApartment: false,
    showFormattedAddressFromDisposition: false,
  },
  componentOptions: {
    orderHistory: {
      showReorderCouponErrorMessage: false,
    },
    storeSelection: {
      hideUseMyLocationInStoresListScreen: false,
      signInLink: false,
      useMyLocation: false,
      placesSearchInput: false,
    },
    appreviewPrompt: {
      showAppReviewPrompt: true,
    },
    coupons: {
      showCouponCopied: false,
      couponCopiedMessage: 'Coupon Copied',
    },
    routes: {
      Home: {
        Options: {
          showicon: false,
          hide: false,
        },
        offersAndDeals: {
          showViewDetailsButton: false,
          showRedeemButton: false,
          shouldCheckLocalization: true,
        },
        crmSignUpEnabled: false,
      },
    },
    PlpProductCard: {
      allowAddToCartButton: false,
      allowClickOnProductCard: false,
      plpWarningMsg: false,
      showVegOrNonVeg: false,
      showKJInfo: false,
      showDefaultImage: false,
      changeProductView: false,
      showAddToFav: false,
      redirectToPDP: false,
      plp_AddToCartLabel: 'Add to cart',
    },
    accountSettings: {
      otpMaxAttempt: 3,
      communicationPreferenceComponent: true,
      anniversaryDetails: {
        anniversaryNameRegex: '',
      },
    },
    checkout: {
      displayItemUnitPriceInsteadOfProductPrice: false,
      enableOrderNoteForCheckout: false,
      phoneMarketingOpt: false,
      guestCheckoutAllowed: false,
      handItToMeShouldNotBeUnselectable: false,
      paymentTypeSelectedForLastUsedPayment: false,
      applyPostalCodeRules: false,
      showDeliveryPinConfirmation: false,
      disableSaveNewAddress: false,
      showContactEditButtonGuest: false,
      maskedNumberOfDigit: 0,
      maximumFailedOtpCount: 0,
      numberOfDigitsTobeMasked: 0,
      allowedPickupCollectionMethods: {
        IN_STORE: 'in-store',
        DRIVE_THRU: 'drive-thru',
      },
    },
    payment: {
      clickToPay: false,
    },
    phoneNumberConstants: {
      phoneNumberLength: 12,
      phoneNumberDigitEmpty: 0,
      phoneRegexPattern: '(\\d{4})(\\d{3})(\\d{3})',
      splitPattern: '$1 $2 $3',
    },
    homePage: {
      pastorderFullOrderHistoryShowBtn: false,
      greeting: {
        hideWelcomeMessage: false,
      },
    },
    cartPage: {
      cartWarningMsg: false,
      checkoutValidationOnSubtotal: false,
      getFreeDeliveryCmsContent: false,
      showAddLumenEmbededView: false,
      showChangedAddLumenTileData: false,
      carryBagAllowedServices: ['pickup'],
      removeInvalidCouponsOnItemRemoval: false,
    },
    pdp: {
      showModifierOOSMessage: false,
      showModifierGroupOOSMessage: false,
    },
    showComma: true,
    app: {
      cart: {
        validateWithDiscount: false,
        deliveryFee: false,
        showUpdateQtyForPromoItem: false,
        showCartErrorMessageOnTop: false,
        showSubAmountBelowAmount: false,
        showFloatingCheckoutButton: false,
        showToastMessageWithTickMark: false,
        showCartRecommendations: false,
        showCheckoutPageLoginContainer: false,
        showAddPaymentMethodLink: false,
        showToastAtEditLineItemFlag: false,
        showRemoveAllContainerFlag: false,
        showEditButtonFlag: false,
        showEditButtonCustom: false,
        shouldShowModifierGroupsFlag: false,
        showRecommendations: false,
        shouldValidateStoreAndItemsAvailability: false,
        shouldCheckIfStoreOpen: false,
        shouldCheckIfStoreClose: false,
        shouldValidateCheckoutButtonState: false,
        showIndulgentAddOnsCrossCell: false,
        shouldHideCartLabel: false,
        shouldNavigateToMenu: false,
        qualityModifierStyle: false,
        showWithModGrpsPrice: false,
        showThresholdError: false,
        showProductEditedBanner: false,
        discountRemoveButton: false,
        discountCardView: false,
        enablePointPayment: false,
        isEnabledLeftClearIcon: false,
        displayCartGstSection: false,
        showDeliveryFeeCmsContent: false,
        checkOutTotalValue: 'subtotal',
        itemPriceTextStyle: '',
        unavailableItemPriceTextStyle: '',
        removeLineItemViewContainerStyle: '',
        toastImageStyle: '',
        toastTextStyle: '',
        subAmountContainerStyle: '',
        toastImage: '',
        toastAccessibilityLabel: '',
      },
      coupons: {
        showAddToOrderBtn: false,
        shouldGetOffersAndDeals: false,
      },
      checkout: {
        paymentProvider: 'braintree',
        passDeliveryPartnerForDeliveryFromOS: false,
      },
      global: {
        cateringNavigationAllowed: true,
      },
      account: {
        isShowOnlyNewscontentCardCategory: false,
        showPebblemark: false,
        getDispositionFlag: false,
        useDefaultDispositionForFavStore: false,
      },
      accountSettings: {
        phoneNumerText: 'mobileNumberWithAstrick',
      },
      SignedOutComponent: {
        showSigninSignUpBtnAlways: true,
      },
      more: {
        getMoreDataLinksFromHeaderSection: true,
        showSignInButton: true,
      },
      help: {
        headLineTitle: true,
        subHeading: false,
        callDesc: false,
      },
      minorUpdateComp: {
        bottomSheetIcon: 'iconAu',
      },
      popNavigatorUtil: {
        schedulrOrderTitle: 'orderMode',
      },
      disposition: {
        delivery: {
          displayTime: 'asap',
          navigateToProductNotAvailable: false,
          shouldGetAvailableTimeslots: false,
        },
        showDispositionHeaderScrollableFlag: false,
      },
      scheduledDelivery: {
        showScheduleDateTime: false,
      },
      storeSearch: {
        showMoreInfoText: false,
        showSheduledOrderCta: false,
        disableFormattedAddress: false,
        useAfriGis: false,
      },
      orderHistory: {
        viewReceiptMore: false,
      },
      deliveryTracking: {
        showHoursTextWithColon: false,
      },
      showDetailedPriceBreakdown: false,
      plp: {
        showStoreOfflineFlag: true,
        isScrollDispositionFlag: true,
      },
      pdp: {
        isAddWebviewParamsInAllergyNutritionUrl: false,
        webviewParamsInAllergyNutritionUrl: '',
        showHeader: true,
      },
    },
  },
};

/** Where countries differ in them. */
export const unreadDifferences: Partial<Record<CountryCode, object>> = {
  in: {
    errorScreenBtnClose: 'Close',
    brazeSMSMarketingOption: false,
    customizeFieldFlag: true,
    showContactUsForIn: true,
    showBrandPage: true,
    showHomePageLocation: true,
    showNeedHelp: true,
    showFavouriteMenu: true,
    showFavItemIcon: true,
    phoneNumberValidation: true,
    shouldRedirectToExternalFindAVyn: true,
    postalcodeRemoveRegex: /^(, [0-9]{6})/,
    specialCharRemoveRegex: /\+/gi,
    hideFlatNumber: true,
    useAdditionalAddress: true,
    savedAddressPage: {
      showMapIcon: true,
    },
    componentOptions: {
      routes: {
        Home: {
          offersAndDeals: {
            shouldCheckLocalization: false,
          },
        },
      },
      homePage: {
        pastorderFullOrderHistoryShowBtn: true,
      },
      app: {
        cart: {
          checkOutTotalValue: 'total',
        },
        checkout: {
          paymentProvider: 'billdesk',
        },
        global: {
          cateringNavigationAllowed: false,
        },
        account: {
          isInTenant: true,
          isMeridiTenant: false,
          getDispositionFlag: true,
          useDefaultDispositionForFavStore: true,
        },
        accountSettings: {
          phoneNumerText: 'phoneNumber',
        },
        SignedOutComponent: {
          showSigninSignUpBtnAlways: false,
        },
        more: {
          getMoreDataLinksFromHeaderSection: false,
          showSignInButton: false,
        },
        help: {
          subHeading: true,
          callDesc: true,
        },
        minorUpdateComp: {
          bottomSheetIcon: 'iconIn',
        },
        popNavigatorUtil: {
          schedulrOrderTitle: 'scheduleOrder',
        },
        disposition: {
          delivery: {
            displayTime: '',
            navigateToProductNotAvailable: true,
            shouldGetAvailableTimeslots: true,
          },
          showDispositionHeaderScrollableFlag: true,
        },
        scheduledDelivery: {
          showScheduleDateTime: true,
        },
        storeSearch: {
          showMoreInfoText: true,
          showSheduledOrderCta: true,
        },
        orderHistory: {
          viewReceiptMore: true,
        },
        postOrderProcess: {
          backToCartBtnText: false,
        },
        plp: {
          showStoreOfflineFlag: false,
        },
        pdp: {
          showHeader: false,
        },
      },
    },
  },
  au: {
    maximumCartTotal: 100,
    brazeSMSAndEmailCommon: true,
    brazeMparticle: true,
    postalCodesLength: 4,
    favouriteNameMinLength: 3,
    favouriteNameMaxLength: 50,
    vynMenu: 'VynAustraliaMenu',
    genericCateringName: 'VynAustraliaMenu-677-web-catering',
    showHeroBannersInAllScenario: false,
    enableUpsellItemsModalInPLP: true,
    disableAlertBackupImage: true,
    hasMultipleItems: ['dipping-sauces'],
    storeSearch: {
      maxCateringDistanceMtrs: 30000,
    },
    savedAddressPage: {
      showAddressWithApartment: true,
      showFormattedAddressFromDisposition: true,
    },
    componentOptions: {
      appreviewPrompt: {
        showAppReviewPrompt: false,
      },
      accountSettings: {
        communicationPreferenceComponent: false,
      },
      checkout: {
        allowedPickupCollectionMethods: {
          CURB_SIDE: 'curb-side',
        },
      },
      payment: {
        otpMaxAttempt: 3,
      },
      cartPage: {
        carryBagAllowedServices: [],
      },
      app: {
        deliveryTracking: {
          showStorePhonenumber: false,
        },
      },
      web: {
        accountPage: {
          showPreferenceCenter: true,
        },
      },
    },
  },
  ca: {
    maximumCartTotal: 100,
    genericCateringName: 'VynCanadaMenu-10-web-pickup-en',
    shouldShowMapLink: true,
    showProfileEditOption: true,
    showOccasionFavIcon: true,
    showFootercopyrightNavLinks: true,
    showCarryBagInLineItem: true,
    useDeviceDefaultLanguage: true,
    hasMultipleItems: ['dipping-sauces'],
    storeSearch: {
      maxCateringDistanceMtrs: 30000,
    },
    componentOptions: {
      orderHistory: {
        showReorderCouponErrorMessage: true,
      },
      checkout: {
        allowedPickupCollectionMethods: {
          CURB_SIDE: 'curb-side',
        },
        isMandatoryCheck: false,
      },
      phoneNumberConstants: {
        phoneRegexPattern: '(\\d{3})(\\d{3})(\\d{4})',
      },
      cartPage: {
        removeInvalidCouponsOnItemRemoval: true,
      },
      app: {
        deliveryTracking: {
          showStorePhonenumber: false,
        },
      },
      web: {
        global: {
          postalCodeRegex: postalCodeRegexCA,
        },
      },
    },
  },
  th: {
    showHeroBannersInAllScenario: false,
    hasMultipleItems: ['dipping-sauces'],
  },
};
