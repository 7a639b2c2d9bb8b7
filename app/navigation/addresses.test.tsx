/*
 * Follows links in a running app and compares both the pages that open and the address that
 * addressOf gives for them. The steps share one app and build on each other, so their order
 * counts.
 */
import {
  getActionFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
} from '@react-navigation/native';
import { act } from '@testing-library/react-native';

import { popUpNavigation, stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

import { addressOf, linkedState } from './addresses';
import { openApp, place, rootState } from './testing/openApp';

jest.mock('@/content/CMSManager', () => ({ CMSManager: { getInstance: () => ({ client: {} }) } }));
jest.mock('@/utils/device/devicePermissions', () => ({ notificationPermission: jest.fn() }));
jest.mock('./screens', () => jest.requireActual('./testing/blankScreens').blankScreens());

/**
 * A cut-down link map: /language names a page inside the home tab, and /store-details one in the
 * pop-up stack.
 */
const config = {
  initialRouteName: 'Tab',
  screens: {
    Tab: {
      screens: {
        order: '/menu/:categoryName?',
        promos: { path: 'promos-rewards', screens: { Deals: 'deals' } },
        home: { screens: { Home: 'coupon', LanguageList: 'language' } },
      },
    },
    PopUp: { screens: { ModalStoreDetails: 'store-details' } },
  },
} as unknown as NonNullable<LinkingOptions<object>['config']>;
/** Opens a link as the container does while the app runs. */
function follow(path: string) {
  // A path that gives no state becomes an empty list of routes, which linkedState can still map
  // over.
  const state = linkedState(getStateFromPath(path, config) ?? { routes: [] });
  const action = getActionFromState(state, config);
  act(() => action && navigation.setTopLevelNavigator()?.dispatch(action));
}

test('links open above what they belong to, and the address bar shows where one is', async () => {
  await openApp(['home', 'order', 'promos']);
  const address = () => addressOf(rootState(), config);
  expect(address()).toBe('/');

  follow('/promos-rewards/deals');
  // The link names Deals alone; linkedState puts the Promos page beneath it.
  expect([place(), address()]).toEqual(['Tab > promos > Promos+Deals', '/promos-rewards/deals']);

  follow('/store-details?storeId=4&from=mail');
  expect(place()).toBe('Tab+PopUp > ModalStoreDetails');
  // from is dropped because storeQuery keeps only the store's id, name and post code.
  expect(address()).toBe('/store-details?storeId=4');
  // There is no storeId here, so storeQuery falls back to data.id and yields 5.
  const fromCard = { data: { id: '5' }, storeName: 'Vyn & Co', postCode: '2604' };
  act(() => navigation.navigateToPopup(popUpNavigation.ModalStoreDetailsAU, fromCard));
  expect(address()).toBe('/store-details?storeId=5&storeName=Vyn+%26+Co&postCode=2604');

  act(() => navigation.navigate(stackNavigation.Account));
  expect(address()).toBe('/account');

  follow('/menu/burgers');
  expect([place(), address()]).toEqual(['Tab > order > MENU', '/menu/burgers']);

  // The home page acts on what its tab is given.
  follow('/language?from=mail');
  // LanguageList isn't opened by the navigator: linkedState turns it into parameters of the home
  // tab.
  expect([place(), address()]).toEqual(['Tab > home > Home', '/']);
  const tabs = rootState().routes[0].state as NavigationState;
  expect(tabs.routes[tabs.index].params).toMatchObject({
    screen: 'LanguageList',
    params: { from: 'mail' },
    path: '/language?from=mail',
  });
});
