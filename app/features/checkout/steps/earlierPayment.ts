import { currentState } from '@/domain/surroundings';
import { orderInPaymentOf, paymentOf, rememberPayment } from '@/features/orders';
import type { Order } from '@/records/order';

import { selectCartData } from '../surroundings';

const basketInHand = () => selectCartData(currentState()).id;

export const rememberOrder = ({ id, basketId = basketInHand() ?? '' }: Order) =>
  rememberPayment(basketId, id);

export const orderInPayment = () => orderInPaymentOf(basketInHand());

/** Whether the basket in hand has been paid for, or may have been. */
export const earlierPayment = () => paymentOf(basketInHand(), { pays: true });
