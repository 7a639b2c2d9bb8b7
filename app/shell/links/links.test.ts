/*
 * Checks how addresses are told apart, which routes paths and content links lead to, and how links
 * from the system and the campaign service are held, filtered and opened. The tests put a state
 * into the store, build a manager with `Create`, and drive it through its `linking` record or
 * through `openLink`, which uses the reader that `Create` registers. The pending queue and the
 * list of followed links live in their modules and outlast a single test, so order counts: the
 * presses on a dish link open at once only because an earlier test has called `setAppReady`.
 */
import { Linking } from 'react-native';

import { LoginManager } from '@/auth/LoginManager';
import { replaceBuildKey } from '@/config/build';
import { initialState } from '@/config/tenants';
import { leadsSomewhere, openLink, pathInApp } from '@/platform/appLinks';
import { branch } from '@/platform/firebase/marketingLinks';
import { send } from '@/platform/recorder';
import navigation, { isReadyRef } from '@/routes/navigation';
import { holdState } from '@/store/testing/holdState';
import AppUtils from '@/utils/AppUtils';
import { getDataFromAsync } from '@/utils/device/storage';

import { DeepLinkManager, getDeepLinkConfig } from './DeepLinkManager';
import { isAppLink, isOfChain } from './prefixes';

/**
 * Shared by the held states. One test below flips the flag and sets it back, so that the later
 * ones start signed out again.
 */
const userStatus = { loggedIn: false };
const hold = (country: 'au' | 'ca') =>
  holdState({ tenantReducer: initialState[country], appStateReducer: { userStatus } });

beforeAll(() => {
  // Supplies the https prefix expected below and the start of the donation page's external
  // address.
  replaceBuildKey('APP_API_BASE_URL', 'https://api.ca.vyn.example');
  replaceBuildKey('BRANCH_SDK_ENABLED', 'yes');
});

// The whole host counts, not a part of the text. Browsers read a backslash in an https address as
// a slash, so the host of the sixth address is evil.test.
test.each([
  ['vyn-ca://cart', true],
  ['VYN://menu/burgers', true],
  ['https://api.ca.vyn.example/menu', true],
  ['https://order.ca.vyn.example/menu', true],
  ['https://ca.vyn.example.evil.test/menu', false],
  ['https://evil.test\\.ca.vyn.example/menu', false],
  ['https://evil.test/?to=https://api.ca.vyn.example', false],
  ['http://api.ca.vyn.example/menu', false],
  ['cart', false],
])('%s is a link of the app: %p', (url, expected) => {
  const { prefixes } = getDeepLinkConfig(initialState.ca.deeplink ?? {});
  expect(isAppLink(url, prefixes)).toBe(expected);
});

test('a country without one of the schemes has a shorter list', () => {
  // The site's pattern is missing and one scheme is blank. Neither may leave an entry in the list.
  const { prefixes } = getDeepLinkConfig({ androidUriScheme: 'a://', iOSUriScheme: '' });
  expect(prefixes).toEqual(['https://api.ca.vyn.example', 'a://']);
  expect(isAppLink('https://evil.test', prefixes)).toBe(false);
});

test.each(Object.entries(initialState))(
  'in %s, content may name the chain’s site without "order." and with "http"',
  (_country, { deeplink }) => {
    const { prefixes } = getDeepLinkConfig(deeplink);
    const site = deeplink.deepLinkUrl.replace('https://*.', '');
    const isOwn = (address: string) => isOfChain(address, prefixes);
    const own = [`http://${site}/menu`, `https://${site}`, `http://order.${site}/menu`];
    expect(own.map(isOwn)).toEqual([true, true, true]);
    // `isOfChain` is the wider check, meant for links inside content. The same three addresses
    // don't pass as links that open the app from outside.
    expect(own.map((address) => isAppLink(address, prefixes))).toEqual([false, false, false]);
    const others = [
      `evil${site}`,
      `order.${site}.evil.test`,
      `${site}@evil.test`,
      `evil.test\\.${site}`,
    ];
    expect(others.filter((host) => isOwn(`http://${host}/menu`))).toEqual([]);
  },
);

