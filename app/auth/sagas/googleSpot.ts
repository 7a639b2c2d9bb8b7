/*
 * Posts the payload's token as a form, passes the reply through the manager into the success
 * action, then has the customer's details updated.
 */
import { put } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';

import { getGoogleTokensFailure, getGoogleTokensSuccess, type getGoogleTokens } from '../actions';
import { AuthManager } from '../AuthManager';
import { checkHttpErrors, postForm, type Answer, reportUnexpected } from './form';

/** Exchanges the token of a customer who came through the wallet's own mini app. */
export function* fetchGoogleSpotTokens({ payload }: ReturnType<typeof getGoogleTokens>) {
  const manager = AuthManager.getInstance();
  try {
    const { formData } = manager.getRequestConfig({ token: payload.token });
    manager.clearIntervalIfExists();
    const answer: Answer = yield postForm(endpointCatalogue.validateToken, formData);
    // Anything but a 200 with a body throws here, so the success action is skipped; the catch then
    // reports only errors other than such a refusal.
    const reply = yield* checkHttpErrors(answer);
    yield put(getGoogleTokensSuccess(manager.modifyTokensResponse(reply)));
    manager.updateCustomerInfo();
  } catch (error) {
    reportUnexpected(error);
    yield put(getGoogleTokensFailure());
  }
}
