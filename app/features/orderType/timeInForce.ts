import { currentState } from '@/domain/selectors';
import { wantedTimeOf } from '@/features/basket';
import { isByCourier } from '@/features/stores';
import type { StoreRecord } from '@/records/store';
import { selectBasket } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { DayJsUtil } from '@/utils/time/dateTime';

import { timeKeptAt } from './rules/schedule';
import { choiceOf, type TimeChoice } from './rules/timeChoice';
import { selectOrderContext } from './selectors';

/** When the order in hand is wanted; undefined while there is none. */
export function selectTimeInForce(state: RootState): TimeChoice | undefined {
  const basket = selectBasket(state);
  return basket?.id && basket.requestedDateTime
    ? choiceOf(wantedTimeOf(basket, state.cartReducer.agreed))
    : undefined;
}

/** The time that the order in hand keeps elsewhere. When a courier arrives is no wish of the customer. */
export function selectTimeToKeep(state: RootState): TimeChoice | undefined {
  const { store, disposition } = selectOrderContext(state);
  return isByCourier(store.summary, disposition) ? undefined : selectTimeInForce(state);
}

/**
 * The time of an order that goes to this store, without asking the customer: the one picked on the way
 * there, or else the one it had, or else as soon as possible. Undefined where the store cannot keep
 * that time, so that the customer has to be asked.
 */
export const timeAt = (
  storeData: StoreRecord,
  orderType: string,
  pickedTime?: TimeChoice,
): TimeChoice | undefined =>
  timeKeptAt({
    params: { storeData },
    orderType,
    tenant: currentState().tenantReducer,
    isReorder: false,
    now: DayJsUtil.nowInEpoch(),
    timeInForce: pickedTime ?? selectTimeToKeep(currentState()),
  });