describe('what a path opens', () => {
  /** The names on the way to the page in front. */
  async function routesOf(path: string) {
    // Must come before `Create`, which reads the tenant's links from the store.
    hold('ca');
    const { linking } = await DeepLinkManager.Create();
    const names: string[] = [];
    let state = linking.getStateFromPath?.(path, linking.config as never);
    // An unknown path gives no state, so the loop doesn't run and the list stays empty.
    while (state) {
      // A partial state may lack its index; the last route is then the one in front.
      const route = state.routes[state.index ?? state.routes.length - 1];
      // A nested page can be given as a `screen` parameter instead of a state. It counts only
      // where there is no state, or it would be listed twice.
      const { screen } = (route.params ?? {}) as { screen?: string };
      names.push(route.name, ...(screen && !route.state ? [screen] : []));
      state = route.state;
    }
    return names;
  }

  test.each([
    ['promos-rewards/deals', ['Tab', 'promos', 'Deals']],
    ['menu/burgers', ['Tab', 'order']],
    ['account', ['Tab', 'home', 'accountScreen']],
    ['store-details', ['PopUp', 'ModalStoreDetails']],
    ['/food-donation?from=mail', ['MoreOptionExplore']],
    ['no/such/page', []],
  ])('%s', async (path, routes) => {
    expect(await routesOf(path)).toEqual(routes);
  });

  test('a signed-in customer’s account is a page above the tabs', async () => {
    // `routesOf` holds the state after this, so the signed-in branch of `pageAboveTabs` is taken.
    // The signed-out case in the table finds the same page inside the home tab.
    userStatus.loggedIn = true;
    expect(await routesOf('account?from=mail')).toEqual(['accountScreen']);
    userStatus.loggedIn = false;
  });
});

describe('links of content', () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
  const openPopup = jest.spyOn(navigation, 'navigateToPopup').mockReturnValue();
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const signIn = jest.spyOn(LoginManager, 'launchAuthSignIn').mockResolvedValue();

  beforeEach(async () => {
    const [tenantReducer, profileReducer] = [initialState.ca, { basic: {} }];
    // The profile has no birth date, which is why "/agree" leads to `SetBirthday` below.
    holdState({ tenantReducer, profileReducer, appStateReducer: { userStatus } });
    await DeepLinkManager.Create();
    // Forgets the calls but keeps the mocked results, so each case counts only its own calls.
    jest.clearAllMocks();
  });
  afterAll(() => jest.restoreAllMocks());

  // Only the first word is lower-cased: "MENU/Burgers" finds the menu and keeps "Burgers" as the
  // category. "#top" is cut off, and "mt.dew" is no file, since "dew" is not among the known
  // endings.
  test.each<[string, jest.SpyInstance, unknown[]]>([
    ['/menu', navigate, ['order', {}]],
    [' /MENU/Burgers', navigate, ['order', { categoryName: 'Burgers' }]],
    ['vyn://cart', navigate, ['cart', {}]],
    ['/order', navigate, ['order']],
    ['/disposition', openPopup, ['ModalSelectOrderType']],
    ['/signin', signIn, []],
    ['/signup', signIn, [true]],
    ['/promos', navigate, ['PromosScreen']],
    ['/gift-cards', navigate, ['GiftCards']],
    ['/how-it-works', navigate, ['HowItWorksGuest']],
    ['/agree', navigate, ['SetBirthday']],
    ['https://vyn.example', openURL, ['https://vyn.example']],
    [
      'https://order.ca.vyn.example/menu/burgers/',
      navigate,
      ['order', { categoryName: 'burgers' }],
    ],
    ['vyn-ca://cart', navigate, ['cart', {}]],
    [
      'http://ca.vyn.example/menu/burgers?from=home',
      navigate,
      ['order', { categoryName: 'burgers' }],
    ],
    [
      '/menu/drinks/mt.dew#top',
      navigate,
      ['order', { categoryName: 'drinks', itemName: 'mt.dew' }],
    ],
    ['/promos-rewards/deals/', navigate, ['promos', { screen: 'Deals', initial: false }]],
    ['account', navigate, ['home', { screen: 'accountScreen', path: 'account' }]],
    ['/food-donation?from=home', navigate, ['MoreOptionExplore', expect.anything()]],
    [' www.vyn.example/jobs', openURL, ['https://www.vyn.example/jobs']],
  ])('"%s" leads on', (link, call, args) => {
    // Asking must not open anything: a call made here would appear in the list compared below.
    expect(leadsSomewhere(link)).toBe(true);
    openLink(link);
    expect(call.mock.calls).toEqual([args]);
  });

  // "deals" exists only below "promos-rewards", the nutrition page has one part more than the
  // menu's pattern takes, and ".pdf" marks a file even with a query and a "#" part after it.
  test.each([
    'jobs',
    'deals',
    'account/delete',
    'food-donation/2025',
    'menu/allergens.pdf',
    'menu/allergens.pdf?lang=en#nuts',
    'menu/burgers/classic/nutrition',
    'menu/100%',
  ])('the site’s page "%s", which the app lacks, opens as a web page', (path) => {
    const address = `https://order.ca.vyn.example/${path}`;
    expect(pathInApp(address)).toBeUndefined();
    openLink(address);
    expect(openURL.mock.calls).toEqual([[address]]);
    expect(navigate).not.toHaveBeenCalled();
    // Without the site in front, the same path is no web address either.
    expect(leadsSomewhere(`/${path}`)).toBe(false);
  });

  test.each(['', ' ', '/', '/no/such/page', 'vyn-ca://no/such/page', undefined, null])(
    '"%s" leads nowhere',
    (link) => expect(leadsSomewhere(link)).toBe(false),
  );
});

