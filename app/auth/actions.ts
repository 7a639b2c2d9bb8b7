/*
 * Builds the plain action objects for sign-in, token renewal, session end, sign-out and the map
 * token. Nothing here sends a request or touches the store: a creator only pairs a type with its
 * data, and whoever handles that type does the work. Most flows come as a request, a success and a
 * failure. Requests carry their input under payload, while results and flags travel under value,
 * so a handler must read the right one of the two.
 */
import { authActionTypes as types } from './actionTypes';
import type { StoredTokens, TokenRequest } from './records';

/** Requests tokens: a member's if the payload has a code, else a guest's. */
export const getTokens = (payload?: TokenRequest) => ({ type: types.GET_TOKENS, payload });
/**
 * The tokens end up at value.response, one level deeper than the bare values of the flag actions
 * below.
 */
export const getTokensSuccess = (response: StoredTokens) => ({
  type: types.GET_TOKENS_SUCCESS,
  value: { response },
});
/**
 * Carries no reason, so a handler learns that the request failed but not why.
 */
export const getTokensFailure = () => ({ type: types.GET_TOKENS_FAILURE });
export const clearTokens = () => ({ type: types.CLEAR_TOKENS });
/** Keeps the tokens while the sign-in page is open, for customers who return without signing in. */
export const setTokensAside = () => ({ type: types.SET_TOKENS_ASIDE });

/**
 * The flag is wrapped in an object, so it is read as payload.isMemberLogin. It tells a member's
 * renewal from a guest's.
 */
export const renewAccessToken = (isMemberLogin: boolean) => ({
  type: types.RENEW_ACCESS_TOKEN,
  payload: { isMemberLogin },
});
export const renewAccessTokenSuccess = (response: StoredTokens) => ({
  type: types.RENEW_ACCESS_TOKEN_SUCCESS,
  value: { response },
});
export const renewAccessTokenFailure = () => ({ type: types.RENEW_ACCESS_TOKEN_FAILURE });

/** A member's session ended without a sign-out. The cart is kept for them. */
export const memberSessionEnded = (customerId: string) => ({
  type: types.MEMBER_SESSION_ENDED,
  value: customerId,
});

export const forgetDeliveryAddress = () => ({ type: types.FORGET_DELIVERY_ADDRESS });

/**
 * One action both sets and clears the mark: the flag itself is the value, so false takes an
 * earlier true back.
 */
export const userSessionExpired = (flag: boolean) => ({
  type: types.SET_USER_SESSION_EXPIRED,
  value: flag,
});
/** @public */
export const refreshTokenExpiring = (flag: boolean) => ({
  type: types.SET_USER_SESSION_ABOUT_TO_EXPIRE,
  value: flag,
});

export const logoutAction = (payload?: unknown) => ({ type: types.LOGOUT_USER, payload });
export const logoutSuccess = () => ({ type: types.LOGOUT_USER_SUCCESS });
/** @public */
export const logoutFailure = () => ({ type: types.LOGOUT_USER_FAILURE });

export const getGoogleTokens = (payload: { token: string }) => ({
  type: types.GET_GOOGLE_SPOT_TOKENS,
  payload,
});
export const getGoogleTokensSuccess = (response: StoredTokens) => ({
  type: types.GET_GOOGLE_SPOT_TOKENS_SUCCESS,
  value: { response },
});
export const getGoogleTokensFailure = () => ({ type: types.GET_GOOGLE_SPOT_TOKENS_FAILURE });

export const signInFailed = () => ({ type: types.SIGN_IN_FAILURE });

/** The map service's token, kept by the address feature. */
export const getAfriGisToken = (payload?: unknown) => ({ type: types.GET_AFRIGIS_TOKEN, payload });
/**
 * The response is typed unknown, so a handler has to narrow it before reading a field.
 */
export const getAfriGisTokenSuccess = (response: unknown) => ({
  type: types.GET_AFRIGIS_TOKEN_SUCCESS,
  value: { response },
});
export const getAfriGisTokenFailure = () => ({ type: types.GET_AFRIGIS_TOKEN_FAILURE });
export const renewAfriGisToken = () => ({ type: types.RENEW_AFRIGIS_TOKEN });
export const renewAfriGisTokenSuccess = (response: unknown) => ({
  type: types.RENEW_AFRIGIS_TOKEN_SUCCESS,
  value: { response },
});
export const renewAfriGisTokenFailure = () => ({ type: types.RENEW_AFRIGIS_TOKEN_FAILURE });
