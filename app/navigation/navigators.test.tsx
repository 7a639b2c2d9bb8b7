/*
 * Runs the app's real navigators and checks where each call of navigation leads. openApp starts
 * the app with the given tabs, and place() writes the open routes as text: a plus sign stands
 * between routes of one navigator, and an arrow leads into a nested one, as in Tab+PopUp >
 * ModalStoreSelection. Most tests open some pages, make one more call and compare that text. The
 * content service, the permissions and the phone's back button are mocked; the last one keeps its
 * listeners in a list so that tests can press it.
 */
import type { NavigationState } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { chooseTender } from '@/features/payments';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation, { isReadyRef, pageInFront, whenClosed } from '@/routes/navigation';
import type { PopUpName, RouteName } from '@/routes/params';
import type { ScreenProps } from '@/routes/screen';
import { tabRefresh } from '@/store/appState';

import { openApp, place, rootState } from './testing/openApp';

jest.mock('@/content/CMSManager', () => ({ CMSManager: { getInstance: () => ({ client: {} }) } }));
jest.mock('@/utils/device/devicePermissions', () => ({ notificationPermission: jest.fn() }));

/**
 * Jest lifts jest.mock above the other statements and lets its factory use an outer variable only
 * if the name begins with mock.
 */
const mockBackListeners: (() => boolean)[] = [];
jest.mock('@/platform/hardwareBack', () => ({
  onHardwareBack: (listener: () => boolean) => {
    mockBackListeners.push(listener);
    return { remove: () => mockBackListeners.splice(mockBackListeners.indexOf(listener), 1) };
  },
}));

const start = (country?: 'jp') => openApp(['home', 'order', 'cart', 'more'], country);

/**
 * The casts let tests pass names read from the running navigators, and names that no navigator
 * has, which the types would refuse.
 */
const go = (name: string, params?: object) =>
  act(() => navigation.navigate(name as RouteName, params));
const popUp = (name: string, params?: object) =>
  act(() => navigation.navigateToPopup(name as PopUpName, params));

const { Checkout, PaymentTenders, PDP } = stackNavigation;
const { ModalStoreSelection, ModalStoreDetailsAU, ModalSelectOrderType } = popUpNavigation;

// The way back has a case of its own for iOS, so tests start from Android, and restoreAllMocks
// undoes the replaced value.
beforeEach(() => jest.replaceProperty(Platform, 'OS', 'android'));
afterEach(() => jest.restoreAllMocks());

describe('before the navigators stand', () => {
  test('calls are dropped, but a link waits and opens once', async () => {
    // Puts navigation in the state before the app is drawn. The call for Checkout is then lost,
    // while the pop-up from the link is kept until the navigators stand.
    isReadyRef.current = false;
    navigation.navigate(Checkout);
    navigation.navigateToPopupForDL(ModalStoreDetailsAU, { storeId: 4 });
    await start();
    // The waiting link is opened by a timer, so the test must let a few milliseconds pass.
    await act(() => new Promise((resolve) => setTimeout(resolve, 5)));
    expect(place()).toBe('Tab+PopUp > ModalStoreDetails');
  });
});

test('every route opens its page', async () => {
  await start();
  const { routeNames } = rootState();
  for (const name of routeNames.filter((other) => other !== stackNavigation.Tab)) {
    go(name);
    // The word boundary lets more text follow the name, as it does for PopUp, whose own first page
    // is listed after an arrow.
    expect(place()).toMatch(new RegExp(`^Tab\\+${name}\\b`));
    act(() => navigation.navigatePopToTop());
  }
  // The nested navigator has a state only once a pop-up is open, and its route names are read from
  // there.
  popUp(ModalSelectOrderType);
  const popUps = (rootState().routes[1].state as NavigationState).routeNames;
  for (const name of popUps) {
    popUp(name);
    // Splitting at spaces and plus signs leaves the topmost page last: Tab+PopUp > A+B gives B.
    expect(place().split(/[ +]/).at(-1)).toBe(name);
    act(() => navigation.reset(tabNavigation.Home));
  }
  // The table of screens has 38 entries with a page, and Tab and PopUp make it 40; 39 entries have
  // a popUp. A new screen in either place changes these numbers, which also show that the loops
  // did not run over empty lists.
  expect([routeNames.length, popUps.length]).toEqual([40, 39]);
});

