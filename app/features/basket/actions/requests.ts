import type {
  AddedLine,
  Basket,
  BasketMove,
  BasketRefusal,
  LineQuantity,
  LineRequest,
  NewBasket,
} from '@/records/basket';
import * as types from '@/store/actionTypes';

/* What is asked of the back end's basket. Callbacks get the answer. */

export type OnBasket = ((basket: Basket) => unknown) | null;
export type OnRefusal = ((refusal: BasketRefusal | null) => unknown) | null;

export interface OfBasket {
  tenantId: string;
  basketId: string;
}

export interface Callbacks {
  successCallback?: OnBasket;
  errorCallback?: OnRefusal;
}

interface OfLine {
  tenantId: string;
  params: { basketId: string; basketLineItemId: string };
}

interface Removal extends OfBasket {
  successCallBack?: OnBasket;
}

/** `data` comes from `createBasketPayload`. */
export const createBasketsAction = (
  payload: { data: NewBasket; tenantId: string } & Callbacks,
) => ({
  type: types.CREATE_BASKETS_REQUEST,
  payload,
});

/**
 * With `cartFlag`, the cart's slice is cleared too when the basket turns out to be somebody else's. With
 * `asksAddress`, the service is asked where the basket goes even right after it has answered a change.
 */
export const basketDetailsAction = (
  payload: OfBasket & { cartFlag?: boolean; asksAddress?: boolean },
) => ({
  type: types.BASKET_DETAILS,
  payload,
});

/** @public */
export const deleteBasketsAction = (payload: { basketId: string }) => ({
  type: types.DELETE_BASKET,
  payload,
});

export const addItemToCartAction = (
  payload: { tenantId: string; params: { basketId: string }; isFromReorder?: boolean },
  postBody: readonly AddedLine[],
  successCallback: OnBasket = null,
  errorCallback: OnRefusal = null,
) => ({ type: types.ADD_ITEM_TO_CART, payload, postBody, successCallback, errorCallback });

/** `isItemAdded` asks for the added-to-cart toast. */
export const updateItemQuantityAction = (
  payload: OfLine & Callbacks,
  postBody: LineQuantity,
  isItemAdded = false,
) => ({ type: types.UPDATE_ITEM_QUANTITY, payload, postBody, isItemAdded });

export const bulkupdateItemQuantityAction = (payload: (OfLine & { postBody: LineQuantity })[]) => ({
  type: types.BULK_UPDATE_ITEM_QUANTITY,
  payload,
});

export const updateLineitemAction = (
  payload: OfLine,
  postBody: LineRequest,
  successCallback: OnBasket = null,
  errorCallback: OnRefusal = null,
) => ({ type: types.UPDATE_LINE_ITEM, payload, postBody, successCallback, errorCallback });

export const removeLineItemAction = (payload: Removal & { basketLineItemId: string }) => ({
  type: types.REMOVE_LINE_ITEM,
  payload,
});

export const removeMultipleLineItemAction = (payload: Removal, postBody: readonly string[]) => ({
  type: types.REMOVE_MULTIPLE_LINE_ITEM,
  payload,
  postBody,
});

export const removeAllItemAction = (payload: Removal) => ({ type: types.REMOVE_All_ITEM, payload });

export const validateBasketAction = (
  payload: { tenantId: string; data: { id: string; supportGPay?: boolean } },
  successCallback: OnBasket = null,
  errorCallback: OnRefusal = null,
) => ({ type: types.VALIDATE_BASKET_REQUEST, payload, successCallback, errorCallback });

/** The callback gets the basket, or a refusal about its lines: the caller tells the customer. */
export const updateStoreWithDisposition = (
  payload: OfBasket & { postBody: BasketMove },
  successCallback: ((answer: Partial<Basket>) => unknown) | null = null,
) => ({ type: types.UPDATE_CART_WITH_STORE_AND_DISPOSITION, payload, successCallback });

export const updateCustomerID = (
  payload: OfBasket & { customerId: string; postUpdateCallBack?: () => unknown },
) => ({ type: types.UPDATE_CUSTOMER_ID, payload });

export const addVynFoodDonationAction = (
  payload: { tenantId: string; params: { basketId: string } },
  postBody: { donationAmount: number },
) => ({ type: types.ADD_VYN_FOOD_DONATION, payload, postBody });
