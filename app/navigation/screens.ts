/*
 * Holds the table from which the app's routes and the types of navigation are made. screenOf turns
 * an entry's load into a component, routesOf picks the entries that have a header for the place it
 * is asked about and builds their options, and routeOptions answers by name from the title and the
 * marks. The types come from the same table, since each screen's parameters are inferred from the
 * file that load imports. Because load is a function round import(), evaluating this table fetches
 * no screen. A smaller table holds the loaders of what is drawn over screens.
 */
import type { Loader } from '@/components/page/lazyComponent';
import { marketing } from '@/platform/marketing';
import { tabNavigation } from '@/routes/names';
import { translate } from '@/utils/language/translation';

import type { HeaderOptions } from './headerOptions';
import * as popUps from './PopNavigatorUtil';
import type { ParamsOf, PopUpFacts, PopUpsOf, ScreenEntry } from './screenEntry';
import * as pages from './StackNavigatorUtil';

/**
 * Still counts as a header: routesOf skips an entry where the place is missing, not where the
 * header is hidden. Many entries share this one object, so it must not be changed in place.
 */
const hidden: HeaderOptions = { headerShown: false };
/** The programme's pages that show the marketing platform's cards are given its kit. */
const withCards = { brazeInstance: marketing };
/**
 * Serves both address forms. The title follows the id among the parameters of the latest call, so
 * it can't be fixed in the table.
 */
const addressForm = ({ params }: PopUpFacts) =>
  popUps.getAddressFormScreenOptions(popUps.getAddressFormTitle(params.id));

/**
 * Every screen, by the name of its route. A new screen needs only one entry here. Its parameters
 * are read from its own file, and `navigation.navigate` checks them. Each screen is loaded when
 * first opened, so its file exports only that component.
 */
