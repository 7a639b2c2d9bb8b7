import { convertCurrency } from '@/components/page/priceTexts';
import type { Order } from '@/records/order';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';
import { daysAhead, type Format, write, writeWhen } from '@/utils/time/written';

import { textOfOrder } from './rules/orderInfo';

/** A moment of an order on its store's clock, to send or to compare. */
export const orderMoment = ({ store }: Partial<Order>, seconds: number | undefined) =>
  seconds ? DayJsUtil.tz(seconds * 1000, store?.timeZoneIANA) : undefined;

/** The same as a text for the customer; empty where the order has no such time. */
export const orderTime = (
  order: Partial<Order>,
  seconds: number | undefined,
  format: Format,
): string => {
  const moment = orderMoment(order, seconds);
  return moment ? write(moment, format) : '';
};

/** Its date and its time, with what stands between them. */
export const orderDateAndTime = (
  order: Partial<Order>,
  seconds: number | undefined,
  [date, time]: [Format, Format],
  between = ' ',
): string =>
  seconds ? orderTime(order, seconds, date) + between + orderTime(order, seconds, time) : '';

export const pastOrderTime = (order: Partial<Order>, seconds: number | undefined): string =>
  orderDateAndTime(order, seconds, ['pastOrderDateformat', 'pastOrderTimeFormat']);

export function isOfToday(order: Partial<Order>, seconds: number | undefined): boolean {
  const moment = orderMoment(order, seconds);
  return moment !== undefined && daysAhead(moment) === 0;
}

/** Its time within a sentence, with the date where it is another day's. */
export const orderWhen = (
  order: Partial<Order>,
  seconds: number | undefined,
  format: Format,
): string => {
  const moment = orderMoment(order, seconds);
  return moment ? writeWhen(moment, format) : '';
};

/** The number by which customer and store know an order; empty until it has one. */
export const orderNumberOf = (order: Partial<Order>): string =>
  textOfOrder(order, tenantOption('componentOptions.app.pickupTracking.orderRef', '')) ||
  order.referenceNumber ||
  (order.posOrderId ?? '');

/** "Order #40117", or "Order" while it has no number. */
export function orderTitle(order: Partial<Order>, key = 'orderNoun'): string {
  const number = orderNumberOf(order);
  return number ? `${translate(key)} #${number}` : translate(key);
}

/** "1 item", "3 items". */
export const itemCount = (count: number, several = 'cartItems'): string =>
  `${count} ${translate(count === 1 ? 'cartItem' : several)}`;

export const moneyText = (amount = 0): string =>
  convertCurrency(
    amount,
    tenantOption('currencyShortName', ''),
    tenantOption('currencyFormat', ''),
    tenantOption('currencyConversionFactor', 1),
  );
