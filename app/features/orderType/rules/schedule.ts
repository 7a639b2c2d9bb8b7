import type { TenantRecord } from '@/config/tenants';
import {
  type ErrorKind,
  isByCourier,
  isPastLastOrder,
  notAvailableKind,
  takesOrdersNow,
} from '@/features/stores';
import { checkIfUnvailLessThanOperatingCloseHour } from '@/utils/time/requestedTime';
import { checkIsAsapOrderAvailable } from '@/utils/time/timeSlots';

import {
  checkIfStoreOpen,
  checkMidNightOrderSupported,
  checkOrderCapacity,
  type DayCapacity,
  earliestFor,
  orderingDays,
  type Slot,
  timesOn,
} from './days';
import { isFavouritePickup, type ScheduleParams } from './scheduleParams';
import { ASAP, dateAt, slotAt, type TimeChoice } from './timeChoice';

/*
 * Everything that the schedule screen says about time follows from three things: its situation, what
 * the customer has picked, and the kitchen's capacity on the picked day.
 */

export interface Situation {
  params: ScheduleParams;
  orderType: string;
  tenant: TenantRecord;
  isReorder: boolean;
  /** Epoch seconds. */
  now: number;
  /**
   * Picked on the way here, or that of the order in hand. Kept at another store or address if
   * possible.
   */
  timeInForce?: TimeChoice;
}

/** What the customer has done on the screen. */
export interface Picks {
  /** Shows the pickers of day and time instead of one line with the time. */
  isSchedule: boolean;
  /** Undefined for the first day that is offered. */
  day?: string;
  /** Undefined until there is a choice. */
  time?: TimeChoice;
  isTimePicked?: boolean;
  /** This store cannot keep the time that the order had. */
  hasLostTime?: boolean;
}

/** What kind of scheduling this order has, whatever is picked. */
export function termsOf({ params, orderType, tenant }: Omit<Situation, 'now'>) {
  const summary = params.storeData?.summary;
  const options = tenant.componentOptions.app.scheduledDelivery;
  const isUberDirect = isByCourier(summary, orderType);
  const isEvent = orderType === 'event';
  const isSchedulable =
    options.allowScheduleOrderForDispositions.includes(orderType) ||
    isFavouritePickup(params, tenant);
  const isAlwaysAsap = orderType === 'dine-in' && Boolean(tenant.dineInAsapCheck);
  const hasSlots = isSchedulable && !isAlwaysAsap && !isUberDirect;
  const { currentStatus = '', message = '' } = summary?.status ?? {};
  const isClosed = currentStatus.toUpperCase() === 'CLOSED';
  return {
    zone: summary?.timeZoneIANA,
    isEvent,
    isSchedulable,
    hasSlots,
    isUberDirect,
    isUberDirectUnavailable: isUberDirect && summary?.dropoffEtaUD === '',
    arePickersForced: isUberDirect || isEvent || Boolean(params.comesFromDeliveryForm),
    isOrderCapacityEnabled: hasSlots && Boolean(tenant.enableOrderCapacityManagement),
    hasNight: checkMidNightOrderSupported(summary, options.midnightOrderSupport),
    isClosed,
    isShutDown: isClosed && message.toUpperCase().includes('SHUTDOWN'),
  };
}

/**
 * Whether "as soon as possible" can be had on a day by this customer, who may have asked for a later
 * time.
 */
function isAsapAvailable({ params, tenant, now }: Situation, isToday: boolean): boolean {
  const { alwaysShowAsapInTimeslot } = tenant.componentOptions.app.scheduledDelivery;
  const isForLater = params.isScheduleOrder && !params.isChanged;
  return (
    takesOrdersNow(params.storeData?.summary, now) &&
    (alwaysShowAsapInTimeslot || (isToday && !isForLater))
  );
}

/** Whether the store takes orders for now, until shortly before it closes. */
function servesNow({ params, tenant }: Situation): boolean {
  const { timings, orderingAttribute } = params.storeData?.summary ?? {};
  return (
    Boolean(timings?.asap?.isAvailable) &&
    checkIsAsapOrderAvailable(
      tenant.componentOptions.app.storeSearch.asapFlagFromOloAdminRequired,
      orderingAttribute?.isAsapOrder ?? true,
    )
  );
}

/** Whether the store takes orders for now at all. */
const takesAsap = (situation: Situation): boolean =>
  servesNow(situation) && !isPastLastOrder(situation.params.storeData?.summary, situation.now);

/** The store refuses all slots, even those that it has hours for. Events are never for now. */
function takesOnlyAsap(situation: Situation): boolean {
  const { hasSlots, isEvent } = termsOf(situation);
  const { isFutureTimeOrder, isFutureDateOrder } =
    situation.params.storeData?.summary?.orderingAttribute ?? {};
  const isLaterRefused = isFutureTimeOrder === false && isFutureDateOrder === false;
  return hasSlots && !isEvent && isLaterRefused && servesNow(situation);
}

function listsAsap(situation: Situation, isToday: boolean): boolean {
  const { isOrderCapacityEnabled, isEvent } = termsOf(situation);
  return (
    !isOrderCapacityEnabled &&
    !isEvent &&
    isAsapAvailable(situation, isToday) &&
    takesAsap(situation)
  );
}

