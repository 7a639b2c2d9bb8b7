import { extendedOrderCompletedStatus, refundInitiated } from '@/config/appConstants/orders';
import { sharedConstants as words } from '@/config/sharedConstants';
import type { Order } from '@/records/order';

/* What the status words mean. The back end is not strict about capitals, so neither are these. */

type Status = string | null | undefined;

const isOneOf =
  (...listed: string[]) =>
  (status: Status): boolean =>
    listed.includes(status?.toLowerCase() ?? '');

export const isCheckedIn = (status: Status): boolean => /^checkedin/i.test(status ?? '');

const isPastAcceptance = isOneOf(
  words.posCompleted,
  words.readyForPosInjection,
  words.created,
  words.assigned,
  words.pickedUp,
  words.outForDelivery,
  words.arrived,
  words.delivered,
);

/** The order stands: it must not be paid again. Some countries count one that the till refused. */
export const wentThrough = (status: Status, completeOrderOnPosFail = false): boolean =>
  isPastAcceptance(status) ||
  isCheckedIn(status) ||
  (completeOrderOnPosFail && status === words.posFailed);

/** Money has been or may have been taken, and the store has not answered yet. */
export const isBeingPlaced = isOneOf(words.accepted, 'payment-pending');

/** It may not be paid again: it stands, or may still come to stand. */
export const mayStand = (order: Partial<Order>, completeOrderOnPosFail = false): boolean =>
  !order.isWicodeFinaliseFailed &&
  (isBeingPlaced(order.status) || wentThrough(order.status, completeOrderOnPosFail));

export const isCancelledOrRefunded = isOneOf(
  words.cancelled,
  refundInitiated,
  words.refundSuccess,
  words.refundFailed,
);

/** Nothing more happens to it, by the word of the till or of the rider. */
export const isOver = isOneOf(...extendedOrderCompletedStatus.map((word) => word.toLowerCase()));

/** There is nothing more to wait for on the progress page. */
export const hasPlacementEnded = ({ status, isWicodeFinaliseFailed }: Partial<Order>): boolean =>
  wentThrough(status, true) || status === words.paymentFailed || Boolean(isWicodeFinaliseFailed);

export const isCancellable = isOneOf(words.staged, words.accepted, words.posCompleted);

export const isRefundedSucessStatus = (order?: Partial<Order>): boolean =>
  isOneOf(words.refundSuccess)(order?.status);

/** The kitchen's signal. Some answers carry it on an order inside them. */
export const isFoodReady = (record?: Partial<Order> & { order?: Partial<Order> }): boolean =>
  isOneOf('success')(record?.mfrStatus ?? record?.order?.mfrStatus);
