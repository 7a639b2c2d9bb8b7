import { call, delay, put, race } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import invokeApi from '@/api/invokeApi';
import { captureException } from '@/platform/monitoring';
import { tellSignedOut } from '@/platform/otherTabs';
import { setUserParams } from '@/store/appState';
import { notifySuccess } from '@/store/callbacks';

import { clearTokens, logoutSuccess, type logoutAction } from '../actions';
import { AuthManager } from '../AuthManager';
import {
  cartClearReducer,
  resetActiveOrderHistory,
  resetBraintreeReducer,
  resetCustomerInfo,
  resetOrderHistory,
  resetPostOrder,
  resetStoreData,
} from '../neighbours';
import { forgetMemberCaches, forgetStoredPersonalData } from '../personalData';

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

/**
 * Tells the identity provider, as soon as there is a network: its page might let the next person in
 * without a password otherwise. The token goes along by hand, because the client would take the next
 * user's. Nobody waits for the answer.
 */
function* endSession(manager: AuthManager, accessToken: string) {
  while (!manager.isOnline) yield delay(NETWORK_CHECK_MILLIS);
  const endpoint = { ...endpointCatalogue.logout, isAuthenticated: false, showLoader: false };
  try {
    yield call(invokeApi, endpoint, null, { Authorization: `Bearer ${accessToken}` });
  } catch (error) {
    captureException(error);
  }
}

/** Signs out. Whatever the provider answers, nothing of the member stays on this phone. */
export function* logoutUser(action: ReturnType<typeof logoutAction>) {
  const manager = AuthManager.getInstance();
  const accessToken = yield* currentToken(manager);
  manager.clearIntervalIfExists();
  manager.resetTokens();

  yield put(resetCustomerInfo());
  yield put(resetBraintreeReducer());
  yield put(cartClearReducer());
  yield put(setUserParams({ loggedIn: false, localized: false }));
  yield put(resetStoreData());
  yield put(logoutSuccess());
  yield put(clearTokens());
  forgetMemberCaches();
  tellSignedOut();
  manager.requestGuestTokens();
  yield put(resetActiveOrderHistory());
  yield put(resetPostOrder());
  yield put(resetOrderHistory());
  yield call(forgetStoredPersonalData);
  notifySuccess(action);
  if (accessToken) yield* endSession(manager, accessToken);
}
