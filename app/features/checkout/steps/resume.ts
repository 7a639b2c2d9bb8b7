import type { Dispatch } from 'redux';

import { isBeingPlaced, leaveBasketTo } from '@/features/orders';
import { DayJsUtil } from '@/utils/time/dateTime';

import { earlierPayment } from './earlierPayment';
import { showProgress } from './order';

/** An order that has gone unanswered for longer is not waited for any more. */
const FRESH_SECONDS = 5 * 60;

/**
 * For an app that was killed or reloaded between a payment and its end: leads to the order, so that
 * nobody is left with a cart that is paid for.
 */
export async function resumePaidOrder(dispatch: Dispatch, isWanted: () => boolean): Promise<void> {
  const earlier = await earlierPayment();
  if (earlier.is !== 'made' || !isWanted()) return;
  const { id, status, orderingDateTime } = earlier.order;
  const isStale =
    isBeingPlaced(status) && DayJsUtil.nowInEpoch() - orderingDateTime > FRESH_SECONDS;
  if (isStale) await leaveBasketTo(dispatch, earlier.order);
  else showProgress(dispatch, { orderId: id, isUndecided: true });
}
