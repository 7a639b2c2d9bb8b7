/*
 * Asks about stores and reads the answers against the order's time. One path returns a store's
 * status straight to its caller; another has the order's store checked and then derives a closure
 * from the shared state. The last compares a saved closing time with the clock and may start the
 * change of the order.
 */
import type { Dispatch } from 'redux';

import { asyncStorageKeys } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import { checkStoreStatus, statusOfOrderStore } from '@/features/basket';
import { changeYourOrder } from '@/features/orderType';
import { getStoreStatusForTimeSaga } from '@/features/stores';
import type { StoreStatus } from '@/records/store';
import { answerTo } from '@/store/answerTo';
import { getDataFromAsync } from '@/utils/device/storage';
import { dispatchPlain, tenantOption } from '@/utils/sharedState';
import { getCanPlaceOrder, isStoreOpen } from '@/utils/time/requestedTime';

import { closureOf } from '../rules/closure';

/** Any store's status for now. */
export function statusOf(storeid: string, service: string) {
  const { tenantId } = currentState().tenantReducer;
  const data = { storeid, channel: 'app', service, futureDateTimeInEpochFormat: '' };
  return answerTo<StoreStatus[]>(dispatchPlain, getStoreStatusForTimeSaga({ data, tenantId }));
}

/** Asks the chosen store about the order's time, and gives its closure if that calls for the sheet. */
export async function findClosure(dispatch: Dispatch) {
  if (!(await checkStoreStatus(dispatch))) return undefined;
  // Read after the await, so that whatever the check has put into the state is seen here.
  const { tenantReducer, storesReducer } = currentState();
  const status = statusOfOrderStore(storesReducer);
  return closureOf(status?.summary?.status?.message, {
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
export async function getAppClosedTime(dispatch: Dispatch, isWanted: () => boolean): Promise<void> {
  const key = asyncStorageKeys.APP_CLOSED_AT_MILLIS;
  // A missing entry becomes NaN or 0, and both end the function at the next guard.
  const closedAt = Number((await getDataFromAsync(key))[key]);
  const { store, storesWithStatus } = currentState().storesReducer;
  // With a closing time of 10:00:00, a return at 10:59:59 stops here, while one at exactly
  // 11:00:00 goes on.
  if (!closedAt || closedAt + HOUR > Date.now()) return;
  // An open store is not enough: the list must hold exactly one entry, so none or several also end
  // it.
  if (!isStoreOpen(store) || storesWithStatus.length !== 1) return;
  await changeYourOrder(dispatch, isWanted, { isChanged: false, isConfirmSettings: true });
}
