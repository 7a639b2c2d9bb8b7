import type { MenuItem } from './menu';
import type { DeliveryAddress } from './place';
import type { KeyValue, LocalisedText } from './shared';
import type { CollectionPoint } from './store';

/* Money is an integer in minor units; times are epoch seconds. */

export interface RequestedDateTime {
  isForNow: boolean;
  /** For as soon as possible 0, or an estimate, which counts for nothing. */
  futureDateTime: number;
}

export interface BasketModifier {
  id: string;
  name?: string;
  dname?: LocalisedText[];
  quantity?: number;
  unitPrice?: number;
  /** False for a default that the customer took out. */
  isAdded?: boolean;
  /** The customer chose it; it isn't part of the product as sold. */
  custom?: boolean;
  customProperties?: KeyValue[];
  modGrps?: BasketModifierGroup[];
}

export interface BasketModifierGroup {
  id: string;
  name?: string;
  modifiers: BasketModifier[];
}

/** The product of a basket line. */
export interface BasketItem {
  id: string;
  /** The charity line and the carry-bag line are recognised by it. */
  name: string;
  displayName?: string;
  dname?: LocalisedText[];
  shortDescription?: LocalisedText[];
  /**
   * Price without tax. Where a country shows prices before tax, the item has it, or its line `taxAmount`: else
   * each dish seems to have become dearer.
   */
  unitPrice?: number;
  /** The price before choices; 0 for a product that a promotion gives away. */
  basePrice?: number;
  quantity?: number;
  modGrps?: BasketModifierGroup[];
  customizable?: boolean;
  custom?: boolean;
  customProperties?: KeyValue[];
  isProductPromo?: boolean;
  isPaperBag?: boolean;
  categoryId?: string;
  categoryName?: string;
  /** For an add-on: the product that it was added to. */
  parentId?: string;
  recommendationType?: string;
  isRestrictedAddon?: boolean;
  isHidden?: boolean;
  imageName?: LocalisedText[];
  couponCode?: string;
  utensilType?: string;
  utensilPosId?: string;
  isUtensilsAvailable?: boolean;
  content?: { allergenList?: unknown[]; image?: { mainImage?: string } };
}

export interface BasketLine {
  id: string;
  quantity: number;
  /** Price of one unit with tax. */
  unitPrice: number;
  /** Tax of the whole line. */
  taxAmount?: number;
  taxComponents?: { taxType: string }[];
  amount?: number;
  basePrice?: number;
  discountComponents?: { promoCode?: string; couponCode?: string; isDiscounteditem?: boolean }[];
  item: BasketItem;
}

export interface DiscountLine {
  /** Missing where it is applied. */
  status?: { name: 'Applied' | 'Invalidated' };
  title?: LocalisedText[];
  couponCode?: string;
  promoCode?: string;
  paymentDiscountCode?: string;
  amount?: number;
  endDateTime?: number;
  promoConditionStatus?: {
    name: string;
    conditionCode?: string;
    isValidCondition: boolean;
    displayMessage?: LocalisedText[];
  }[];
  basicErrors?: { message: string }[];
  itemPromo?: { itemId: string; min: number; max: number }[];
  promoAction?: { actionName: string };
}

export interface PaymentDiscountLine {
  type: 'GIFTCARD' | 'VOUCHER' | 'point-ponta';
  paymentDiscountCode: string;
  amount: number;
  remainingBalance?: number;
  /** Missing where it is applied. */
  status?: { name: string };
}

export interface ChargeLine {
  chargeType: string;
  amount: number;
}

interface ValidationPart {
  status?: boolean;
  message?: string;
  validationStatus?: { status: boolean; message: string };
}

export interface BasketValidation {
  overAll: { status: boolean; message: string };
  fulfillment?: ValidationPart;
  orderAmount?: ValidationPart;
  items?: ValidationPart & { excludedItems?: { id: string }[] };
}

