/*
 * Carries a new time for an event order into the basket and then into the data that depends on it,
 * and opens the popup in which a time is chosen. The magic button and the time finder both go
 * through here.
 */
import type { Dispatch } from 'redux';

import getSpecialEventItemAvailabilityAction from '@/domain/availability/specialEvent';
import { currentState } from '@/domain/selectors';
import { getSpecialEventStoreOrderCapacityAction, getStoreId } from '@/features/stores';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectStore, selectStoreZone } from '@/store/selectors';

import { retimeOrder } from '../confirmOrder';
import { slotAt } from '../rules/timeChoice';

/**
 * Moves an event's order to another time, and says whether the basket took it. Then reads stock and
 * capacity for that time.
 */
export async function applyNewTime(dispatch: Dispatch, time: number): Promise<boolean> {
  // On a refusal neither request below is sent, so stock and capacity are not asked for a time the
  // order does not have.
  if (!(await retimeOrder(dispatch, time)).ok) return false;
  // Read after the wait, so store and zone are those that hold once the order has moved.
  const state = currentState();
  const storeId = getStoreId(selectStore(state)) ?? '';
  dispatch(
    getSpecialEventItemAvailabilityAction(
      storeId,
      time,
      slotAt(time, selectStoreZone(state)),
      false,
    ),
  );
  dispatch(getSpecialEventStoreOrderCapacityAction({ storeId, dateTimeEpoch: time }));
  return true;
}

export const showTimeFinder = () => navigation.navigateToPopup(popUpNavigation.TimeFinderModal);