test('early links wait for the app and open once each; a donation link needs no waiting', async () => {
  hold('ca');
  // Collects the listeners. `remove` empties the array, which shows at the end that the
  // subscription was given up.
  const system: ((event: { url: string }) => void)[] = [];
  jest.spyOn(Linking, 'addEventListener').mockImplementation(((_: string, listener: never) => {
    system.push(listener);
    return { remove: () => system.splice(0) };
  }) as never);
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('vyn-ca://cart');
  const navigate = jest.spyOn(navigation, 'navigate').mockImplementation(() => undefined);
  const opened: string[] = [];

  const { linking } = await DeepLinkManager.Create();
  // This also marks the address as the launch link, so the campaign service's report of the cart
  // just below is dropped as a repeat.
  expect(await linking.getInitialURL?.()).toBe('vyn-ca://cart');
  const stop = linking.subscribe?.((url) => opened.push(url));
  const campaign = { params: { $canonical_url: 'vyn-ca://promos-rewards' } };
  send('branch', { params: { $canonical_url: 'vyn-ca://cart' } });
  send('branch', campaign);
  // Already held, so it is not added again.
  send('branch', campaign);
  send('branch', { params: { '+non_branch_link': 'https://other.test' } });
  send('branch', { error: 'offline', params: { $canonical_url: 'vyn-ca://menu' } });
  // Contains the donation path, but on a foreign host, so it is neither opened as the donation
  // page nor held.
  system[0]({ url: 'https://evil.test/food-donation' });
  expect(opened).toEqual([]);

  DeepLinkManager.setAppReady();
  expect(opened).toEqual(['vyn-ca://promos-rewards']);
  expect(AppUtils.isFromDeepLink).toBe(true);
  system[0]({ url: 'vyn-ca://menu' });
  expect(opened).toEqual(['vyn-ca://promos-rewards', 'vyn-ca://menu']);

  expect(navigate).not.toHaveBeenCalled();
  // The donation page goes through `whenNavigationReady` and not through the queue, so the
  // navigator has to look ready here.
  isReadyRef.current = true;
  navigation.setTopLevelNavigator({ getRootState: () => ({}) } as never);
  system[0]({ url: 'https://api.ca.vyn.example/food-donation' });
  expect(navigate).toHaveBeenCalledWith(
    'MoreOptionExplore',
    expect.objectContaining({ externalurl: 'https://api.ca.vyn.example/food-donation' }),
  );

  stop?.();
  send('branch', campaign);
  expect(opened).toHaveLength(2);
  expect(system).toEqual([]);
});

