/*
 * Builds the reducer of the whole cart state. The maps for the basket, coupons and points are
 * joined with the changes defined here: the waiting product, asked quantities, agreed prices,
 * check-ins, and what remains when a member's session ends. `cartReducer` wraps the joined reducer
 * and adds what depends on its result: known wording, the end of `leftBy`, the time of the answer
 * and the final `agreed`. Those steps are skipped when an action changes nothing.
 */
import type { memberSessionEnded } from '@/auth/actions';
import { authActionTypes } from '@/auth/actionTypes';
import type { getCustomerInfoSuccess } from '@/auth/memberActions';
import type { BasketLine } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { reducerFrom, type Changes } from '@/store/reducerFrom';
import { DayJsUtil } from '@/utils/time/dateTime';

import type * as local from '../actions/local';
import { type Agreed, agreedAfter, agreeTo, isRead } from '../agreed';
import { sealCodes } from '../rules/codesLeft';
import { amountOfLine } from '../rules/linePrice';
import { inKnownWords } from '../rules/wording';
import { basketChanges } from './basket';
import { couponChanges } from './coupons';
import { pointChanges } from './points';
import { initialState, noAddressChoices, noWaitingProduct, type CartState } from './state';

/**
 * Takes the action's shape from its creator. The import is for types alone, so a changed creator
 * shows up here as a type error without a dependency at run time.
 */
type Sent<Creator extends keyof typeof local> = ReturnType<(typeof local)[Creator]>;
type CheckIn = { payload?: { orderId?: string; checkedIn?: unknown } };

/**
 * The optional fields are named one by one because `initialState` has no keys for them: merged
 * over the old state, a missing key would leave the old value standing. Check-ins survive, since
 * they belong to orders and not to the basket.
 */
const cleared = ({ checkinOrders = {} }: CartState): CartState => ({
  ...initialState,
  validateDisposition: undefined,
  unavailableModifiersData: undefined,
  leftBy: undefined,
  codesLeft: undefined,
  leftOut: undefined,
  leftOutBefore: undefined,
  agreed: undefined,
  isHiddenCouponDisposition: undefined,
  checkinOrders,
});

const totalOf = (lines: BasketLine[]) =>
  lines.reduce((total, line) => total + amountOfLine(line), 0);

