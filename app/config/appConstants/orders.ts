import { sharedConstants } from '@/config/sharedConstants';

/** The order is on its way. */
export const processingArrayStatus: readonly string[] = [
  'staged',
  'accepted',
  'sent-to-pos-completed',
  'checkedIn',
  'checkedIn-cooking',
  'checkedIn-prepared',
  'checkedIn-closed',
  'checkedIn-abandoned',
  'checkedIn-expired',
];

/** The order was cancelled, refunded, or never reached the store. */
export const cancelledArrayStatus: readonly string[] = [
  'refund-pending',
  'payment-failed',
  'sent-to-pos-failed',
  'cancelled',
  'refund-initiated',
  'pos-validation-failed',
  'refund-failed',
  'payment-pending',
  'refund-success',
  'staged-validation-failed',
  'basket-validation-failed',
];

// ---- Guest orders, kept on the device
export const GUEST_ORDER_EXPIRATION_MINUTES = 1440;
export const EXCLUDED_GUEST_ORDER_TYPES: ReadonlySet<string> = new Set([
  sharedConstants.pickup,
  sharedConstants.dineIn,
]);
export const ALL_ORDERS = 'all';
/** The action type `POST_ORDER_ACCEPTED_SUCCESS`: opens tracking for an order already known. */
export const SET_ORDER_ACTION = 'POST_ORDER_ACCEPTED_SUCCESS' as const;

// ---- Order types: services of the back end, keys of the CMS, names for analytics
export const DISPOSITIONS = { Delivery: 'delivery', Pickup: 'pickup', DineIn: 'dine-in' } as const;
export const dispositionTypeEvent = 'event';
export const CHOOSE_DISPOSITIONS: Readonly<Record<string, string | undefined>> = {
  pickup: 'Pick up',
  delivery: 'Delivery',
  dineIn: 'Dine in',
  event: 'Festive',
  'dine-in': 'Dine in',
};

// ---- Delivery
/** The courier partner. */
export const UBER_DIRECT = 'uberdirect';
/** The kind of till that allows check-in for pickup. */
export const LSRORN = 'lsrorn';
export const DELIVERY_TRACKING = 'deliverytracking';
export const HAND_IT_TO_ME = 'handittome';

// ---- Codes
/** The scheduled time has passed. Test it before `storeClosedErrorCode`, which holds it too. */
export const orderTimePassedErrorCode = 'BSDE008';
/** Reasons for which the TrueMoney wallet refuses a one-time code or a payment. */
export const tmwOtpPaymentErrorCode = {
  invalidOTP: 'OSBR079',
  invalidAccount: 'OSBR074',
  lowBalance: 'OSBR096',
  maxAttempt: 'OSBR080',
  authFailure: 'OSBR113',
  errorInCommitTransaction: 'OSBR102',
} as const;

/** Reason of a cancellation. */
export const Default = 'default';
export const ORDER_NAME = 'pickup Order';
