import { asyncStorageKeys } from '@/config/appConstants';
import { currentState } from '@/domain/surroundings';
import { getStoreStatusForTimeSaga } from '@/features/stores';
import type { StoreStatus } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { selectDisposition, selectIsLocalized } from '@/store/selectors';
import { DayJsUtil } from '@/utils/dateTime';
import { getCanPlaceOrder, isStoreOpen } from '@/utils/requestedTime';
import { dispatchPlain, tenantOption } from '@/utils/sharedState';
import { getDataFromAsync } from '@/utils/storage';

import { closureOf } from '../rules/closure';
import { selectOrderTime, selectStoreId } from '../surroundings';

/** Nothing when the store could not be asked. Without a time it is asked for now. */
export async function statusOf(storeid: string, service: string, time: number | '' = '') {
  const { tenantId } = currentState().tenantReducer;
  const data = { storeid, channel: 'app', service, futureDateTimeInEpochFormat: time };
  const answer = await answerTo<StoreStatus[]>(
    dispatchPlain,
    getStoreStatusForTimeSaga({ data, tenantId }),
  );
  return answer.ok ? answer.response[0] : undefined;
}

/** Asks the chosen store about the order's time, and gives its closure if that calls for the sheet. */
export async function checkStoreStatus() {
  const state = currentState();
  const storeId = selectStoreId(state);
  if (!storeId) return undefined;
  const time = selectOrderTime(state);
  const service = selectIsLocalized(state) ? selectDisposition(state) : 'pickup';
  const status = await statusOf(storeId, service, time >= DayJsUtil.nowInEpoch() ? time : '');
  if (!status) return undefined;

  const { tenantReducer, storesReducer } = currentState();
  return closureOf(status.summary.status?.message, {
    canPlaceOrder: getCanPlaceOrder(status, tenantReducer, storesReducer.fulfillment?.scheduled),
    storeCloseStatusMessages: tenantOption('storeCloseStatusMessages', []),
    checkIsProductAvailableMeridiFlag: tenantOption(
      'componentOptions.app.plp.checkIsProductAvailableMeridiFlag',
      true,
    ),
  });
}

const HOUR = 60 * 60 * 1000;

/** Who comes back after an hour or more is asked whether the order's settings still hold. */
export async function getAppClosedTime(): Promise<void> {
  const key = asyncStorageKeys.APP_CLOSED_AT_MILLIS;
  const closedAt = Number((await getDataFromAsync(key))[key]);
  const { store, storesWithStatus, disposition, geolocationResult, fulfillment } =
    currentState().storesReducer;
  if (!closedAt || closedAt + HOUR > Date.now()) return;
  if (!isStoreOpen(store) || storesWithStatus.length !== 1) return;
  navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
    orderType: disposition ?? '',
    storeData: storesWithStatus[0],
    geolocationResult: geolocationResult ?? {},
    isChanged: false,
    isConfirmSettings: true,
    scheduledDateAndTime: fulfillment?.scheduled ?? {},
    isChangedTimeAsap: false,
  });
}
