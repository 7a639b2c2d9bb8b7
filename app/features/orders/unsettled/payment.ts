import { pause } from '@/auth/pause';
import type { AddedLine } from '@/records/basket';
import type { Order } from '@/records/order';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import { pageInFront } from '@/routes/navigation';
import { answerTo, type Outcome } from '@/store/answerTo';
import { setErrorCode, UNCLEAR_PAYMENT } from '@/store/errors';
import { READ_LAG_MS } from '@/store/lateReads';
import { isCharging, isPaying, type Payment } from '@/store/paying';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { dispatchPlain, sharedState, tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { getPostOrderAccepted } from '../actions/postOrder';
import { openOrderProgress } from '../pages';
import { cameToNothing, isBeingPlaced, isCalledOff, mayStand } from '@/utils/ordering/orderStatus';
import {
  forgetPayment,
  noteForNext,
  type OrderInPayment,
  ordersInPayment,
  ordersInPaymentOf,
} from './inPayment';

/* Whether what was begun to be paid on this phone has been paid. Whoever needs to know it asks here. */

export const countsTillRefusal = (): boolean =>
  tenantOption('componentOptions.app.checkout.completeOrderOnPosFail', false);

export const mustNotBePaid = (order: Order): boolean => mayStand(order, countsTillRefusal());

export const readOrder = (orderId: string): Promise<Outcome<Order, { isGone: boolean }>> =>
  answerTo(
    dispatchPlain,
    getPostOrderAccepted({
      tenantId: tenantOption('tenantId', ''),
      orderId,
      customerId: getCustomerIdFromToken(),
      isBackground: true,
    }),
  );

async function paymentFor({ orderId }: OrderInPayment): Promise<Payment> {
  const read = await readOrder(orderId);
  if (!read.ok) return read.response?.isGone ? { is: 'gone', orderId } : { is: 'unknown' };
  return { is: mustNotBePaid(read.response) ? 'made' : 'none', order: read.response };
}

/** Of all that several orders answer, the first in this list counts. */
const byWeight: Payment['is'][] = ['made', 'unknown', 'gone'];

const weightiest = (payments: Payment[]): Payment | undefined =>
  byWeight.flatMap((is) => payments.find((payment) => payment.is === is) ?? [])[0];

/**
 * Whether a basket has been paid for, or may have been: asked before it is changed or filled anew. While
 * money may be moving this is "unknown", because a bank's page may be open.
 */
export async function paymentOf(basketId?: string): Promise<Payment> {
  const orders = await ordersInPaymentOf(basketId);
  if (orders.length === 0) return { is: 'none' };
  if (isCharging()) return { is: 'unknown' };
  const payments = await Promise.all(orders.map(paymentFor));
  return weightiest(payments) ?? payments.at(-1) ?? { is: 'none' };
}

const basketInHand = () => sharedState().cartReducer?.cartData?.id;

/** The payments whose end the customer has not seen, whichever basket they were for. */
async function openPayments(): Promise<OrderInPayment[]> {
  const held = basketInHand();
  return (await ordersInPayment.read()).filter(
    ({ isSeen, basketId }) => !isSeen || basketId === held,
  );
}

/** Drops what can no longer be paid. */
async function tidy(
  { orderId, until = Infinity, order, more }: OrderInPayment,
  payment: Payment,
): Promise<Payment> {
  // Home tells of an order that the customer waits for, also that it has come to nothing.
  const hasEnded =
    payment.is === 'none' && isCalledOff(payment.order?.status) && !order && !more?.length;
  if (hasEnded || (payment.is !== 'made' && until < DayJsUtil.nowInEpoch()))
    await forgetPayment(orderId);
  return payment;
}

interface Look {
  /** What counts of all. */
  payment: Payment;
  /** How it stands with the basket in hand alone. */
  own: Payment;
  /** Of another basket's order it is not certain that it has not been paid: a second look tells. */
  isDoubtful: boolean;
}

/** How long a customer waits for an earlier order to be read, where somebody looks again later. */
const PATIENCE_MS = 3000;

const inTime = <Result>(answer: Promise<Result>): Promise<Result | undefined> =>
  Promise.race([answer, new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE_MS))]);

/** The reads under way, the latest of each order. */
const reads = new Map<string, Promise<Payment>>();

/**
 * Nobody asks a slow service twice at once: browsers even send such requests one after the other. Only a
 * press that pays needs an answer that is newer than itself.
 */
function readFor(kept: OrderInPayment, isSecond: boolean): Promise<Payment> {
  const { orderId } = kept;
  const begun = reads.get(orderId);
  if (begun && (isSecond || !isPaying())) return begun;
  const read: Promise<Payment> = paymentFor(kept)
    .then((payment) => tidy(kept, payment))
    .finally(() => reads.get(orderId) === read && reads.delete(orderId));
  reads.set(orderId, read);
  return read;
}

/**
 * Whether anything that was begun to be paid on this phone has been paid, unseen by the customer: asked
 * before money moves. An order that nobody can read any more is `gone` once, and then keeps nobody from
 * ordering; so is another basket's that cannot be read at a second look. Only the first look is short: an
 * order that is read slowly may have been paid.
 */
