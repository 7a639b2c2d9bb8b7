import { convertCurrency } from '@/components/page/priceTexts';
import type { Order } from '@/records/order';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { textAt } from './rules/orderInfo';

/** A moment of an order, on its store's clock. Empty where the order does not tell it. */
export const orderTime = (
  { store }: Partial<Order>,
  seconds: number | undefined,
  format: string,
) => (seconds && format ? DayJsUtil.tz(seconds * 1000, store?.timeZoneIANA).format(format) : '');

/** The number by which customer and store know an order. */
const orderNumberOf = (order: Partial<Order>): string =>
  textAt(order, tenantOption('componentOptions.app.pickupTracking.orderRef', '')) ||
  (order.referenceNumber ?? '');

/** "Order #40117". */
export const orderTitle = (order: Partial<Order>, key = 'orderNoun'): string =>
  `${translate(key)} #${orderNumberOf(order)}`;

export const moneyText = (amount = 0): string =>
  convertCurrency(
    amount,
    tenantOption('currencyShortName', ''),
    tenantOption('currencyFormat', ''),
    tenantOption('currencyConversionFactor', 1),
  );
