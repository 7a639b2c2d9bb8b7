/*
 * Keeps the AfriGis token, its expiry and the API key in the Redux state, beside flags for a
 * request that is under way or has failed. A first fetch and a renewal share the same three
 * handlers, so the state does not tell which of them ran. The key arrives by an action of its own,
 * and the handlers for the token do not touch it.
 */
import type { getAfriGisTokenSuccess } from '@/auth/actions';
import { authActionTypes as types } from '@/auth/actionTypes';
import { type Changes, reducerFrom } from '@/store/reducerFrom';

/** What AfriGis wants to see with every request. Fetched anew in each run of the app. */
interface AfriGisTokenState {
  token?: string;
  apiKey?: string;
  /** Seconds. */
  expiresIn?: number;
  /** Milliseconds since the epoch. */
  expiresAt?: number;
  isLoading: boolean;
  error: boolean;
  tokenRetrievalFailed: boolean;
}

declare module '@/store/types' {
  interface RootState {
    afriGisTokenReducer: AfriGisTokenState;
  }
}

const initialState: AfriGisTokenState = {
  apiKey: '',
  isLoading: false,
  error: false,
  tokenRetrievalFailed: false,
};

export interface AfriGisTokenReply {
  access_token: string;
  expires_in: number;
}

export const setAfrigisApiKey = (afriGisApiKey?: string) => ({
  type: types.SET_AFRIGIS_API_KEY,
  afriGisApiKey,
});

const asked = () => ({ isLoading: true, error: false, tokenRetrievalFailed: false });

/**
 * The lifetime is added to the phone's clock when the reducer runs: an expires_in of 3600 puts
 * expiresAt 3,600,000 ms after that moment. Replaying the same action later therefore gives a
 * later expiry.
 */
const answered = (
  _: AfriGisTokenState,
  { value }: ReturnType<typeof getAfriGisTokenSuccess>,
): Partial<AfriGisTokenState> => {
  const { access_token: token, expires_in: expiresIn } = value.response as AfriGisTokenReply;
  return {
    token,
    expiresIn,
    expiresAt: Date.now() + expiresIn * 1000,
    isLoading: false,
    error: false,
    tokenRetrievalFailed: false,
  };
};

/**
 * Names neither token nor expiresAt, so a failed renewal does not itself clear what an earlier
 * reply brought.
 */
const failed = () => ({ isLoading: false, error: true, tokenRetrievalFailed: true });

const changes: Changes<AfriGisTokenState> = {
  [types.GET_AFRIGIS_TOKEN]: asked,
  [types.GET_AFRIGIS_TOKEN_SUCCESS]: answered,
  [types.GET_AFRIGIS_TOKEN_FAILURE]: failed,
  [types.RENEW_AFRIGIS_TOKEN]: asked,
  [types.RENEW_AFRIGIS_TOKEN_SUCCESS]: answered,
  [types.RENEW_AFRIGIS_TOKEN_FAILURE]: failed,
  [types.SET_AFRIGIS_API_KEY]: (_, { afriGisApiKey }: ReturnType<typeof setAfrigisApiKey>) => ({
    apiKey: afriGisApiKey,
  }),
};

export const afriGisTokenReducer = reducerFrom(initialState, changes);
