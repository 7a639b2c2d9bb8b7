/*
 * Turns the name of a route into words for people, in the user's language. routeTitle first asks
 * isTitled whether the name stands in the table, and only then hands the key found there to
 * translate; a name that isn't listed gives undefined, so that a caller can choose a substitute.
 * The table is a record over PageName, so the compiler demands a key for each route in that union
 * and refuses names outside it. It holds keys instead of finished texts, so translate is asked
 * anew at each call and not once when the module loads.
 */
import { translate } from '@/utils/language/translation';

import type { PageName } from './screenNames';

/**
 * The text that names a route to people: in the browser's tab, and on the page itself until the
 * screen has set a title of its own.
 */
const titleKeys: Record<PageName, string> = {
  // Tabs
  Home: 'home',
  order: 'menuTitle',
  promos: 'Promos',
  rewards: 'rewards',
  cart: 'cartTitle',
  account: 'accountTitle',
  more: 'moreTitle',

  // Menu and products
  PLP: 'menuTitle',
  PDP: 'pageTitleProduct',
  PDPModifiers: 'pageTitleProduct',
  ProductCustomization: 'pageTitleProduct',
  ExclusivePartnerMenu: 'menuTitle',
  ModalProductListing: 'menuTitle',
  ModalProductFilterMenu: 'searchAndFilter',
  ModalProductFilterSearch: 'searchAndFilter',
  ModalProductNotAvailabeComponent: 'pageTitleUnavailable',
  ModelFavouriteMenu: 'favouriteMenuTitle',
  DynamicMenuModal: 'menuTitle',
  ProductListModal: 'cartOffersAndDeals',
  NutritionAllergen: 'nutrition_allergen',

  // Stores, addresses and times
  ModalSelectOrderType: 'startYourOrder',
  ModalStoreSelection: 'selectVYN',
  ModalStoreSelectionForFindVyn: 'selectVYN',
  ModalStoreDetails: 'vynRestaraunt',
  StoreSearchResultsFilterComponent: 'searchAndFilter',
  ModalDeliveryAddressSearch: 'deliveryAddress',
  ModalAddressForm: 'addNewAddress',
  ModalAddressFormAu: 'addNewAddress',
  AddressComponent: 'address_title',
  ModalScheduledDelivery: 'orderMode',
  TimeFinderModal: 'specialEventTimeFinderModal',
  UberDriectTermsAndConditionsModal: 'pageTitleTerms',

  // Cart, checkout and payment
  Checkout: 'checkout',
  PaymentTenders: 'selectYourPaymentScreenHeader',
  PaymentWebView: 'pageTitlePayment',
  ModalPriceChangeConfirm: 'pageTitlePriceChange',
  ModalCartOffersAndDeals: 'cartOffersAndDeals',
  ModalMyPaymentMethods: 'myPaymentMethods',
  ModalAddNewCard: 'pageTitleNewCard',
  ModalCardValidationProcessing: 'globalPaymentFailedScreenHeader',
  GiftCards: 'giftCardTitle',
  CheckBalance: 'checkGiftBalanceTitle',

  // Orders
  ModalPostOrderLoading: 'orderAccepted',
  ModalPostOrderSummary: 'orderAccepted',
  ModalPostOrderSummaryCatering: 'cateringOrder',
  ModalPostOrderCollectionSummary: 'pickup',
  ModalPostOrderViewMore: 'receipt',
  ModalPostOrderError: 'trackOrder',
  ModalDeliveryTracking: 'delivery',
  ModalMultiTrackOrder: 'yourorders',
  ModalOrderHistory: 'orderHistory',
  ModalOrderReceipt: 'receipt',
  ModalQuickReOrder: 'quickReorder',
  OrderLookup: 'pageTitleOrderLookup',

  // Offers and rewards
  DealsOffers: 'offerDeal',
  PromosScreen: 'offerDeal',
  RevampedRewards: 'rewards',
  RewardsActionModal: 'offerDetails',
  Deals: 'offerDeal',
  Vouchers: 'pageTitleVouchers',
  RewardCard: 'rewards',
  MyReward: 'rewards',
  ThankYou: 'pageTitleThankYou',
  EnterInformation: 'pageTitleYourDetails',
  SendVoucher: 'pageTitleVouchers',
  Overview: 'rewards',
  OverviewGuest: 'rewards',
  HowItWorks: 'pageTitleHowItWorks',
  HowItWorksGuest: 'pageTitleHowItWorks',
  HowItWorksLoyalty: 'pageTitleHowItWorks',
  SetBirthday: 'pageTitleBirthday',
  MilageLoyalty: 'pageTitleMembership',
  VynCardForm: 'vynDetails',
  LinkedVynCardDetails: 'vynDetails',
  RakutanTermsAndCondition: 'rakutenDetails',
  LoyaltyQRScanner: 'pageTitleScan',
  LoyaltyEnterCode: 'pageTitleEnterCode',

  // Account, help and web pages
  accountScreen: 'accountTitle',
  LoginScreen: 'accountTitle',
  ModalAccountSettings: 'accoundSetting',
  ModalSignedOutComponent: 'pageTitleSignedOut',
  ModalTwoFactorAuth: 'verifyNumberToProgress',
  LanguageList: 'changeLanguage',
  Help: 'help',
  FAQs: 'help',
  SimpleFAQScreen: 'help',
  ContactUs: 'pageTitleContact',
  RecentExperience: 'pageTitleFeedback',
  Survey: 'surveyScreenTitle',
  MoreOptionExplore: 'pageTitleMore',
  WebGenericComponent: 'pageTitleMore',
};

/**
 * Narrows any string to PageName, so that the table can be indexed without a cast. Object.hasOwn
 * counts just the table's own keys; the in operator would also find names such as constructor or
 * toString on the prototype, and translate would then be given a function. Case matters: Home, the
 * first page of the home tab, is listed and gives the key home, while home, the tab itself, is not
 * listed and gives undefined. Tab and PopUp, the routes that hold a navigator, have no title here
 * either.
 */
const isTitled = (name: string): name is PageName => Object.hasOwn(titleKeys, name);

/** A route's name in the user's language; nothing for a name that is no route. */
export const routeTitle = (name: string): string | undefined =>
  isTitled(name) ? translate(titleKeys[name]) : undefined;
