/*
 * Keeps what the steps of a guest's phone check hand on to each other: the service's token, the
 * name of the code sent last, and the answer to its check. The handlers return just the fields
 * they change, and the rest of the state stays. Sending a code needs the token, and checking one
 * needs both the token and the code's name, so an answer that overwrites either decides whether
 * the next step can work.
 */
import {
  GENERATE_OTP,
  GENERATE_OTP_ERROR,
  GENERATE_OTP_SUCCESS,
  GET_GUEST_OTP_TOKEN,
  GET_GUEST_OTP_TOKEN_ERROR,
  GET_GUEST_OTP_TOKEN_SUCCESS,
  RESET_GUEST_OTP,
  VALIDATE_OTP,
  VALIDATE_OTP_ERROR,
  VALIDATE_OTP_SUCCESS,
} from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

import type { getGuestOtpTokenSuccess, OtpTokenReply } from './actions';

interface GenerateReply {
  otp_id?: string;
}

interface GuestOtpState {
  /** The last request for a token failed. */
  error: boolean;
  /**
   * Empty, not undefined, when there is no token: readers go straight to its access_token.
   */
  tokenResponse: OtpTokenReply;
  /** Names the code that was sent last. */
  generateOTPResponse: GenerateReply;
  validateOTPResponse: unknown;
  isGuestOtpTokenLoading: boolean;
  isGuestOtpGenerateLoading: boolean;
  isGuestOtpValidateLoading: boolean;
  /**
   * The last three repeat the busy flags above under other names, and the helpers below set each
   * pair together.
   */
  isLoading?: boolean;
  isOTPGenerate?: boolean;
  isOTPValidate?: boolean;
}

declare module '@/store/types' {
  interface RootState {
    guestOtpReducer: GuestOtpState;
  }
}

const empty = {
  error: false,
  tokenResponse: {},
  generateOTPResponse: {},
  validateOTPResponse: {},
  isGuestOtpTokenLoading: false,
  isGuestOtpGenerateLoading: false,
  isGuestOtpValidateLoading: false,
};

interface Reply<Response> {
  response: Response;
}

const token = (isBusy: boolean) => ({ isLoading: isBusy, isGuestOtpTokenLoading: isBusy });
const generate = (isBusy: boolean) => ({
  isOTPGenerate: isBusy,
  isGuestOtpGenerateLoading: isBusy,
});
const validate = (isBusy: boolean) => ({
  isOTPValidate: isBusy,
  isGuestOtpValidateLoading: isBusy,
});

/**
 * Serves success and failure alike: either way the check is over and its answer is kept.
 */
const validated = (_state: GuestOtpState, { response }: Reply<unknown>) => ({
  ...validate(false),
  validateOTPResponse: response,
});

/** The checking of a guest's phone number, from the service's token to its verdict. */
export const guestOtpReducer = reducerFrom<GuestOtpState>(empty, {
  // An earlier token stays in place while a new one is fetched.
  [GET_GUEST_OTP_TOKEN]: () => token(true),
  [GET_GUEST_OTP_TOKEN_SUCCESS]: (
    _state,
    { result }: ReturnType<typeof getGuestOtpTokenSuccess>,
  ) => ({ ...token(false), error: false, tokenResponse: result.tokenResponse }),
  // The old token is dropped as well. Without one, a resend ends at once and sends no request.
  [GET_GUEST_OTP_TOKEN_ERROR]: () => ({ ...token(false), error: true, tokenResponse: {} }),

  [GENERATE_OTP]: () => generate(true),
  // From here on a typed code is checked against the new name, so the code sent before can't be
  // confirmed any more.
  [GENERATE_OTP_SUCCESS]: (_state, { response }: Reply<GenerateReply>) => ({
    ...generate(false),
    generateOTPResponse: response,
  }),
  // No new code was sent, so the last one is still valid.
  [GENERATE_OTP_ERROR]: () => generate(false),

  [VALIDATE_OTP]: () => validate(true),
  [VALIDATE_OTP_SUCCESS]: validated,
  [VALIDATE_OTP_ERROR]: validated,

  // Forgets the token and the code's name too, so the phone check has to begin again with a token.
  [RESET_GUEST_OTP]: () => empty,
});
