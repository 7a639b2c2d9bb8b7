import { FETCH_CUSTOMER_DETAILS } from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import { authActionTypes } from './actionTypes';
import { fetchCustomerDetails } from './sagas/customerDetails';
import { fetchGoogleSpotTokens } from './sagas/googleSpot';
import { logoutUser } from './sagas/logout';
import { fetchTokens, refreshAccessToken } from './sagas/tokens';
import { authReducer } from './slice';

export const authSubsystem = defineSubsystem({
  name: 'auth',
  slices: { authReducer },
  watchers: [
    latest('fetchCustomerDetailsSaga', FETCH_CUSTOMER_DETAILS, fetchCustomerDetails),
    latest('fetchTokensSaga', authActionTypes.GET_TOKENS, fetchTokens),
    latest('refreshTokenSaga', authActionTypes.RENEW_ACCESS_TOKEN, refreshAccessToken),
    latest('logoutUserSaga', authActionTypes.LOGOUT_USER, logoutUser),
    latest(
      'fetchGoogleSpotTokensSaga',
      authActionTypes.GET_GOOGLE_SPOT_TOKENS,
      fetchGoogleSpotTokens,
    ),
  ],
});
