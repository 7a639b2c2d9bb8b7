import type { Dispatch } from 'redux';

import { currentState } from '@/domain/surroundings';
import { checkStoreClosedCondition, rescheduleStopOf, type TimeStop } from '@/features/basket';
import { lookAgain, priceMessage, type Stop, type Terms } from '@/features/cart';
import type { Basket } from '@/records/basket';
import type { Order } from '@/records/order';
import type { RootState } from '@/store/types';
import { tenantOption } from '@/utils/sharedState';

import { orderKeyOf } from '../rules/orderOfBasket';
import { totalWithoutTip } from '../rules/tips';
import { selectCartData } from '../surroundings';

function timeStopOf(
  basket: Partial<Basket>,
  stores: RootState['storesReducer'],
): TimeStop | undefined {
  const reschedule = rescheduleStopOf(basket, stores);
  // Unlike the cart, the checkout does not offer "as soon as possible" when the kitchen is full.
  if (reschedule?.stop === 'reschedule' && reschedule.isSlotFull)
    return { ...reschedule, showAsap: false };
  if (reschedule) return reschedule;
  const saysClosed = tenantOption(
    'componentOptions.app.checkout.showCloseModalAndCloseSoonModal',
    false,
  );
  return saysClosed && checkStoreClosedCondition(basket, stores) ? { stop: 'closed' } : undefined;
}

/** Whether this order can be made, and is still what the customer saw. */
export const checkOrder = (dispatch: Dispatch, agreed?: Terms): Promise<Stop | undefined> =>
  lookAgain(dispatch, timeStopOf, agreed);

/** The last price that a customer was told of, and for what. Who presses again agrees to it. */
let told: string | undefined;

/**
 * Stops where the order costs more than the customer was shown: the basket may have said less.
 *
 * @param hasChanged the basket has changed since the press, so what was agreed to before does not count
 */
export function checkPrice(order: Order, tip: number, shown: number, hasChanged = false) {
  const price = totalWithoutTip(order) + tip;
  // Not for which order: each press may make a new one.
  const key = `${orderKeyOf(selectCartData(currentState()))} ${price}`;
  if (price <= shown || (told === key && !hasChanged)) return undefined;
  told = key;
  return { stop: 'changed', message: priceMessage({ now: price, before: shown }) } as const;
}
