import { AppState } from 'react-native';

import { registerSignIn } from '@/components/header/signIn';
import { buildKey } from '@/config/build';
import { captureException } from '@/platform/monitoring';
import type { BrowserResult } from '@/platform/signInBrowser';
import { returnAddress, whenUserActs } from '@/platform/signInBrowser/visit';
import { keepInTab, takeFromTab } from '@/platform/tabStorage';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigationService, { tabInFront, whenNavigationReady } from '@/routes/navigation';
import type { RouteName, ScreenParams } from '@/routes/params';
import { setErrorCode } from '@/store/errors';
import { store } from '@/store/handle';
import { selectProfile } from '@/store/selectors';
import { isValidAccessToken } from '@/utils/customer/customerClaims';
import {
  openAuthBrowser,
  signInStartAnalytics,
  signUpStartAnalytics,
} from '@/utils/customer/signIn';
import { tenantOption } from '@/utils/sharedState';
import { cancelDynamicMenuTimer } from '@/utils/time/dynamicMenuTimer';

import { AuthManager, type LoginFailure } from './AuthManager';
import { pause } from './pause';
import * as identity from './signInIdentity';

/** The link to which the hosted page redirects. It opens the app even if that was closed. */
export const REDIRECT_URI = 'vyn://api/ui/login';
/** The page's code for a customer who goes on as a guest. */
const LOGIN_SKIPPED = 'skipped';

/** Where to go on when the app was closed, or reloaded, while the hosted page was open. */
interface Visit {
  fallbackRoute: string;
  /** The sign-in began on the account tab. */
  isForAccount: boolean;
}

const VISIT = 'vyn.signInVisit';

/** How long after the app's return to the foreground a result may still arrive. */
const RELEASE_MILLIS = 600;
const SETTLE_MILLIS = 300;
const TOKEN_PAUSES_MILLIS = [200, 300, 450];

const showRoute = (name: string): void => {
  if (name) whenNavigationReady(() => navigationService.navigate(name as RouteName));
};

/** Opens the account after a sign-in, however late, unless the customer has gone on by then. */
function showAccountOnceSignedIn(): void {
  const stopWaiting = store?.subscribe(() => {
    if (!store?.getState().appStateReducer.userStatus.loggedIn) return;
    stopWaiting?.();
    showRoute(tabNavigation.Account);
  });
  whenUserActs(() => stopWaiting?.());
}

type SignedIn = (customerId: string) => void;

/** How screens sign customers in: they call `launchAuthSignIn` and see the rest in the store. */
export class LoginManager {
  /** A hosted page is open; further launches are refused. */
  static authInProgress = false;
  /** The last redirect handled in this run. The home screen handles the one that started the app. */
  static loginRedirectionURLForHome: string | null = null;

