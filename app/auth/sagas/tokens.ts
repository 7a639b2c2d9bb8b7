import { cancelled, delay, put } from 'redux-saga/effects';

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
import { forgetMember, forgetOthersThan } from '../personalData';
import { checkHttpErrors, postForm, refusesToken, type Answer, reportUnexpected } from './form';

/** Gets a member's tokens if the payload has the hosted page's code, else a guest's. */
export function* fetchTokens({ payload }: ReturnType<typeof getTokens>) {
  const manager = AuthManager.getInstance();
  const { session } = manager;
  const isMember = manager.isMemberRequest(payload);
  let isSettled = false;
  try {
    const { formData, endpointConfig } = manager.getRequestConfig(payload);
    manager.clearIntervalIfExists();
    const answer: Answer = yield postForm(endpointConfig, formData);
    // The guest has begun to sign in meanwhile, so these tokens are not needed.
    if (!isMember && session !== manager.session) return;

    const reply = yield* checkHttpErrors(answer, !isMember && manager.hasFailedBefore);
    const tokens = manager.modifyTokensResponse(reply);
    if (isMember) forgetOthersThan(manager.customerId);
    yield put(getTokensSuccess(tokens));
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

/** The provider refuses to renew these tokens. Other failures may be over at the next try. */
export class RenewalRefused extends Error {}

/** Nobody has asked for it: buttons that turned grey meanwhile would ignore a press that was just coming. */
const renewalEndpoint = { ...endpointCatalogue.refreshToken, showLoader: false };

/** The client throws the result of a failed renewal, or an error that has it as its cause. */
const isRefusal = (thrown: unknown): boolean =>
  refusesToken((thrown instanceof Error ? thrown.cause : thrown) as Answer, [400, 401, 403]);

/**
 * New tokens for a refresh token; nothing when no usable answer came. The refresh token stays good
 * until the answer brings another.
 */
export function* postRenewal(refreshToken: string | undefined, clientId: string | undefined) {
  const { refreshGrantType: grantType, refreshTokenMaxRetryCount } =
    environment.envVars.authParams ?? {};
  const request = { clientId, grantType, scope: '', refreshToken };
  const { formData } = AuthManager.getInstance().getRequestConfig(request);
  for (let attempt = 1; ; attempt += 1) {
    try {
      const answer: Answer = yield postForm(renewalEndpoint, formData);
      const reply = answer?.response;
      if (!reply?.access_token) return undefined;
      return { ...reply, refresh_token: reply.refresh_token || refreshToken };
    } catch (error) {
      if (isRefusal(error)) throw new RenewalRefused();
      if (attempt >= (refreshTokenMaxRetryCount || 1)) return undefined;
      yield delay(authActionTypes.REFRESH_TOKEN_RETRY_DELAY_MILLIS);
    }
  }
}

/**
 * Renews the access token. If it is refused or unreadable, a member's session ends, and a guest
 * gets a new one. Without an answer nothing changes.
 */
export function* refreshAccessToken({ payload }: ReturnType<typeof renewAccessToken>) {
  const manager = AuthManager.getInstance();
  const { session } = manager;
  try {
    const clientId = manager.storedTokens?.clientId;
    manager.clearIntervalIfExists();
    const reply = yield* postRenewal(manager.refreshToken, clientId);
    // The customer has signed in or out meanwhile.
    if (session !== manager.session) return;

    if (reply) yield put(renewAccessTokenSuccess(manager.modifyTokensResponse(reply, clientId)));
    else manager.tryAgainLater();
  } catch (error) {
    if (session !== manager.session) return;
    if (!(error instanceof RenewalRefused)) reportUnexpected(error);
    manager.clearIntervalIfExists();
    manager.resetTokens();
    yield put(clearTokens());
    if (payload.isMemberLogin) void forgetMember('sessionEnded');
    if (!manager.isSignedIn) manager.bootstrapAuthentication();
    yield put(renewAccessTokenFailure());
  }
}