const daysOf = (situation: Situation): string[] =>
  orderingDays(situation.params.storeData?.summary, situation.now, {
    isEvent: situation.orderType === 'event',
    midnightOrderSupport:
      situation.tenant.componentOptions.app.scheduledDelivery.midnightOrderSupport,
    offersAsap: listsAsap(situation, true),
  });

/** Keeps the order's time if this store has a slot then; otherwise the customer has to pick another. */
function keptTime(situation: Situation, time: number): Picks {
  const { params, now } = situation;
  const { hasNight } = termsOf(situation);
  const day = daysOf(situation).find((date) =>
    timesOn(params.storeData?.summary, date, now, hasNight).includes(time),
  );
  const isSchedule = params.isScheduleOrder ?? false;
  return day ? { isSchedule, day, time } : { isSchedule: true, hasLostTime: true };
}

/**
 * The time that an order keeps when it goes to this store. Undefined where the customer has to be
 * asked for another one.
 */
export function timeKeptAt(situation: Situation): TimeChoice | undefined {
  const { timeInForce = ASAP, params, now } = situation;
  if (timeInForce !== ASAP && termsOf(situation).hasSlots) {
    return keptTime(situation, timeInForce).time;
  }
  return isPastLastOrder(params.storeData?.summary, now) ? undefined : ASAP;
}

/**
 * The picks with which the screen opens: the order's own time, as long as its day is offered.
 *
 * @param proposesAsap the country's time field begins with as soon as possible, not with a question
 */
export function initialPicks(situation: Situation, proposesAsap = false): Picks {
  const { params, isReorder, now, timeInForce } = situation;
  const { isScheduleOrder = false, isChangedTimeAsap = true, scheduledDateAndTime } = params;
  const { zone, isEvent, hasNight, hasSlots } = termsOf(situation);
  const isSchedule = isScheduleOrder;
  if (takesOnlyAsap(situation)) {
    const hasLostTime = typeof timeInForce === 'number' && timeInForce > now;
    return { isSchedule: false, time: ASAP, hasLostTime };
  }
  // A repeated order has no time yet, unless one was picked before the customer changed its store.
  const { pickedTime } = params;
  if (isReorder && hasSlots && typeof pickedTime === 'number' && pickedTime > now) {
    return keptTime(situation, pickedTime);
  }
  if (isReorder || params.timeIsPassed) return { isSchedule };
  const isElsewhere = !params.isChanged && !scheduledDateAndTime?.time;
  if (isElsewhere && hasSlots && typeof timeInForce === 'number' && timeInForce > now) {
    return keptTime(situation, timeInForce);
  }
  if (params.selectFirstTimeSlot) return { isSchedule };
  if (isChangedTimeAsap && !params.isFromOrderCapacityError) {
    const asks = isEvent || (isSchedule && !(proposesAsap && listsAsap(situation, true)));
    return asks ? { isSchedule } : { isSchedule, time: ASAP };
  }

  const time = scheduledDateAndTime?.time;
  if (!time) return { isSchedule };
  const days = daysOf(situation);
  const date = dateAt(time, zone);
  if (days.includes(date)) return { isSchedule, day: date, time };
  return hasNight && time > now ? { isSchedule, time } : { isSchedule };
}

/** The days to choose from, and the one that is picked. */
export function dayOf(situation: Situation, picks: Picks): { days: string[]; day: string } {
  const summary = situation.params.storeData?.summary;
  const days = daysOf(situation);
  const today = dateAt(situation.now, summary?.timeZoneIANA);
  if (picks.day && days.includes(picks.day)) return { days, day: picks.day };
  // A store that takes no orders for later today may still take one for now.
  const isForNow = picks.time === ASAP || listsAsap(situation, true);
  const skipsToday = summary?.orderingAttribute?.isFutureTimeOrder === false && !isForNow;
  return { days, day: days.find((day) => !skipsToday || day !== today) ?? days[0] ?? today };
}

/** The courier service decides the time: its estimated arrival, or else as soon as possible. */
function courierTime({ params, tenant }: Situation): TimeChoice {
  const arrival = Date.parse(params.storeData?.summary?.dropoffEtaUD ?? '');
  return tenant.isUberServiceableEnabled && arrival ? Math.floor(arrival / 60_000) * 60 : ASAP;
}

/** The capacity of the picked day, or why it is not known. */
export type CapacityState = DayCapacity | 'loading' | 'failed' | undefined;

function slotsOf(situation: Situation, day: string, capacity: CapacityState): Slot[] {
  const { hasSlots, hasNight, isOrderCapacityEnabled, zone } = termsOf(situation);
  const { now, params } = situation;
  const summary = params.storeData?.summary;
  const times = hasSlots && !takesOnlyAsap(situation) ? timesOn(summary, day, now, hasNight) : [];
  if (!isOrderCapacityEnabled) return times.map((time) => ({ time, isAvailable: true }));
  return typeof capacity === 'object' ? checkOrderCapacity(capacity, times, zone) : [];
}

