import * as types from '@/store/actionTypes';

import type { MemberRecord } from './rules/recipient';

export interface LookUp {
  email?: string;
  phoneNumber?: string;
  /** The look-up is about the signed-in member. Others do not change what is known of their membership. */
  isOwn?: boolean;
  successCallback?: (reply: MemberRecord) => unknown;
  /** `isUnknown`: the service answered that there is no such account. */
  errorCallback?: (reply: unknown, isUnknown?: boolean) => unknown;
}

interface Gift {
  tenantId: string;
  couponCode: string;
  /** Minor units. */
  amount?: number;
}

export const validateLoyalityUser = (payload: LookUp) => ({
  type: types.VALIDATE_LOYALITY_USER,
  payload,
});

export const donateLoyalityCoupons = (payload: Gift & { customerId: string }) => ({
  type: types.DONATE_LOYALITY_COUPONS,
  payload,
});

export const sendVoucherCoupon = (
  payload: Gift & { senderCustomerId: string; receiverCustomerId: string; message: string },
) => ({ type: types.SEND_VOUCHER_COUPON, payload });

/** The dashboard's numbers of vouchers and deals: when they change, the held coupons are old. */
export const rewardCountsSeen = (counts: string) => ({ type: types.REWARD_COUNTS_SEEN, counts });
