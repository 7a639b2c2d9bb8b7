import type { Order } from '@/records/order';

import { deliveryInfoOf } from './orderInfo';
import {
  cameToNothing,
  isGuess,
  isOver,
  isRefundedSucessStatus,
  riderWord,
} from '@/utils/ordering/orderStatus';

/** How far an order is, for pages that say it in a word. */
export type OrderStage = 'scheduled' | 'underWay' | 'completed' | 'cancelled' | 'refunded';

const DAY = 24 * 60 * 60;
/** How long before the order's time a kitchen begins. */
const COOKING = 60 * 60;

/**
 * The till's status stays the same when a rider or the counter hands the food over. So the rider's
 * status counts too, and the time. `now` is in epoch seconds.
 */
export function stageOf(order: Partial<Order>, now: number): OrderStage {
  const { status, requestedDateTime } = order;
  const { riderStatus, deliveryStatus } = deliveryInfoOf(order) ?? {};
  const words = [status, riderWord(riderStatus), riderWord(deliveryStatus)];
  if (isRefundedSucessStatus(order)) return 'refunded';
  if (words.some((word) => cameToNothing(word))) return 'cancelled';
  const due = order.fulfillmentDateTime || requestedDateTime?.futureDateTime || 0;
  if (words.some(isOver) || (due > 0 && due + DAY < now)) return 'completed';
  return requestedDateTime?.isForNow === false && due - COOKING > now ? 'scheduled' : 'underWay';
}

/** There is more to hear of it. */
export const goesOn = (order: Partial<Order>, now: number): boolean =>
  ['scheduled', 'underWay'].includes(stageOf(order, now));

/** Its status is only guessed to mean that it stands, and nothing else says so. */
export const mayStillFail = (order: Partial<Order>, now: number): boolean =>
  isGuess(order.status) && goesOn(order, now);
