import type { Action } from 'redux';
import { put, select, take } from 'redux-saga/effects';

import { logEvent } from '@/analytics/events/logEvent';
import { authActionTypes } from '@/auth/actionTypes';
import { LoginManager } from '@/auth/LoginManager';
import { currentState } from '@/domain/surroundings';
import { EventType } from '@/platform/analyticsKits';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import { type Page, pagesInFront, whenNavigationReady } from '@/routes/navigation';
import { setUserParams } from '@/store/appState';
import { isPaying } from '@/store/paying';
import { selectIsLocalized, selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';

import { isAboutOrder, isMomentary } from '../routeOptions';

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

/** It tells guests little of a member's order, and the member the rest once they are back. */
const isOrders = (page: Page): boolean => isAboutOrder(page) && !isMomentary(page);

/** The checkout too, unless the address of a delivery went with the member: then the cart asks for it. */
const leadsBack = (page: Page): boolean =>
  page.name === stackNavigation.Checkout ? selectIsLocalized(currentState()) : isOrders(page);

/**
 * Who signs out in another tab may be paying in this one. Nothing is left of the order then, but
 * whoever signs in again is led to it.
 */
function orderLeft({ orderReducer }: RootState): Page | undefined {
  const orderId = isPaying() && orderReducer.response.order?.id;
  return orderId
    ? { name: popUpNavigation.ModalPostOrderLoading, params: { orderId, isUndecided: true } }
    : pagesInFront().find(isOrders);
}

/** The session ended by itself: says so as soon as there is a page to say it on. */
export function showSessionExpired(): void {
  logNobody();
  whenNavigationReady(() => {
    const pageLeft = pagesInFront().find(leadsBack);
    const reason = { isTokenExpired: true, activeTab: activeTab.current, pageLeft };
    return LoginManager.showSignOutModal(reason);
  });
}

/**
 * Follows a sign-out to its end. The customer is read before it, because it clears the profile, and
 * with it the mark of a deleted account.
 */
export function* followSignOut() {
  const before: RootState = yield select();
  const { basic, accountDeleted } = selectProfile(before);
  const pageLeft = orderLeft(before);
  const outcome: Action<string> = yield take([LOGOUT_USER_SUCCESS, LOGOUT_USER_FAILURE]);
  if (outcome.type === LOGOUT_USER_FAILURE) return;
  const reason = accountDeleted ? { isDeleteAccount: true } : { isLoggedOut: true, pageLeft };
  whenNavigationReady(() => LoginManager.showSignOutModal(reason));
  if (accountDeleted) logDeleteAccountEvent(basic?.id);
  logSignOutSuccessEvent(basic?.id);
}

export function* followFailedSignIn() {
  yield put(setUserParams({ loggedIn: false }));
  showSessionExpired();
}