export async function lookAtPayments(
  isSecond = false,
  counts: (kept: OrderInPayment) => boolean = () => true,
): Promise<Look> {
  const held = basketInHand();
  const looks = await Promise.all(
    (await openPayments()).filter(counts).map(async (kept) => {
      const isOwn = kept.basketId === held;
      const read = readFor(kept, isSecond);
      const isLast = isSecond || isOwn || kept.isTold;
      const payment = (await (isLast ? read : inTime(read))) ?? ({ is: 'unknown' } as const);
      return { kept, payment, isOwn };
    }),
  );
  const known = looks.flatMap(({ kept, payment, isOwn }) => {
    const { orderId, isTold, isAwaited } = kept;
    const isKnown = payment.is === 'made' && isAwaited && isBeingPlaced(payment.order.status);
    if (isKnown && !isOwn) return [];
    if (payment.is === 'gone' && isTold) return [];
    if (payment.is !== 'unknown' || isOwn) return [{ payment, isOwn }];
    return isSecond && !isTold ? [{ payment: { is: 'gone', orderId } as const, isOwn }] : [];
  });
  const ofOwn = known.filter(({ isOwn }) => isOwn).map(({ payment }) => payment);
  const own = weightiest(ofOwn) ?? ofOwn.at(-1) ?? { is: 'none' };
  return {
    own,
    payment: weightiest(known.map(({ payment }) => payment)) ?? own,
    isDoubtful: looks.some(
      ({ kept, payment, isOwn }) =>
        !isOwn &&
        ((payment.is === 'none' && !cameToNothing(payment.order?.status)) ||
          (payment.is === 'unknown' && !kept.isTold)),
    ),
  };
}

/** An order that has gone unanswered for longer is not waited for any more. */
const FRESH_SECONDS = 5 * 60;

/** Leads to an order that was paid earlier. */
export function openPaidOrder({ id, status, orderingDateTime }: Order): void {
  const isStale =
    isBeingPlaced(status) && DayJsUtil.nowInEpoch() - orderingDateTime > FRESH_SECONDS;
  // What went wrong before must not lie over a paid order.
  dispatchPlain(setErrorCode());
  openOrderProgress({ orderId: id, isUndecided: true, isStale });
}

/** Pages that look for themselves, or load the order. */
const lookingPages: unknown[] = [stackNavigation.Checkout, popUpNavigation.ModalPostOrderLoading];

const isLookedFor = () => isPaying() || lookingPages.includes(pageInFront());

/** Says whether another look is not needed. */
async function leadToPaidOrder(
  isWanted = () => true,
  counts?: (kept: OrderInPayment) => boolean,
): Promise<boolean> {
  const mayLead = () => isWanted() && !isLookedFor();
  if (!mayLead()) return true;
  const { payment } = await lookAtPayments(true, counts);
  if (payment.is !== 'made') return false;
  // Meanwhile the customer may have seen it.
  const isOpen = (await openPayments()).some(({ orderId }) => orderId === payment.order.id);
  if (isOpen && mayLead()) openPaidOrder(payment.order);
  return true;
}

/** Whoever knows that the store has yet to answer is not interrupted: Home tells them of its answer. */
async function leadLater(): Promise<void> {
  await pause(READ_LAG_MS);
  if ((await openPayments()).some(({ isAwaited }) => !isAwaited)) await leadToPaidOrder();
}

/**
 * Leads to an order that was paid after the customer had lost sight of it: at the start of the app, and
 * before a basket takes the place of another. A little later it looks again, while the customer goes on,
 * because reads may lag. They also go on while a read is slow.
 */
export async function lookForPaidOrder(): Promise<void> {
  if ((await openPayments()).length === 0) return;
  await inTime(leadToPaidOrder().then((isLed) => void (isLed || leadLater())));
}

/**
 * Leads to an order that was paid unseen, as long as the customer `isInFront` of Home. It looks at those that
 * are `isDue`. Those that Home shows itself wait there for a press.
 */
export const leadFromHome = (
  isInFront: () => boolean,
  isDue: (kept: OrderInPayment) => boolean,
): Promise<boolean> => leadToPaidOrder(isInFront, (kept) => !kept.order && isDue(kept));

/**
 * Whether a basket may still be changed. If it is paid, or may be, no order would hold the change. What it
 * `adds` then goes into the next basket.
 */
export async function leavesBasketOpen(
  basketId: string,
  adds?: () => AddedLine[],
): Promise<boolean> {
  const payment = await paymentOf(basketId);
  if (payment.is === 'none' || payment.is === 'gone') return true;
  // A customer who has begun another basket meanwhile is not disturbed.
  if (basketInHand() !== basketId) return false;
  if (payment.is === 'made') {
    await noteForNext(payment.order.id, adds?.() ?? []);
    openPaidOrder(payment.order);
  } else dispatchPlain(setErrorCode(UNCLEAR_PAYMENT));
  return false;
}
