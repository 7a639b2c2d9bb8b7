import type {
  BasketLine,
  BasketValidation,
  ChargeLine,
  DiscountLine,
  PaymentDiscountLine,
  RequestedDateTime,
} from './basket';
import type { DeliveryAddress } from './place';
import type { Coordinates, KeyValue } from './shared';
import type { OperatingHours } from './store';

/* Money is an integer in minor units; times are epoch seconds. */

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

export interface Order {
  id: string;
  status: string;
  statusUpdatedDate?: number;
  service: string;
  referenceNumber?: string;
  posOrderId?: string;
  orderTrackingNo?: string;
  orderingDateTime: number;
  requestedDateTime: RequestedDateTime;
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
  };
  store?: OrderStore;
  deliveryAddress?: DeliveryAddress;
  deliveryDetails?: DeliveryDetails;
  deliveryPartner?: DeliveryDetails;
  otu?: string;
  mfrStatus?: string;
  collectionPoint?: { name: string; carNumber?: string; bayNumber?: string };
  instruction?: string;
  customProperties?: KeyValue[];
  tenders?: { type: string; amount: number }[];
  paymentReferences?: {
    paymentType: string;
    transactionId?: string;
    lastFour?: string;
    paymentInstrumentType?: string;
  }[];
  refundReferences?: { refundType: string; refundStatus: string }[];
  foodLines: BasketLine[];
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
  driverTippingChargeOption?: unknown[];
  isOrderWithoutPayment?: boolean;
  isWicodeFinaliseFailed?: boolean;
}

/** The answer to creating or validating an order. */
export interface OrderReply {
  order: Order;
  basketValidationResult: Pick<BasketValidation, 'overAll'>;
}
