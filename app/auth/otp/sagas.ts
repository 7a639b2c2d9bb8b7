/*
 * Builds the three requests of a guest's phone check: a token for the service, a code sent to the
 * phone, and the check of what was typed. Each worker turns its action into a request and the
 * answer into an action for the guest's slice. A failed token request can also set the global
 * error code; the other two leave failures to the slice and the callbacks.
 */
import endpointCatalogue from '@/api/endpoints';
import { apiWorker, is200, is200WithBody } from '@/api/worker';
import {
  GENERATE_OTP_ERROR,
  GENERATE_OTP_SUCCESS,
  VALIDATE_OTP_ERROR,
  VALIDATE_OTP_SUCCESS,
} from '@/store/actionTypes';
import { setErrorCode } from '@/store/errors';

import {
  type generateOTP as generateAction,
  type getGuestOtpToken as tokenAction,
  getGuestOtpTokenError,
  getGuestOtpTokenSuccess,
  type OtpTokenReply,
  type validateOTP as validateAction,
} from './actions';

export const getGuestOtpToken = apiWorker<ReturnType<typeof tokenAction>, OtpTokenReply>({
  endpoint: endpointCatalogue.generateTokenForGuestOTP,
  headers: () => null,
  // Any other status is shown, also one below 400.
  handles: 'all',
  succeeds: is200,
  success: (tokenResponse) => getGuestOtpTokenSuccess({ tokenResponse }),
  // A refused request just clears the token, while any other failure also puts its status into the
  // global error.
  failure: ({ isRefused, status }) =>
    isRefused ? getGuestOtpTokenError() : [setErrorCode(status), getGuestOtpTokenError()],
});

export const generateOTP = apiWorker<ReturnType<typeof generateAction>>({
  endpoint: endpointCatalogue.generateOTP,
  headers: () => null,
  // The fields are picked one by one because this payload also holds the callbacks, which don't
  // belong in the request.
  body: ({ payload: { accessToken, phone, countrycode } }) => ({ accessToken, phone, countrycode }),
  handles: 'all',
  succeeds: is200WithBody,
  success: GENERATE_OTP_SUCCESS,
  failure: GENERATE_OTP_ERROR,
});

/**
 * A failed check has to tell a wrong code from one that nobody has judged. A 400 with a JSON
 * object means wrong and costs the guest an attempt; a 503, a 401 or a plain text leaves the code
 * unchecked.
 */
export const validateOTP = apiWorker<ReturnType<typeof validateAction>>({
  endpoint: endpointCatalogue.validateOTP,
  headers: () => null,
  body: ({ payload: { accessToken, otpId, otp } }) => ({ accessToken, otpId, otp }),
  handles: 'all',
  succeeds: is200WithBody,
  success: VALIDATE_OTP_SUCCESS,
  failure: VALIDATE_OTP_ERROR,
  // Whether the service itself has said that the code is wrong, and not, for instance, a proxy.
  refusal: (response, status) =>
    typeof response === 'object' && response !== null && status < 500 && status !== 401,
});
