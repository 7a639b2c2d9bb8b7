import type { Dispatch } from 'redux';

import { currentState } from '@/domain/surroundings';
import {
  askForEventStock,
  checkOrderCapacity,
  checkStoreClosedCondition,
  checkStoreStatus,
  rescheduleStopOf,
} from '@/features/basket';
import { bringBasketAlong, eventStockIsKnown, selectEventFallsShort } from '@/features/cart';
import { validateTimeSpecificItemInCartExpired } from '@/features/menu';
import { tenantOption } from '@/utils/sharedState';

import { selectCartData } from '../surroundings';
import { failed, type Stop } from './stop';

/**
 * Asks the store once more whether it can make this order at its time. Before that, a basket that
 * had moved ahead of the order is brought back to it, and the customer is told.
 */
export async function checkStore(dispatch: Dispatch): Promise<Stop | undefined> {
  const moved = await bringBasketAlong();
  if (moved?.stop === 'changed') return { stop: 'failed', message: moved.message };
  if (moved) return failed();

  askForEventStock(dispatch);
  const [hasStatus] = await Promise.all([
    checkStoreStatus(dispatch),
    checkOrderCapacity(dispatch),
    eventStockIsKnown(),
  ]);
  if (!hasStatus) return failed();

  const state = currentState();
  const basket = selectCartData(state);
  if (selectEventFallsShort(state)) return { stop: 'soldOut' };
  const reschedule = rescheduleStopOf(basket, state.storesReducer);
  // Unlike the cart, the checkout offers a full kitchen no order for now.
  if (reschedule?.stop === 'reschedule' && reschedule.isSlotFull)
    return { ...reschedule, showAsap: false };
  if (reschedule) return reschedule;
  const saysClosed = tenantOption(
    'componentOptions.app.checkout.showCloseModalAndCloseSoonModal',
    false,
  );
  if (saysClosed && checkStoreClosedCondition(basket, state.storesReducer))
    return { stop: 'closed' };
  return validateTimeSpecificItemInCartExpired() ? { stop: 'review' } : undefined;
}
