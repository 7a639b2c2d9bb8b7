import { postalCodeRegexCA } from '@/config/expressions';
import type { CountryCode } from '@/config/keys';

/** Where countries differ in the settings that nothing in the app reads. */
export const unreadDifferences: Partial<Record<CountryCode, object>> = {
  in: {
    country: 'INDIA',
    countryNameInDefaultLang: 'INDIA',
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
    isPostalCodeMandtoryField: false,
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
        home: {
          banner: {
            validateUserTypeAndLoc: false,
          },
          marketingHero: {
            checkLocalisationAndNavigation: false,
          },
        },
        cart: {
          applyCoupon: {
            couponCodeAttribute: 'couponCode',
          },
          checkOutTotalValue: 'total',
          showToastOnRemoveItem: true,
          checkEditMessagePopup: false,
        },
        checkout: {
          paymentProvider: 'billdesk',
          paymentType: 'hosted',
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
          disableClearOnViewMenu: false,
          showScheduleDateTime: true,
          showAusErrorMsgComponent: false,
          showIndErrorMsgComponent: true,
        },
        storeSearch: {
          showMoreInfoText: true,
          showSheduledOrderCta: true,
          showOrderTypeError: false,
        },
        orderHistory: {
          viewReceiptMore: true,
        },
        quickReorder: {
          callTendersDataOnLoad: true,
          callFetchMenuSuccessCallback: false,
        },
        pickupTracking: {
          showAppRating: true,
        },
        postOrderProcess: {
          backToCartBtnText: false,
        },
        plp: {
          showStoreOfflineFlag: false,
          validateViewModeType: true,
          checkIsProductAvailableFlag: true,
          closingTimeFlag: false,
        },
        favouriteMenu: {
          checkIfNameExists: false,
          showToastOnFavouriteOrder: false,
          buttonValueText: 'myOccasions',
          closeImageStyle: false,
          buttonContainerStyle: false,
        },
        pdp: {
          showHeader: false,
        },
      },
    },
  },
  au: {
    country: 'AUSTRALIA',
    countryNameInDefaultLang: 'AUSTRALIA',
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
          preferenceCenter: {
            showUnsubscribeAllButton: true,
            showMealPreferences: true,
          },
        },
      },
    },
  },
  ca: {
    country: 'CANADA',
    countryNameInDefaultLang: 'CANADA',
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
      payment: {
        selectedTenderType: true,
      },
      phoneNumberConstants: {
        phoneRegexPattern: '(\\d{3})(\\d{3})(\\d{4})',
        phoneNumberMask: '[00000000000]',
      },
      cartPage: {
        removeInvalidCouponsOnItemRemoval: true,
      },
      app: {
        pickupTracking: {
          enablePickupMethodChangePostOrder: true,
        },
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
  za: {
    country: 'SOUTH AFRICA',
    countryNameInDefaultLang: 'SOUTH AFRICA',
    componentOptions: {
      payment: {
        selectedTenderType: true,
      },
      phoneNumberConstants: {
        phoneNumberMask: '[00000000000]',
      },
      app: {
        cart: {
          showClearCouponPopupOnAddLumenClick: true,
          applyCoupon: {
            couponCodeAttribute: 'paymentDiscountCode',
            showCouponsInLineItem: true,
          },
        },
      },
    },
  },
  jp: {
    country: 'JAPAN',
    countryNameInDefaultLang: '日本',
    componentOptions: {
      payment: {
        selectedTenderType: true,
      },
    },
  },
  th: {
    country: 'THAILAND',
    countryNameInDefaultLang: 'ประเทศไทย',
    showHeroBannersInAllScenario: false,
    hasMultipleItems: ['dipping-sauces'],
    componentOptions: {
      payment: {
        selectedTenderType: true,
      },
      phoneNumberConstants: {
        phoneNumberMask: '[00000000000]',
      },
    },
  },
};
