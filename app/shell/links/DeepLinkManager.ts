import {
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { Linking } from 'react-native';

import { AuthManager } from '@/auth/AuthManager';
import { LoginManager, REDIRECT_URI } from '@/auth/LoginManager';
import { FOOD_DONATION, FOOD_DONATION_URL } from '@/config/appConstants';
import { buildKey } from '@/config/build';
import type { Deeplink } from '@/config/tenants/types';
import { addressOf, linkedState } from '@/navigation/addresses';
import { registerLinkReader } from '@/platform/appLinks';
import type { BranchSdk, MParticleHook } from '@/platform/firebase/types';
import { captureException } from '@/platform/monitoring';
import { returnAddress } from '@/platform/signInBrowser/visit';
import { stackNavigation } from '@/routes/names';
import navigation, { whenNavigationReady } from '@/routes/navigation';
import { store } from '@/store/handle';
import AppUtils from '@/utils/AppUtils';

import { fromAddressBar } from './addressBar';
import { recallFollowed, startingLink } from './followedLinks';
import { openRoutes } from './openRoutes';
import { ACCOUNT, pathTable } from './pathTable';
import { PendingLinkQueue } from './PendingLinkQueue';
import { places } from './places';
import { isAppLink, isOfChain, linkPrefixes } from './prefixes';
import {
  getInitialUrl,
  importMParticleIfEnabled,
  importRNBranchIfEnabled,
  initAppsFlyer,
  subscribeToAppsflyerDirect,
  subscribeToBranch,
  subscribeToFirebase,
  subscribeToMParticle,
} from './sources';

type LinkingRecord = LinkingOptions<ReactNavigation.RootParamList>;
type State = PartialState<NavigationState>;
type Paths = Parameters<typeof getStateFromPath>[1];
type OnLink = (url: string) => void;

const doNothing = () => undefined;

/** Used when the links can't be set up: the app then opens on its first screen. */
const fallback: LinkingRecord = {
  prefixes: [],
  config: { screens: {} },
  getInitialURL: () => null,
  subscribe: () => doNothing,
  getStateFromPath: () => undefined,
};

export function getDeepLinkConfig(deeplink: Partial<Deeplink>) {
  return { prefixes: linkPrefixes(deeplink), config: pathTable() };
}

const isFoodDonation = (url: string, prefixes: readonly string[]) =>
  url.includes(FOOD_DONATION_URL) && isAppLink(url, prefixes);

/** The donation page is a web page shown inside the app. */
const foodDonation = () => ({
  title: FOOD_DONATION,
  linkText: FOOD_DONATION,
  internalurl: FOOD_DONATION_URL,
  externalurl: `${buildKey('APP_API_BASE_URL')}${FOOD_DONATION_URL}`,
});

function openFoodDonation(): void {
  AppUtils.isFromDeepLink = true;
  whenNavigationReady(() => navigation.navigate(stackNavigation.MoreOptionExplore, foodDonation()));
}

/** Pages that a link opens above the tabs, whichever tab the table has their path in. */
function pageAboveTabs(path: string) {
  const [page] = path.replace(/^\/+/, '').split(/[/?]/);
  if (`/${page}` === FOOD_DONATION_URL) {
    return { name: stackNavigation.MoreOptionExplore, params: foodDonation() };
  }
  const isLoggedIn = store?.getState().appStateReducer.userStatus.loggedIn;
  return isLoggedIn && page === ACCOUNT ? { name: stackNavigation.Account } : undefined;
}

/** The routes that a path opens. */
function stateFromPath(path: string, options: Paths): State | undefined {
  const page = pageAboveTabs(path);
  if (page) return { routes: [{ name: stackNavigation.Tab }, page], index: 1 };
  const state = getStateFromPath(path, options);
  return state && linkedState(AppUtils.getCustomStateFromPathForMenu(state) as State);
}

/** Dishes have dots in their names, too. */
const FILE = /\.(pdf|html?|php|aspx?|jpe?g|png|gif|webp|svg|mp4|docx?|xlsx?|pptx?|txt|zip)\/?$/i;

/** Whether the app has this very page. The path table would take a file for a category of the menu. */
function hasPage(path: string, paths: Paths): boolean {
  const [page] = path.split('?');
  if (FILE.test(page)) return false;
  const isDonation = `/${page}`.replace(/\/$/, '') === FOOD_DONATION_URL;
  return isDonation || getStateFromPath(path, paths) !== undefined;
}

/** A link on a slide, a card or a page inside the app. */
function readLink(path: string, paths: Paths): (() => void) | undefined {
  // Of all parts after "#", only one names a page.
  const [, word = '', rest = ''] = /^([^/?#]*)(.*?)(#(?!accountsettings).*)?$/s.exec(path) ?? [];
  const page = word.toLowerCase();
  const place = /^\/?$/.test(rest) ? places[page] : undefined;
  if (place) return () => void place();

  if (!page || !hasPage(page + rest, paths)) return undefined;
  return () => {
    try {
      const state = stateFromPath(page + rest, paths);
      if (state) openRoutes(state);
    } catch (error) {
      captureException(error);
    }
  };
}

/**
 * Finishes a sign-in whose page was left open on Android (see `lateEndOf`). If the app still waits
 * for the page, it gets the link there.
 */
function finishSignIn(url: string): void {
  const isAwaited = LoginManager.authInProgress || AuthManager.getInstance().isSignedIn;
  if (!isAwaited) void LoginManager.resumeSignIn({ type: 'success', url });
}

/** Turns the links that open the app, from whichever source, into routes. */
export class DeepLinkManager {
  linking: LinkingRecord = fallback;

  /** Never fails: without its parts the app opens on its first screen. */
  static async Create(): Promise<DeepLinkManager> {
    const manager = new DeepLinkManager();
    await manager.initialize();
    return manager;
  }

  /** From now on links open at once. */
  static setAppReady(): void {
    PendingLinkQueue.setReady();
  }

  async initialize(): Promise<void> {
    try {
      const tenant = store?.getState().tenantReducer;
      const providers = tenant?.deepLinkProviders?.mobile ?? [];
      const { prefixes, config } = getDeepLinkConfig(tenant?.deeplink ?? {});
      registerLinkReader(
        (path) => readLink(path, config as Paths),
        (address) => isOfChain(address, prefixes),
      );
      initAppsFlyer();
      await recallFollowed();
      const branch = await importRNBranchIfEnabled(providers);
      const hook = await importMParticleIfEnabled(providers);
      this.linking = {
        prefixes,
        config: config as unknown as LinkingRecord['config'],
        getInitialURL: () => launchLink(branch),
        subscribe: (listener) => subscribe(branch, hook, prefixes, listener),
        getPathFromState: addressOf,
        getStateFromPath: (path, options) => {
          const read = (address: string) => stateFromPath(address, options as Paths);
          try {
            return fromAddressBar(read)(path);
          } catch {
            return undefined;
          }
        },
      };
    } catch (error) {
      captureException(error);
      this.linking = fallback;
    }
  }
}

async function launchLink(branch: BranchSdk | null): Promise<string | null> {
  try {
    const url = await getInitialUrl(branch);
    if (!url) return url;
    PendingLinkQueue.markLaunchLink(url);
    return startingLink(url);
  } catch {
    return null;
  }
}

function subscribe(
  branch: BranchSdk | null,
  hook: MParticleHook | null,
  prefixes: readonly string[],
  listener: OnLink,
): () => void {
  const accept = (url: string) => {
    AppUtils.isFromDeepLink = true;
    PendingLinkQueue.add(url);
  };
  const cleanups: (() => void)[] = [PendingLinkQueue.subscribe(listener)];
  const add = (cleanup: (() => void) | undefined) => cleanup && cleanups.push(cleanup);

  try {
    const system = Linking.addEventListener('url', ({ url }) => {
      if (url.startsWith(returnAddress(REDIRECT_URI))) finishSignIn(url);
      else if (isFoodDonation(url, prefixes)) openFoodDonation();
      else if (isAppLink(url, prefixes)) accept(url);
    });
    add(() => system.remove());

    const campaign = subscribeToMParticle(hook, accept);
    add(campaign && (() => (hook?.stop(), campaign.remove())));
    add(subscribeToBranch(branch, accept));
    add(subscribeToFirebase(accept));
    add(subscribeToAppsflyerDirect(accept));
  } catch (error) {
    captureException(error);
  }
  return () => {
    for (const cleanup of cleanups) {
      try {
        cleanup();
      } catch {
        // A failure here must not keep the others from being removed.
      }
    }
  };
}
