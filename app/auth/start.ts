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
import { getCustomerInfo } from './surroundings';

let isFollowing = false;

/** Timers stand still in the background, and a renewal needs a network. */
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

/** The last run may have ended between a member's tokens and the details that complete a sign-in. */
function completeSignIn(manager: AuthManager): void {
  if (manager.isMember && !manager.isSignedIn) store?.dispatch(getCustomerInfo());
}

/** A phone that ended the app during a sign-in starts it again with the hosted page's redirect. */
async function finishSignInOfLaunch(manager: AuthManager): Promise<void> {
  const url = await Linking.getInitialURL();
  if (!url?.startsWith(REDIRECT_URI)) return;
  if (manager.isSignedIn || LoginManager.loginRedirectionURLForHome) return;
  whenNavigationReady(() => navigation.navigate(tabNavigation.More));
  await LoginManager.resolveAuthentication({ type: 'success', url });
}

/** Takes up where the last run ended. The stored slices must be back by now. */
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
