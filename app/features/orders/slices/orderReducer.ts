/*
 * Holds the order that checkout is creating and validating, the basket it came from, the chosen
 * tip and the result of looking up past orders. A request raises its loading flag, and a handler
 * made by `answered` lowers it and stores the answer. Look-ups go through `found` and `notFound`
 * instead, which write `pastOrderResponse` and leave `response` alone. All of these requests share
 * the one `error` field.
 */
import type { Order, OrderReply, TippingOption } from '@/records/order';
import * as types from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

/** The order that checkout is placing, and the one that was looked up. */
interface OrderState {
  /** After a failure, the body of its answer. */
  response: Partial<OrderReply>;
  /** What the order in `response` was made of. Its record does not say. */
  basketId: string | undefined;
  error: boolean;
  isCreateOrderLoading: boolean;
  isPlaceOrderLoading: boolean;
  isGetOrdersLoading: boolean;
  selectedTippingAmount: number;
  selectedTippingOption: Partial<TippingOption>;
  /**
   * An array is a look-up that worked, even when it is empty; an empty object is one that failed;
   * `undefined` means that nothing is held.
   */
  pastOrderResponse?: Order[] | Record<string, never>;
}

declare module '@/store/types' {
  interface RootState {
    orderReducer: OrderState;
  }
}

const initialState: OrderState = {
  response: {},
  basketId: undefined,
  error: false,
  isCreateOrderLoading: false,
  isPlaceOrderLoading: false,
  isGetOrdersLoading: false,
  selectedTippingAmount: 0,
  selectedTippingOption: {},
};

type Flag = 'isCreateOrderLoading' | 'isPlaceOrderLoading' | 'isGetOrdersLoading';

/**
 * Makes the handler for one flag and one outcome. Success and failure alike replace the earlier
 * answer, and one without a body is stored as an empty object, so that fields can still be read
 * from `response`.
 */
const answered =
  (flag: Flag, error: boolean) =>
  (_: OrderState, { response }: { response?: Partial<OrderReply> }) => ({
    [flag]: false,
    error,
    response: response ?? {},
  });

const found = (_: OrderState, { response }: { response: Order[] }) => ({
  pastOrderResponse: response,
  isGetOrdersLoading: false,
});

const notFound = () => ({ error: true, isGetOrdersLoading: false, pastOrderResponse: {} });

export const orderReducer = reducerFrom<OrderState>(initialState, {
  [types.CREATE_ORDER]: () => ({ isCreateOrderLoading: true }),
  // The basket's id has to come with the action, and is added to what `answered` returns for the
  // same action.
  [types.CREATE_ORDER_SUCCESS]: (state, action: { response: OrderReply; basketId?: string }) => ({
    ...answered('isCreateOrderLoading', false)(state, action),
    basketId: action.basketId,
  }),
  [types.CREATE_ORDER_FAILURE]: answered('isCreateOrderLoading', true),

  [types.VALIDATE_ORDER_REQUEST]: () => ({ isPlaceOrderLoading: true, error: false }),
  [types.VALIDATE_ORDER_SUCCESS]: answered('isPlaceOrderLoading', false),
  [types.VALIDATE_ORDER_FAILURE]: answered('isPlaceOrderLoading', true),

  [types.GET_ORDERS]: () => ({ isGetOrdersLoading: true }),
  [types.GET_ORDERS_SUCCESS]: answered('isGetOrdersLoading', false),
  [types.GET_ORDERS_FAILURE]: answered('isGetOrdersLoading', true),

  [types.GET_PAST_ORDER]: () => ({ isGetOrdersLoading: true }),
  // Sign-in gives the order that is held here to the member: an answer that nobody waits for is
  // dropped.
  [types.GET_PAST_ORDER_SUCCESS]: (state, action: { response: Order[] }) =>
    state.isGetOrdersLoading ? found(state, action) : {},
  [types.GET_PAST_ORDER_FAILURE]: notFound,
  [types.UPDATE_CUSTOMER_ID_ORDER_SUCCESS]: found,
  [types.UPDATE_CUSTOMER_ID_ORDER_FAILURE]: notFound,
  // Lowering the loading flag matters beyond the display: a past-order answer still on its way
  // then finds it down and is dropped, so it cannot overwrite what was set here. Without a
  // `value`, nothing is held any more.
  [types.CLEAR_PAST_ORDER]: (_, { payload }: { payload?: { value?: Order[] } }) => ({
    pastOrderResponse: payload?.value,
    isGetOrdersLoading: false,
    error: false,
  }),

  [types.RESET_ORDER]: () => ({ response: {}, basketId: undefined, error: false }),
  // This is the same flag that validation raises and lowers, so the action that comes last
  // decides.
  [types.PLACE_ORDER_LOADING]: (_, { isLoading }: { isLoading: boolean }) => ({
    isPlaceOrderLoading: isLoading,
  }),
  [types.MODIFY_TIPPING_TOTAL]: (_, { payload }: { payload: number }) => ({
    selectedTippingAmount: payload,
  }),
  [types.SELECTED_TIPPING_OPTION]: (_, { payload }: { payload: Partial<TippingOption> }) => ({
    selectedTippingOption: payload,
  }),
  // `initialState` has no `pastOrderResponse` key, so spreading it alone would not name that
  // field. It is set to `undefined` explicitly so that the former customer's orders go too.
  [types.RESET_CUSTOMER_INFO]: () => ({ ...initialState, pastOrderResponse: undefined }),
});
