import type { Dispatch } from 'redux';

import { currentState } from '@/domain/selectors';
import { checkStoreClosedCondition, rescheduleStopOf, type TimeStop } from '@/features/basket';
import { lookAgain, priceMessage, type Stop as CartStop } from '@/features/cart';
import type { Basket } from '@/records/basket';
import type { Order } from '@/records/order';
import type { RootState } from '@/store/types';
import { tenantOption } from '@/utils/sharedState';

import { orderKeyOf } from '../rules/orderOfBasket';
import { totalWithoutTip } from '../rules/tips';
import { selectCartData } from '../selectors';
import type { Stop } from './stop';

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

/** Whether this order can be made, and is still what the customer has agreed to. */
export const checkOrder = (dispatch: Dispatch): Promise<CartStop | undefined> =>
  lookAgain(dispatch, timeStopOf);

/** The last price that a customer was told of, and for what. Who presses again agrees to it. */
let told: string | undefined;

/** Stops where the order costs more than the customer was shown: the basket may have said less. */
export function checkPrice(order: Order, tip: number, shown: number): Stop | undefined {
  const price = totalWithoutTip(order) + tip;
  // Not for which order: each press may make a new one.
  const key = `${orderKeyOf(selectCartData(currentState()))} ${price}`;
  if (price <= shown || told === key) return undefined;
  told = key;
  return { stop: 'dearer', message: priceMessage({ now: price, before: shown }) };
}
