import type { Dispatch } from 'redux';

import { takesOrdersNow } from '@/features/stores';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

import { storeNow } from './changeOrder';
import type { ScheduleParams } from './rules/scheduleParams';

/**
 * Opens the schedule screen for the store that the customer came for, with the order type just chosen.
 * False for a delivery, which needs an address first, and where the store has no such orders: the
 * caller then opens the search for stores.
 */
export async function orderAtStore(
  dispatch: Dispatch,
  orderType: string,
  params: ScheduleParams,
  isWanted: () => boolean,
): Promise<boolean> {
  const { clearsCart, pickedTime, isNavigatedFromFavourited, isStoreChosen } = params;
  if (orderType === 'delivery' || !(isNavigatedFromFavourited || isStoreChosen)) return false;
  const storeData = await storeNow(dispatch, params.storeData, orderType);
  if (!storeData || !isWanted()) return false;

  const { summary } = storeData;
  const isAsapPossible =
    takesOrdersNow(summary) && (summary?.orderingAttribute?.isAsapOrder ?? true);
  const choice = { orderType, clearsCart, pickedTime, storeData };
  navigation.navigate(popUpNavigation.ModalScheduledDelivery, {
    ...choice,
    isScheduleOrder: !isAsapPossible,
  });
  return true;
}
