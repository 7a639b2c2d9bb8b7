import type { Basket } from '@/records/basket';
import type { Order } from '@/records/order';

import { totalWithoutTip } from './tips';

function termsOf(record: Partial<Basket> | Order, total = 0): string {
  const { store, service, requestedDateTime: time, deliveryAddress, customer } = record;
  const { paymentDiscountTotal: byCards = 0 } = record;
  // The first line is left out: the checkout itself may have put the flat there.
  const place = deliveryAddress?.addressLines?.slice(1);
  return JSON.stringify([
    store?.storeId,
    service,
    time?.futureDateTime || 0,
    place,
    customer?.id,
    total,
    byCards,
  ]);
}

const dishesOf = ({ foodLines }: Partial<Basket>) =>
  JSON.stringify(foodLines?.map(({ item, quantity }) => [item.id, quantity, item.modGrps]));

/** Changes whenever the order made of this basket would be another. */
export const orderKeyOf = (basket: Partial<Basket>): string =>
  `${basket.id} ${termsOf(basket, basket.total)} ${dishesOf(basket)}`;

/** Whether an order that was made of `basketId` still says what this basket says. */
export const isOrderOf = (order: Order, basketId = '', basket: Partial<Basket>): boolean =>
  basketId === basket.id &&
  termsOf(order, totalWithoutTip(order)) === termsOf(basket, basket.total);
