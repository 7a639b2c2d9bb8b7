import type { ProfileBody } from '@/records/profile';
import * as types from '@/store/actionTypes';

export { getCustomerInfo } from '@/auth/memberActions';

interface Caller {
  customerId: string;
  tenantId: string;
}

interface ProfileUpdatePayload extends Caller {
  body: ProfileBody;
  sucessCallback?: (body: ProfileBody) => void;
  /** Called for a status of 400 and for nothing else: the number is taken, or the code is wrong. */
  errorCallBack?: () => void;
}

/** `answerTo` tells of the other failures too, with the status as their response. */
export const updateCustomerInfo = (payload: ProfileUpdatePayload) => ({
  type: types.UPDATE_CUSTOMER_INFO,
  payload,
});

export const marketingPreference = (
  payload: Caller & { phoneNumber?: string; body: { marketingPreferences: string[] } },
) => ({ type: types.MARKETING_PREFERENCE, payload });

export const updateExternalCustomerId = (payload: Caller & { externalCustomerId?: string }) => ({
  type: types.UPDATE_EXTERNAL_CUSTOMER_ID,
  payload,
});
