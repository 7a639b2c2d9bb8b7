import { AppState } from 'react-native';

import { whenSignedOutElsewhere } from '@/platform/otherTabs';
import { listenForReachability } from '@/platform/reachability';
import { takeLastVisit } from '@/platform/signInBrowser/visit';
import { store } from '@/store/handle';

import { AuthManager } from './AuthManager';
import { LoginManager, REDIRECT_URI } from './LoginManager';
import { getCustomerInfo } from './neighbours';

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
}

/** The last run may have ended between a member's tokens and the details that complete a sign-in. */
function completeSignIn(manager: AuthManager): void {
  if (manager.isMember && !manager.isSignedIn) store?.dispatch(getCustomerInfo());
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
}