test('a pop-up is in front as soon as it has been opened, before it is drawn', async () => {
  await start();
  let inFront: string | undefined;
  act(() => {
    navigation.navigateToPopup(ModalSelectOrderType);
    // Read inside act, before React has drawn the change, so the answer can't come from a rendered
    // page.
    inFront = pageInFront();
  });
  expect(inFront).toBe(ModalSelectOrderType);
});

test('the cart has a page of its own where the tray has a delivery item', async () => {
  await start('jp');
  expect(rootState().routeNames).toContain(tabNavigation.Cart);
  go(Checkout);
  // With Checkout open the cart is laid on top as a page. From the bare tabs, or with just a
  // pop-up open, the same call shows the cart's tab instead.
  go(tabNavigation.Cart);
  expect(place()).toBe('Tab+Checkout+cart');

  act(() => navigation.navigatePopToTop());
  go(tabNavigation.Cart);
  popUp(ModalSelectOrderType);
  go(tabNavigation.Cart);
  expect(place()).toMatch(/^Tab > cart/);

  popUp(ModalSelectOrderType);
  act(() => navigation.reset(tabNavigation.Cart));
  expect(place()).toMatch(/^Tab > cart/);
});

describe('moving about', () => {
  test('returns to an open page instead of laying it on top', async () => {
    await start();
    go(Checkout);
    go(PaymentTenders);
    popUp(ModalStoreSelection);
    go(Checkout);
    expect(place()).toBe('Tab+Checkout');
    go(tabNavigation.Cart);
    expect(place()).toMatch(/^Tab > cart/);
  });

  test('returns to the product that was open', async () => {
    await start();
    go(PDP, { itemId: '1' });
    popUp(ModalStoreSelection);
    // Called without parameters, so itemId 1 can only come from the page that was already open.
    go(PDP);
    expect(rootState().routes.at(-1)).toMatchObject({ name: PDP, params: { itemId: '1' } });
  });

  test('lays a second page of the same name on the first when told to', async () => {
    await start();
    go(PDP, { itemId: '1' });
    act(() => navigation.push(PDP, { itemId: '2' }));
    expect(place()).toBe('Tab+PDP+PDP');
    act(() => navigation.navigateBack());
    expect(rootState().routes.at(-1)?.params).toEqual({ itemId: '1' });
  });

  test('on an iPhone, "back" closes one page however often it is pressed', async () => {
    await start();
    // Replaced after the start, so just the calls below see an iPhone.
    jest.replaceProperty(Platform, 'OS', 'ios');
    jest.useFakeTimers();
    go(PDP);
    go(Checkout);
    go(PaymentTenders);
    const press = (millis: number) =>
      act(async () => {
        // The first press closes PaymentTenders. The second comes 300 ms later and is ignored, so
        // Checkout stays.
        navigation.navigateBack();
        await jest.advanceTimersByTimeAsync(millis);
      });
    await press(300);
    await press(300);
    expect(place()).toBe('Tab+PDP+Checkout');
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(place()).toBe('Tab+PDP+Checkout');

    // A caller that closes two pages.
    navigation.navigateBack();
    // No time passes between the call above and this one, and both count: Checkout and PDP close.
    // Calls in one go are told apart from a finger that presses again.
    await press(1000);
    expect(place()).toMatch(/^Tab > home/);
    jest.useRealTimers();
  });

  test('leaves everything for a tab', async () => {
    await start();
    go(tabNavigation.More);
    go(Checkout);
    act(() => navigation.reset(tabNavigation.Home));
    expect(place()).toMatch(/^Tab > home/);
  });

  // An unknown name must leave the open pages alone instead of closing them on the way.
  test.each(['Nowhere', tabNavigation.Account, popUpNavigation.ModalPostOrderCompleted])(
    'ignores %s, which no navigator has',
    async (name) => {
      await start();
      go(Checkout);
      go(name);
      expect(place()).toBe('Tab+Checkout');
    },
  );
});

