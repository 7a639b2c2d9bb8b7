import {
  GENERATE_OTP,
  GET_GUEST_OTP_TOKEN,
  GET_GUEST_OTP_TOKEN_ERROR,
  GET_GUEST_OTP_TOKEN_SUCCESS,
  RESET_GUEST_OTP,
  VALIDATE_OTP,
} from '@/store/actionTypes';

/** Other actions carry their callbacks beside the payload; these have them in it. */
interface Callbacks {
  sucessCallBack?: () => void;
  errorCallBack?: () => void;
}

interface GeneratePayload extends Callbacks {
  /** Of the service's own token, not the app's. */
  accessToken?: string;
  /** Without the country's dialling code … */
  phone: string;
  /** … which may be empty. */
  countrycode: string;
}

interface ValidatePayload {
  accessToken?: string;
  /** Which code was sent. */
  otpId?: string;
  otp: string;
}

export interface OtpTokenReply {
  access_token?: string;
}

/** The service that checks phone numbers wants a token of its own before anything else. */
export const getGuestOtpToken = () => ({ type: GET_GUEST_OTP_TOKEN });
export const getGuestOtpTokenSuccess = (result: { tokenResponse: OtpTokenReply }) => ({
  type: GET_GUEST_OTP_TOKEN_SUCCESS,
  result,
});
export const getGuestOtpTokenError = () => ({ type: GET_GUEST_OTP_TOKEN_ERROR });

/** Sends a code to the phone. */
export const generateOTP = (payload: GeneratePayload) => ({ type: GENERATE_OTP, payload });

/** Fails with true if the code is wrong, and with false if nobody has checked it. */
export const validateOTP = (payload: ValidatePayload) => ({ type: VALIDATE_OTP, payload });

export const resetGuestOtp = () => ({ type: RESET_GUEST_OTP });
