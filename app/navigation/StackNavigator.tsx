import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type FunctionComponent, Suspense, useEffect } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import type { Dispatch } from 'redux';

import { recordedInClear } from '@/components/sessionReplay';
import { popUpNavigation, stackNavigation as routes, tabNavigation } from '@/routes/names';
import { loadInitialConfigAction, type RefreshFlags } from '@/store/appState';
import { selectIsLoggedIn, selectSelectedDisposition } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { notificationPermission } from '@/utils/device/devicePermissions';
import { loadAppConfig } from '@/utils/device/refreshFlags';
import { translate } from '@/utils/language/translation';

import { type HeaderOptions, usualHeader } from './headerOptions';
import { useLowerEdge } from './lowerEdge';
import PopUpStackScreens from './PopNavigator';
import { literalRoutes, REVAMPED_REWARDS, type ScreenName } from './screenNames';
import { overlayOf, type Screen, screenOf } from './screenOf';
import * as headers from './StackNavigatorUtil';
import { getLoginScreen, shouldShowSurveyPayload } from './StackScreensUtils';
import { styles } from './styles';
import { TabContainer } from './TabContainer';
import { getStoreSearchTitleFromDispositionType } from './titles';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const StoreClosingSoonModal = overlayOf('StoreClosingSoonModal');

/** One page behind several routes learns from where the user comes. */
function from(source: string, name: ScreenName = routes.Overview): Screen {
  const Page: FunctionComponent<{ source: string }> = screenOf(name);
  return function PageWithSource(props: object) {
    return <Page {...props} source={source} />;
  };
}

const HowItWorksLoyalty = from('how-it-works-loyalty');
const HowItWorks = from('how-it-works');
const HowItWorksGuest = from('how-it-works-guest');
const Overview = from('rewards-overview');
const OverviewGuest = from('rewards-overview-guest');
const SetBirthday = from('rewards-set-birthday', routes.SetBirthday);

const hidden: HeaderOptions = { headerShown: false };

interface StoreProps {
  loggedIn: boolean;
  screenName: string;
  /** The order type chosen last, which may not be in force yet. */
  orderMode: string;
  showRevampedRewards: boolean;
}

type Options = HeaderOptions | ((page: { route: { params?: object } }) => HeaderOptions);
type Route = [name: string, screen: Screen, options?: Options];

/** A pop-up that ignores Android's back button is not swiped away on an iPhone either. */
const popUpOptions: Options = ({ route }) => {
  const { params } = (route.params ?? {}) as { params?: { disableBackButton?: boolean } };
  return { ...hidden, gestureEnabled: !params?.disableBackButton };
};

