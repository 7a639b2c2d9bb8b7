import type { Dispatch } from 'redux';

import { currentState } from '@/domain/surroundings';
import {
  getPostOrderAccepted,
  mustNotBePaid,
  orderInPaymentOf,
  rememberPayment,
} from '@/features/orders';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';

import { caller, selectCartData } from '../surroundings';

const basketInHand = () => selectCartData(currentState()).id;

export const rememberOrder = ({ id, basketId = basketInHand() ?? '' }: Order) =>
  rememberPayment(basketId, id);

export const orderInPayment = () => orderInPaymentOf(basketInHand());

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