test('a link adds its dish once at the start, however often it is handed over, and once with each press, also a hasty one', async () => {
  hold('ca');
  let press = (_event: { url: string }) => {};
  jest.spyOn(Linking, 'addEventListener').mockImplementation(((_: string, listener: never) => {
    press = listener;
    return { remove: () => undefined };
  }) as never);
  const dish = 'vyn-ca://menu/sides/fries?storeid=CA101&ordertype=pickup';
  const launch = jest.spyOn(Linking, 'getInitialURL');
  // Plays one start of the app: the followed links are read from storage, then the launch link is
  // asked for, then the listener is set.
  const start = async (link: string) => {
    launch.mockResolvedValue(link);
    const { linking } = await DeepLinkManager.Create();
    const opened = [await linking.getInitialURL?.()];
    linking.subscribe?.((url) => opened.push(url));
    return opened;
  };
  const adding = `${dish}&action=addtocart`;
  expect(await start(adding)).toEqual([adding]);
  const opened = await start(adding);
  expect(opened).toEqual([dish]);
  // The second press comes within 1000 ms and is dropped. The third has a different text, so it
  // opens as a link of its own.
  press({ url: adding });
  press({ url: adding });
  press({ url: `${adding}&from=mail` });
  expect(opened).toEqual([dish, adding, `${adding}&from=mail`]);
  // The press above noted this link, so the start cuts `action=addtocart` and keeps a single "&"
  // before `from=mail`.
  expect(await start(`${adding}&from=mail`)).toEqual([`${dish}&from=mail`]);
  // Links can name their customer.
  expect(JSON.stringify(await getDataFromAsync('followedLinks'))).not.toContain('mail');
  // Only links that add a dish are noted, so this one stays whole at both starts.
  const signUp = 'vyn-ca://account?action=signup';
  expect([await start(signUp), await start(signUp)]).toEqual([[signUp], [signUp]]);
});

test('a launch link that the campaign service reports comes through its subscription', async () => {
  hold('ca');
  jest
    .spyOn(branch, 'getLatestReferringParams')
    .mockResolvedValue({ $canonical_url: 'vyn-ca://menu' });
  const { linking } = await DeepLinkManager.Create();
  // A blank address is returned before `markLaunchLink` runs, so the later report is not dropped
  // as a repeat.
  expect(await linking.getInitialURL?.()).toBe('');
});

test.each([
  ['an app whose sign-in page was left open', false, 1],
  ['a sign-in that still waits for its page', true, 0],
])('the end of a sign-in reaches %s as a link', async (_who, authInProgress, times) => {
  hold('ca');
  let hear = (_event: { url: string }) => {};
  jest.spyOn(Linking, 'addEventListener').mockImplementation(((_: string, listener: never) => {
    hear = listener;
    return { remove: () => undefined };
  }) as never);
  const resume = jest.spyOn(LoginManager, 'resumeSignIn').mockResolvedValue();
  LoginManager.authInProgress = authInProgress;
  const { linking } = await DeepLinkManager.Create();
  linking.subscribe?.(() => undefined);
  // Starts with the sign-in's return address, which the listener checks before everything else.
  hear({ url: 'vyn://api/ui/login?code=C&state=S' });
  expect(resume).toHaveBeenCalledTimes(times);
  resume.mockRestore();
  LoginManager.authInProgress = false;
});
