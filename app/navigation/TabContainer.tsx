import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useNavigationState } from '@react-navigation/native';
import { type FunctionComponent, type ReactElement, useEffect } from 'react';

import type { TenantRecord } from '@/config/tenants';
import { marketing } from '@/platform/marketing';
import { tabNavigation } from '@/routes/names';
import { useTenant } from '@/store/tenant';

import { LoadingPage, SafePage } from './pages';
import { routeTitle } from './routeOptions';
import {
  AccountStackScreens,
  CartStackScreens,
  HomeStackScreens,
  MenuStackScreens,
  MoreStackScreens,
  PromoStackScreens,
  type TabProps,
} from './StackScreens';
import { MyTabBar } from './tabs/MyTabBar';
import { type TabItem, tabOf } from './tabs/tray';
import { useTray } from './tabs/useTray';

const Tab = createBottomTabNavigator<ParamListBase>();

interface TabStack {
  stack: FunctionComponent<TabProps>;
  /** Its screens are created anew on each visit. */
  isForgetful: boolean;
}

const stacks: Record<string, TabStack> = {
  [tabNavigation.Home]: { stack: HomeStackScreens, isForgetful: true },
  [tabNavigation.Order]: { stack: MenuStackScreens, isForgetful: false },
  [tabNavigation.Account]: { stack: AccountStackScreens, isForgetful: true },
  [tabNavigation.More]: { stack: MoreStackScreens, isForgetful: false },
  [tabNavigation.Cart]: { stack: CartStackScreens, isForgetful: true },
  [tabNavigation.Promos]: { stack: PromoStackScreens, isForgetful: true },
};

/** Removes a tab's screens when another tab opens. Pages above the tabs don't remove them. */
function WhileInFront({ name, children }: { name: string; children: ReactElement }) {
  const isInFront = useNavigationState((state) => state.routes[state.index]?.name === name);
  return isInFront ? children : null;
}

/** Much of the app leads to these tabs, so they exist whatever the bar shows. */
const constantTabs = [
  tabNavigation.Home,
  tabNavigation.Order,
  tabNavigation.Cart,
  tabNavigation.More,
];

/** In India no button leads to this tab: the offers open above the tabs. */
const leadsToPromos = ({ componentOptions: { app } }: TenantRecord): boolean =>
  (app.cart.navigateToPromosTab ?? false) || (app.home.showZALoyaltyRewards ?? false);

/** The app begins at the first item's tab, or at Home if marketing has taken that off the bar. */
function tabNames(items: TabItem[], tenant: TenantRecord): string[] {
  const shown = items.flatMap(({ itemId }) => tabOf(itemId) ?? []);
  const first = shown.includes(tabNavigation.Home) ? [] : [tabNavigation.Home];
  const promos = leadsToPromos(tenant) ? [tabNavigation.Promos] : [];
  return [...new Set([...first, ...shown, ...constantTabs, ...promos])];
}

const renderTabComponent = (names: string[]): ReactElement[] =>
  names.map((name) => {
    const { stack, isForgetful } = stacks[name];
    return (
      <Tab.Screen
        key={name}
        name={name}
        component={stack}
        layout={({ children }) => {
          const page = <SafePage name={name}>{children}</SafePage>;
          return isForgetful ? <WhileInFront name={name}>{page}</WhileInFront> : page;
        }}
      />
    );
  });

/** The tabs at the foot of the app, as marketing arranges them. */
export function TabContainer() {
  const tray = useTray();
  const tenant = useTenant();
  useEffect(
    () =>
      void marketing.requestPushPermission({
        alert: true,
        sound: true,
        badge: true,
        provisional: false,
      }),
    [],
  );
  if (!tray) return <LoadingPage />;
  return (
    <Tab.Navigator
      backBehavior="history"
      screenOptions={({ route }) => ({ headerShown: false, title: routeTitle(route.name) })}
      tabBar={(props) => <MyTabBar {...props} tray={tray} />}
    >
      {renderTabComponent(tabNames(tray.items, tenant))}
    </Tab.Navigator>
  );
}