  /**
   * Opens the hosted page. `fallbackRoute` is shown when it is closed, cannot be opened or is
   * skipped; `onCancel` runs when the app is back without a result.
   */
  static async launchAuthSignIn(
    isSignUp = false,
    fallbackRoute = '',
    extraQuery: string | null = null,
    onSignedIn?: SignedIn,
    onCancel?: () => void,
  ): Promise<void> {
    if (isSignUp) signUpStartAnalytics();
    else signInStartAnalytics();
    if (LoginManager.authInProgress) return;
    LoginManager.authInProgress = true;

    let isReleased = false;
    const release = () => {
      subscription.remove();
      if (isReleased) return;
      isReleased = true;
      LoginManager.authInProgress = false;
      onCancel?.();
    };
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') setTimeout(release, RELEASE_MILLIS);
    });

    const successCallback = (result: BrowserResult) => {
      isReleased = true;
      subscription.remove();
      LoginManager.authInProgress = false;
      return LoginManager.resolveAuthentication(result, fallbackRoute, onSignedIn);
    };
    const errorCallback = () => {
      AuthManager.getInstance().bootstrapAuthentication();
      showRoute(fallbackRoute);
      // Not every platform reports the closing of the page as a return to the foreground.
      setTimeout(release, RELEASE_MILLIS);
    };

    try {
      const manager = AuthManager.getInstance();
      manager.clearIntervalIfExists();
      const redirectUri = returnAddress(REDIRECT_URI);
      let url = manager.generateSignInUrl(redirectUri, isSignUp, '', buildKey('APP_API_BASE_URL'));
      if (isSignUp && extraQuery) url += `&${extraQuery}`;
      if (buildKey('ONETRUST_SDK_ENABLED') === 'yes') {
        const isAllowed = store !== null && selectProfile(store.getState()).brazeSdkEnabled;
        url += `&isMarketingCommEnabled=${isAllowed || false}`;
      }
      const visit: Visit = { fallbackRoute, isForAccount: tabInFront() === tabNavigation.Account };
      keepInTab(VISIT, visit);
      void openAuthBrowser(url, redirectUri, successCallback, errorCallback);
    } catch (error) {
      captureException(error);
      errorCallback();
    }
  }

  /** Goes on from where the hosted page ended. */
  static async resolveAuthentication(
    result: BrowserResult,
    fallbackRoute = '',
    onSignedIn?: SignedIn,
  ): Promise<void> {
    const manager = AuthManager.getInstance();
    if (result.type !== 'success' || !result.url) {
      manager.bootstrapAuthentication();
      showRoute(fallbackRoute);
      return;
    }

    LoginManager.loginRedirectionURLForHome = result.url;
    if (store?.getState().appStateReducer.screenName === tabNavigation.More) {
      showRoute(tenantOption('componentOptions.app.more.loginRedirectFromMore', ''));
    }
    try {
      await LoginManager.processLoginWithPromise(manager, result.url);
      await pause(SETTLE_MILLIS);
      await LoginManager.isValidAccessTokenRetriable();
      await LoginManager.logSignInFinish(onSignedIn);
    } catch (failure) {
      manager.bootstrapAuthentication();
      const { loginResult, isTooLate } = (failure ?? {}) as Partial<LoginFailure>;
      if (loginResult === LOGIN_SKIPPED) showRoute(fallbackRoute);
      else if (isTooLate) await LoginManager.startAgain(fallbackRoute, onSignedIn);
      // A failed exchange has already raised the error pop-up.
      else if (loginResult === 'invalid_pkce') store?.dispatch(setErrorCode('appError'));
    }
  }

  /** The page was open for too long, so a new one is opened. */
  private static async startAgain(fallbackRoute: string, onSignedIn?: SignedIn): Promise<void> {
    LoginManager.authInProgress = false;
    await LoginManager.launchAuthSignIn(false, fallbackRoute, null, onSignedIn);
  }

  /**
   * Finishes a sign-in after which the app started anew, as it always does in a browser. Until the
   * user acts, the hosted page can't be opened again: an account page that opened it by itself
   * would trap them there.
   */
  static async resumeSignIn(result: BrowserResult): Promise<void> {
    LoginManager.authInProgress = true;
    const acted = new Promise<void>((resolve) => whenUserActs(resolve));
    const visit = takeFromTab<Visit>(VISIT);
    if (visit?.isForAccount) showAccountOnceSignedIn();
    const ended = LoginManager.resolveAuthentication(result, visit?.fallbackRoute);
    // Tokens are on their way, so a press on the account must not open the hosted page again.
    void Promise.all([acted, ended]).then(() => (LoginManager.authInProgress = false));
    await ended;
  }

  static processLoginWithPromise(manager: AuthManager, redirectUrl: string): Promise<string> {
    return manager.processLogin(redirectUrl, () => undefined);
  }

  /** Gives a new token a moment to become valid. */
  static async isValidAccessTokenRetriable(): Promise<boolean> {
    for (const milliseconds of TOKEN_PAUSES_MILLIS) {
      if (isValidAccessToken()) return true;
      await pause(milliseconds);
    }
    return isValidAccessToken();
  }

  static logSignInFinish = identity.logSignInFinish;
  static authAnalyticsPayload = identity.authAnalyticsPayload;
  static setAnalyticsUniqueId = identity.setAnalyticsUniqueId;
  static loginMethod = identity.loginMethod;
  static signInPayload = identity.signInPayload;

  /** Opens the page that tells a customer that they are signed out, and why. */
  static async showSignOutModal(params?: ScreenParams['ModalSignedOutComponent']) {
    const route = popUpNavigation.ModalSignedOutComponent;
    // The open pages may show the member's details.
    navigationService.closeAllPages();
    if (params?.isDeleteAccount) navigationService.navigate(route, params);
    else navigationService.navigateToPopup(route, params);
    // The page asks for a guest's tokens when it is left. This gets them in any case.
    if (params?.isTokenExpired) AuthManager.getInstance().bootstrapAuthentication();

    await cancelDynamicMenuTimer();
  }
}

registerSignIn(() => void LoginManager.launchAuthSignIn());
