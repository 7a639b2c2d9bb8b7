import { call, cancelled, delay, put, type SagaReturnType } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import environment from '@/config/environment';
import { notify } from '@/store/callbacks';

import {
  clearTokens,
  getTokensFailure,
  getTokensSuccess,
  renewAccessTokenFailure,
  renewAccessTokenSuccess,
  type getTokens,
  type renewAccessToken,
} from '../actions';
import { authActionTypes } from '../actionTypes';
import { AuthManager } from '../AuthManager';
import { checkHttpErrors, postForm, type Answer, reportUnexpected } from './form';

/** Gets a member's tokens for the code that they brought back, or a guest's for nothing. */
export function* fetchTokens({ payload }: ReturnType<typeof getTokens>) {
  const manager = AuthManager.getInstance();
  const { session } = manager;
  const isMember = manager.isMemberRequest(payload);
  let isSettled = false;
  try {
    const { formData, endpointConfig } = manager.getRequestConfig(payload);
    manager.clearIntervalIfExists();
    const answer: Answer = yield postForm(endpointConfig, formData);
    // A guest who began to sign in meanwhile has no use for these any more.
    if (!isMember && session !== manager.session) return;

    const reply = yield* checkHttpErrors(answer, !isMember && manager.hasFailedBefore);
    yield put(getTokensSuccess(manager.modifyTokensResponse(reply)));
    isSettled = true;
    manager.updateCustomerInfo();
    notify(payload?.successCallback);
  } catch (error) {
    isSettled = true;
    reportUnexpected(error);
    yield put(getTokensFailure());
    if (isMember) manager.handleSignInFailure(payload);
    else manager.tryAgainLater();
    notify(payload?.failureCallback);
  } finally {
    const isCancelled: boolean = yield cancelled();
    if (isCancelled && !isSettled) notify(payload?.failureCallback);
  }
}

function* postRenewal(formData: string) {
  const attempts = environment.envVars.authParams?.refreshTokenMaxRetryCount || 1;
  for (let attempt = 1; ; attempt += 1) {
    try {
      const answer: Answer = yield postForm(endpointCatalogue.refreshToken, formData);
      return answer;
    } catch (error) {
      if (attempt >= attempts) throw error;
      yield delay(authActionTypes.REFRESH_TOKEN_RETRY_DELAY_MILLIS);
    }
  }
}

/** Renews the access token. A refusal ends a member's session; a guest simply becomes a new one. */
export function* refreshAccessToken({ payload }: ReturnType<typeof renewAccessToken>) {
  const manager = AuthManager.getInstance();
  const { session } = manager;
  try {
    const clientId = manager.storedTokens?.clientId;
    const { formData } = manager.getRequestConfig({
      clientId,
      grantType: environment.envVars.authParams?.refreshGrantType,
      scope: '',
      refreshToken: manager.refreshToken,
    });
    manager.clearIntervalIfExists();
    const answer: SagaReturnType<typeof postRenewal> = yield call(postRenewal, formData);
    // Whoever asked has signed in or out meanwhile.
    if (session !== manager.session) return;

    const reply = yield* checkHttpErrors(answer);
    yield put(renewAccessTokenSuccess(manager.modifyTokensResponse(reply, clientId)));
  } catch (error) {
    if (session !== manager.session) return;
    reportUnexpected(error);
    manager.clearIntervalIfExists();
    manager.resetTokens();
    yield put(clearTokens());
    if (payload.isMemberLogin) manager.forgetMember();
    if (!manager.isSignedIn) manager.bootstrapAuthentication();
    yield put(renewAccessTokenFailure());
  }
}
