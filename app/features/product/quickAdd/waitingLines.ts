import { currentState } from '@/domain/selectors';
import { setLeftOut } from '@/features/basket';
import { selectMenuItem } from '@/features/menu';
import {
  changePayment,
  forgetPayment,
  type OrderInPayment,
  ordersInPayment,
} from '@/features/orders';
import { captureException } from '@/platform/monitoring';
import type { AddedLine } from '@/records/basket';
import { selectIsLocalized } from '@/store/selectors';
import AppUtils from '@/utils/AppUtils';
import { displayNameOf } from '@/utils/ordering/displayName';
import { dispatchPlain } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { addLines } from './addLines';
import { ofBasket } from './order';

const nameOf = (line: AddedLine): string =>
  displayNameOf(selectMenuItem(currentState(), 'id' in line ? line.id : line.Id));

/** Adds one line after the other: one that has sold out must not take the others with it. */
async function bring({ orderId, more = [], isSeen, mayFail }: OrderInPayment): Promise<void> {
  const names: string[] = [];
  for (const [place, line] of more.entries()) {
    const added = await addLines([line]);
    const isRefused = !added.ok && added.step === 'line' && Boolean(added.response?.errorCode);
    if (!added.ok && !isRefused) return;
    if (isRefused) names.push(...[nameOf(line)].filter(Boolean));
    await changePayment(orderId, { more: more.slice(place + 1) });
  }
  if (names.length > 0) dispatchPlain(setLeftOut({ basketId: ofBasket().basketId, names }));
  // Last of all: if the app ends before the emptied cart is stored, the next start empties it.
  await AppUtils.persistor?.flush();
  if (isSeen && !mayFail) await forgetPayment(orderId);
}

async function bringAll(): Promise<void> {
  if (!selectIsLocalized(currentState())) return;
  for (const kept of await ordersInPayment.read()) {
    const { orderId, basketId, isSeen, isAwaited, more, until = Infinity } = kept;
    // The app ended before the emptied cart was stored: the order's page empties it again.
    if (basketId === ofBasket().basketId) continue;
    // After that time nobody misses the dish any more.
    if (isSeen && until < DayJsUtil.nowInEpoch()) await forgetPayment(orderId);
    else if (isSeen || (isAwaited && more?.length)) await bring(kept);
  }
}

let last: Promise<void> = Promise.resolve();

/**
 * Adds what the customer had added to a basket after it had become an order, and then forgets the order's
 * payment. What could not be added is tried again by the next call.
 */
export function addWaitingLines(): Promise<void> {
  last = last.then(bringAll).catch(captureException);
  return last;
}