const ownChanges: Changes<CartState> = {
  [types.CUSTOMER_ID_UPDATED]: (_, { payload }: Sent<'setCustomerIdUpdated'>) => ({
    isCustomerIdUpdated: payload,
  }),
  [types.HIDE_ADD_TO_CART_TOAST]: () => ({ isItemAdded: false }),

  // Optional details get a default, so nothing of a product that waited before shows through.
  [types.FLAG_NON_LOCALIZED_ADD_TO_CART]: (
    _,
    { payload }: Sent<'setFlagNonLocalizedAddCartAction'>,
  ) => ({
    addCartItemId: payload.itemId,
    addCartItemPrice: payload.itemPrice,
    addCartFlag: payload.setFlag,
    addCartCustomizable: payload.customizable ?? false,
    addCartSectionName: payload.sectionName ?? '',
    addCartImageUri: payload.imageURIValue ?? '',
    addCartNoImageUri: payload.noImage ?? '',
    addCartItemName: payload.itemName ?? '',
    addCartItemCategory: payload.catergoryName ?? '',
    addCartLinkAction: payload.linkAction ?? '',
    addCartItemPriceWithoutTax: payload.priceWithoutTaxValue ?? '',
  }),
  [types.RESET_FLAG_NON_LOCALIZED_ADD_TO_CART]: () => noWaitingProduct,

  // Keeps one entry a line, the latest. With A: 2 and B: 1 waiting, asking for A: 3 leaves B: 1
  // and A: 3.
  [types.ADD_ITEM_QUANTITY]: ({ addItemQuantity = [] }, { payload }: Sent<'addItemsQuantity'>) => ({
    addItemQuantity: [
      ...addItemQuantity.filter((entry) => entry.basketLineItemId !== payload.basketLineItemId),
      payload,
    ],
  }),
  [types.RESET_ITEM_QUANTITY]: () => ({ addItemQuantity: [] }),
  [types.UNAVAILABLE_MODIFIERS]: (_, { payload }: Sent<'storeUnavaliableModifiers'>) => ({
    unavailableModifiersData: payload,
  }),

  [types.SHOW_INDULGENT_ADDONS]: () => ({ isShowIndulgentAddOns: true }),
  [types.HIDE_INDULGENT_ADDONS]: () => ({ isShowIndulgentAddOns: false }),
  [types.SHOW_HIDE_ADD_LUMEN_MODAL]: (_, action: Sent<'setShowAddLumenModal'>) => ({
    isUserSuppressedAddLumenModal: action.isUserSuppressedAddLumenModal ?? false,
  }),

  [types.LEFT_LINES_CHANGED]: ({ cartData }, { foodLines }: Sent<'setLeftLines'>) => {
    const { foodLines: before = [], total = 0, subtotal = 0 } = cartData;
    // Lowers both sums by the worth of what was taken away, without asking the back end. If the
    // lines go from 30 to 18, `less` is 12: a total of 33 becomes 21 and a subtotal of 30 becomes
    // 18.
    const less = totalOf(before) - totalOf(foodLines);
    return {
      cartData: { ...cartData, foodLines, total: total - less, subtotal: subtotal - less },
    };
  },
  // Without an earlier agreement, the basket as it stands is the starting point.
  [types.BASKET_AGREED]: ({ cartData, agreed = cartData }, { toPay }: Sent<'agreeToBasket'>) => ({
    agreed: agreeTo(cartData, agreed, toPay),
  }),
  // Keeps the lowest price shown so far. After 20, showing 25 leaves 20 and showing 18 gives 18;
  // with none yet, Infinity lets the first price through.
  [types.PRICE_SHOWN]: (
    { cartData, agreed = cartData as Agreed },
    { toPay }: Sent<'priceShown'>,
  ) => ({
    agreed: { ...agreed, toPay: Math.min(toPay, agreed.toPay ?? Infinity) },
  }),
  // A tip changes the amount to pay, so the lowest price is forgotten and the next PRICE_SHOWN
  // starts afresh.
  [types.TIP_CHOSEN]: ({ cartData, agreed = cartData }) => ({
    agreed: { ...agreed, toPay: undefined },
  }),
  // News of the same kind replaces the last and leaves `leftOutBefore` alone; news of the other
  // kind moves the last one there. Dishes followed by codes keep both, and further codes replace
  // just the codes.
  [types.REORDER_LEFT_OUT]: (
    { leftOut: last, leftOutBefore },
    { leftOut }: Sent<'setLeftOut'>,
  ) => ({
    leftOut,
    leftOutBefore: Boolean(last?.areCodes) === Boolean(leftOut.areCodes) ? leftOutBefore : last,
  }),
  // A time of 0 is kept, because `??` falls back to the present only for null or undefined.
  [types.QR_CODE_SCAN_TIME]: (_, { time }: Sent<'qrCodeScanTimeAction'>) => ({
    qrCodeScanTime: time ?? DayJsUtil.nowInEpoch(),
  }),
  [types.UPDATE_BASKET_FLAG]: (_, { isBasketFlag }: Sent<'updateBasketFlag'>) => ({ isBasketFlag }),
  [types.UPDATE_CART_ADDRESS_FLAG]: (_, { payload }: Sent<'updateCartAddressFlag'>) => payload,

  [types.SET_CHECKED_IN]: ({ checkinOrders }, { payload }: CheckIn) =>
    payload?.orderId
      ? { checkinOrders: { ...checkinOrders, [payload.orderId]: Boolean(payload.checkedIn) } }
      : {},
  // Returns no change when the order has no mark, and otherwise builds a new record without it, so
  // the old state is not altered.
  [types.UNSET_CHECKED_IN]: ({ checkinOrders }, { payload }: CheckIn) => {
    const { [payload?.orderId ?? '']: mark, ...others } = checkinOrders;
    return mark === undefined ? {} : { checkinOrders: others };
  },

  [types.RESET_CART_DATA]: () => ({
    isCouponApplied: false,
    isCouponRemoved: false,
    isCouponLoading: false,
    itemRemove: false,
    isQuantityUpdated: false,
  }),
  // Unlike CART_RESET, this keeps the time of the table scan.
  [types.RESET_CART_REDUCER]: (state) => ({
    ...cleared(state),
    qrCodeScanTime: state.qrCodeScanTime,
  }),
  [types.CART_RESET]: cleared,
  [authActionTypes.MEMBER_SESSION_ENDED]: (
    { cartData, codesLeft, leftOut, leftOutBefore },
    { value }: ReturnType<typeof memberSessionEnded>,
  ) => {
    // Must read the basket before its discount lines are emptied below. If there is nothing to
    // seal, codes that were left earlier stay. Of the customer, just the id remains in the basket.
    const codes = sealCodes(cartData);
    return {
      cartData: {
        ...cartData,
        customer: cartData.customer && { id: cartData.customer.id },
        ...{ deliveryAddress: null, discountLines: [], paymentDiscountLines: [] },
      },
      leftBy: value,
      codesLeft: codes ? { by: value, codes } : codesLeft,
      // Codes name the member's gift cards.
      leftOut: [leftOut, leftOutBefore].find((told) => told && !told.areCodes),
      leftOutBefore: undefined,
    };
  },
  // Somebody else goes on with a cart that a guest has made their own.
  [types.FETCH_CUSTOMER_DETAILS_SUCCESS]: (
    { codesLeft },
    { response }: ReturnType<typeof getCustomerInfoSuccess>,
  ) => (codesLeft && codesLeft.by !== response.customer?.basic?.id ? { codesLeft: undefined } : {}),
  // The basket stays: after a session that ended by itself, the customer goes on with it as a guest.
  [types.RESET_CUSTOMER_INFO]: () => ({
    ...noAddressChoices,
    applicableCoupons: [],
    allPrivateCoupons: [],
    employeeDiscountCode: '',
  }),
};

