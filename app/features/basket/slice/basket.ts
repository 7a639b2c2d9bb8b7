/*
 * Says which cart fields change when a request about the basket starts, succeeds or fails.
 * Handlers return just the fields they change. Requests set loading flags or clear old outcomes,
 * successes mostly replace `cartData` with the basket in the answer, and failures mostly leave the
 * basket alone. `cartReducer` joins this map with the others and then works on the result, so
 * wording, `answeredAt` and the final `agreed` are not settled here.
 */
import type { AddedLine, Basket, BasketRefusal } from '@/records/basket';
import * as types from '@/store/actionTypes';
import type { Changes } from '@/store/reducerFrom';

import { productOf } from '../rules/changes';
import type { CartState } from './state';

/* What the requests about the basket and its lines change. */

export type With<Field extends string, Value = Basket> = Record<Field, Value>;
/**
 * A request can fail without any answer, so handlers need a fallback for `response`.
 */
export type Refused = { response?: BasketRefusal };
/** `isGone`: the back end itself said that the basket is no more, or not ours. */
type Failed = { isGone?: boolean };

/**
 * An answer without a validation result counts as nothing excluded. The empty list matters: it
 * overwrites the exclusions of an earlier basket.
 */
const excludedItemsOf = (basket: Basket) => basket.validationResult?.items?.excludedItems ?? [];

/**
 * Shared by creating a basket and by giving it to a customer. `paymentGateway` is written after
 * the spread, so the value already in the state wins over one in the answer, even when it is
 * undefined.
 */
const received = ({ cartData }: CartState, { response }: With<'response'>) => ({
  cartData: { ...response, paymentGateway: cartData.paymentGateway },
  isBasketAdded: true,
  isBasketLoading: false,
  isCustomerIdUpdated: true,
  hasOwnerChangeFailed: false,
});

/**
 * Clears both outcomes when a change of lines starts, and again when a quantity update fails, so
 * an earlier success is not taken for this one.
 */
const notUpdated = () => ({ isQuantityUpdated: false, isItemAdded: false });
const removing = () => ({ isRemoveItemLoading: true, itemRemove: false });
const notValidating = () => ({ isValidateBasketLoading: false });

