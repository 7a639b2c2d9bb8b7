/*
 * Draws the app's outermost navigator, with one route for the tabs, one for the whole pop-up stack
 * and one for each full-screen page. `mapStateToProps` supplies the sign-in, the screen name, the
 * order type and the rewards flag; `usePages` combines them with tenant settings into a list of
 * routes, which `MainStackNavigator` draws. When it mounts, an effect registers the pop-ups, asks
 * for the notification permission, starts the loading of the configuration and hands on the
 * survey.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense, useEffect } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import type { Dispatch } from 'redux';

import { recordedInClear } from '@/components/sessionReplay';
import { stackNavigation as routes, tabNavigation } from '@/routes/names';
import { registerPopUps } from '@/routes/navigation';
import { loadInitialConfigAction, type RefreshFlags } from '@/store/appState';
import { selectDisposition, selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { notificationPermission } from '@/utils/device/devicePermissions';
import { loadAppConfig } from '@/utils/device/refreshFlags';

import type { HeaderOptions } from './headerOptions';
import PopUpStackScreens from './PopNavigator';
import { isPopUp, useLowerEdge, usualHeader } from './routeOptions';
import type { PopUpParams } from './screenEntry';
import { overlayOf, type Route, routesOf, type Screen, screenOf } from './screenOf';
import { getCartScreenOptions } from './StackNavigatorUtil';
import { getLoginScreen, shouldShowSurveyPayload } from './StackScreensUtils';
import { styles } from './styles';
import { TabContainer } from './TabContainer';
import { getStoreSearchTitleFromDispositionType } from './titles';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/**
 * Made once, outside the component: if it were created during a draw, React would see a new type
 * each time and mount the modal afresh, losing its state.
 */
const StoreClosingSoonModal = overlayOf('StoreClosingSoonModal');

const hidden: HeaderOptions = { headerShown: false };

interface StoreProps {
  loggedIn: boolean;
  /**
   * Passed to the pages as `cameFrom`; an empty string when the app state holds no name.
   */
  screenName: string;
  /** The order type in force. */
  orderMode: string;
  showRevampedRewards: boolean;
}

/** A pop-up that ignores Android's back button is not swiped away on an iPhone either. */
const popUpOptions = ({ route }: { route: { params?: object } }): HeaderOptions => {
  // The route leads to a nested navigator, so the pop-up's own parameters lie one level down,
  // beside `screen`. For example, `{ screen, params: { disableBackButton: true } }` gives
  // `gestureEnabled: false`; without parameters the swipe stays on.
  const { params } = (route.params ?? {}) as { params?: PopUpParams };
  return { ...hidden, gestureEnabled: !params?.disableBackButton };
};

/** The pages above the tabs. */
function usePages({ loggedIn, screenName, orderMode, showRevampedRewards }: StoreProps): Route[] {
  const hasDeliveryItem = useTenantValue('enableDeliveryMenuOption', false);
  const showsAccount = useTenantValue('componentOptions.app.checkout.isProfileRequired', false);
  const pages = routesOf('page', {
    cameFrom: screenName,
    searchTitle: getStoreSearchTitleFromDispositionType(orderMode),
    showsAccount,
  });
  // Pages whose component depends on the state. The table is only looked up by name while the list
  // from `routesOf` is walked: a page that is not in it keeps its own component, and an entry
  // without a matching page has no effect.
  const chosen: Record<string, Screen> = {
    [routes.Account]: getLoginScreen({ loggedIn }),
    [routes.Promos]: screenOf(showRevampedRewards ? 'RevampedRewards' : routes.Promos),
  };
  const cart = { name: tabNavigation.Cart, component: screenOf(tabNavigation.Cart) };
  return [
    ...pages.map((page) => ({ ...page, component: chosen[page.name] ?? page.component })),
    // Here the order and delivery items both open the menu, so the cart also has a page of its own.
    ...(hasDeliveryItem ? [{ ...cart, options: getCartScreenOptions() }] : []),
  ];
}

interface Props extends StoreProps {
  loadInitialConfig: (flags: RefreshFlags) => void;
  /** The survey of the notification that started the app. */
  surveyPayload?: unknown;
}

/** The root of all navigators: the tabs, and above them the pages that fill the screen. */
function MainStackNavigator({ loadInitialConfig, surveyPayload, ...state }: Props) {
  const pages = usePages(state);
  const lowerEdge = useLowerEdge();

  useEffect(() => {
    registerPopUps(isPopUp);
    // Not awaited, so the configuration starts to load without waiting for the customer's answer.
    void notificationPermission();
    loadInitialConfig(loadAppConfig());
    shouldShowSurveyPayload(surveyPayload);
    // Once, when the app has come up.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  // If a screen suspends and has no nearer boundary, the navigator and the modal both give way to
  // an empty view. The modal stands beside the navigator and not in a route, so it is not tied to
  // the page in front.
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
          <Stack.Screen name={routes.Tab} component={TabContainer} options={hidden} />
          <Stack.Screen
            name={routes.PopUp}
            component={PopUpStackScreens as Screen}
            options={popUpOptions}
          />
          {pages.map((page) => (
            <Stack.Screen key={page.name} {...page} />
          ))}
        </Stack.Navigator>
        <StoreClosingSoonModal />
      </View>
    </Suspense>
  );
}

/** Single values only, because a change of any of them draws all navigators again. */
const mapStateToProps = (state: RootState): StoreProps => ({
  loggedIn: selectIsLoggedIn(state),
  screenName: state.appStateReducer.screenName ?? '',
  orderMode: selectDisposition(state),
  showRevampedRewards: state.tenantReducer.showRevampedRewards ?? false,
});

const mapDispatchToProps = (dispatch: Dispatch) => ({
  loadInitialConfig: (flags: RefreshFlags) => dispatch(loadInitialConfigAction(flags)),
});

/**
 * `surveyPayload` is in neither of the two maps, so whoever draws `RootNavigator` has to pass it;
 * the other props come from the store.
 */
export const RootNavigator = connect(mapStateToProps, mapDispatchToProps)(MainStackNavigator);
