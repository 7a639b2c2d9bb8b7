/*
 * Follows the open pages into storage and back. storablePlace turns the navigation state into
 * something that survives JSON, and a reset to the parsed state opens the pages again. The first
 * test goes the whole way through the running app; the second hands storablePlace a bare state.
 */
import { CommonActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';

import { popUpNavigation, stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { storablePlace } from '@/routes/place';

import { isMomentary } from './routeOptions';
import { openApp, place, rootState } from './testing/openApp';

jest.mock('@/content/CMSManager', () => ({ CMSManager: { getInstance: () => ({ client: {} }) } }));
jest.mock('@/utils/device/devicePermissions', () => ({ notificationPermission: jest.fn() }));

const { ModalStoreSelection, ModalOrderHistory, ModalPostOrderError } = popUpNavigation;

test('open pages come back from storage with their parameters, save those that can’t or mustn’t', async () => {
  // The navigators advise against functions; several pages are handed some all the same.
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  await openApp(['home', 'more']);
  act(() =>
    navigation.navigateToPopup(ModalStoreSelection, { storeData: { id: '4' }, reset: false }),
  );
  // JSON can't hold a function, so this page is expected to be missing later.
  act(() => navigation.navigateToPopup(ModalOrderHistory, { closeCallback: () => undefined }));
  // Left out for another reason: it has no parameters, but its entry in the table of screens is
  // marked momentary.
  act(() => navigation.navigateToPopup(ModalPostOrderError));
  expect(place()).toBe('Tab+PopUp > ModalStoreSelection+ModalOrderHistory+ModalPostOrderError');
  const stored = JSON.stringify(storablePlace(rootState(), isMomentary));

  // Closes everything first, so that what is found afterwards can only come from the stored text.
  act(() => navigation.navigatePopToTop());
  act(() => navigation.reset(stackNavigation.Tab));
  expect(place()).toBe('Tab > home > Home');
  act(() => navigation.setTopLevelNavigator()?.dispatch(CommonActions.reset(JSON.parse(stored))));
  expect(place()).toBe('Tab+PopUp > ModalStoreSelection');
  expect(rootState().routes[1].state?.routes[0].params).toEqual({
    storeData: { id: '4' },
    reset: false,
  });
});

test('a page whose parameters hold a date or a circle is left out', () => {
  const circle: { self?: object } = {};
  circle.self = circle;
  // JSON.stringify would quietly turn the date into a string and throw on the circle.
  for (const params of [{ time: new Date(0) }, { page: circle }]) {
    const routes = [{ name: 'Tab' }, { name: 'PLP', params }];
    expect(storablePlace({ routes, index: 1 })?.routes).toEqual([{ name: 'Tab' }]);
  }
});