describe('whoever waits for a page that never loads', () => {
  test.each([
    ['the way back', () => navigation.navigateBack()],
    ['a tab', () => navigation.navigate(tabNavigation.Cart)],
    ['the page below', () => navigation.navigate(Checkout)],
    ['a link that starts anew', () => navigation.reset(tabNavigation.Home)],
  ])('is answered when %s leads away from it', async (_, leave) => {
    await start();
    go(Checkout);
    const answer = jest.fn();
    act(() => void chooseTender({ allowedTenders: [], total: 0 }).then(answer));
    popUp(ModalStoreSelection);
    // Closing a pop-up that lay over the waiting page must not count as leaving that page.
    await act(async () => navigation.navigateBack());
    expect(place()).toBe('Tab+Checkout+PaymentTenders');
    expect(answer).not.toHaveBeenCalled();
    await act(async () => leave());
    expect(answer).toHaveBeenCalledWith(undefined);
  });

  test('is told once, also of a pop-up under another page', async () => {
    await start();
    // whenClosed recognises the pop-up by this very object among its parameters, so the test keeps
    // a reference to it.
    const [param, tell] = [{}, jest.fn()];
    popUp(ModalStoreSelection, { param });
    whenClosed(param, tell);
    act(() => navigation.push(Checkout));
    expect(tell).not.toHaveBeenCalled();
    act(() => navigation.reset(tabNavigation.Home));
    // Opens the same pop-up again without the object, to show that the first listener is not
    // called a second time.
    popUp(ModalStoreSelection);
    expect(tell).toHaveBeenCalledTimes(1);
  });
});

describe("the phone's back button", () => {
  /** Whether a pop-up dealt with the press; otherwise the navigators go back by themselves. */
  const press = () => act(() => mockBackListeners.at(-1)?.() ?? false);
  // A listener that stayed on while no pop-up is in front would take presses meant for the pages.
  const isHeard = () => mockBackListeners.length > 0;

  test('follows the pop-ups only while one is in front', async () => {
    await start();
    expect(isHeard()).toBe(false);
    popUp(ModalStoreSelection);
    expect(isHeard()).toBe(true);
    act(() => navigation.push(Checkout));
    expect(isHeard()).toBe(false);
  });

  test('leads one step back, as the arrow does', async () => {
    await start();
    go(Checkout);
    popUp(ModalSelectOrderType);
    popUp(ModalStoreSelection);
    popUp(ModalStoreDetailsAU);
    press();
    expect(place()).toBe('Tab+Checkout+PopUp > ModalSelectOrderType+ModalStoreSelection');
    // Two pop-ups are left. The first press closes one and the second the last, and with it the
    // route that held them, so Checkout is in front again.
    press();
    press();
    expect(place()).toBe('Tab+Checkout');
  });

  test('stays where going back is not allowed', async () => {
    await start();
    popUp(popUpNavigation.ModalPostOrderLoading, { disableBackButton: true });
    press();
    expect(place()).toBe('Tab+PopUp > ModalPostOrderLoading');
  });

  test('goes home, and has it refreshed, after a finished order', async () => {
    const { dispatched } = await start();
    go(tabNavigation.Cart);
    // With reset, going back doesn't return to the cart, from which the order was placed, but
    // leaves for the home tab.
    popUp(popUpNavigation.ModalPostOrderSummary, { reset: true });
    press();
    expect(place()).toMatch(/^Tab > home/);
    expect(dispatched).toContainEqual(tabRefresh(true));
  });
});

/** Nothing runs this: the compiler says so where one of these lines is no error any more. */
export function wrongWays({ navigation: screen }: ScreenProps) {
  // @ts-expect-error -- no such route
  navigation.navigate('ModalStoreDetailsAu');
  // @ts-expect-error -- a parameter of the wrong type
  navigation.navigate(stackNavigation.PDP, { itemId: 1 });
  // @ts-expect-error -- a parameter that the screen does not know
  navigation.push(stackNavigation.PDP, { itemID: '1' });
  // @ts-expect-error -- the screen cannot do without
  navigation.replace(stackNavigation.RewardCard);
  // @ts-expect-error -- no pop-up
  navigation.navigateToPopup(stackNavigation.PDP);
  // @ts-expect-error -- a parameter of the wrong type
  navigation.navigateToPopup(popUpNavigation.ModalStoreSelection, { orderType: 1 });
  // @ts-expect-error -- a parameter that the screen does not know
  screen.push(stackNavigation.PDP, { itemID: '1' });
  // @ts-expect-error -- no such route
  navigation.reset('Homes');
}
