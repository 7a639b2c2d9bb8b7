import type { OverlayLoaders, ScreenLoaders } from './screenNames';

/**
 * Which screen a route shows. Each is loaded when it is first opened. A route without its line
 * here is a type error.
 *
 * A screen is one line, by the name that its route has in the tables, and its file exports that one
 * component:
 *
 *     ModalStoreDetails: () => import('@/features/stores/screens/ModalStoreDetails'),
 *
 * The first page of a tab goes under the tab's name (`order`, `cart`, `more` …), that of the home
 * tab under `Home`. What `LoginScreen` shows also fills the account tab of a guest.
 */
export const screens: ScreenLoaders = {
  LoyaltyEnterCode: () => import('@/auth/kiosk/EnterCodeScreen'),
  LoyaltyQRScanner: () => import('@/auth/kiosk/QRScannerScreen'),
  ModalTwoFactorAuth: () => import('@/auth/otp/TwoFactorAuthenticationComponent'),
  account: () => import('@/features/account/screens/AccountComponent'),
  LoginScreen: () => import('@/features/account/screens/LoginWithGuest'),
  ModalAccountSettings: () => import('@/features/account/screens/ModalAccountSettings'),
  ModalSignedOutComponent: () => import('@/features/account/screens/SignedOutComponent'),
  AddressComponent: () => import('@/organisms/AddressBook'),
  ModalPostOrderLoading: () => import('@/features/afterOrder/screens/ProgressBarLoading'),
  ModalPostOrderError: () => import('@/features/afterOrder/screens/PostProcessingError'),
  ModalPostOrderSummary: () => import('@/features/afterOrder/screens/PostProcessingSummary'),
  ModalPostOrderCollectionSummary: () =>
    import('@/features/afterOrder/screens/PostProcessingCollectionSummary'),
  ModalPostOrderSummaryCatering: () =>
    import('@/features/afterOrder/screens/PostProcessingSummaryCatering'),
  ModalPostOrderViewMore: () => import('@/features/afterOrder/screens/PostOrderViewMore'),
  ModalDeliveryTracking: () => import('@/features/afterOrder/screens/DeliveryTrackingComponent'),
  ModalMultiTrackOrder: () => import('@/features/afterOrder/screens/MultiTrackOrder'),
  ModalOrderHistory: () => import('@/features/history/screens/OrderHistoryComponent'),
  ModalOrderReceipt: () => import('@/features/history/screens/OrderReceipt'),
  ModalQuickReOrder: () => import('@/features/history/screens/QuickReorderComponent'),
  OrderLookup: () => import('@/features/history/screens/OrderLookUp'),
  ModelFavouriteMenu: () => import('@/features/favourites/screens/FavouriteMenuComponent'),
  ModalAddressForm: () => import('@/features/addresses/screens/ModalAddressForm'),
  ModalAddressFormAu: () => import('@/features/addresses/screens/ModalAddressForm'),
  ModalDeliveryAddressSearch: () =>
    import('@/features/addresses/screens/ModalDeliveryAddressSearch'),
  cart: () => import('@/features/cart/screens/CartLandingComponent'),
  Checkout: () => import('@/features/checkout/screens/CheckoutComponent'),
  ModalCartOffersAndDeals: () => import('@/features/cart/screens/ModalCartOffersAndDeals'),
  ModalPriceChangeConfirm: () => import('@/features/basket/screens/ModalPriceChangeConfirm'),
  Home: () => import('@/features/home/screens/HomeComponent'),
  more: () => import('@/features/more/screens/MoreComponent'),
  LanguageList: () => import('@/features/more/screens/LanguageList'),
  MoreOptionExplore: () => import('@/features/more/screens/MoreOptionExplore'),
  WebGenericComponent: () => import('@/features/more/screens/WebGenericComponent'),
  Help: () => import('@/features/more/screens/HelpComponent'),
  FAQs: () => import('@/features/more/screens/FaqComponent'),
  ContactUs: () => import('@/features/more/screens/ContactUsComponent'),
  RecentExperience: () => import('@/features/more/screens/RecentExperienceComponent'),
  Survey: () => import('@/features/more/screens/SurveyComponent'),
  DynamicMenuModal: () => import('@/features/menu/screens/DynamicMenuModal'),
  NutritionAllergen: () => import('@/features/menu/screens/NutritionAllergenComponent'),
  order: () => import('@/features/listing/screens/PLPComponent'),
  PLP: () => import('@/features/listing/screens/PLPComponent'),
  ModalProductListing: () => import('@/features/listing/screens/ModalProductListing'),
  ModalProductFilterSearch: () => import('@/features/listing/search/ModalProductFilterSearch'),
  ModalProductFilterMenu: () => import('@/features/listing/search/ModalProductFilterMenu'),
  ModalProductNotAvailabeComponent: () =>
    import('@/features/listing/notAvailable/ModalProductNotAvailabeComponent'),
  DealsOffers: () => import('@/features/offers/screens/OffersScreen'),
  PromosScreen: () => import('@/organisms/PromosScreen'),
  RevampedRewards: () => import('@/features/offers/screens/RewardComponent'),
  RewardsActionModal: () => import('@/features/offers/screens/ActionModal'),
  ProductListModal: () => import('@/features/offers/screens/ProductListModal'),
  Overview: () => import('@/features/offers/screens/OverviewComponent'),
  SetBirthday: () => import('@/features/offers/screens/SetBirthdayComponent'),
  MilageLoyalty: () => import('@/features/miles/screens/MileageScreen'),
  VynCardForm: () => import('@/features/miles/screens/VynCardForm'),
  LinkedVynCardDetails: () => import('@/features/miles/screens/LinkedCardDetails'),
  RakutanTermsAndCondition: () => import('@/features/miles/screens/RakutenTermsAndConditions'),
  ModalSelectOrderType: () => import('@/features/orderType/screens/ModalSelectOrderType'),
  ModalScheduledDelivery: () => import('@/features/orderType/screens/ModalScheduledDelivery'),
  TimeFinderModal: () => import('@/features/orderType/screens/TimeFinder'),
  UberDriectTermsAndConditionsModal: () =>
    import('@/features/orderType/screens/UberdirectTermsAndConditions'),
  ModalStoreDetails: () => import('@/features/stores/screens/ModalStoreDetails'),
  PaymentTenders: () => import('@/features/payments/screens/PaymentTenders'),
  PaymentWebView: () => import('@/features/payments/screens/PaymentWebView'),
  ModalMyPaymentMethods: () => import('@/features/payments/screens/MyPaymentMethods'),
  ModalAddNewCard: () => import('@/features/payments/screens/AddNewCardComponent'),
  ModalCardValidationProcessing: () =>
    import('@/features/payments/screens/CardValidationProcessing'),
  GiftCards: () => import('@/features/payments/screens/GiftCardsComponent'),
  CheckBalance: () => import('@/features/payments/screens/CheckBalance'),
  ModalStoreSelection: () => import('@/features/storeSearch/screens/ModalStoreSelection'),
  StoreSearchResultsFilterComponent: () =>
    import('@/features/storeSearch/screens/StoreSearchResultsFilterComponent'),
  rewards: () => import('@/features/rewards/screens/RewardsTab'),
  Vouchers: () => import('@/features/rewards/screens/MyCollectionContainer'),
  Deals: () => import('@/features/rewards/screens/MyDealsContainer'),
  ExclusivePartnerMenu: () => import('@/features/rewards/screens/ExclusivePartnerMenuContainer'),
  RewardCard: () => import('@/features/rewards/screens/RewardCardPage'),
  MyReward: () => import('@/features/rewards/screens/MyRewardPage'),
  EnterInformation: () => import('@/features/rewards/screens/EnterInformationPage'),
  SendVoucher: () => import('@/features/rewards/screens/SendVoucherScreen'),
  ThankYou: () => import('@/features/rewards/screens/ThankYouPage'),
  SimpleFAQScreen: () => import('@/features/rewards/screens/SimpleFAQScreen'),
  PDP: () => import('@/features/product/screens/PDPScreen'),
  PDPModifiers: () => import('@/features/product/screens/PDPModifiersScreen'),
  ProductCustomization: () => import('@/features/product/screens/ProductOptionsSelectComponent'),
};

/** What lies over screens of others. */
export const overlays: OverlayLoaders = {
  AddToCardToastComponent: () => import('@/features/basket/components/AddToCardToastComponent'),
  StoreClosingSoonModal: () => import('@/features/orderType/components/StoreClosingSoonModal'),
};

/** Fetches the pictures of the rewards programme, by name, for its first page. */
export const fetchRewardsImagesFromContentful = async () =>
  (await import('@/features/rewards/pictures')).fetchRewardsImagesFromContentful();
