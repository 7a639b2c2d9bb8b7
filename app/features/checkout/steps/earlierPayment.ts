import { currentState } from '@/domain/surroundings';
import { ordersInPaymentOf, paymentOf, rememberPayment } from '@/features/orders';
import type { Order } from '@/records/order';

import { selectCartData } from '../surroundings';

const basketInHand = () => selectCartData(currentState()).id;

export const rememberOrder = ({ id }: Order) =>
  rememberPayment(currentState().orderReducer.basketId ?? basketInHand() ?? '', id);

export const orderInPayment = async () => (await ordersInPaymentOf(basketInHand())).at(-1);

/** Whether the basket in hand has been paid for, or may have been. */
export const earlierPayment = () => paymentOf(basketInHand(), { pays: true });
