/*
 * Carries out the press that turns a chosen time into an order and leads on to the menu. It checks
 * the time against a fresh clock, works out the delivery address if there is one, has the order
 * confirmed and then navigates. Each step can end the attempt, and the reason is kept together
 * with the picks it belongs to. A refusal about time also reloads the store, and the capacity
 * where that counts, so that the schedule on screen catches up. Errors that last are reported to
 * analytics from here too.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { logLocalisationErrorEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { storeClosedErrorCode } from '@/config/sharedConstants';
import { currentState } from '@/domain/selectors';
import { type ErrorKind, errorOf, notAvailableKind, setOnPre45MinPOPUP } from '@/features/stores';
import { selectBasket } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { cancelDynamicMenuTimer } from '@/utils/time/dynamicMenuTimer';

import { logOrderStart, logPlain } from '../analytics';
import { confirmOrder, type Refused } from '../confirmOrder';
import { goOnToMenu } from '../goOnToMenu';
import { addressForBasket, chosenPoint, courierAddress, placesWithFlat } from '../rules/address';
import { isTooLateFor, type Situation, termsOf } from '../rules/schedule';
import { placesOf } from '../rules/scheduleParams';
import type { TimeChoice } from '../rules/timeChoice';
import type { Scheduling } from './useSchedule';

/** An error that is gone sooner than this has kept nobody from ordering, and is not reported. */
const LASTING_ERROR_MS = 2000;

/** Where a delivery goes, with the typed flat in it; nothing without a position. */
function deliveryOf(situation: Situation, flat: string | undefined) {
  const { params, tenant } = situation;
  // The typed flat goes into the places before anything else is derived, so that the point and the
  // address are both taken from the completed first place.
  const [place, ...others] = placesWithFlat(params, tenant, flat);
  const point = chosenPoint(place, params.preSelectedAddress);
  if (!point) return undefined;
  // Read from the store at the moment of the press and not through a selector hook, so it is the
  // basket as it stands then. Just the courier's form of the address uses it.
  const ofBasket = selectBasket(currentState())?.deliveryAddress;
  const address = addressForBasket(
    termsOf(situation).isUberDirect
      ? courierAddress(place, params.preSelectedAddress, ofBasket)
      : place?.deliveryAddress,
    point,
  );
  // The finished address is returned twice, by itself and inside the first place, so the two
  // cannot differ. Further places pass through unchanged.
  return { address, places: [{ ...place, deliveryAddress: address }, ...others] };
}

/**
 * Reports an error once it has stood for two seconds. A new kind or an unmount clears the timer:
 * an error that is gone after 1500 ms is never sent, and one replaced by another kind starts the
 * count again. The `storeClose` event does not wait and is logged at once.
 */
function useErrorReport(kind: ErrorKind | undefined) {
  useEffect(() => {
    if (!kind) return;
    if (kind === 'sTranslatePickupNotAvailable') logPlain('storeClose');
    const timer = setTimeout(logLocalisationErrorEvent, LASTING_ERROR_MS);
    return () => clearTimeout(timer);
  }, [kind]);
}

/** Why the last press led nowhere. It holds until another time is picked. */
interface Failure {
  /**
   * The picks in force at the press, kept to tell whether the failure still applies.
   */
  picks: Scheduling['picks'];
  kind?: ErrorKind;
  message?: string;
}

/** The press that starts the order. `flat` is what its field holds, where there is one. */
export function useConfirm(scheduling: Scheduling, flat?: string) {
  const { situation, schedule, picks, readClock, reloadCapacity, reloadStore } = scheduling;
  const dispatch = useDispatch();
  const screen = useNavigation();
  const { run, isRunning } = useAttempt();
  const [lastFailure, setFailure] = useState<Failure>();
  // Compared by identity: a new pick makes a new object, so the old failure stops showing in that
  // same render, with no effect needed to clear it.
  const failure = lastFailure?.picks === picks ? lastFailure : undefined;
  const { params, orderType } = situation;
  useErrorReport(schedule.error ?? failure?.kind);

  // Turns a refusal into what the customer reads. An overtaken attempt says nothing, because a
  // later one speaks for itself. Codes listed in `storeClosedErrorCode` count as a matter of time
  // and get the wording for the order type; the rest get the general message.
  function explain({ errorCode = '', message, isOvertaken }: Refused) {
    if (isOvertaken) return;
    const isAboutTime = storeClosedErrorCode.includes(errorCode);
    // What the store has just refused must not be offered again.
    if (isAboutTime) void reloadStore();
    if (isAboutTime && schedule.isOrderCapacityEnabled) reloadCapacity();
    const kind = isAboutTime ? notAvailableKind(orderType) : 'somethingWentWrongMessage';
    setFailure({ picks, kind, message });
  }

  const confirm = (time: TimeChoice) =>
    run(async (isWanted) => {
      setFailure(undefined);
      // The `now` of the situation can be up to 30 seconds old. A slot that has passed 10 seconds
      // ago may still be on screen, so the clock is read anew before anything is sent.
      if (isTooLateFor({ ...situation, now: readClock() }, time)) {
        return setFailure({ picks, message: translate('scheduledTimePassed') });
      }
      // Stays undefined for other order types, and spreading undefined into the order below adds
      // nothing. A delivery without a position ends here, before any order is logged or sent.
      const delivery = orderType === 'delivery' ? deliveryOf(situation, flat) : undefined;
      if (orderType === 'delivery' && !delivery) {
        return setFailure({ picks, kind: notAvailableKind(orderType) });
      }

      const before = currentState();
      const { storeData: store = {}, placeID, placeName, clearsCart } = params;
      const places = placesOf(params);
      const order = { store, orderType, time, places, placeID, placeName, clearsCart };
      logOrderStart(store, orderType, before, params.isMapView);
      // `delivery` is spread last on purpose: its `places`, with the flat and the finished
      // address, replace those taken from the parameters.
      const result = await confirmOrder(dispatch, { ...order, ...delivery });
      if (!result.ok) return explain(result);

      dispatch(setOnPre45MinPOPUP(true));
      await cancelDynamicMenuTimer();
      // Whoever has gone on to another page meanwhile, to choose another store for instance, stays there.
      const isStillHere = () => isWanted() && screen.isFocused();
      await goOnToMenu(dispatch, result, isStillHere, params.wish);
    });

  // The failure's own message comes first; without one, the header that belongs to its kind is
  // shown.
  return {
    confirm,
    isRunning,
    failureText: failure?.message || (failure?.kind && errorOf(orderType, failure.kind)?.header),
  };
}
