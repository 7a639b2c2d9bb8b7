/*
 * Gives each tab its own native stack: a first page declared here and, for home, more and promos,
 * further pages that routesOf lists. The menu and home pages are drawn by a callback that hands
 * them the tab's props, while the others are mounted as plain components. First pages are often
 * named by their translated title, so code that builds navigation state by hand must ask the same
 * function for the name, as linkedState does with getPromosTitle. The promos stack picks its first
 * page from tenant values and records its tab in the store while focused.
 */
import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, type RouteProp, useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type FunctionComponent, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { LoginManager } from '@/auth/LoginManager';
import { marketing, type MarketingSdk } from '@/platform/marketing';
import type { CmsEntry } from '@/records/cms';
import { componentNames, stackNavigation, tabNavigation } from '@/routes/names';
import navigationService from '@/routes/navigation';
import { setNavigateToAction } from '@/store/appState';
import { selectHomeContent, selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { scaledHeight } from '@/theme/scale';
import { getIdFromContentful } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import type { HeaderOptions } from './headerOptions';
import { usualHeader } from './routeOptions';
import { routesOf, type Screen, type ScreenName, screenOf } from './screenOf';
import { fetchRewardsImagesFromContentful } from './screens';
import {
  getLoginAccountScreenOptions,
  getLoginScreen,
  getMenuTitle,
  getPromosTitle,
} from './StackScreensUtils';

/**
 * One Stack object serves all the tabs, since each Navigator element keeps its own state. The
 * loose record type admits names that are known only at run time, such as translated titles.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const hidden: HeaderOptions = { headerShown: false };

/** What a tab passes to its stack, and that to its first page: links put parameters there. */
export interface TabProps {
  route: RouteProp<ParamListBase>;
  navigation: BottomTabNavigationProp<ParamListBase>;
}

/** The pages that lie inside a tab, above its first one. */
const inside = (tab: 'home' | 'more' | 'promos') =>
  routesOf(tab, undefined).map((page) => <Stack.Screen key={page.name} {...page} />);

/**
 * Adds the top safe-area inset to the scaled height: if scaledHeight(60) gives 60 and the inset is
 * 47, the height is 107. The cast is needed because the native stack's type for headerStyle knows
 * no height.
 */
function useTabHeader(): HeaderOptions['headerStyle'] {
  const { top } = useSafeAreaInsets();
  return { height: scaledHeight(60) + top } as HeaderOptions['headerStyle'];
}

/**
 * Looked up once, outside the components, so that the component type stays the same from render to
 * render and React keeps the page mounted.
 */
const Menu = screenOf(tabNavigation.Order) as FunctionComponent<TabProps>;
const Home = screenOf(stackNavigation.Home) as FunctionComponent<TabProps>;

/**
 * The callback ignores the stack's own route and passes the tab's instead. initialParams count
 * only when the screen is created, so a link followed later reaches the page through the tab's
 * props.
 */
export function MenuStackScreens(tab: TabProps) {
  return (
    <Stack.Navigator screenOptions={usualHeader}>
      <Stack.Screen name={getMenuTitle()} options={hidden} initialParams={tab.route.params}>
        {() => <Menu {...tab} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}

/**
 * linkedState leaves a link's target on the tab as screen, params and path, so the home page has
 * to receive the tab's route rather than the stack's.
 */
export function HomeStackScreens(tab: TabProps) {
  return (
    <Stack.Navigator screenOptions={usualHeader} initialRouteName={stackNavigation.Home}>
      <Stack.Screen name={stackNavigation.Home} options={hidden}>
        {() => <Home {...tab} />}
      </Stack.Screen>
      {inside('home')}
    </Stack.Navigator>
  );
}

/**
 * The screen keeps its name when the customer signs in or out; only its component changes, so the
 * stack's route stays while React mounts the other page.
 */
export function AccountStackScreens() {
  const userStatus = useSelector((state: RootState) => state.appStateReducer.userStatus);
  const title = translate('accountTitle');
  const header = useTabHeader();
  return (
    <Stack.Navigator screenOptions={usualHeader}>
      <Stack.Screen
        name={title}
        component={getLoginScreen(userStatus)}
        options={getLoginAccountScreenOptions(title, header)}
      />
    </Stack.Navigator>
  );
}

export function CartStackScreens() {
  const headerStyle = useTabHeader();
  return (
    <Stack.Navigator screenOptions={usualHeader}>
      <Stack.Screen
        name={translate('cartTitle')}
        component={screenOf(tabNavigation.Cart)}
        options={{ ...hidden, headerStyle }}
      />
    </Stack.Navigator>
  );
}

export function MoreStackScreens() {
  const headerStyle = useTabHeader();
  return (
    <Stack.Navigator screenOptions={usualHeader}>
      <Stack.Screen
        name={translate('moreTitle')}
        component={screenOf(tabNavigation.More)}
        options={{ ...hidden, headerStyle }}
      />
      {inside('more')}
    </Stack.Navigator>
  );
}

interface RewardsProps {
  userLoggedIn: boolean;
  brazeInstance: MarketingSdk;
  onVoucherPress: () => void;
  onDealPress: () => void;
  onLoginPress: () => void;
  /** What the home page says about the programme. */
  response?: CmsEntry['fields'];
  homeContent: CmsEntry[];
  /** Pictures by name; those that could not be had are missing. */
  imageUrls: Record<string, string>;
}

const Rewards = screenOf(tabNavigation.PromosZA) as FunctionComponent<RewardsProps>;

/**
 * Fetches once per mount. The map is empty until the answer comes and stays empty if the request
 * fails, so the page has to draw without pictures.
 */
function useRewardsPictures(): Record<string, string> {
  const [imageUrls, setImageUrls] = useState({});
  useEffect(() => {
    fetchRewardsImagesFromContentful()
      .then(setImageUrls)
      .catch(() => undefined);
  }, []);
  return imageUrls;
}

/** The first page of the missions and rewards programme. */
function RewardsPage(props: object) {
  const isSignedIn = useSelector(selectIsLoggedIn);
  const imageUrls = useRewardsPictures();
  // The empty list lets find run before there is any content; programme is then undefined and the
  // page gets no response.
  const homeContent = useSelector(selectHomeContent) ?? [];
  const programme = homeContent.find(
    (entry) => getIdFromContentful(entry) === componentNames.vynRewardsComponent,
  );
  return (
    <Rewards
      {...props}
      userLoggedIn={isSignedIn}
      brazeInstance={marketing}
      onVoucherPress={() => navigationService.navigate(stackNavigation.MyCollection)}
      onDealPress={() => navigationService.navigate(stackNavigation.MyDeals)}
      onLoginPress={() => void LoginManager.launchAuthSignIn(false)}
      response={programme?.fields}
      homeContent={homeContent}
      imageUrls={imageUrls}
    />
  );
}

/** These pages also exist above the tabs, with a header. `isTab` tells them where they are. */
function asTab(name: ScreenName): Screen {
  const Page = screenOf(name) as FunctionComponent<{ isTab: boolean }>;
  // isTab stands after the spread, so it is true whatever the props say.
  return function PageAsTab(props: object) {
    return <Page {...props} isTab />;
  };
}

/**
 * Made once here, not while rendering: asTab returns a new component on each call, and React would
 * remount the page and drop its state.
 */
const ClassicTab = asTab(stackNavigation.Promos);
const RevampedTab = asTab('RevampedRewards');

export function PromoStackScreens() {
  // This value outranks showRevampedRewards, which is looked at only where there is no programme.
  const hasProgramme = useTenantValue('componentOptions.app.home.showZALoyaltyRewards', false);
  const isRevamped = useTenantValue('showRevampedRewards', false);
  const header = useTabHeader();
  // getPromosTitle reads the same option key as hasProgramme, so the title suits the page chosen
  // below.
  const title = getPromosTitle();

  // Closing a sheet and signing in lead back to this tab, not to the one before.
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  // Runs again each time the tab regains focus. Without the check, a promos tab mounted in the
  // background could overwrite the value.
  useEffect(() => {
    if (isFocused) dispatch(setNavigateToAction(tabNavigation.Promos));
  }, [dispatch, isFocused]);

  return (
    <Stack.Navigator screenOptions={usualHeader}>
      {hasProgramme ? (
        <Stack.Screen name={title} component={RewardsPage} options={hidden} />
      ) : (
        <Stack.Screen
          name={title}
          component={isRevamped ? RevampedTab : ClassicTab}
          options={getLoginAccountScreenOptions(title, header)}
        />
      )}
      {inside('promos')}
    </Stack.Navigator>
  );
}