export const basketChanges: Changes<CartState> = {
  [types.CREATE_BASKETS_REQUEST]: () => ({ isBasketAdded: false, isBasketLoading: true }),
  // A newly created basket also drops the sealed codes that a member left with the former one.
  [types.CREATE_BASKETS_SUCCESS]: (state, action: With<'response'>) => ({
    ...received(state, action),
    codesLeft: undefined,
  }),
  // A basket that already has an id survives a failed creation. Without one, the refusal itself is
  // stored as `cartData`, or an empty object if there was no answer.
  [types.CREATE_BASKETS_FAILURE]: ({ cartData }, { response }: Refused) => ({
    cartData: cartData.id ? cartData : (response ?? {}),
    isBasketAdded: false,
    isBasketLoading: false,
  }),
  [types.CREATE_BASKETS_RESET]: () => ({ isBasketAdded: false, isBasketLoading: false }),

  [types.UPDATE_CUSTOMER_ID]: () => ({ isBasketLoading: true }),
  // The sealed codes go once their own member has the basket. With codes left by "m1", an answer
  // for customer "m1" clears them and one for "g7" keeps them.
  [types.UPDATE_CUSTOMER_ID_SUCCESS]: (state, action: With<'response'>) => ({
    ...received(state, action),
    // A guest takes over only the food.
    ...(action.response.customer?.id === state.codesLeft?.by && { codesLeft: undefined }),
  }),
  [types.UPDATE_CUSTOMER_ID_FAILURE]: () => ({
    isBasketLoading: false,
    hasOwnerChangeFailed: true,
  }),

  [types.DELETE_BASKET_SUCCESS]: () => ({ cartData: {}, isBasketAdded: false }),
  [types.DELETE_BASKET_FAILURE]: () => ({ isBasketAdded: false }),

  // Lowered here so that the success below raises it anew, and the store and order type follow the
  // basket that has just come.
  [types.BASKET_DETAILS]: () => ({
    isBasketDetailsLoading: true,
    shouldUpdateStoreWithCartData: false,
  }),
  [types.BASKET_DETAILS_SUCCESS]: (_, action: With<'basketDetailsResponse'>) => ({
    cartData: action.basketDetailsResponse,
    isBasketDetailsLoading: false,
    shouldUpdateStoreWithCartData: true,
    isCartDirty: false,
  }),
  // A read that merely failed keeps the basket and the waiting code. They are dropped when the
  // back end has said that the basket is gone.
  [types.BASKET_DETAILS_FAILURE]: (_, { isGone }: Failed) => ({
    ...(isGone && { cartData: {}, discountCode: '' }),
    isBasketDetailsLoading: false,
  }),

  // The first line sent names the current item. An empty or missing body gives null.
  [types.ADD_ITEM_TO_CART]: (_, { postBody }: { postBody?: AddedLine[] }) => ({
    currentItemId: postBody?.[0] ? productOf(postBody[0]) : null,
    isItemAdded: false,
  }),
  [types.ADD_ITEM_TO_CART_SUCCESS]: (_, { response }: With<'response'>) => ({
    cartData: response,
    isItemAdded: true,
  }),
  [types.ADD_ITEM_TO_CART_FAILURE]: (_, { response }: Refused) => ({
    currentItemId: null,
    cartDataError: response ?? null,
  }),

  [types.UPDATE_LINE_ITEM]: notUpdated,
  [types.UPDATE_ITEM_QUANTITY]: notUpdated,
  [types.BULK_UPDATE_ITEM_QUANTITY]: notUpdated,
  // The action can also report that this update added an item; without that mark it counts as a
  // change of quantity alone.
  [types.UPDATE_ITEM_QUANTITY_SUCCESS]: (
    _,
    action: With<'basketDetailsResponse'> & { isItemAdded?: boolean },
  ) => ({
    cartData: action.basketDetailsResponse,
    isQuantityUpdated: true,
    isItemAdded: action.isItemAdded ?? false,
  }),
  [types.UPDATE_ITEM_QUANTITY_FAILURE]: notUpdated,
  [types.ITEM_UPDATED_TO_CART_SUCCESS]: () => ({ isItemUpdated: true }),
  [types.ITEM_UPDATED_TO_CART_ERROR]: () => ({ isItemUpdated: false }),

  [types.REMOVE_LINE_ITEM]: removing,
  [types.REMOVE_MULTIPLE_LINE_ITEM]: removing,
  [types.REMOVE_LINE_ITEM_SUCCESS]: (_, action: With<'removeLineItemResponse'>) => ({
    cartData: action.removeLineItemResponse,
    isRemoveItemLoading: false,
    itemRemove: true,
  }),
  [types.REMOVE_LINE_ITEM_FAILURE]: () => ({ isRemoveItemLoading: false, itemRemove: false }),
  // With the lines gone, the notes about dishes or codes that were left out have no basket to
  // refer to.
  [types.REMOVE_All_ITEM_SUCCESS]: (_, action: With<'removeAllItemResponse'>) => ({
    cartData: action.removeAllItemResponse,
    leftOut: undefined,
    leftOutBefore: undefined,
  }),

  [types.VALIDATE_BASKET_REQUEST]: () => ({ isValidateBasketLoading: true }),
  // `recommendedItems` is carried over from the current basket, because the answer replaces
  // everything else.
  [types.VALIDATE_BASKET_SUCCESS]: ({ cartData }, { response }: With<'response'>) => ({
    cartData: { ...response, recommendedItems: cartData.recommendedItems },
    validateDisposition: excludedItemsOf(response),
    isValidateBasketLoading: false,
  }),
  [types.VALIDATE_BASKET_FAILURE]: notValidating,

  // Marks the cart as moved until a basket comes back. The failure handler lowers just the
  // validating flag, so `isCartDirty` stays true after a failed move until a later success clears
  // it.
  [types.UPDATE_CART_WITH_STORE_AND_DISPOSITION]: () => ({
    shouldUpdateStoreWithCartData: false,
    isCartDirty: true,
  }),
  [types.UPDATE_CART_WITH_STORE_AND_DISPOSITION_SUCCESS]: (_, { response }: With<'response'>) => ({
    cartData: response,
    shouldUpdateStoreWithCartData: true,
    validateDisposition: excludedItemsOf(response),
    isValidateBasketLoading: false,
    isCartDirty: false,
  }),
  [types.UPDATE_CART_WITH_STORE_AND_DISPOSITION_FAILURE]: notValidating,
  // Copies the basket's current time into what was agreed. If nothing was agreed or no details
  // came, the spread adds nothing and `agreed` is left as it was.
  [types.STORE_SCHEDULE_DATA]: ({ cartData, agreed }, { details }: { details?: object }) => ({
    shouldUpdateStoreWithCartData: false,
    // Whoever confirms an order chooses its time. Without details, the order only follows something else.
    ...(agreed &&
      details && { agreed: { ...agreed, requestedDateTime: cartData.requestedDateTime } }),
  }),
  // Another feature's request, which cannot know whether the basket is still ours.
  [types.ORDER_READY_DATETIME_UPDATED_SUCCESS]: ({ cartData }, { response }: With<'response'>) =>
    response.id === cartData.id ? { cartData: response } : {},

  [types.ADD_VYN_FOOD_DONATION_SUCCESS]: (_, { response }: With<'response'>) => ({
    cartData: response,
  }),
  [types.ADD_VYN_FOOD_DONATION_FAILURE]: (_, { response }: Refused) => ({
    cartDataError: response ?? null,
  }),
};
