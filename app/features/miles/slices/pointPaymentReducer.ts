/*
 * Tracks the requests for paying with points, with a loading flag and fields for the reply and the
 * refusal of each. The handlers for three of the requests are generated from one pattern that
 * relies on the _SUCCESS and _ERROR endings of action types. Resetting the customer information
 * restores the whole initial state, while a ponta login reset empties only some replies.
 */
import type { Action } from 'redux';

import * as types from '@/store/actionTypes';
import { type Changes, reducerFrom } from '@/store/reducerFrom';

const initialState = {
  isCheckBalancePointPaymentLoading: false,
  isPointPaymentUserInfoLoading: false,
  isPointPaymentMemberLoading: false,
  isApplyPointPaymentLoading: false,
  isRemovePointPaymentLoading: false,
};

type Flag = keyof typeof initialState;
type Reply =
  | 'checkPointBalance'
  | 'checkBalancePointPaymentError'
  | 'userInfoPointPayment'
  | 'userInfoPointPaymentError'
  | 'userInfoPointMemberPayment'
  | 'PointPaymentMemberError'
  | 'applyPointPayment';

/**
 * The reply fields are absent from the initial state, so undefined means that nothing has come in
 * yet.
 */
type PointPaymentState = typeof initialState & { [field in Reply]?: object };

declare module '@/store/types' {
  interface RootState {
    pointPaymentReducer: PointPaymentState;
  }
}

function ofRequest(type: string, flag: Flag, reply: Reply, refusal: Reply) {
  // A reply without a response is stored as {}, which still differs from undefined.
  const endsIn =
    (field: Reply) =>
    (_: PointPaymentState, { response }: { response?: object }) => ({
      [flag]: false,
      [field]: response ?? {},
    });
  return {
    // For a type 'X', X raises the flag, while X_SUCCESS and X_ERROR lower it and write their own
    // field.
    [type]: () => ({ [flag]: true }),
    [`${type}_SUCCESS`]: endsIn(reply),
    [`${type}_ERROR`]: endsIn(refusal),
  } as Changes<PointPaymentState>;
}

const change = reducerFrom<PointPaymentState>(initialState, {
  ...ofRequest(
    types.CHECK_BALANCE_PIONT_PAYMENT,
    'isCheckBalancePointPaymentLoading',
    'checkPointBalance',
    'checkBalancePointPaymentError',
  ),
  ...ofRequest(
    types.POINT_PAYMENT_USER_INFORMATION,
    'isPointPaymentUserInfoLoading',
    'userInfoPointPayment',
    'userInfoPointPaymentError',
  ),
  ...ofRequest(
    types.POINT_MEMBER_ID,
    'isPointPaymentMemberLoading',
    'userInfoPointMemberPayment',
    'PointPaymentMemberError',
  ),
  // The loading flags and the stored refusals are kept.
  [types.RESET_PONTA_LOGIN]: () => ({
    checkPointBalance: {},
    userInfoPointMemberPayment: {},
    applyPointPayment: {},
  }),
});

export const pointPaymentReducer = (
  state: PointPaymentState | undefined,
  action: Action<string>,
) => (action.type === types.RESET_CUSTOMER_INFO ? initialState : change(state, action));