/** The basket as the back end holds it. */
export interface Basket {
  id: string;
  createdOn?: string | number;
  /** The order type. */
  service: string;
  channel: string;
  /** Name of the menu that the basket orders from. */
  catalog?: string;
  store: { storeId: string; name?: string; isOneClickEnabled?: boolean };
  requestedDateTime: RequestedDateTime;
  /** Whose basket it is. Without it nobody can order what they chose before they signed in. */
  customer?: { id: string; firstName?: string; lastName?: string; couponCodes?: string[] };
  deliveryAddress?: DeliveryAddress | null;
  deliveryPartners?: string;
  foodLines: BasketLine[];
  discountLines?: DiscountLine[];
  paymentDiscountLines?: PaymentDiscountLine[];
  subtotal: number;
  taxTotal: number;
  inclusiveTaxTotal?: number;
  discountTotal?: number;
  paymentDiscountTotal?: number;
  additionalChargeTotal?: number;
  bottleDepositChargeTotal?: number;
  total: number;
  additionalChargeLines?: ChargeLine[];
  taxLines?: {
    typeOfTax: string;
    taxPercentage: number;
    amount: number;
    itemAmountOnTaxApplied?: number;
  }[];
  addlumenTotal?: number;
  addLumenDetails?: { name: string; value: number }[];
  /** The checkout asks where to collect the order, or whether to leave it at the door. */
  displayFlag?: boolean;
  paymentGateway?: string;
  /**
   * The ways of paying: words from `config/sharedConstants/paymentWords`, or in India the names
   * that customers read. Where a country uses this list and it is missing, nobody can pay.
   */
  allowedTenders?: string[];
  recommendedItems?: MenuItem[];
  availableCollectionPoints?: CollectionPoint[];
  /** The add-ons that went with the line removed last. */
  removedAddOnItems?: {
    itemId: string;
    itemName: string;
    price: number;
    quantity: number;
    itemVariant?: string[][];
    coupon?: string[];
    discount?: number;
  }[];
  /** Each answer to a validation has it. */
  validationResult?: BasketValidation;
  /** Set when the basket could not be moved to another store or time as asked: the reason. */
  errorCode?: string;
  errors?: (BasketError | string)[];
}

export interface BasketError {
  code?: string;
  errorCode?: string;
  message?: string;
}

/** What the back end answers instead of a basket. */
export interface BasketRefusal {
  errorCode?: string;
  message?: string;
  errors?: BasketError[];
}

interface LineWish {
  quantity: number;
  /** Set by the product's page alone. No price is sent: the service knows it. */
  name?: string;
  categoryName?: string;
  unitPrice?: number;
  modGrps?: readonly unknown[];
  categoryId?: string;
  parentId?: string;
  isRestrictedAddon?: boolean;
  recommendationType?: string;
  ruleName?: string;
  isProductPromo?: boolean;
  couponCode?: string;
}

/** A line to add, or the new make-up of one. `Id` is the product's. */
export type LineRequest = LineWish & { Id: string };

/** A line to add. A product's page, past orders and utensils write `id`, all others `Id`. */
export type AddedLine = LineRequest | (LineWish & { id: string });

export interface LineQuantity {
  quantity: number;
  isBundle?: boolean;
}

/** What makes a basket. */
export interface NewBasket {
  storeId: string;
  /** The order type. */
  service: string;
  channel: 'app';
  requestedDateTime: RequestedDateTime;
  customerId: string;
  /** Null unless it is a delivery. */
  deliveryAddress: Partial<DeliveryAddress> | null;
  /** Name of the menu that it orders from. */
  catalog: string;
  lang: string;
  source: 'android' | 'ios';
  /** The code on a table was scanned, at this time. */
  qrOrder?: { isQROrder: boolean; qrScannedTime: number };
}

/** The store, order type and time that a basket moves to. */
export interface BasketMove {
  storeID: string;
  service: string;
  /** An empty record unless it is a delivery. */
  deliveryAddress: object;
  requestedDateTime: RequestedDateTime;
}
