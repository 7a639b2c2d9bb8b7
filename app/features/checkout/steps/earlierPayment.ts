import type { Dispatch } from 'redux';

import { asyncStorageKeys } from '@/config/appConstants';
import { currentState } from '@/domain/surroundings';
import { getPostOrderAccepted, isBeingPlaced, wentThrough } from '@/features/orders';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';
import { tenantOption } from '@/utils/sharedState';

import { caller, selectCartData } from '../surroundings';

/*
 * An answer can be lost and an app can be killed while money moves. So the device knows, before it
 * does, which order is being paid for which basket.
 */

const KEY = asyncStorageKeys.ORDER_IN_PAYMENT;

const basketInHand = () => selectCartData(currentState()).id;

export const rememberPayment = (orderId: string) =>
  saveDataToAsync(KEY, { basketId: basketInHand(), orderId });

export async function orderInPayment(): Promise<string | undefined> {
  const { [KEY]: kept } = await getDataFromAsync<{ basketId: string; orderId: string } | null>(KEY);
  return kept && kept.basketId === basketInHand() ? kept.orderId : undefined;
}

export const mustNotBePaid = ({ status }: Order): boolean =>
  isBeingPlaced(status) ||
  wentThrough(status, tenantOption('componentOptions.app.checkout.completeOrderOnPosFail', false));

type EarlierPayment = { is: 'none' | 'unknown' } | { is: 'made'; order: Order };

/** Whether the basket in hand has been paid for, or may have been. */
export async function earlierPayment(dispatch: Dispatch): Promise<EarlierPayment> {
  const orderId = await orderInPayment();
  if (!orderId) return { is: 'none' };
  const read = await answerTo<Order>(
    dispatch,
    getPostOrderAccepted({ ...caller(), orderId, isBackground: true }),
  );
  if (!read.ok) return { is: 'unknown' };
  return mustNotBePaid(read.response) ? { is: 'made', order: read.response } : { is: 'none' };
}