/**
 * For an action type found in two maps, the later map's handler replaces the earlier one; the two
 * do not both run.
 */
const reduce = reducerFrom(initialState, {
  ...basketChanges,
  ...couponChanges,
  ...pointChanges,
  ...ownChanges,
});

/** A customer who changes the basket that a member has left makes it their own. */
const takesOver: string[] = [
  types.ADD_ITEM_TO_CART_SUCCESS,
  types.UPDATE_ITEM_QUANTITY_SUCCESS,
  types.REMOVE_LINE_ITEM_SUCCESS,
  types.REMOVE_All_ITEM_SUCCESS,
  types.STORE_SCHEDULE_DATA,
];

/**
 * These change `cartData` on the device, without an answer from the back end, so they must not
 * renew `answeredAt`.
 */
const noAnswers: string[] = [authActionTypes.MEMBER_SESSION_ENDED, types.LEFT_LINES_CHANGED];

/**
 * Basket details count as an answer to a change only when the action is marked `isNew`, so a plain
 * read leaves the time alone.
 */
const isAnswer = (action: { type: string; isNew?: boolean }) =>
  action.type === types.BASKET_DETAILS_SUCCESS ? action.isNew : !noAnswers.includes(action.type);

export const cartReducer: typeof reduce = (state, action) => {
  const reduced = reduce(state, action);
  // Relies on `reduce` handing back the same object when nothing has changed.
  if (reduced === state) return state;
  const { cartData } = reduced;
  const isChanged = cartData !== state?.cartData;
  // Wording is redone just for a basket that was replaced. The former basket is passed along for
  // reads and withheld otherwise.
  const next = isChanged
    ? { ...reduced, cartData: inKnownWords(cartData, isRead(action) ? state?.cartData : undefined) }
    : reduced;
  const isAnswered = cartData.id && isChanged && isAnswer(action);
  // The order matters: `agreed` is written last, so even a value set by a handler above passes
  // through `agreedAfter`. That call sees `next`, in which `leftBy` has not been dropped yet.
  return {
    ...next,
    ...(next.leftBy && takesOver.includes(action.type) && { leftBy: undefined }),
    ...(isAnswered && { answeredAt: Date.now() }),
    agreed: agreedAfter(state, action, next),
  };
};
