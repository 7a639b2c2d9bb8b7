/*
 * Holds the state behind the scheduling screen and derives the schedule from it. Clock, store
 * record and the facts fixed at opening form the situation; situation and picks give the day; the
 * day decides which capacity is asked for; and all three together give the schedule. None of the
 * derived values is stored, so each render works them out afresh. The slots are also shared
 * through Redux. Callers get the results along with the functions that change the picks or reload
 * the store and its capacity.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import {
  getSpecialEventStoreOrderCapacityAction,
  getStoreId,
  getStoreOrderCapacityAction,
  setDaySchedule,
} from '@/features/stores';
import type { OrderCapacity, StoreRecord } from '@/records/store';
import { answerTo } from '@/store/answerTo';
import { selectDisposition } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';

import { storeNow } from '../changeOrder';
import {
  type CapacityState,
  dayOf,
  initialPicks,
  type Picks,
  scheduleOf,
  type Situation,
  termsOf,
} from '../rules/schedule';
import { orderTypeOf, placesOf, type ScheduleParams } from '../rules/scheduleParams';
import { instantOf, type TimeChoice } from '../rules/timeChoice';
import { slotText } from '../texts';
import { selectTimeToKeep } from '../timeInForce';

/**
 * In minutes from the start of the day: 720. The capacity request needs an instant, and the middle
 * of the day stands for the whole of it.
 */
const NOON = 12 * 60;
const CLOCK_MS = 30_000;
const STATUS_MS = 5 * 60_000;

/** The present time, renewed because slots pass. `readClock` reads it between two renewals. */
function useClock() {
  const [now, setNow] = useState(() => DayJsUtil.nowInEpoch());
  useEffect(() => {
    const timer = setInterval(() => setNow(DayJsUtil.nowInEpoch()), CLOCK_MS);
    return () => clearInterval(timer);
  }, []);
  // Besides returning the time it stores it, so the screen is drawn again with the same moment
  // that the caller has just judged by.
  const readClock = () => {
    const time = DayJsUtil.nowInEpoch();
    setNow(time);
    return time;
  };
  return { now, readClock };
}

/** What the kitchen can still take on a day. An answer counts only for the day that it was asked for. */
function useCapacity(situation: Situation, day: string) {
  const dispatch = useDispatch();
  const { isOrderCapacityEnabled, isEvent, zone } = termsOf(situation);
  const storeId = getStoreId(situation.params.storeData) ?? '';
  const [round, setRound] = useState(0);
  const [answer, setAnswer] = useState<{ question: string; capacity: CapacityState }>();
  // Names one request by store, day and round, for instance "123 2030-05-04 0". An answer carries
  // the name it was asked under and counts while that is still the current one.
  const question = `${storeId} ${day} ${round}`;

  useEffect(() => {
    if (!isOrderCapacityEnabled) return;
    let isWanted = true;
    const ask = isEvent ? getSpecialEventStoreOrderCapacityAction : getStoreOrderCapacityAction;
    const asked = ask({ storeId, dateTimeEpoch: instantOf(day, NOON, zone) });
    void answerTo<OrderCapacity>(dispatch, asked).then((table) => {
      // The table is keyed by store and then by the day without hyphens: 2030-05-04 is looked up
      // as 20300504. A failed request and a table without that day both end up as "failed".
      const capacity = table.ok && table.response?.[storeId]?.[day.replaceAll('-', '')];
      if (isWanted) setAnswer({ question, capacity: capacity || 'failed' });
    });
    // Runs when the question changes or the screen goes away, so an answer that comes later is
    // dropped.
    return () => {
      isWanted = false;
    };
  }, [dispatch, isOrderCapacityEnabled, isEvent, storeId, day, zone, question]);

  // Since the names are compared during render, a change of day reads as "loading" at once and
  // never shows the previous day's capacity, not even for one frame.
  const known = answer?.question === question ? answer.capacity : 'loading';
  return {
    capacity: isOrderCapacityEnabled ? known : undefined,
    // A higher round makes a new question for the same store and day, which reruns the effect
    // above and sets the capacity back to "loading".
    reloadCapacity: () => setRound(round + 1),
  };
}