/** The pages above the tabs, in the order in which they are registered. */
function useRoutes({ loggedIn, screenName, orderMode, showRevampedRewards }: StoreProps): Route[] {
  const hasDeliveryItem = useTenantValue('enableDeliveryMenuOption', false);
  const showAccount = useTenantValue('componentOptions.app.checkout.isProfileRequired', false);
  const storeTitle = getStoreSearchTitleFromDispositionType(orderMode);
  const own = (name: ScreenName, options?: Route[2]): Route => [name, screenOf(name), options];

  return [
    [routes.Tab, TabContainer, hidden],
    [routes.HowItWorksLoyalty, HowItWorksLoyalty, hidden],
    [routes.HowItWorks, HowItWorks, hidden],
    [routes.HowItWorksGuest, HowItWorksGuest, hidden],
    [routes.SetBirthday, SetBirthday, hidden],
    [routes.Overview, Overview, hidden],
    [routes.OverviewGuest, OverviewGuest, hidden],
    own(literalRoutes.LoginScreen, hidden),
    [routes.PopUp, PopUpStackScreens as Screen, popUpOptions],
    own(routes.PLP, hidden),
    own(routes.ProductCustomization, headers.getProductCustomizationScreenOptions(screenName)),
    [
      routes.ModalStoreSelectionForFindVyn,
      screenOf(popUpNavigation.ModalStoreSelection),
      headers.getStoreSelectionScreenOptions(storeTitle, screenName),
    ],
    own(literalRoutes.PDPModifiers),
    own(routes.MilageLoyalty, { headerShown: true }),
    own(routes.MilageLoyaltyCardForm, headers.getMilageLoyaltyCardFormScreenOptions),
    own(routes.MilageLoyaltyRaktunTC, headers.getMilageLoyaltyRaktuenTCScreenOptions),
    own(routes.MilageLoyaltyCardDetails, headers.getMilageLoyaltyCardDetailsScreenOptions),
    own(routes.PDP, headers.getPDPScreenOptions()),
    own(routes.MoreOptionExplore, hidden),
    own(routes.WebGenericComponent, hidden),
    own(routes.OrderLookup, hidden),
    own(routes.ContactUs),
    own(routes.RecentExperience),
    own(routes.FAQs),
    own(literalRoutes.SimpleFAQScreen, hidden),
    own(routes.Survey),
    own(routes.Help),
    own(routes.AddressComponent, headers.getAddressScreenOptions()),
    own(
      popUpNavigation.ModalProductFilterSearch,
      headers.getProductFilterSearchOptions(translate('searchAndFilter')),
    ),
    own(routes.Checkout, headers.getCheckoutScreenOptions(showAccount)),
    own(
      routes.PaymentTenders,
      headers.getPaymentTendersScreenOptions(translate('selectYourPaymentScreenHeader')),
    ),
    own(routes.PaymentWebView, hidden),
    // Where the tray's order and delivery items share the menu, the cart has a page of its own too.
    ...(hasDeliveryItem ? [own(tabNavigation.Cart, headers.getCartScreenOptions)] : []),
    own(routes.OfferDeal, headers.getOfferDealScreenOptions()),
    [
      routes.Promos,
      screenOf(showRevampedRewards ? REVAMPED_REWARDS : routes.Promos),
      headers.getOfferDealScreenOptions(),
    ],
    own(routes.GiftCard, headers.getGiftCardScreenOptions()),
    own(routes.CheckBalance, headers.getCheckBalanceScreenOptions()),
    [routes.Account, getLoginScreen({ loggedIn }), headers.getAccountScreenOptions()],
    own(popUpNavigation.ModalTwoFactorAuth, headers.getOTPScreenOptions()),
    own(routes.LoyaltyQRScanner, hidden),
    own(routes.LoyaltyEnterCode, hidden),
  ];
}

interface Props extends StoreProps {
  loadInitialConfig: (flags: RefreshFlags) => void;
  /** The survey of the notification that started the app. */
  surveyPayload?: unknown;
}

/** The root of all navigators: the tabs, and above them the pages that fill the screen. */
function MainStackNavigator({ loadInitialConfig, surveyPayload, ...state }: Props) {
  const pages = useRoutes(state);
  const lowerEdge = useLowerEdge();

  useEffect(() => {
    void notificationPermission();
    loadInitialConfig(loadAppConfig());
    shouldShowSurveyPayload(surveyPayload);
    // Once, when the app has come up.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  return (
    <Suspense fallback={<View />}>
      <View style={styles.container} {...recordedInClear}>
        <Stack.Navigator
          screenOptions={(page) => ({
            ...usualHeader(page),
            ...lowerEdge(page.route),
            animation: 'slide_from_right',
          })}
        >
          {pages.map(([name, screen, options]) => (
            <Stack.Screen key={name} name={name} component={screen} options={options} />
          ))}
        </Stack.Navigator>
        <StoreClosingSoonModal />
      </View>
    </Suspense>
  );
}

/** Single values: whatever changes here draws every navigator anew. */
const mapStateToProps = (state: RootState): StoreProps => ({
  loggedIn: selectIsLoggedIn(state),
  screenName: state.appStateReducer.screenName ?? '',
  orderMode: selectSelectedDisposition(state),
  showRevampedRewards: state.tenantReducer.showRevampedRewards ?? false,
});

const mapDispatchToProps = (dispatch: Dispatch) => ({
  loadInitialConfig: (flags: RefreshFlags) => dispatch(loadInitialConfigAction(flags)),
});

export const RootNavigator = connect(mapStateToProps, mapDispatchToProps)(MainStackNavigator);
