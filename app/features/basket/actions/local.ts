import type { BasketLine } from '@/records/basket';
import * as types from '@/store/actionTypes';

import type { AddressChoices, LeftOut, QuantityEntry, UnavailableModifiers } from '../slice/state';

/* Actions that only change the slice: no request is sent. */

/** Clears the flags of the last creation. */
export const resetBasketAction = () => ({ type: types.CREATE_BASKETS_RESET });
/** Forgets the basket; a table's scan and the check-ins stay. */
export const resetCartReducer = () => ({ type: types.RESET_CART_REDUCER });
/** Forgets the basket and a table's scan; the check-ins stay. */
export const cartClearReducer = () => ({ type: types.CART_RESET });
/** Clears how the last changes of lines and coupons went, and nothing else. */
export const resetCartToInitialState = () => ({ type: types.RESET_CART_DATA });

export const hideAddtoCartToadAction = () => ({ type: types.HIDE_ADD_TO_CART_TOAST });
export const showIndulgentAddOns = () => ({ type: types.SHOW_INDULGENT_ADDONS });
export const hideIndulgentAddOns = () => ({ type: types.HIDE_INDULGENT_ADDONS });
export const setShowAddLumenModal = (isUserSuppressedAddLumenModal?: boolean) => ({
  type: types.SHOW_HIDE_ADD_LUMEN_MODAL,
  isUserSuppressedAddLumenModal,
});

export const addItemsQuantity = (payload: QuantityEntry) => ({
  type: types.ADD_ITEM_QUANTITY,
  payload,
});
export const resetItemQuantity = () => ({ type: types.RESET_ITEM_QUANTITY });

export const addPromoCodeAction = (payload: string) => ({ type: types.ADD_PROMO_CODE, payload });
export const addEmployeePromoCodeAction = (payload: string) => ({
  type: types.ADD_EMPLOYEE_PROMO_CODE,
  payload,
});
export const removePromoCodeAction = () => ({ type: types.REMOVE_PROMO_CODE });
export const removeEmployeePromoCodeAction = () => ({ type: types.REMOVE_EMPLOYEE_PROMO_CODE });
export const removeAllPromosAction = () => ({ type: types.REMOVE_ALL_PROMOS });
export const setPromos = (bool: boolean) => ({ type: types.SET_PROMOS, bool });

export const couponCopyAction = (payload: boolean) => ({ type: types.COUPON_COPY, payload });
export const redeemCouponCopyAction = (payload: boolean) => ({
  type: types.REDEEM_COUPON_COPY,
  payload,
});
export const resetHiddenCouponDetails = () => ({ type: types.RESET_HIDDEN_COUPON_DETAILS });
export const setHiddenCouponDisposition = (value: unknown) => ({
  type: types.SET_HIDDEN_COUPON_DISPOSITION,
  value,
});

/** The names of what is missing from a basket that was made from another one. */
export const setLeftOut = (leftOut: LeftOut) => ({
  type: types.REORDER_LEFT_OUT,
  leftOut,
});

/**
 * The customer presses towards paying, and has read the basket as it is.
 *
 * @param toPay what the checkout asks for
 */
export const agreeToBasket = (toPay?: number) => ({ type: types.BASKET_AGREED, toPay });
/** The checkout asks for this, and it is no dearer than agreed. */
export const priceShown = (toPay: number) => ({ type: types.PRICE_SHOWN, toPay });
/** The price that was known held another tip. */
export const tipChosen = () => ({ type: types.TIP_CHOSEN });

/** Lines were removed from a basket that only the app still holds, for its member has left. */
export const setLeftLines = (foodLines: BasketLine[]) => ({
  type: types.LEFT_LINES_CHANGED,
  foodLines,
});

/** A product that is added once a store and an order type are chosen. */
interface WaitingProduct {
  itemId: string;
  itemPrice: number;
  setFlag: boolean;
  customizable?: boolean;
  sectionName?: string;
  imageURIValue?: string;
  noImage?: string;
  itemName?: string;
  catergoryName?: string;
  /** What the link that named it asks for: "addtocart" to add the dish at once. */
  linkAction?: string;
  priceWithoutTaxValue?: number;
}

export const setFlagNonLocalizedAddCartAction = (payload: WaitingProduct) => ({
  type: types.FLAG_NON_LOCALIZED_ADD_TO_CART,
  payload,
});
export const resetFlagNonLocalizedAddCartAction = () => ({
  type: types.RESET_FLAG_NON_LOCALIZED_ADD_TO_CART,
});

/** Without a time it is now; 0 forgets the scan. */
export const qrCodeScanTimeAction = (time: number | null = null) => ({
  type: types.QR_CODE_SCAN_TIME,
  time,
});
/** @public */
export const setCustomerIdUpdated = (payload: boolean) => ({
  type: types.CUSTOMER_ID_UPDATED,
  payload,
});
export const storeUnavaliableModifiers = (payload: UnavailableModifiers) => ({
  type: types.UNAVAILABLE_MODIFIERS,
  payload,
});
export const updateBasketFlag = (isBasketFlag: boolean) => ({
  type: types.UPDATE_BASKET_FLAG,
  isBasketFlag,
});
/** @public */
export const updateCartAddressFlag = (payload: Partial<AddressChoices>) => ({
  type: types.UPDATE_CART_ADDRESS_FLAG,
  payload,
});
