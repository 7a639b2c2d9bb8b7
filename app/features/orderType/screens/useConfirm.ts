import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { logLocalisationErrorEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { asyncStorageKeys } from '@/config/appConstants';
import { storeClosedErrorCode } from '@/config/sharedConstants';
import { currentState } from '@/domain/surroundings';
import {
  type ErrorKind,
  errorOf,
  getStoreId,
  notAvailableKind,
  setAdditionalAddress,
  setOnPre45MinPOPUP,
} from '@/features/stores';
import { selectBasket } from '@/store/selectors';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';
import { cancelDynamicMenuTimer } from '@/utils/time/dynamicMenuTimer';

import { logOrderStart, logPlain } from '../analytics';
import { confirmOrder, type Refused } from '../confirmOrder';
import { goOnToMenu } from '../goOnToMenu';
import {
  addressForBasket,
  chosenPoint,
  courierAddress,
  updateAddressWithAdditionalDetails,
} from '../rules/address';
import { type Situation, termsOf } from '../rules/schedule';
import { placesOf } from '../rules/scheduleParams';
import { ASAP, type TimeChoice } from '../rules/timeChoice';
import { selectHasFood } from '../surroundings';
import type { Scheduling } from './useSchedule';

const { IS_SAVED_STORE, SELECTED_SAVED_STORE } = asyncStorageKeys;
/** An error that goes sooner than this has stopped nobody. */
const LASTING_ERROR_MS = 2000;

/** A saved address stays marked for the one order that was started from it. */
async function forgetSavedStore() {
  const { [IS_SAVED_STORE]: isSaved } = await getDataFromAsync(IS_SAVED_STORE);
  if (isSaved === true) await saveDataToAsync(IS_SAVED_STORE, false);
  else await saveDataToAsync(SELECTED_SAVED_STORE, '');
}

/** Where a delivery goes, with the typed flat in it; nothing without a position. */
function deliveryOf(situation: Situation, flat: string | undefined) {
  const { params, tenant } = situation;
  const [given, ...others] = placesOf(params);
  const point = chosenPoint(given, params.preSelectedAddress);
  if (!point) return undefined;
  const { hideFlatNumberFromDeliveryAddressPrefix: isFirstLine = false } =
    tenant.componentOptions.app.scheduledDelivery;
  const place =
    given && flat !== undefined
      ? updateAddressWithAdditionalDetails(given, flat.trim(), isFirstLine)
      : given;
  const ofBasket = selectBasket(currentState())?.deliveryAddress;
  const address = addressForBasket(
    termsOf(situation).isUberDirect
      ? courierAddress(place, params.preSelectedAddress, ofBasket)
      : place?.deliveryAddress,
    point,
  );
  return { address, places: [{ ...place, deliveryAddress: address }, ...others] };
}

function useErrorReport(kind: ErrorKind | undefined) {
  useEffect(() => {
    if (!kind) return;
    if (kind === 'sTranslatePickupNotAvailable') logPlain('storeClose');
    const timer = setTimeout(logLocalisationErrorEvent, LASTING_ERROR_MS);
    return () => clearTimeout(timer);
  }, [kind]);
}

/** Why the last press led nowhere. It holds for the time that was asked for. */
interface Failure {
  time: TimeChoice;
  kind?: ErrorKind;
  message?: string;
}

/** The press that starts the order. `flat` is what its field holds, where there is one. */
export function useConfirm({ situation, schedule, reloadCapacity }: Scheduling, flat?: string) {
  const dispatch = useDispatch();
  const { run, isRunning } = useAttempt();
  const [lastFailure, setFailure] = useState<Failure>();
  const failure = lastFailure?.time === schedule.confirmable ? lastFailure : undefined;
  const { params, orderType, tenant } = situation;
  useErrorReport(schedule.error ?? failure?.kind);

  function explain(time: TimeChoice, { errorCode = '', message }: Refused) {
    const isAboutTime = storeClosedErrorCode.includes(errorCode);
    if (isAboutTime && schedule.isOrderCapacityEnabled) reloadCapacity();
    const kind = isAboutTime ? notAvailableKind(orderType) : 'somethingWentWrongMessage';
    setFailure({ time, kind, message });
  }

  const confirm = (time: TimeChoice) =>
    run(async (isWanted) => {
      setFailure(undefined);
      if (time !== ASAP && time < DayJsUtil.nowInEpoch() && !schedule.isEvent) {
        // Said here only until the screen's own clock has noticed.
        const message = schedule.isTimePassed ? '' : translate('scheduledTimePassed');
        return setFailure({ time, message });
      }
      const delivery = orderType === 'delivery' ? deliveryOf(situation, flat) : undefined;
      if (orderType === 'delivery' && !delivery) {
        return setFailure({ time, kind: notAvailableKind(orderType) });
      }

      const before = currentState();
      const { storeData: store = {}, placeID, placeName } = params;
      const clearsCart =
        params.isNavigatedFromFavourited &&
        !tenant.componentOptions.app.scheduledDelivery.disableClearOnViewMenu &&
        selectHasFood(before) &&
        selectBasket(before)?.store?.storeId !== getStoreId(store);
      const order = { store, orderType, time, places: placesOf(params), placeID, placeName };
      logOrderStart(store, orderType, before, params.isMapView);
      const result = await confirmOrder(dispatch, { ...order, ...delivery, clearsCart });
      if (!result.ok) return explain(time, result);

      if (delivery && flat !== undefined) {
        dispatch(setAdditionalAddress(delivery.places[0].formatted_address ?? '', flat.trim()));
      }
      dispatch(setOnPre45MinPOPUP(true));
      await Promise.all([cancelDynamicMenuTimer(), forgetSavedStore()]);
      await goOnToMenu(dispatch, result, isWanted);
    });

  return {
    confirm,
    isRunning,
    failureText: failure?.message || (failure?.kind && errorOf(orderType, failure.kind)?.header),
  };
}
