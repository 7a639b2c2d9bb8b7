/*
 * Declares the auth part of the store: two slices that hold state and the sagas that work beside
 * them. A dispatched action such as GET_TOKENS finds its saga through the watcher list. The action
 * types come from two places, the shared store list and this folder's own.
 */
import {
  FETCH_CUSTOMER_DETAILS,
  GENERATE_OTP,
  GET_GUEST_OTP_TOKEN,
  KIOSK_LOGIN_VALIDATE,
  VALIDATE_OTP,
} from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import { authActionTypes } from './actionTypes';
import { kioskLoginOrder } from './kiosk/validate';
import { generateOTP, getGuestOtpToken, validateOTP } from './otp/sagas';
import { guestOtpReducer } from './otp/slice';
import { fetchCustomerDetails } from './sagas/customerDetails';
import { fetchGoogleSpotTokens } from './sagas/googleSpot';
import { logoutUser } from './sagas/logout';
import { fetchTokens, refreshAccessToken } from './sagas/tokens';
import { authReducer } from './slice';

/**
 * The first text of a watcher is its label; the action type after it decides which saga is run. An
 * action type without an entry here starts none of these sagas.
 */
export const authSubsystem = defineSubsystem({
  name: 'auth',
  slices: { authReducer, guestOtpReducer },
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
    latest('getGuestOtpTokenSaga', GET_GUEST_OTP_TOKEN, getGuestOtpToken),
    latest('generateOTPSaga', GENERATE_OTP, generateOTP),
    latest('validateOTPSaga', VALIDATE_OTP, validateOTP),
    latest('validateLoginSaga', KIOSK_LOGIN_VALIDATE, kioskLoginOrder),
  ],
});
