import type { Basket, BasketRefusal } from '@/records/basket';
import type { OSCouponDataModel } from '@/records/coupon';
import type { HoldsChanges } from '@/store/lateReads';

import type { Agreed } from '../agreed';

/** A quantity that the customer has asked for; without one, the basket's own counts again. */
export interface QuantityEntry {
  basketLineItemId: string;
  /** Of the item. */
  id?: string;
  unitPrice?: number;
  quantity?: number;
}

export interface UnavailableModifiers {
  unAvailableModifiers?: unknown;
  errMessage?: string;
}

export interface LeftOut {
  basketId: string;
  names: string[];
  /** Not dishes, but deals, vouchers and gift cards. */
  areCodes?: boolean;
}

/** What the customer chose on the form of the delivery address. */
export interface AddressChoices {
  isSaveAddressChecked: boolean | null;
  addressNickName: string;
  isAddressNickNameGenerated: boolean;
}

export interface CartState extends AddressChoices, HoldsChanges {
  /** The basket as the back end last sent it. Without an `id` there is none. */
  cartData: Partial<Basket>;
  /** None while there is no food. */
  agreed?: Agreed;
  /** When a change was last answered with the basket, in milliseconds. */
  answeredAt?: number;
  cartDataError: BasketRefusal | null;
  isApplyPointPaymentLoading?: boolean;
  isRemovePointPaymentLoading?: boolean;
  isBasketAdded: boolean;
  isBasketLoading: boolean;
  isBasketDetailsLoading: boolean;
  isValidateBasketLoading: boolean;
  /** The chosen store and order type are to follow the basket that has just come. */
  shouldUpdateStoreWithCartData: boolean;
  /** A move was sent, and no basket has come back since. */
  isCartDirty: boolean;
  /** The products that the basket's store or order type doesn't offer. */
  validateDisposition?: { id: string }[];
  isCustomerIdUpdated: boolean;
  /** The last request to give the basket to its new owner has failed: nothing waits for it any more. */
  hasOwnerChangeFailed?: boolean;
  isBasketFlag: boolean;
  /**
   * The member whose session ended over this basket. A guest goes on with the food; somebody else who
   * signs in does not find it.
   */
  leftBy?: string;
  /**
   * That member's deals, vouchers and gift cards, enciphered. They go back into the cart when the same
   * member signs in again, whoever has changed it meanwhile. Nobody else gets them.
   */
  codesLeft?: { by: string; codes: string };

  /** The product being added. */
  currentItemId: string | null;
  isItemAdded: boolean;
  /** True for a moment after a line was edited. */
  isItemUpdated: boolean;
  isQuantityUpdated: boolean;
  isRemoveItemLoading: boolean;
  itemRemove: boolean;
  /** Quantities that were asked for and not answered yet, one entry a line. They are not stored. */
  addItemQuantity?: QuantityEntry[];
  unavailableModifiersData?: UnavailableModifiers;
  itemIndex: number;

  applicableCoupons: OSCouponDataModel[];
  allPrivateCoupons: (OSCouponDataModel & { isGivenAway?: boolean })[];
  hiddenCouponDetails: OSCouponDataModel[];
  couponError: BasketRefusal;
  isCouponApplied: boolean;
  isCouponRemoved: boolean;
  isCouponLoading: boolean;
  isRemoveCouponsLoading: boolean;
  getCouponLoading: boolean;
  /** The list is empty because it did not come. */
  hasCouponListFailed: boolean;
  isHiddenCouponDisposition?: unknown;
  couponCopyStatus: boolean;
  redeemCouponCopyStatus: boolean;
  /** Codes that wait to be applied. */
  discountCode: string;
  employeeDiscountCode: string;
  showPromos: boolean;

  /** A product waits for a store and an order type. */
  addCartFlag: boolean;
  addCartItemId: string;
  addCartItemPrice: number | '';
  addCartItemPriceWithoutTax: number | '';
  addCartCustomizable: boolean;
  addCartSectionName: string;
  addCartImageUri: string;
  addCartNoImageUri: string;
  addCartItemName: string;
  addCartItemCategory: string;
  addCartLinkAction: string;

  /** The dishes of a past order that could not be repeated in this basket, or codes that it lost. */
  leftOut?: LeftOut;
  /** Codes do not push out the names of missing dishes, nor the other way round. */
  leftOutBefore?: LeftOut;

  isShowIndulgentAddOns: boolean;
  isUserSuppressedAddLumenModal: boolean;
  /** When a table's code was scanned; 0 for never. */
  qrCodeScanTime: number;
  /** By order id: whether the customer has checked in for it. */
  checkinOrders: Record<string, boolean>;
}

declare module '@/store/types' {
  interface RootState {
    cartReducer: CartState;
  }
}

export const noWaitingProduct = {
  addCartFlag: false,
  addCartItemId: '',
  addCartItemPrice: '',
  addCartItemPriceWithoutTax: '',
  addCartCustomizable: false,
  addCartSectionName: '',
  addCartImageUri: '',
  addCartNoImageUri: '',
  addCartItemName: '',
  addCartItemCategory: '',
  addCartLinkAction: '',
} as const;

export const noAddressChoices: AddressChoices = {
  isSaveAddressChecked: null,
  addressNickName: '',
  isAddressNickNameGenerated: false,
};

export const initialState: CartState = {
  cartData: {},
  cartDataError: null,
  isBasketAdded: false,
  isBasketLoading: false,
  isBasketDetailsLoading: false,
  isValidateBasketLoading: false,
  shouldUpdateStoreWithCartData: false,
  isCartDirty: false,
  isCustomerIdUpdated: true,
  isBasketFlag: false,

  currentItemId: null,
  isItemAdded: false,
  isItemUpdated: false,
  isQuantityUpdated: false,
  isRemoveItemLoading: false,
  itemRemove: false,
  addItemQuantity: [],
  itemIndex: 0,

  applicableCoupons: [],
  allPrivateCoupons: [],
  hiddenCouponDetails: [],
  couponError: {},
  isCouponApplied: false,
  isCouponRemoved: false,
  isCouponLoading: false,
  isRemoveCouponsLoading: false,
  getCouponLoading: false,
  hasCouponListFailed: false,
  couponCopyStatus: false,
  redeemCouponCopyStatus: false,
  discountCode: '',
  employeeDiscountCode: '',
  showPromos: false,

  ...noWaitingProduct,
  addCartItemPrice: 0,
  addCartItemPriceWithoutTax: 0,

  ...noAddressChoices,
  isShowIndulgentAddOns: false,
  isUserSuppressedAddLumenModal: false,
  qrCodeScanTime: 0,
  checkinOrders: {},
};