/** Stores close, and their slots pass, while the screen is open: from time to time it asks again. */
function useFreshStore(opened: ScheduleParams, orderType: string, isReorder: boolean) {
  const dispatch = useDispatch();
  const [storeData, setStoreData] = useState<StoreRecord | undefined>(opened.storeData);
  // Asks with the record the screen was opened with. If no store comes back, the last known one
  // stays in place.
  const reload = async () => {
    const fresh = await storeNow(dispatch, opened.storeData, orderType, placesOf(opened)[0]);
    if (fresh) setStoreData(fresh);
  };
  // Lets the timer call the latest `reload` without being a dependency, so a render does not
  // restart the five minutes.
  const ask = useEffectEvent(reload);
  useEffect(() => {
    if (isReorder) return;
    const timer = setInterval(() => void ask(), STATUS_MS);
    return () => clearInterval(timer);
  }, [isReorder]);
  // A reorder sets no timer here and takes its parameters as they are given, so a store that its
  // host replaces shows through at once. Otherwise the refreshed record takes the place of the
  // opened one.
  return { params: isReorder ? opened : { ...opened, storeData }, reloadStore: reload };
}

/** The customer's picks of day and time, and all that follows from them. */
export function useSchedule(opened: ScheduleParams, isReorder: boolean) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { now, readClock } = useClock();
  const { getState } = useStore<RootState>();
  // Fixed as the screen opens: the store's status is for this type, whatever becomes of the order in
  // hand.
  const [orderType] = useState(() => orderTypeOf(opened, selectDisposition(getState()), tenant));
  // Read once, like the order type: a time picked earlier and passed in comes first, then the one
  // to keep from the store. Later changes in Redux do not move the screen.
  const [timeInForce] = useState(() => opened.pickedTime ?? selectTimeToKeep(getState()));
  const { params, reloadStore } = useFreshStore(opened, orderType, isReorder);
  const situation: Situation = {
    params,
    orderType,
    tenant,
    isReorder,
    now,
    timeInForce,
  };
  const { initialDisplayTime } = tenant.componentOptions.app.scheduledDelivery;
  const [picks, setPicks] = useState<Picks>(() =>
    initialPicks(situation, initialDisplayTime === translate('asap')),
  );
  // The day has to be settled before the capacity can be asked for, and the schedule needs that
  // answer, hence this order of calls.
  const { capacity, reloadCapacity } = useCapacity(situation, dayOf(situation, picks).day);
  const schedule = scheduleOf(situation, picks, capacity);

  // The bar over an event's menu offers the same slots.
  const shareSlots = useEffectEvent(() => {
    // Adds the written text of each slot as its `key`; the rest of the slot is passed on as it is.
    const slots = schedule.slots.map((slot) => ({
      ...slot,
      key: slotText(slot.time, schedule, tenant),
    }));
    dispatch(setDaySchedule(slots));
  });
  // Runs when the day or the capacity changes. The clock draws the screen again every 30 seconds,
  // and that alone sends nothing to the store.
  useEffect(() => void shareSlots(), [schedule.day, capacity]);

  return {
    situation,
    schedule,
    /** The same object until the customer picks anew. */
    picks,
    readClock,
    capacity,
    reloadCapacity,
    reloadStore,
    // Opens the pickers and keeps the day and time picked so far.
    showPickers: () => setPicks({ ...picks, isSchedule: true }),
    // Another day drops the picked time, since that belonged to the old day's slots. Choosing the
    // day that is already shown does nothing, so a time picked on it survives.
    pickDay: (day: string) => day !== schedule.day && setPicks({ isSchedule: true, day }),
    pickTime: (time: TimeChoice) =>
      setPicks({ isSchedule: true, day: schedule.day, time, isTimePicked: true }),
  };
}

export type Scheduling = ReturnType<typeof useSchedule>;
