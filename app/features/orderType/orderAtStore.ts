import type { Dispatch } from 'redux';

import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

import { storeNow } from './changeOrder';
import type { ScheduleParams } from './rules/scheduleParams';

/**
 * Whoever came for a certain store gets to it with the order type that they have just chosen. False
 * where a delivery address is missing, or the store has no such orders: then stores are looked for.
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

  const { timings, orderingAttribute } = storeData.summary ?? {};
  const isAsapPossible = timings?.asap?.isAvailable && (orderingAttribute?.isAsapOrder ?? true);
  const choice = { orderType, clearsCart, pickedTime, storeData };
  navigation.navigate(popUpNavigation.ModalScheduledDelivery, {
    ...choice,
    isScheduleOrder: !isAsapPossible,
  });
  return true;
}
