import type { Action } from 'redux';
import { put, select, take } from 'redux-saga/effects';

import { logEvent } from '@/analytics/events/logEvent';
import { authActionTypes } from '@/auth/actionTypes';
import { LoginManager } from '@/auth/LoginManager';
import { currentState } from '@/domain/selectors';
import { EventType } from '@/platform/analyticsKits';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import { type Page, pagesInFront, whenNavigationReady } from '@/routes/navigation';
import { setUserParams } from '@/store/appState';
import { isPaying } from '@/store/paying';
import { selectIsLocalized, selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';

import { hasMenuLink } from '../addresses';
import { isAboutOrder, isMomentary } from '../routeOptions';

const { LOGOUT_USER_FAILURE, LOGOUT_USER_SUCCESS } = authActionTypes;

/** The tab in front, for the signed-out page to return to. */
export const activeTab = { current: '' };

/** Ends the reports for this user, so that the next one's events are not counted as theirs. */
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

/** Pages that show an order: a guest sees little of a member's, the member sees it all again. */
const isOrders = (page: Page): boolean => isAboutOrder(page) && !isMomentary(page);

/** The checkout counts too, unless a delivery's address was removed: then the cart asks for it. */
const leadsBack = (page: Page): boolean =>
  page.name === stackNavigation.Checkout ? selectIsLocalized(currentState()) : isOrders(page);

/** For a guest these links open the sign-in page, which nobody wants who has just gone on without it. */
const ofMembers: unknown[] = [popUpNavigation.ModalAccountSettings, stackNavigation.Account];

/**
 * What a link has opened, as long as it has not led to a store's menu. It was for everybody, so it opens
 * again for a guest, too.
 */
function isLinked({ name, params = {} }: Page): boolean {
  if (name === tabNavigation.Order) return hasMenuLink(params);
  if (name === tabNavigation.Home) return 'screen' in params && !ofMembers.includes(params.screen);
  return (
    name === popUpNavigation.ModalSelectOrderType &&
    ('restaurantid' in params || 'isStoreChosen' in params)
  );
}

/**
 * The page of the order to return to after the next sign-in. The customer may have signed out in
 * another tab while paying in this one: then it is that order's page.
 */
function orderLeft({ orderReducer }: RootState): Page | undefined {
  const orderId = isPaying() && orderReducer.response.order?.id;
  return orderId
    ? { name: popUpNavigation.ModalPostOrderLoading, params: { orderId, isUndecided: true } }
    : pagesInFront().find(isOrders);
}

/** Tells the customer that their session has ended, as soon as a page can be shown. */
export function showSessionExpired(): void {
  logNobody();
  whenNavigationReady(() => {
    const [pageLeft, linkLeft] = [leadsBack, isLinked].map((test) => pagesInFront().find(test));
    const reason = { isTokenExpired: true, activeTab: activeTab.current, pageLeft, linkLeft };
    return LoginManager.showSignOutModal(reason);
  });
}

/**
 * Waits for the end of a sign-out. The customer's data is read first, because the sign-out clears
 * the profile, with the mark of a deleted account.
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
