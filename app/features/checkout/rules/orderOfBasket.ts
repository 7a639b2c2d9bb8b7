import { dishesKeyOf } from '@/features/basket';
import type { Basket } from '@/records/basket';
import type { Order } from '@/records/order';
import { houseLine, isSameAddress } from '@/utils/places/sameAddress';

import { totalWithoutTip } from './tips';

function termsOf(record: Partial<Basket> | Order, total = 0): string {
  const { store, service, requestedDateTime: time, customer } = record;
  const { paymentDiscountTotal: byCards = 0 } = record;
  return JSON.stringify([
    store?.storeId,
    service,
    time?.isForNow ? 0 : (time?.futureDateTime ?? 0),
    customer?.id,
    total,
    byCards,
  ]);
}

/** Changes whenever the order made of this basket would be another. */
export const orderKeyOf = (basket: Partial<Basket>): string =>
  [
    basket.id,
    termsOf(basket, basket.total),
    houseLine(basket.deliveryAddress),
    JSON.stringify(basket.deliveryAddress?.location),
    dishesKeyOf(basket),
  ].join(' ');

/**
 * Whether an order that was made of `basketId` still says what this basket says, to the letter: an address that
 * only reads alike can be the neighbour's.
 */
export const isOrderOf = (order: Order, basketId = '', basket: Partial<Basket>): boolean =>
  basketId === basket.id &&
  houseLine(order.deliveryAddress) === houseLine(basket.deliveryAddress) &&
  isSameAddress(order.deliveryAddress, basket.deliveryAddress) &&
  termsOf(order, totalWithoutTip(order)) === termsOf(basket, basket.total);
