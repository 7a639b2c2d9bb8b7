import { type PaymentNote, paymentNotes } from '@/auth/paymentNotes';
import { asyncStorageKeys } from '@/config/appConstants';
import type { AddedLine } from '@/records/basket';
import type { Order } from '@/records/order';
import { DayJsUtil } from '@/utils/time/dateTime';

import { goesOn } from '../rules/stage';

/*
 * An answer can be lost, the app can be closed during a payment, and a bank approves when it likes. So
 * before a payment begins, the device notes which order is being paid for which basket. The note belongs to
 * the phone: it stays, whatever becomes of the basket, until the customer has seen how the payment ended or
 * it can no longer be made.
 */

export interface OrderInPayment extends PaymentNote {
  /** The basket that the order was made of, or the one with the same food that has taken its place. */
  basketId: string;
  orderId: string;
  /** The order as it was noted: another customer may not read its record. */
  ordered?: Pick<Order, 'total' | 'status'> & {
    foodLines: { item: { id: string }; quantity: number }[];
  };
  /** Epoch seconds: when the payment began. Without it, it is looked at only as Home opens. */
  since?: number;
  /** Epoch seconds. After this time the order can no longer be paid. */
  until?: number;
  /**
   * The order as it was last read. It is set once the basket was given up for this order, because
   * nobody could say in time whether it was placed: what the customer adds since makes another order.
   */
  order?: Order;
  /** What was added after the order had been made: it goes into the next basket. */
  more?: AddedLine[];
  /**
   * What the basket held besides, when it was given up for this order. If the order turns out to be paid, it
   * goes into the next basket; if not, the customer may get the whole basket back.
   */
  rest?: AddedLine[];
  /** The customer has seen how the order ended. Another one is meant to be another. */
  isSeen?: boolean;
  /** Only a guess says that it stands. The note stays, for if it fails, the customer gets the basket back. */
  mayFail?: boolean;
  /** The customer knows that it was paid, and that the store has not answered yet. */
  isAwaited?: boolean;
  /** The customer knows that nobody can say how this payment stands. */
  isTold?: boolean;
}

/** What stays of a note when its member signs out. The order and its dishes do not. */
export const withoutOrder = ({
  basketId,
  orderId,
  since,
  until,
  isSeen,
  isAwaited,
  isTold,
}: OrderInPayment): OrderInPayment => ({
  ...{ basketId, orderId, since, until },
  ...{ isSeen, isAwaited, isTold },
});

export const ordersInPayment = paymentNotes<OrderInPayment>(asyncStorageKeys.ORDER_IN_PAYMENT);

/** How long an order can still be paid, or is still worth a word. */
const KEPT_SECONDS = 6 * 60 * 60;

/**
 * How long a payment lasts that begins now. The order's record is as old as the checkout, and the phone's clock
 * may go hours ahead of the record's.
 */
export function fromNow({ orderingDateTime, fulfillmentDateTime, requestedDateTime }: Order) {
  const { futureDateTime = 0 } = requestedDateTime ?? {};
  const due = Math.max(orderingDateTime || 0, fulfillmentDateTime ?? 0, futureDateTime);
  const since = DayJsUtil.nowInEpoch();
  return { since, until: Math.max(due, since) + KEPT_SECONDS };
}

/** The page asks every 15 seconds: so what it shows of an order under way is never older than a minute. */
const SHOWN_SECONDS = 40;

/**
 * Says of each payment whether it is time to look at it, for a page that asks this again and again. A bank
 * approves within minutes or hardly ever: so a payment is looked at as the page opens, and then each time when
 * it has become a quarter older. An order that the page shows is looked at until it is over: its store may
 * answer late.
 */
export function newPace(): (kept: OrderInPayment) => boolean {
  const lastLooks = new Map<string, number>();
  return ({ orderId, since = 0, order }) => {
    const now = DayJsUtil.nowInEpoch();
    const last = lastLooks.get(orderId);
    const longest = order && goesOn(order, now) ? SHOWN_SECONDS : Infinity;
    if (last !== undefined && now - last < Math.min((last - since) / 4, longest)) return false;
    lastLooks.set(orderId, now);
    return true;
  };
}

/** The orders that were made of a basket and may have been paid, the latest last: each try can make another. */
export const ordersInPaymentOf = async (basketId: string | undefined): Promise<OrderInPayment[]> =>
  (await ordersInPayment.read()).filter((kept) => kept.basketId === basketId);

/** What the device knows of the payment of an order: the order's record does not name its basket. */
export const notedPayment = async (orderId: string): Promise<OrderInPayment | undefined> =>
  (await ordersInPayment.read()).find((kept) => kept.orderId === orderId);

export const rememberPayment = (basketId: string, order: Order): Promise<void> =>
  ordersInPayment.change((entries) => {
    const { more, isTold } = entries.find(({ orderId }) => orderId === order.id) ?? {};
    const { total, status, foodLines = [] } = order;
    const lines = foodLines.map(({ item, quantity }) => ({ item: { id: item.id }, quantity }));
    return [
      ...entries.filter(({ orderId }) => orderId !== order.id),
      {
        ...{ basketId, orderId: order.id, more, isTold, ...fromNow(order) },
        ordered: { total, status, foodLines: lines },
      },
    ];
  });

export const changePayment = (orderId: string, change: Partial<OrderInPayment>): Promise<void> =>
  ordersInPayment.change((entries) =>
    entries.map((kept) => (kept.orderId === orderId ? { ...kept, ...change } : kept)),
  );

/** What cannot be added to a basket any more, because this order of it was paid, waits for the next one. */
export const noteForNext = (orderId: string, lines: AddedLine[]): Promise<void> =>
  ordersInPayment.change((entries) =>
    entries.map((kept) =>
      kept.orderId === orderId ? { ...kept, more: [...(kept.more ?? []), ...lines] } : kept,
    ),
  );

/** A new basket with the same food has replaced one: an old payment may still arrive, and pays for it. */
export const passPaymentsOn = (basketId: string, successorId: string): Promise<void> =>
  ordersInPayment.change((entries) =>
    entries.map((kept) =>
      kept.basketId === basketId && !kept.order ? { ...kept, basketId: successorId } : kept,
    ),
  );

export const forgetPayment = (orderId: string): Promise<void> =>
  ordersInPayment.change((entries) => entries.filter((kept) => kept.orderId !== orderId));

/** For an order that was paid: the other tries to pay for its basket have ended with it. */
export const forgetOtherPayments = (paid: OrderInPayment): Promise<void> =>
  ordersInPayment.change((entries) =>
    entries.filter(
      ({ orderId, basketId, order }) =>
        orderId === paid.orderId || order || basketId !== paid.basketId,
    ),
  );
