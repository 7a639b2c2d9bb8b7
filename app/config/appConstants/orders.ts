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

/**
 * Nothing more happens to the order. The list mixes statuses of orders and of riders, so ask
 * `isOver` instead: `features/orders/rules/status` says what each word means.
 */
export const extendedOrderCompletedStatus: readonly string[] = [
  'checkedIn-closed',
  'checkedIn-abandoned',
  'checkedIn-expired',
  ...cancelledArrayStatus,
  'dasher_dropped_off',
  'driver_dropped_off',
  'delivery_cancelled',
  'cancel',
  'delivered',
];

export const orderStatus: readonly string[] = [
  'sent-to-pos-completed',
  'created',
  'accepted',
  'pending',
  'assigned',
  'picked-up',
  'out for delivery',
  'arrived',
  'delivered',
];

export const refundInitiated = 'refund-initiated';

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
/** From the CMS key to the service. A key that is not here is the service itself. */
export const dispositionServices: Readonly<Record<string, string | undefined>> = {
  pickup: 'pickup',
  delivery: 'delivery',
  festive_ordering: 'event',
};
export const dispositionTypeEvent = 'event';
export const dispositionTypeEventKey = 'festive_ordering';
export const dispositionTypeDineInKey = 'dine-in';
export const CHOOSE_DISPOSITIONS: Readonly<Record<string, string | undefined>> = {
  pickup: 'Pick up',
  delivery: 'Delivery',
  dineIn: 'Dine in',
  event: 'Festive',
  'dine-in': 'Dine in',
};
export const CHRISTMAS_ORDERING_DISPOSITION = 'festive_ordering';

// ---- Delivery
/** The courier partner. */
export const UBER_DIRECT = 'uberdirect';
/** The kind of till that allows check-in for pickup. */
export const LSRORN = 'lsrorn';
export const DELIVERY_TRACKING = 'deliverytracking';
export const LEAVE_AT_DOOR = 'leave_at_door';
export const MEET_AT_DOOR = 'meet_at_door';
export const HAND_IT_TO_ME = 'handittome';
export const deliveryOption: readonly string[] = ['Leave at my door', 'Hand it to me'];

// ---- Codes
/** The scheduled time has passed. Test it before `storeClosedErrorCode`, which holds it too. */
export const orderTimePassedErrorCode = 'BSDE008';
export const tmwOtpPaymentErrorCode = {
  invalidOTP: 'OSBR079',
  invalidAccount: 'OSBR074',
  lowBalance: 'OSBR096',
  maxAttempt: 'OSBR080',
  authFailure: 'OSBR113',
  errorInCommitTransaction: 'OSBR102',
} as const;
export const FORBIDDEN_ERROR_CODE = 403;
export const SUCCESS = 200;
export const UI_ERROR_CODE = 'uiErrorCode';
export const VYN_ERROR_CODE = '(G';
export const linkProcessing = 'link-processing';

/** Reason of a cancellation. */
export const Default = 'default';
export const ORDER_NAME = 'pickup Order';
