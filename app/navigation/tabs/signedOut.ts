import type { Action } from 'redux';
import { put, select, take } from 'redux-saga/effects';

import { logEvent } from '@/analytics/events/logEvent';
import { authActionTypes } from '@/auth/actionTypes';
import { LoginManager } from '@/auth/LoginManager';
import { EventType } from '@/platform/analyticsKits';
import { whenNavigationReady } from '@/routes/navigation';
import { setUserParams } from '@/store/appState';
import { selectProfile } from '@/store/selectors';

const { LOGOUT_USER_FAILURE, LOGOUT_USER_SUCCESS } = authActionTypes;

/** The tab in front, for the signed-out page to return to. */
export const activeTab = { current: '' };

/** The next person's events must not count as the last one's. */
function logNobody(): void {
  logEvent('changeUser', { '%userId%': '' });
  logEvent('logout', {});
}

function logSignOutSuccessEvent(userId = ''): void {
  logEvent('signOutSuccess', { '%eventType%': EventType.UserContent, '%userID%': userId });
  logNobody();
}

function logDeleteAccountEvent(userId = ''): void {
  logEvent('deleteAccount', { '%eventType%': EventType.Other, '%userID%': userId });
}

/** The session ended by itself: says so as soon as there is a page to say it on. */
export function showSessionExpired(): void {
  logNobody();
  whenNavigationReady(() =>
    LoginManager.showSignOutModal({ isTokenExpired: true, activeTab: activeTab.current }),
  );
}

/**
 * Follows a sign-out to its end. The customer is read before it, because it clears the profile, and
 * with it the mark of a deleted account.
 */
export function* followSignOut() {
  const { basic, accountDeleted } = selectProfile(yield select());
  const outcome: Action<string> = yield take([LOGOUT_USER_SUCCESS, LOGOUT_USER_FAILURE]);
  if (outcome.type === LOGOUT_USER_FAILURE) return;
  const reason = accountDeleted ? { isDeleteAccount: true } : { isLoggedOut: true };
  whenNavigationReady(() => LoginManager.showSignOutModal(reason));
  if (accountDeleted) logDeleteAccountEvent(basic?.id);
  logSignOutSuccessEvent(basic?.id);
}

export function* followFailedSignIn() {
  yield put(setUserParams({ loggedIn: false }));
  showSessionExpired();
}