export const screens = {
  // Tabs
  Home: { title: 'home', load: () => import('@/features/home/screens/HomeComponent') },
  order: { title: 'menuTitle', load: () => import('@/features/listing/screens/PLPComponent') },
  promos: { title: 'Promos', load: () => import('@/organisms/PromosScreen') },
  rewards: { title: 'rewards', load: () => import('@/features/rewards/screens/RewardsTab') },
  cart: { title: 'cartTitle', load: () => import('@/features/cart/screens/CartLandingComponent') },
  account: {
    title: 'accountTitle',
    // The tabs' entries name no place, so routesOf yields no route for them, and the type Opening
    // lets them take any object as parameters.
    load: () => import('@/features/account/screens/AccountComponent'),
  },
  more: { title: 'moreTitle', load: () => import('@/features/more/screens/MoreComponent') },

  // Menu and products
  PLP: {
    title: 'menuTitle',
    // The same file as the order tab's, here as a page above the tabs. screenOf keeps one
    // component for each route name, so the two are wrapped separately.
    load: () => import('@/features/listing/screens/PLPComponent'),
    page: hidden,
  },
  PDP: {
    title: 'pageTitleProduct',
    // The header is named and not called: routesOf calls a function with the facts of its place
    // and takes an object as it is. nextScreens has this screen fetched once the order tab's
    // screen has loaded.
    load: () => import('@/features/product/screens/PDPScreen'),
    page: pages.getPDPScreenOptions,
    reachesEdge: true,
  },
  PDPModifiers: {
    title: 'pageTitleProduct',
    // An empty header is not a missing one. The object is truthy, so routesOf makes a route, with
    // no options of its own. Being momentary, the page is left out when the open pages are stored.
    load: () => import('@/features/product/screens/PDPModifiersScreen'),
    page: {},
    reachesEdge: true,
    isMomentary: true,
  },
  ProductCustomization: {
    title: 'pageTitleProduct',
    load: () => import('@/features/product/screens/ProductOptionsSelectComponent'),
    // Picks out the one fact that the helper takes, the name of the previous screen.
    page: ({ cameFrom }) => pages.getProductCustomizationScreenOptions(cameFrom),
    reachesEdge: true,
    isMomentary: true,
  },
  ExclusivePartnerMenu: {
    title: 'menuTitle',
    // routesOf gives this route to a navigator that asks for promos and to no other.
    load: () => import('@/features/rewards/screens/ExclusivePartnerMenuContainer'),
    promos: hidden,
  },
  ModalProductListing: {
    title: 'menuTitle',
    load: () => import('@/features/listing/screens/ModalProductListing'),
    popUp: hidden,
    reachesEdge: true,
  },
  ModalProductFilterMenu: {
    title: 'searchAndFilter',
    // Without reachesEdge, useLowerEdge answers with a distance at the bottom: where the phone
    // reports an inset of 34, the content gets a paddingBottom of 34.
    load: () => import('@/features/listing/search/ModalProductFilterMenu'),
    popUp: hidden,
  },
  ModalProductFilterSearch: {
    title: 'searchAndFilter',
    load: () => import('@/features/listing/search/ModalProductFilterSearch'),
    // The text is translated inside the function, when the options are built. Called directly in
    // the table, translate would run once, as the module loads, and a later change of language
    // would not reach the header.
    popUp: () => popUps.getProdFilterSearchScreenOptions(translate('searchAndFilter')),
    // This screen opens in two places, each with a helper of its own. Since popUp is one of them,
    // its type also accepts the parameters of a pop-up's header.
    page: () => pages.getProductFilterSearchOptions(translate('searchAndFilter')),
  },
  ModalProductNotAvailabeComponent: {
    title: 'pageTitleUnavailable',
    // Shares its header with ModalPriceChangeConfirm, so a change to that helper shows in both.
    load: () => import('@/features/listing/notAvailable/ModalProductNotAvailabeComponent'),
    popUp: popUps.getPriceChangeConfirmScreenOptions,
  },
  ModelFavouriteMenu: {
    title: 'favouriteMenuTitle',
    load: () => import('@/features/favourites/screens/FavouriteMenuComponent'),
    // The key stands here twice: title serves routeTitle, which is asked by the route's name, and
    // this one goes into the header itself.
    popUp: () => popUps.getFavouriteMenuScreenOptions(translate('favouriteMenuTitle')),
  },
  DynamicMenuModal: {
    title: 'menuTitle',
    load: () => import('@/features/menu/screens/DynamicMenuModal'),
    popUp: hidden,
    reachesEdge: true,
  },
  ProductListModal: {
    title: 'cartOffersAndDeals',
    load: () => import('@/features/offers/screens/ProductListModal'),
    // promoTitle may be missing, and the fallback keeps undefined from the helper; the other two
    // are passed on as they are. A call with a closeCallback holds a function, so such a pop-up
    // doesn't come back from storage.
    popUp: ({ params }) =>
      popUps.getHeaderProductListModal(
        params.promoTitle ?? '',
        params.disableBackButton,
        params.closeCallback,
      ),
  },
  NutritionAllergen: {
    title: 'nutrition_allergen',
    load: () => import('@/features/menu/screens/NutritionAllergenComponent'),
    popUp: () => popUps.getHeaderWithCloseButton(translate('nutrition_allergen'), true),
    reachesEdge: true,
  },

  // Stores, addresses and times
  ModalSelectOrderType: {
    title: 'startYourOrder',
    load: () => import('@/features/orderType/screens/ModalSelectOrderType'),
    // cameFrom belongs to the facts given to routesOf and not to the parameters, so whoever opens
    // the pop-up needn't pass it.
    popUp: ({ cameFrom }) =>
      popUps.getSelectOrderTypeScreenOptions(translate('startYourOrder'), cameFrom),
  },
  ModalStoreSelection: {
    title: 'selectVYN',
    load: () => import('@/features/storeSearch/screens/ModalStoreSelection'),
    popUp: ({ searchTitle, cameFrom }) =>
      popUps.getStoreSelectionScreenOptions(searchTitle, cameFrom),
    reachesEdge: true,
  },
  ModalStoreSelectionForFindVyn: {
    title: 'selectVYN',
    // The same file as ModalStoreSelection, opened as a page above the tabs. As it has no popUp,
    // its type does not add the parameters of a pop-up's header.
    load: () => import('@/features/storeSearch/screens/ModalStoreSelection'),
    page: ({ searchTitle, cameFrom }) =>
      pages.getStoreSelectionScreenOptions(searchTitle, cameFrom),
    reachesEdge: true,
  },
  ModalStoreDetails: {
    title: 'vynRestaraunt',
    load: () => import('@/features/stores/screens/ModalStoreDetails'),
    // ModalStoreSelection and ModalDeliveryAddressSearch use this helper as well, and the three
    // calls differ in the title alone.
    popUp: ({ cameFrom }) =>
      popUps.getStoreSelectionScreenOptions(translate('vynRestaraunt'), cameFrom),
  },
  StoreSearchResultsFilterComponent: {
    title: 'searchAndFilter',
    load: () => import('@/features/storeSearch/screens/StoreSearchResultsFilterComponent'),
    popUp: {},
  },
  ModalDeliveryAddressSearch: {
    title: 'deliveryAddress',
    load: () => import('@/features/addresses/screens/ModalDeliveryAddressSearch'),
    popUp: ({ cameFrom }) =>
      popUps.getStoreSelectionScreenOptions(translate('deliveryAddress'), cameFrom),
    reachesEdge: true,
  },
  ModalAddressForm: {
    title: 'addNewAddress',
    load: () => import('@/features/addresses/screens/ModalAddressForm'),
    popUp: addressForm,
    reachesEdge: true,
  },
  ModalAddressFormAu: {
    title: 'addNewAddress',
    // The same screen and header as ModalAddressForm under a second route name. Marks are looked
    // up by name, so each entry needs its own reachesEdge.
    load: () => import('@/features/addresses/screens/ModalAddressForm'),
    popUp: addressForm,
    reachesEdge: true,
  },
  AddressComponent: {
    title: 'address_title',
    load: () => import('@/organisms/AddressBook'),
    page: pages.getAddressScreenOptions,
    reachesEdge: true,
  },
  ModalScheduledDelivery: {
    title: 'orderMode',
    load: () => import('@/features/orderType/screens/ModalScheduledDelivery'),
    // Much of this header hangs on the call: isChanged and isConfirmSettings choose the title, and
    // reset and redirectToCheckout go to the helper. Each may be undefined.
    popUp: ({ params, cameFrom }) =>
      popUps.getScheduledDeliveryScreenOptions({
        scheduleTitle: popUps.getScheduleTitleForChanged(
          params.isChanged,
          params.isConfirmSettings,
        ),
        reset: params.reset,
        screenName: cameFrom,
        redirectToCheckout: params.redirectToCheckout,
      }),
    reachesEdge: true,
  },
  TimeFinderModal: {
    title: 'specialEventTimeFinderModal',
    load: () => import('@/features/orderType/screens/TimeFinder'),
    popUp: () =>
      popUps.getTimeFinderModalScreenSettings({ title: translate('specialEventTimeFinderModal') }),
  },
  UberDriectTermsAndConditionsModal: {
    title: 'pageTitleTerms',
    load: () => import('@/features/orderType/screens/UberdirectTermsAndConditions'),
    popUp: hidden,
    reachesEdge: true,
  },

  // Cart, checkout and payment
  Checkout: {
    title: 'checkout',
    // Fetched ahead once the cart tab's screen has loaded, as nextScreens pairs the two.
    load: () => import('@/features/checkout/screens/CheckoutComponent'),
    // showsAccount is a fact of pages alone; the compiler refuses a pop-up's header that asks for
    // it.
    page: ({ showsAccount }) => pages.getCheckoutScreenOptions(showsAccount),
  },
  PaymentTenders: {
    title: 'selectYourPaymentScreenHeader',
    load: () => import('@/features/payments/screens/PaymentTenders'),
    page: () => pages.getPaymentTendersScreenOptions(translate('selectYourPaymentScreenHeader')),
  },
  PaymentWebView: {
    title: 'pageTitlePayment',
    // Momentary, so that an app that is loaded again does not open the payment a second time. It
    // hides the header and draws to the edge, so useLowerEdge adds no distance.
    load: () => import('@/features/payments/screens/PaymentWebView'),
    page: hidden,
    reachesEdge: true,
    isMomentary: true,
  },
  ModalPriceChangeConfirm: {
    title: 'pageTitlePriceChange',
    load: () => import('@/features/basket/screens/ModalPriceChangeConfirm'),
    popUp: popUps.getPriceChangeConfirmScreenOptions,
  },
  ModalCartOffersAndDeals: {
    title: 'cartOffersAndDeals',
    load: () => import('@/features/cart/screens/ModalCartOffersAndDeals'),
    popUp: ({ cameFrom }) =>
      popUps.getCartOffersDealsScreenOptions(translate('cartOffersAndDeals'), cameFrom),
  },
  ModalMyPaymentMethods: {
    title: 'myPaymentMethods',
    load: () => import('@/features/payments/screens/MyPaymentMethods'),
    popUp: popUps.getMyPaymentMethodsScreenOptions,
  },
  ModalAddNewCard: {
    title: 'pageTitleNewCard',
    load: () => import('@/features/payments/screens/AddNewCardComponent'),
    popUp: hidden,
    reachesEdge: true,
  },
  ModalCardValidationProcessing: {
    title: 'globalPaymentFailedScreenHeader',
    // The mark isMomentary is found by the route's name, so it holds for this route and not for
    // the file.
    load: () => import('@/features/payments/screens/CardValidationProcessing'),
    popUp: popUps.getCardValidationScreenOptions,
    isMomentary: true,
  },
  GiftCards: {
    title: 'giftCardTitle',
    load: () => import('@/features/payments/screens/GiftCardsComponent'),
    page: pages.getGiftCardScreenOptions,
  },
  CheckBalance: {
    title: 'checkGiftBalanceTitle',
    load: () => import('@/features/payments/screens/CheckBalance'),
    page: pages.getCheckBalanceScreenOptions,
  },

  // Orders
  ModalPostOrderLoading: {
    title: 'orderAccepted',
    load: () => import('@/features/afterOrder/screens/ProgressBarLoading'),
    // disableBackButton, which a caller may pass to this pop-up, is not handed to its header; it
    // decides whether the phone's back button may close it.
    popUp: ({ isReview }) => popUps.getPostOrderLoadingScreenOptions(isReview),
    reachesEdge: true,
    isAboutOrder: true,
  },
  ModalPostOrderSummary: {
    title: 'orderAccepted',
    load: () => import('@/features/afterOrder/screens/PostProcessingSummary'),
    // As a pop-up the header depends on goBack and on the service. Inside the home tab the facts
    // have an unknown type, so the header there can't count on either.
    popUp: ({ params, service }) =>
      popUps.getPostProcessinSummaryTakeAwayScreenOptions(params.goBack, service),
    home: popUps.getPostProcessinSummaryScreenOptions,
    isAboutOrder: true,
  },
  ModalPostOrderSummaryCatering: {
    title: 'cateringOrder',
    load: () => import('@/features/afterOrder/screens/PostProcessingSummaryCatering'),
    // Wrapped in a function, so that the facts don't arrive as the helper's first argument.
    popUp: () => popUps.getPostProcessinSummaryCateringScreenOptions(),
    isAboutOrder: true,
  },
  ModalPostOrderCollectionSummary: {
    title: 'pickup',
    load: () => import('@/features/afterOrder/screens/PostProcessingCollectionSummary'),
    popUp: popUps.getPostProcessinSummaryInStoreScreenOptions,
    isAboutOrder: true,
  },
  ModalPostOrderViewMore: {
    title: 'receipt',
    load: () => import('@/features/afterOrder/screens/PostOrderViewMore'),
    // ModalOrderReceipt uses the same helper, so both receipts change with it.
    popUp: ({ cameFrom }) => popUps.getPostOrderViewMoreScreenOptions(cameFrom),
    isAboutOrder: true,
  },
  ModalPostOrderError: {
    title: 'trackOrder',
    load: () => import('@/features/afterOrder/screens/PostProcessingError'),
    // Whether the coupon failed comes from the facts, not from the call. The pop-up is momentary
    // and is therefore dropped from the stored pages even when it was opened without parameters.
    popUp: ({ cameFrom, hasCouponFailed }) =>
      popUps.getPostOrderErrorScreenOptions(cameFrom, hasCouponFailed),
    isMomentary: true,
    isAboutOrder: true,
  },
  ModalDeliveryTracking: {
    title: 'delivery',
    load: () => import('@/features/afterOrder/screens/DeliveryTrackingComponent'),
    // Falls back to the home tab's name where the caller gives no postOrderTracking. Just null and
    // undefined count as missing.
    popUp: ({ params }) =>
      popUps.getDeliveryTrackingOptions(params.postOrderTracking ?? tabNavigation.Home),
    isAboutOrder: true,
  },
  ModalMultiTrackOrder: {
    title: 'yourorders',
    load: () => import('@/features/afterOrder/screens/MultiTrackOrder'),
    // The title is the helper's second argument, so undefined has to hold the first place.
    popUp: () =>
      popUps.getDeliveryTrackingOptionsForMultiTracking(undefined, translate('yourorders')),
    isAboutOrder: true,
  },
  ModalOrderHistory: {
    title: 'orderHistory',
    // Not momentary, so it can return from storage, unless it was opened with a closeCallback:
    // functions can't be stored.
    load: () => import('@/features/history/screens/OrderHistoryComponent'),
    popUp: popUps.getOrderHistoryScreenOptions,
  },
  ModalOrderReceipt: {
    title: 'receipt',
    load: () => import('@/features/history/screens/OrderReceipt'),
    popUp: ({ cameFrom }) => popUps.getPostOrderViewMoreScreenOptions(cameFrom),
  },
  ModalQuickReOrder: {
    title: 'quickReorder',
    load: () => import('@/features/history/screens/QuickReorderComponent'),
    // The record of the reorder reaches the header through the facts, so it is not among the
    // parameters that a caller passes.
    popUp: ({ reorder, isReview }) => popUps.getQuickReorderScreenOptions(reorder, isReview),
    reachesEdge: true,
    isMomentary: true,
  },
  OrderLookup: {
    title: 'pageTitleOrderLookup',
    // Stands in two navigators under one name, above the tabs and inside the more tab. screenOf
    // gives both the same component.
    load: () => import('@/features/history/screens/OrderLookUp'),
    page: hidden,
    more: hidden,
  },

  // Offers and rewards
  DealsOffers: {
    title: 'offerDeal',
    load: () => import('@/features/offers/screens/OffersScreen'),
    page: pages.getOfferDealScreenOptions,
    more: pages.getOfferDealScreenOptions,
  },
  PromosScreen: {
    title: 'offerDeal',
    // The file of the promos tab again, this time as a page above the tabs with a header.
    load: () => import('@/organisms/PromosScreen'),
    page: pages.getOfferDealScreenOptions,
  },
  RevampedRewards: {
    title: 'rewards',
    // Has no place, like the tabs' entries: routesOf passes it over, and its parameters are not
    // checked against its file.
    load: () => import('@/features/offers/screens/RewardComponent'),
  },
  RewardsActionModal: {
    title: 'offerDetails',
    load: () => import('@/features/offers/screens/ActionModal'),
    popUp: popUps.getHeaderRewardsActionModal,
    reachesEdge: true,
  },
  Deals: {
    title: 'offerDeal',
    load: () => import('@/features/rewards/screens/MyDealsContainer'),
    promos: hidden,
  },
  Vouchers: {
    title: 'pageTitleVouchers',
    // LazyScreen spreads these props after those it is given, so the kit from the table wins over
    // a property of the same name.
    load: () => import('@/features/rewards/screens/MyCollectionContainer'),
    promos: hidden,
    props: withCards,
  },
  RewardCard: {
    title: 'rewards',
    load: () => import('@/features/rewards/screens/RewardCardPage'),
    promos: hidden,
    props: withCards,
  },
  MyReward: {
    title: 'rewards',
    load: () => import('@/features/rewards/screens/MyRewardPage'),
    promos: hidden,
    props: withCards,
  },
  ThankYou: {
    title: 'pageTitleThankYou',
    load: () => import('@/features/rewards/screens/ThankYouPage'),
    promos: hidden,
  },
  EnterInformation: {
    title: 'pageTitleYourDetails',
    load: () => import('@/features/rewards/screens/EnterInformationPage'),
    promos: hidden,
  },
  SendVoucher: {
    title: 'pageTitleVouchers',
    load: () => import('@/features/rewards/screens/SendVoucherScreen'),
    promos: hidden,
  },
  Overview: {
    title: 'rewards',
    // Five routes draw this component and are told apart by source. It is a prop from the table
    // and not a parameter, so a caller can't change it.
    load: () => import('@/features/offers/screens/OverviewComponent'),
    page: hidden,
    props: { source: 'rewards-overview' },
    reachesEdge: true,
  },
  OverviewGuest: {
    title: 'rewards',
    load: () => import('@/features/offers/screens/OverviewComponent'),
    page: hidden,
    props: { source: 'rewards-overview-guest' },
    reachesEdge: true,
  },
  HowItWorks: {
    title: 'pageTitleHowItWorks',
    load: () => import('@/features/offers/screens/OverviewComponent'),
    page: hidden,
    props: { source: 'how-it-works' },
    reachesEdge: true,
  },
  HowItWorksGuest: {
    title: 'pageTitleHowItWorks',
    load: () => import('@/features/offers/screens/OverviewComponent'),
    page: hidden,
    props: { source: 'how-it-works-guest' },
    reachesEdge: true,
  },
  HowItWorksLoyalty: {
    title: 'pageTitleHowItWorks',
    load: () => import('@/features/offers/screens/OverviewComponent'),
    page: hidden,
    props: { source: 'how-it-works-loyalty' },
    reachesEdge: true,
  },
  SetBirthday: {
    title: 'pageTitleBirthday',
    // Gets a source as the overview pages do, but draws a component of its own.
    load: () => import('@/features/offers/screens/SetBirthdayComponent'),
    page: hidden,
    props: { source: 'rewards-set-birthday' },
    reachesEdge: true,
  },
  MilageLoyalty: {
    title: 'pageTitleMembership',
    load: () => import('@/features/miles/screens/MileageScreen'),
    page: { headerShown: true },
  },
  VynCardForm: {
    title: 'vynDetails',
    load: () => import('@/features/miles/screens/VynCardForm'),
    page: pages.getMilageLoyaltyCardFormScreenOptions,
  },
  LinkedVynCardDetails: {
    title: 'vynDetails',
    load: () => import('@/features/miles/screens/LinkedCardDetails'),
    page: pages.getMilageLoyaltyCardDetailsScreenOptions,
  },
  RakutanTermsAndCondition: {
    title: 'rakutenDetails',
    load: () => import('@/features/miles/screens/RakutenTermsAndConditions'),
    page: pages.getMilageLoyaltyRaktuenTCScreenOptions,
  },
  LoyaltyQRScanner: {
    title: 'pageTitleScan',
    load: () => import('@/auth/kiosk/QRScannerScreen'),
    page: hidden,
    reachesEdge: true,
  },
  LoyaltyEnterCode: {
    title: 'pageTitleEnterCode',
    load: () => import('@/auth/kiosk/EnterCodeScreen'),
    page: hidden,
    reachesEdge: true,
  },

  // Account, help and web pages
  accountScreen: {
    title: 'accountTitle',
    // LoginScreen loads the same file. There the header is hidden, while this route has one.
    load: () => import('@/features/account/screens/LoginWithGuest'),
    page: pages.getAccountScreenOptions,
  },
  LoginScreen: {
    title: 'accountTitle',
    load: () => import('@/features/account/screens/LoginWithGuest'),
    page: hidden,
  },
  ModalAccountSettings: {
    title: 'accoundSetting',
    load: () => import('@/features/account/screens/ModalAccountSettings'),
    // reset comes from the call and cameFrom from the facts, so the header depends both on how the
    // settings were opened and from where.
    popUp: ({ params, cameFrom }) =>
      popUps.getAccountSettingsScreenOptions(translate('accoundSetting'), params.reset, cameFrom),
    reachesEdge: true,
  },
  ModalSignedOutComponent: {
    title: 'pageTitleSignedOut',
    load: () => import('@/features/account/screens/SignedOutComponent'),
    popUp: popUps.getSignedOutScreenOptions,
    isMomentary: true,
  },
  ModalTwoFactorAuth: {
    title: 'verifyNumberToProgress',
    // Can be opened as a pop-up or as a page, with a different header for each. The momentary mark
    // belongs to the entry, so it covers both.
    load: () => import('@/auth/otp/TwoFactorAuthenticationComponent'),
    popUp: popUps.getTwoFactorAuthScreenOptions,
    page: pages.getOTPScreenOptions,
    isMomentary: true,
  },
  LanguageList: {
    title: 'changeLanguage',
    load: () => import('@/features/more/screens/LanguageList'),
    popUp: () => popUps.getHeaderWithBackButton(translate('changeLanguage')),
  },
  Help: { title: 'help', load: () => import('@/features/more/screens/HelpComponent'), page: {} },
  FAQs: { title: 'help', load: () => import('@/features/more/screens/FaqComponent'), page: {} },
  SimpleFAQScreen: {
    title: 'help',
    load: () => import('@/features/rewards/screens/SimpleFAQScreen'),
    page: hidden,
  },
  ContactUs: {
    title: 'pageTitleContact',
    load: () => import('@/features/more/screens/ContactUsComponent'),
    page: {},
  },
  RecentExperience: {
    title: 'pageTitleFeedback',
    load: () => import('@/features/more/screens/RecentExperienceComponent'),
    page: {},
    reachesEdge: true,
  },
  Survey: {
    title: 'surveyScreenTitle',
    // An empty header makes the route without options of its own, and the mark keeps the survey
    // from opening again after a reload.
    load: () => import('@/features/more/screens/SurveyComponent'),
    page: {},
    isMomentary: true,
  },
  MoreOptionExplore: {
    title: 'pageTitleMore',
    load: () => import('@/features/more/screens/MoreOptionExplore'),
    page: hidden,
    reachesEdge: true,
  },
  WebGenericComponent: {
    title: 'pageTitleMore',
    load: () => import('@/features/more/screens/WebGenericComponent'),
    page: hidden,
    reachesEdge: true,
  },
} satisfies Record<string, ScreenEntry>;

/**
 * Merges the table into the interfaces of the params module, so the calls of navigation are
 * checked against it. This needs the table's exact type: satisfies checks the entries but keeps
 * their names and loaders, where an annotation with ScreenEntry would lose them.
 */
declare module '@/routes/params' {
  // ParamsOf follows load to the file, from there to the component's props and on to the params of
  // its route.
  interface ScreenParams extends ParamsOf<typeof screens> {}
  // Keeps the names of entries that have a popUp. PDP has none, so navigateToPopup refuses it when
  // the code is compiled.
  interface PopUps extends PopUpsOf<typeof screens> {}
}

/** What lies over screens of others. */
export const overlays = {
  /** The floating cart bar of the home page, the menu and the favourites. */
  AddToCardToastComponent: () => import('@/features/basket/components/AddToCardToastComponent'),
  /** Warns that the chosen store is about to close; over the whole app. */
  StoreClosingSoonModal: () => import('@/features/orderType/components/StoreClosingSoonModal'),
} satisfies Record<string, Loader>;

/** Fetches the pictures of the rewards programme, by name, for its first page. */
export const fetchRewardsImagesFromContentful = async () =>
  (await import('@/features/rewards/pictures')).fetchRewardsImagesFromContentful();
