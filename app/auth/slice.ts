/*
 * Keeps the tokens and the outcome of the last attempt to get, renew or end them. Starting an
 * attempt clears earlier outcomes, and success or failure then records the new one. Around the
 * hosted page the current tokens move to setAside, where they stay until new tokens arrive or a
 * logout succeeds.
 */
import type * as actions from './actions';
import { authActionTypes as types } from './actionTypes';
import type { StoredTokens } from './records';

interface AuthState {
  /** Survives restarts, so both tokens in it are enciphered. */
  response?: StoredTokens;
  /** The tokens from before the sign-in page was opened. */
  setAside?: StoredTokens;
  error: boolean;
  /**
   * Narrower than error, which a failed logout sets as well.
   */
  tokenRetrievalFailed: boolean;
  /** A member's session has ended without their doing: they are told, and go on as a guest. */
  userSessionExpired: boolean;
  userSessionAboutToExpire: boolean;
  isUserLoggedOut: boolean;
  isValidAccessToken: boolean;
  isLoading: boolean;
  signInFailed: boolean;
}

/**
 * Adds this slice to the shared RootState type by declaration merging.
 */
declare module '@/store/types' {
  interface RootState {
    authReducer: AuthState;
  }
}

const initialState: AuthState = {
  response: undefined,
  error: false,
  tokenRetrievalFailed: false,
  userSessionExpired: false,
  userSessionAboutToExpire: false,
  isUserLoggedOut: false,
  isValidAccessToken: false,
  isLoading: false,
  signInFailed: false,
};

/**
 * The union of what the action creators return, so a creator added there is included here.
 */
type AuthAction = ReturnType<(typeof actions)[keyof typeof actions]>;

/** A new attempt resets the outcome of the last one. */
const noOutcome = {
  isUserLoggedOut: false,
  userSessionExpired: false,
  tokenRetrievalFailed: false,
  error: false,
  signInFailed: false,
};

export function authReducer(state = initialState, action: AuthAction): AuthState {
  switch (action.type) {
    case types.GET_TOKENS:
    case types.GET_GOOGLE_SPOT_TOKENS: {
      const { showLoader = false } = (action.payload ?? {}) as { showLoader?: boolean };
      return { ...state, ...noOutcome, isLoading: showLoader, response: undefined };
    }
    case types.RENEW_ACCESS_TOKEN: {
      // Only the access token and its expiry go. The rest of the response stays, as the renewal
      // still needs the refresh token.
      const response = { ...state.response, accessToken: undefined, expiresIn: undefined };
      return { ...state, ...noOutcome, isLoading: false, response };
    }
    case types.GET_TOKENS_SUCCESS:
    case types.RENEW_ACCESS_TOKEN_SUCCESS:
    case types.GET_GOOGLE_SPOT_TOKENS_SUCCESS:
      // userSessionExpired is left alone, so the notice to a former member outlasts the arrival of
      // guest tokens.
      return {
        ...state,
        response: action.value.response,
        setAside: undefined,
        isLoading: false,
        error: false,
        isUserLoggedOut: false,
        signInFailed: false,
      };
    case types.GET_TOKENS_FAILURE:
    case types.GET_GOOGLE_SPOT_TOKENS_FAILURE:
      return { ...state, isLoading: false, error: true, tokenRetrievalFailed: true };
    case types.RENEW_ACCESS_TOKEN_FAILURE:
      // The response stays in place; removing it takes a separate action.
      return { ...state, error: true, tokenRetrievalFailed: true, userSessionExpired: true };
    case types.CLEAR_TOKENS:
      return { ...state, response: undefined, error: false };
    case types.SET_TOKENS_ASIDE:
      // A second opening finds no response and keeps what the first one set aside, so the guest is
      // not lost.
      return { ...state, response: undefined, setAside: state.response ?? state.setAside };
    case types.SIGN_IN_FAILURE:
      // setAside is kept, which lets the guest from before be restored.
      return { ...state, signInFailed: true, response: undefined };
    case types.SET_USER_SESSION_EXPIRED:
      return { ...state, userSessionExpired: action.value };
    case types.SET_USER_SESSION_ABOUT_TO_EXPIRE:
      return { ...state, userSessionAboutToExpire: action.value };
    case types.LOGOUT_USER:
      return { ...state, isLoading: true, error: false, isUserLoggedOut: false };
    case types.LOGOUT_USER_SUCCESS:
      return {
        ...state,
        response: undefined,
        setAside: undefined,
        isUserLoggedOut: true,
        isLoading: false,
      };
    case types.LOGOUT_USER_FAILURE:
      // The tokens stay, so a failed logout leaves the session as it was.
      return { ...state, isUserLoggedOut: false, error: true, isLoading: false };
    default:
      return state;
  }
}
