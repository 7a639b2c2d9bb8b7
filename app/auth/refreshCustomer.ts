/*
 * Requests the customer's details again, provided the state counts them as signed in and a valid
 * token names them; otherwise nothing is dispatched.
 */
import type { Dispatch } from 'redux';

import { selectIsLoggedIn } from '@/store/selectors';
import { getCustomerIdFromToken, isValidAccessToken } from '@/utils/customer/customerClaims';
import { sharedState } from '@/utils/sharedState';

import { AuthManager } from './AuthManager';
import { getCustomerInfo } from './memberActions';

const isMemberKnown = () =>
  selectIsLoggedIn(sharedState()) && isValidAccessToken() && Boolean(getCustomerIdFromToken());

/** Asks for a member's details again. */
export function getCustomerInfoIfLoggedIn(dispatch: Dispatch, updateUserData = false): void {
  if (isMemberKnown()) dispatch(getCustomerInfo({ updateUserData }));
}

/** The same in the background: a failure signs nobody out. */
export function callSignedInApi(dispatch: Dispatch): void {
  if (!isMemberKnown()) return;
  // Set only past the guard: fetchCustomerDetails puts the flag back to true when it ends, so
  // without a request it could stay false and mute a later failure.
  AuthManager.getInstance().shouldCallFailureFn = false;
  getCustomerInfoIfLoggedIn(dispatch, true);
}
