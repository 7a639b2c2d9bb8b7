import { TRUE_MONEY_WALLET_TRANSACTION, UPDATE_CUSTOMER_INFO } from '@/store/actionTypes';

/** What the one-time-code screen asks of the account and of the payments, as plain actions. */

/** A profile as the account sends it to be saved. */
export interface ProfileUpdate {
  firstName?: string;
  middleName?: string;
  lastName?: string;
  emailId?: string;
  phoneNumber: string;
  attributes?: object;
  /** A changed number is saved only with the code that was sent to it. */
  otpValidationRequired?: boolean;
  /** Empty: send a code. */
  otp?: string;
}

export const updateCustomerInfo = (payload: {
  customerId: string;
  tenantId: string;
  body: ProfileUpdate & { isMeridi: true };
}) => ({ type: UPDATE_CUSTOMER_INFO, payload });

export const trueMoneyWalletSubmitTransaction = (
  payload: {
    data: { OtpCode: string; OrderId: string; Amount: string | number };
    tenantId: string;
  },
  successCallback: () => void,
  /** Given the wallet's first error code. */
  errorCallback: (code?: unknown) => void,
) => ({ type: TRUE_MONEY_WALLET_TRANSACTION, payload, successCallback, errorCallback });
