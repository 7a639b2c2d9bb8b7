import { call, delay, put, race } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import invokeApi from '@/api/invokeApi';
import { captureException } from '@/platform/monitoring';
import { tellSignedOut } from '@/platform/otherTabs';
import { notifySuccess } from '@/store/callbacks';

import { clearTokens, logoutSuccess, type logoutAction } from '../actions';
import { AuthManager } from '../AuthManager';
import { forgetMember } from '../personalData';
import { postRenewal, RenewalRefused } from './tokens';

/** How long a customer who signs out waits for a renewal that is under way. */
const RENEWAL_LIMIT_MILLIS = 5000;
const NETWORK_CHECK_MILLIS = 1000;

function* currentToken(manager: AuthManager) {
  if (!manager.isHandlingAuthRefresh) return manager.accessToken;
  try {
    const [token]: [string?] = yield race([
      call([manager, manager.checkAndGetAuthToken]),
      delay(RENEWAL_LIMIT_MILLIS),
    ]);
    return token;
  } catch {
    return undefined;
  }
}

interface Session {
  accessToken?: string;
  refreshToken?: string;
  clientId?: string;
}

function heldRefreshToken(manager: AuthManager): string | undefined {
  try {
    return manager.refreshToken;
  } catch {
    return undefined;
  }
}

/**
 * Ends the session at the identity provider, as soon as there is a network: otherwise its page
 * might let the next person in without a password. The token is passed by hand, because the client
 * would use the next user's. It is renewed if it has expired, or may have while there was no
 * network. The sign-out does not wait for this.
 */
function* endSession(manager: AuthManager, { accessToken, refreshToken, clientId }: Session) {
  const needsRenewal = refreshToken && (!accessToken || !manager.isOnline);
  while (!manager.isOnline) yield delay(NETWORK_CHECK_MILLIS);
  const endpoint = { ...endpointCatalogue.logout, isAuthenticated: false, showLoader: false };
  try {
    const renewed = needsRenewal ? yield* postRenewal(refreshToken, clientId) : undefined;
    const token = renewed?.access_token ?? accessToken;
    if (token) yield call(invokeApi, endpoint, null, { Authorization: `Bearer ${token}` });
  } catch (error) {
    // A session that cannot be renewed is over anyway.
    if (!(error instanceof RenewalRefused)) captureException(error);
  }
}

/** Signs out. Whatever the provider answers, nothing of the member stays on this phone. */
export function* logoutUser(action: ReturnType<typeof logoutAction>) {
  const manager = AuthManager.getInstance();
  const session: Session = {
    accessToken: yield* currentToken(manager),
    refreshToken: heldRefreshToken(manager),
    clientId: manager.storedTokens?.clientId,
  };
  manager.clearIntervalIfExists();
  manager.resetTokens();

  // This comes first: code that reacts to the sign-out still needs to read who was signed in.
  yield put(clearTokens());
  const forgotten = forgetMember('signedOut');
  yield put(logoutSuccess());
  tellSignedOut();
  manager.requestGuestTokens();
  yield forgotten;
  notifySuccess(action);
  yield* endSession(manager, session);
}
