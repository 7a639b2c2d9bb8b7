import { pause } from '@/auth/pause';
import { currentState } from '@/domain/surroundings';
import { ordersInPaymentOf, paymentOf, rememberPayment } from '@/features/orders';
import type { Order } from '@/records/order';
import { READ_LAG_MS } from '@/store/lateReads';

import { selectCartData } from '../surroundings';

const basketInHand = () => selectCartData(currentState()).id;

export const rememberOrder = ({ id }: Order) =>
  rememberPayment(currentState().orderReducer.basketId ?? basketInHand() ?? '', id);

export const orderInPayment = async () => (await ordersInPaymentOf(basketInHand())).at(-1);

let triedAt = -Infinity;

/** A payment was tried, and by all that is known it has failed. */
export const noteFailedTry = () => void (triedAt = Date.now());

/** Waits before the next try until reads show what became of the last one. */
export const lastTryShows = () => pause(Math.max(0, triedAt + READ_LAG_MS - Date.now()));

/** Whether the basket in hand has been paid for, or may have been. */
export const earlierPayment = () => paymentOf(basketInHand(), { pays: true });
