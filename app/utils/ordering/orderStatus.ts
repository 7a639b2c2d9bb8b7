import { sharedConstants as words } from '@/config/sharedConstants';
import type { Order } from '@/records/order';

/* What the status words mean. The back end is not strict about capitals, so neither are these. */

type Status = string | null | undefined;

const byMeaning = {
  unpaid: ['staged'],
  /** Money has been or may have been taken, and the store has not answered yet. */
  beingPlaced: ['accepted', 'payment-pending'],
  underWay: [
    ...['ready-for-pos-injection', 'sent-to-pos-completed', 'created'],
    ...['assigned', 'picked-up', 'out for delivery', 'arrived'],
    ...['checkedin', 'checkedin-cooking', 'checkedin-prepared'],
    ...['checkedin-remake', 'checkedin-not_collected'],
  ],
  handedOver: [
    ...['checkedin-closed', 'checkedin-abandoned', 'checkedin-expired'],
    ...['delivered', 'dasher_dropped_off', 'driver_dropped_off'],
  ],
  refusedByTill: ['sent-to-pos-failed'],
  failed: [
    ...['payment-failed', 'basket-validation-failed'],
    ...['staged-validation-failed', 'pos-validation-failed'],
  ],
  /** A refund counts from its beginning: the food is not made any more. */
  calledOff: [
    ...['cancelled', 'canceled', 'cancel', 'delivery_cancelled', 'expired'],
    ...['refund-pending', 'refund-initiated', 'refund-progress', 'refund-success', 'refund-failed'],
  ],
};

type Meaning = keyof typeof byMeaning;

const meanings = new Map(
  Object.entries(byMeaning).flatMap(([meaning, listed]) =>
    listed.map((word) => [word, meaning as Meaning] as const),
  ),
);

/** What a failure has in its name where a service has words of its own. */
const FAILURE = /fail|error|declin|reject|refus|denied|abort|void|cancel|expire|^refund/;
/**
 * A rider's word begins with the rider, and their failure is none of the order: after "rider-declined" another
 * one comes. But "cancelled-no-rider" is the order's own.
 */
const RIDER = /^(rider|driver|dasher|courier)/;
/** What a word has that speaks of the payment: "awaiting-payment". */
const PAYMENT = /payment|unpaid|^pending$/;

/**
 * The word to compare with, in lower case; empty as long as none is known. Of a payment whose word is not
 * listed nobody can say how it has ended, unless it has failed.
 */
export function statusWord(status: Status): string {
  const word = status?.toLowerCase() ?? '';
  const isOpenPayment = PAYMENT.test(word) && !meanings.has(word) && !FAILURE.test(word);
  return isOpenPayment ? 'payment-pending' : word;
}

/** A word that is not listed means that the order is under way, unless it speaks of a failure of the order. */
function meaningOf(status: Status): Meaning | undefined {
  const word = statusWord(status);
  if (!word || meanings.has(word)) return meanings.get(word);
  return FAILURE.test(word) && !RIDER.test(word) ? 'failed' : 'underWay';
}

function means(status: Status, ...wanted: Meaning[]): boolean {
  const meaning = meaningOf(status);
  return meaning !== undefined && wanted.includes(meaning);
}

/** A rider's word, for the same rules. Only listed ones count: "declined" is said of the rider here. */
export const riderWord = (status: Status): Status =>
  meanings.has(statusWord(status)) ? status : undefined;

export const isCheckedIn = (status: Status): boolean => statusWord(status).startsWith('checkedin');

export const isUnpaid = (status: Status): boolean => means(status, 'unpaid');

/** The order stands: it must not be paid again. Some countries count one that the till refused. */
export const wentThrough = (status: Status, completeOrderOnPosFail = false): boolean =>
  means(status, 'underWay', 'handedOver') ||
  (completeOrderOnPosFail && means(status, 'refusedByTill'));

/** Whether it was placed at all, as far as its status tells: an order that is refunded was, too. */
export const wasPlaced = (status: Status): boolean =>
  wentThrough(status) || statusWord(status).startsWith('refund');

/** The order has failed or was cancelled. The same countries do not count a till's refusal here. */
export const cameToNothing = (status: Status, completeOrderOnPosFail = false): boolean =>
  means(status, 'failed', 'calledOff') ||
  (!completeOrderOnPosFail && means(status, 'refusedByTill'));

/** Nothing was paid, so there is nothing to refund. */
export const hasPaymentFailed = (status: Status): boolean =>
  means(status, 'failed') && statusWord(status).includes('payment');

/** It takes no payment any more. */
export const isCalledOff = (status: Status): boolean => means(status, 'calledOff');

export const isBeingPlaced = (status: Status): boolean => means(status, 'beingPlaced');

/** It is taken for an order that stands, but only because nobody has listed its word: it may still fail. */
export const isGuess = (status: Status): boolean =>
  means(status, 'underWay') && !meanings.has(statusWord(status));

/** It may not be paid again: it stands, or may still come to stand. */
export const mayStand = (order: Partial<Order>, completeOrderOnPosFail = false): boolean =>
  !order.isWicodeFinaliseFailed &&
  (isBeingPlaced(order.status) || wentThrough(order.status, completeOrderOnPosFail));

/** Nothing more happens to the order, by the status of the till or of the rider. */
export const isOver = (status: Status): boolean =>
  means(status, 'handedOver') || cameToNothing(status);

/** Whether the order stands, or plainly does not: there is nothing more to wait for after a payment. */
export const isSettled = ({ status, isWicodeFinaliseFailed }: Partial<Order>): boolean =>
  wentThrough(status) || cameToNothing(status) || Boolean(isWicodeFinaliseFailed);

export const isCancellable = (status: Status): boolean =>
  [words.staged, words.accepted, words.posCompleted].some((word) => word === statusWord(status));

export const isRefundedSucessStatus = (order?: Partial<Order>): boolean =>
  statusWord(order?.status) === words.refundSuccess;

export const isRefusedByTill = (status: Status): boolean => means(status, 'refusedByTill');

/** The kitchen's signal. Some answers carry it on an order inside them. */
export const isFoodReady = (record?: Partial<Order> & { order?: Partial<Order> }): boolean =>
  (record?.mfrStatus ?? record?.order?.mfrStatus)?.toLowerCase() === 'success';
