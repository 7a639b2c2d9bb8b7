import { call, delay, put, race } from 'redux-saga/effects';

import endpointCatalogue from '@/api/endpoints';
import invokeApi from '@/api/invokeApi';
import { captureException } from '@/platform/monitoring';
import { setUserParams } from '@/store/appState';
import { notifySuccess } from '@/store/callbacks';

import { clearTokens, logoutSuccess, type logoutAction } from '../actions';
import { AuthManager } from '../AuthManager';
import {
  cartClearReducer,
  resetActiveOrderHistory,
  resetAutocompleteData,
  resetBraintreeReducer,
  resetCustomerInfo,
  resetOrderHistory,
  resetPostOrder,
  resetStoreData,
} from '../neighbours';
import { forgetMemberCaches, forgetStoredPersonalData } from '../personalData';

/** How long a customer who signs out waits for the identity provider. */
const LOGOUT_LIMIT_MILLIS = 5000;

/**
 * Tells the identity provider, which might let the next person in without a password otherwise. The
 * token goes along by hand: the client would wait for one longer than the customer does, and might
 * end the next user's session with it.
 */
function* endSession(manager: AuthManager) {
  const accessToken: string = yield call([manager, manager.checkAndGetAuthToken]);
  const endpoint = { ...endpointCatalogue.logout, isAuthenticated: false };
  yield call(invokeApi, endpoint, null, { Authorization: `Bearer ${accessToken}` });
}

/** Signs out. Whatever the provider answers, nothing of the member stays on this phone. */
export function* logoutUser(action: ReturnType<typeof logoutAction>) {
  const manager = AuthManager.getInstance();
  try {
    if (manager.isValidAccessToken || manager.isHandlingAuthRefresh) {
      yield race([call(endSession, manager), delay(LOGOUT_LIMIT_MILLIS)]);
    }
  } catch (error) {
    captureException(error);
  }
  manager.clearIntervalIfExists();
  manager.resetTokens();

  yield put(resetCustomerInfo());
  yield put(resetBraintreeReducer());
  yield put(cartClearReducer());
  yield put(setUserParams({ loggedIn: false, localized: false }));
  yield put(resetStoreData());
  yield put(resetAutocompleteData());
  yield put(logoutSuccess());
  yield put(clearTokens());
  forgetMemberCaches();
  yield call(forgetStoredPersonalData);
  manager.requestGuestTokens();
  yield put(resetActiveOrderHistory());
  yield put(resetPostOrder());
  yield put(resetOrderHistory());
  notifySuccess(action);
}
