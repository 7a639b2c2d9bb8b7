import { AppState, Linking } from 'react-native';

import { whenSignedOutElsewhere } from '@/platform/otherTabs';
import { listenForReachability } from '@/platform/reachability';
import { takeLastVisit } from '@/platform/signInBrowser/visit';
import { tabNavigation } from '@/routes/names';
import navigation, { whenNavigationReady } from '@/routes/navigation';
import { store } from '@/store/handle';
import { followOtherTabs } from '@/store/otherTabs';

import { AuthManager } from './AuthManager';
import { LoginManager, REDIRECT_URI } from './LoginManager';
import { getCustomerInfo } from './memberActions';

let isFollowing = false;

/** Timers stand still in the background and a renewal needs a network, so both are watched. */
function followDevice(): void {
  if (isFollowing) return;
  isFollowing = true;
  const manager = AuthManager.getInstance();
  AppState.addEventListener('change', (state) => {
    if (state === 'active') manager.renewIfDue();
  });
  listenForReachability(({ isConnected }) => {
    const isBack = isConnected && !manager.isOnline;
    manager.isOnline = isConnected;
    if (isBack) manager.renewIfDue();
  });
  whenSignedOutElsewhere(() => {
    if (manager.isSignedIn) manager.logout();
  });
  if (store) followOtherTabs(store, () => manager.takeStoredTokens());
}

/** The last run may have ended after a member got tokens but before their details were loaded. */
function completeSignIn(manager: AuthManager): void {
  if (manager.isMember && !manager.isSignedIn) store?.dispatch(getCustomerInfo());
}

/** If the phone closed the app during a sign-in, the hosted page's redirect starts it again. */
async function finishSignInOfLaunch(manager: AuthManager): Promise<void> {
  const url = await Linking.getInitialURL();
  if (!url?.startsWith(REDIRECT_URI)) return;
  if (manager.isSignedIn || LoginManager.loginRedirectionURLForHome) return;
  // Android hands this link over again whenever it rebuilds the app. Its sign-in has ended then.
  const { state } = manager.getCallbackParams(url);
  if (!(await manager.getPersistedPkceAuthData(manager.normalizeState(state)))) return;
  whenNavigationReady(() => navigation.navigate(tabNavigation.More));
  await LoginManager.resolveAuthentication({ type: 'success', url });
}

/** Continues where the last run ended. The stored slices must have been restored before. */
export function startAuthentication(): void {
  followDevice();
  const visit = takeLastVisit(REDIRECT_URI);
  if (visit) {
    void LoginManager.resumeSignIn(visit);
    return;
  }
  const manager = AuthManager.getInstance();
  manager.bootstrapAuthentication();
  completeSignIn(manager);
  finishSignInOfLaunch(manager).catch(() => undefined);
}
