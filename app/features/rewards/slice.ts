/*
 * Keeps the member's look-up answer, the progress of donations and transfers, and a key telling
 * which private coupons are held. Handlers return just the fields they change, and an empty object
 * leaves the state as it was. `usePrivateCoupons` compares `couponsKey` with the key it needs and
 * asks again when they differ, so clearing the key is how an event here marks the coupons as old.
 */
import * as types from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

import type { LookUp } from './actions';
import type { MemberRecord } from './rules/recipient';

interface LoyaltyState {
  /** The answer to the member's own look-up; empty until it has come. */
  response: MemberRecord;
  error: boolean;
  isLoyalityLoading: boolean;
  donateCouponsResponse: object;
  donateCouponsError: boolean;
  isDonateCouponsLoading: boolean;
  sendVoucherResponse: object;
  sendVoucherError: boolean;
  isSendVoucherLoading: boolean;
  /** The member, store and order type of the held private coupons; empty when these must be read again. */
  couponsKey: string;
  /**
   * Not a sign of freshness: a donation clears `couponsKey` but leaves this at `'loaded'`.
   */
  couponsStatus: 'missing' | 'loading' | 'loaded' | 'failed';
  /**
   * Vouchers and deals as last seen on the dashboard card, such as `'4/2'`.
   */
  counts: string;
}

declare module '@/store/types' {
  interface RootState {
    loyalityReducer: LoyaltyState;
  }
}

const initialState: LoyaltyState = {
  response: {},
  error: false,
  isLoyalityLoading: false,
  donateCouponsResponse: {},
  donateCouponsError: false,
  isDonateCouponsLoading: false,
  sendVoucherResponse: {},
  sendVoucherError: false,
  isSendVoucherLoading: false,
  couponsKey: '',
  couponsStatus: 'missing',
  counts: '',
};

type Answered = { response?: MemberRecord | null; isOwn?: boolean };

/**
 * Look-ups of other people share these action types, so one without `isOwn` must change nothing
 * here. A null response becomes an empty object, as readers take its keys.
 */
const lookUpEnded =
  (error: boolean) =>
  (_: LoyaltyState, { response, isOwn }: Answered) =>
    isOwn ? { response: response ?? {}, error, isLoyalityLoading: false } : {};

/**
 * Clears the key after a failure too, since a request without a response may still have gone
 * through.
 */
const donationEnded =
  (donateCouponsError: boolean) =>
  (_: LoyaltyState, { response }: Answered) => ({
    donateCouponsResponse: response ?? {},
    donateCouponsError,
    isDonateCouponsLoading: false,
    couponsKey: '',
  });

const transferEnded =
  (sendVoucherError: boolean) =>
  (_: LoyaltyState, { response }: Answered) => ({
    sendVoucherResponse: response ?? {},
    sendVoucherError,
    isSendVoucherLoading: false,
    couponsKey: '',
  });

/**
 * Unlike a donation or transfer, this also resets the status.
 */
const couponsEmptied = (): Partial<LoyaltyState> => ({ couponsKey: '', couponsStatus: 'missing' });

export const loyalityReducer = reducerFrom<LoyaltyState>(initialState, {
  [types.VALIDATE_LOYALITY_USER]: (_, { payload }: { payload: LookUp }) =>
    payload.isOwn ? { isLoyalityLoading: true, error: false } : {},
  [types.VALIDATE_LOYALITY_USER_SUCCESS]: lookUpEnded(false),
  [types.VALIDATE_LOYALITY_USER_FAILURE]: lookUpEnded(true),

  [types.DONATE_LOYALITY_COUPONS]: () => ({
    isDonateCouponsLoading: true,
    donateCouponsError: false,
  }),
  [types.DONATE_LOYALITY_COUPONS_SUCCESS]: donationEnded(false),
  [types.DONATE_LOYALITY_COUPONS_FAILURE]: donationEnded(true),

  [types.SEND_VOUCHER_COUPON]: () => ({ isSendVoucherLoading: true, sendVoucherError: false }),
  [types.SEND_VOUCHER_COUPON_SUCCESS]: transferEnded(false),
  [types.SEND_VOUCHER_COUPON_FAILURE]: transferEnded(true),

  // `usePrivateCoupons` builds its key with the same `JSON.stringify`, so the payload's fields and
  // their order must match.
  [types.GET_ALL_PRIVATE_COUPONS]: (_, { payload }: { payload: object }) => ({
    couponsKey: JSON.stringify(payload),
    couponsStatus: 'loading',
  }),
  [types.GET_ALL_PRIVATE_COUPONS_SUCCESS]: () => ({ couponsStatus: 'loaded' }),
  // With the key cleared, the next visit to the page asks again.
  [types.GET_ALL_PRIVATE_COUPONS_FAILURE]: () => ({ couponsKey: '', couponsStatus: 'failed' }),
  [types.RESET_CART_REDUCER]: couponsEmptied,
  [types.CART_RESET]: couponsEmptied,
  // Going from `'4/2'` to `'3/2'` clears the key; seeing `'4/2'` twice changes nothing and saves a
  // request.
  [types.REWARD_COUNTS_SEEN]: (state, { counts }: { counts: string }) =>
    counts === state.counts ? {} : { counts, couponsKey: '' },

  [types.RESET_CUSTOMER_INFO]: () => initialState,
});