/** The order's time, as it is both shown and sent. */
function timeOf(situation: Situation, picks: Picks, slots: Slot[], offersAsap: boolean) {
  const terms = termsOf(situation);
  if (terms.isUberDirect) return terms.isSchedulable ? courierTime(situation) : ASAP;
  if (!terms.hasSlots) return terms.isEvent ? undefined : ASAP;
  // A time no longer counts if the store has meanwhile closed, or takes no more orders for it.
  const isPossible =
    typeof picks.time === 'number'
      ? !isPastLastOrder(situation.params.storeData?.summary, picks.time)
      : takesAsap(situation) || slots.length === 0;
  if (picks.time !== undefined && isPossible) return picks.time;
  if (situation.isReorder && offersAsap) return ASAP;
  const proposesFirst = situation.isReorder || terms.isOrderCapacityEnabled;
  return proposesFirst ? slots.find(({ isAvailable }) => isAvailable)?.time : undefined;
}

/** The store cannot take this order as it stands, and the screen has nothing else to offer. */
function isOutOfReach(situation: Situation, time: TimeChoice | undefined, hasChoices: boolean) {
  const { params, tenant, orderType, now } = situation;
  const { isClosed, hasSlots, isUberDirect } = termsOf(situation);
  const summary = params.storeData?.summary;
  if (hasChoices) return false;
  const moments = typeof time === 'number' && !isUberDirect ? [now, time] : [now];
  if (moments.some((moment) => isPastLastOrder(summary, moment))) return true;
  if (!hasSlots) {
    return (
      isClosed && !checkIfUnvailLessThanOperatingCloseHour(params.storeData, tenant, orderType)
    );
  }
  const { isAsapOrder = true, isFutureTimeOrder = true } = summary?.orderingAttribute ?? {};
  const clashes = !isFutureTimeOrder && time === ASAP && !isAsapOrder;
  return isClosed || !checkIfStoreOpen(summary) || clashes;
}

/** The kitchen cannot meet this time any more. */
export function isTooLateFor(situation: Situation, time: TimeChoice | undefined): boolean {
  const { isEvent, hasSlots } = termsOf(situation);
  const { params, now } = situation;
  const earliest = hasSlots ? earliestFor(params.storeData?.summary, now) : now;
  return typeof time === 'number' && time < earliest && !isEvent;
}

export function scheduleOf(situation: Situation, picks: Picks, capacity?: CapacityState) {
  const { params, orderType, tenant, isReorder, now } = situation;
  const terms = termsOf(situation);
  const { days, day } = dayOf(situation, picks);
  const isToday = day === dateAt(now, terms.zone);
  // Who has paused their online orders takes none for today.
  const isShutDown = terms.isShutDown && isToday;
  const slots = isShutDown ? [] : slotsOf(situation, day, capacity);
  const offersAsap = !isShutDown && terms.hasSlots && listsAsap(situation, isToday);
  const time = isShutDown ? undefined : timeOf(situation, picks, slots, offersAsap);

  const isWaiting = terms.isOrderCapacityEnabled && typeof capacity !== 'object';
  const isFull =
    typeof time === 'number' &&
    ((params.isFromOrderCapacityError && !picks.isTimePicked && time === picks.time) ||
      (typeof capacity === 'object' && String(capacity[slotAt(time, terms.zone)]) === '0'));
  const isSchedule = picks.isSchedule || isFull || (time === undefined && capacity !== 'loading');
  const showsPickers = terms.arePickersForced || (terms.hasSlots && isSchedule);
  const hasChoices = slots.length > 0 || offersAsap;

  const errorOfTime = (): ErrorKind | undefined => {
    if (isWaiting) return undefined;
    if (terms.isOrderCapacityEnabled && !hasChoices && time !== ASAP) return 'orderCapacityError';
    if (isFull) return 'orderCapacityTimeSlotError';
    if (isOutOfReach(situation, time, hasChoices)) {
      return isReorder ? 'storeClosed' : notAvailableKind(orderType);
    }
    return time === undefined && !hasChoices ? 'noTimeslotsErrorMessage' : undefined;
  };
  const error = errorOfTime();
  // A dine-in order without a chosen time is for now.
  const wanted = time ?? (orderType === 'dine-in' && !isWaiting ? ASAP : undefined);
  const isUnchecked = isWaiting && (wanted !== ASAP || !takesAsap(situation));

  return {
    ...terms,
    isShutDown,
    days,
    day,
    slots,
    offersAsap,
    time,
    showsPickers,
    error,
    isTimePassed: isTooLateFor(situation, time),
    hasLostTime: Boolean(picks.hasLostTime),
    isShowErrorMsgASAPInvalid:
      Boolean(tenant.showASAPServiceWarningMessage) &&
      !isAsapAvailable(situation, isToday) &&
      slots.length > 0 &&
      !picks.isTimePicked,
    /** The time with which the order can be confirmed; undefined while it cannot be. */
    confirmable: error || isUnchecked || terms.isUberDirectUnavailable ? undefined : wanted,
  };
}

export type Schedule = ReturnType<typeof scheduleOf>;
