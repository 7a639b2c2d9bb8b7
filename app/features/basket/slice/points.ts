/*
 * Gives applying and removing points the same four handlers, which differ in their action types
 * and loading flag.
 */
import * as types from '@/store/actionTypes';
import type { Changes } from '@/store/reducerFrom';

import type { CartState } from './state';

type Flag = 'isApplyPointPaymentLoading' | 'isRemovePointPaymentLoading';

/**
 * The outcome types are made by adding a suffix to `type`, so the sender must use exactly
 * `_SUCCESS` and `_ERROR`.
 */
const ofRequest = (type: string, reset: string, flag: Flag): Changes<CartState> => ({
  [type]: () => ({ [flag]: true }),
  [`${type}_SUCCESS`]: (_, { response }: { response: CartState['cartData'] }) => ({
    [flag]: false,
    cartData: response,
  }),
  // Without an answer the error is an empty object and not null, so a failure still differs from
  // the state after a reset.
  [`${type}_ERROR`]: (_, { response }: { response?: CartState['cartDataError'] }) => ({
    [flag]: false,
    cartDataError: response ?? {},
  }),
  [reset]: () => ({ [flag]: false, cartDataError: null }),
});

/** Points that pay for the basket. The miles programme sends the requests. */
export const pointChanges: Changes<CartState> = {
  ...ofRequest(
    types.APPLY_PIONT_PAYMENT,
    types.RESET_APPLY_PIONT_PAYMENT,
    'isApplyPointPaymentLoading',
  ),
  ...ofRequest(
    types.REMOVE_PIONT_PAYMENT,
    types.RESET_REMOVE_PIONT_PAYMENT,
    'isRemovePointPaymentLoading',
  ),
};
