import type {
  Basket,
  BasketLine,
  ChargeLine,
  DiscountLine,
  PaymentDiscountLine,
  RequestedDateTime,
} from './basket';
import type { DeliveryAddress } from './place';
import type { Coordinates, KeyValue, LocalisedText } from './shared';
import type { OperatingHours } from './store';

/* Money is an integer in minor units; times are epoch seconds. */

/** The store as the order records it: the order's pages don't load the store's own record. */
export interface OrderStore {
  storeId: string;
  id?: string;
  name?: string;
  phoneNumber?: string;
  address?: DeliveryAddress;
  location?: Coordinates;
  timeZoneIANA?: string;
  posType?: string;
  timings?: { operatingHours?: OperatingHours[]; storeTradingHours?: OperatingHours[] };
  paymentGateway?: string;
  paymentProvider?: string;
  merchantAccount?: string;
}

/** What the courier tells of a delivery; further keys are named by the tenant's tracking options. */
export interface DeliveryDetails {
  /** One of the words in the country's `deliveryOrderStatus`; any other leaves the order at "received". */
  riderStatus?: string;
  deliveryStatus?: string;
  estimatedDeliveryTime?: number;
  actualDeliveryTime?: number;
  partnerName?: string;
  /** The hand-over code. */
  otp?: string;
  riderLocation?: Coordinates;
  estimatedPickupTime?: number;
  actualPickupTime?: number;
  [tenantKey: string]: unknown;
}

export interface PaymentReference {
  paymentType: string;
  transactionId?: string;
  lastFour?: string;
  /** The card scheme, of a payment by "credit-card". */
  paymentInstrumentType?: string;
}

export interface TippingOption {
  /** "Not Now", "Other" or what the option is called. */
  name: string;
  /** An amount or a percentage, by the order's `driverTippingChargeType`; -1 for "Other". */
  value: number;
  /** The amount that a percentage comes to. */
  calculatedValue?: number;
  id?: string;
  /** The tip is offered. */
  isSelected?: boolean;
  /** The tip is chosen until the customer changes it. */
  isDefault?: boolean;
}

/** An order line, as order history and favourites return it. */
export interface OrderedItem {
  /** Id of the product. */
  id: string;
  mdmId?: string;
  name: string;
  dname?: LocalisedText[];
  longDescription?: LocalisedText[];
  imageName?: LocalisedText[];
  content?: object;
  quantity: number;
  /** The whole line, with tax. */
  amount?: number;
  /** One unit, before and with tax. */
  price?: number;
  priceWithTax?: number;
  availability?: { price?: number }[];
  /** The dish has choices. */
  isCustomized?: boolean;
  additionalProperties?: KeyValue[];
  customProperties?: { pricewithouttax?: string };
  modGroups?: { modifiers: { name?: string; customProperties?: { pricewithouttax?: string } }[] }[];
}

export interface Order {
  id: string;
  status: string;
  statusUpdatedDate?: number;
  service: string;
  /**
   * The number that the customer names at the store: this one, or `posOrderId` in the countries
   * whose `pickupTracking.orderRef` says so. Some pages don't load an order again after it was
   * placed.
   */
  referenceNumber?: string;
  posOrderId?: string;
  orderTrackingNo?: string;
  orderingDateTime: number;
  requestedDateTime: RequestedDateTime;
  /** When the food is ready, or arrives. Without it an order at a store is not followed on the home page. */
  fulfillmentDateTime?: number;
  orderDateTimeInEpoch?: number;
  /** `orderingDateTime` in the summaries that a customer's record holds. */
  orderedOn?: number;
  customer?: {
    id: string;
    firstName?: string;
    lastName?: string;
    email?: string;
    phoneNumber?: string;
    maskedPhoneNumber?: string;
  };
  store?: OrderStore;
  deliveryAddress?: DeliveryAddress;
  deliveryDetails?: DeliveryDetails;
  /** The same as `deliveryDetails`, under the name that some orders use. */
  deliveryPartner?: DeliveryDetails;
  /** The PIN that the courier asks for at the door. */
  deliveryPinDetails?: { isPinEnabled: boolean; pin?: string };
  /** The link by which a guest follows the order. */
  otu?: string;
  mfrStatus?: string;
  collectionPoint?: { name: string; carNumber?: string; bayNumber?: string };
  instruction?: string;
  /** The note for the rider. */
  checkInSummary?: string;
  /** The food is left at the door. */
  isContactless?: boolean;
  /** Who delivers. */
  deliveryPartners?: string;
  customProperties?: KeyValue[];
  tenders?: { type: string; amount: number }[];
  paymentReferences?: PaymentReference[];
  refundReferences?: { refundType: string; refundStatus: string }[];
  foodLines: BasketLine[];
  /** The lines, as the history tells them. */
  orderedItemDetails?: OrderedItem[];
  /** For a favourite order: the name that the member gave it, and its products. */
  name?: string;
  items?: OrderedItem[];
  taxLines?: Basket['taxLines'];
  addlumenTotal?: number;
  discountLines?: DiscountLine[];
  paymentDiscountLines?: PaymentDiscountLine[];
  additionalChargeLines?: ChargeLine[];
  total: number;
  subTotal?: number;
  discountTotal?: number;
  paymentDiscountTotal?: number;
  taxTotal?: number;
  inclusiveTaxTotal?: number;
  additionalChargeTotal?: number;
  bottleDepositChargeTotal?: number;
  driverTippingCharge?: number;
  driverTippingChargeType?: 'absolute' | 'percentage' | 'composite';
  driverTippingChargeOption?: TippingOption[];
  isOrderWithoutPayment?: boolean;
  isWicodeFinaliseFailed?: boolean;
}

/** The answer to creating or validating an order. */
export interface OrderReply {
  order: Order;
  /** An empty status is a refusal. */
  basketValidationResult: { overAll: { status: string; message?: string } };
}

/** What the customer chose at checkout: the body of a validation, or part of that of a creation. */
export interface OrderChoices {
  customer?: Order['customer'];
  tenders?: { type: string; amount: number; payload?: unknown }[];
  customProperties?: KeyValue[];
  eventCode?: string;
  instruction?: string;
  deliveryPartners?: string;
  isContactless?: boolean;
  checkInSummary?: string;
  deliveryOption?: string;
  addressLines?: string[];
  driverTippingCharge?: number;
  tableNumber?: string | number | null;
  collectionPoint?: { name?: string; carNumber?: string; bayNumber?: number };
  marketingPreferences?: string[];
}

export interface CreateOrderRequest extends OrderChoices {
  basketId: string;
}

export interface ValidateOrderRequest extends OrderChoices {
  /** The order's. */
  id: string;
  is3dsCardPayment?: boolean;
}
