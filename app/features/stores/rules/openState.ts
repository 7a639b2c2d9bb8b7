import { onLineOrderUnavailable } from '@/config/appConstants/storeHours';
import { sharedConstants } from '@/config/sharedConstants';
import type { StoreRecord } from '@/records/store';
import { getIsOpenLaterStatus, getTimefromTimeStamp } from '@/utils/time/storeHours';

import { closuresOn, endOfLongClosure } from './closures';
import { getNextDay, nextClosing, nextOpening, openingsOn } from './hours';
import { daysAfter, type StoreClock, weekdayOf } from './storeClock';

const { delivery, holidayClosed, holidayOpen, storeClosed, storeOpen } = sharedConstants;

const CLOSING_SOON_MINUTES = 45;
const DAY = 24 * 60;

/** What the app says about a store: a text, and the time that goes with it. */
export interface StatusText {
  key:
    | 'openNow'
    | 'openUntil'
    | 'open24Hr'
    | 'closingSoon'
    | 'open'
    | 'openTomorrow'
    | 'closedNext'
    | 'deliveryIsCurrentlyUnavailable'
    | 'technicalError';
  /** "HH:mm" on the store's clock. */
  time?: string;
  /** The day of the time where it is neither today nor tomorrow; 0 for Sunday. */
  weekday?: number;
}

/** The store takes no orders from the app. Free text may follow the word that says so. */
export const onlineOrderUnavailable = (message = ''): boolean =>
  onLineOrderUnavailable.includes(message.split('||')[0].trim());

export const deliveryUnavailable = (currentStatus = '', service = ''): boolean =>
  currentStatus.toUpperCase() === storeClosed && service.toLowerCase() === delivery;

/**
 * Whether a store is open and until when, or when it opens again; undefined where nothing is known
 * but that it is closed.
 */
export function getStatusText(
  store: StoreRecord,
  clock: StoreClock,
  showUntil = false,
): StatusText | undefined {
  const isClosed = store.summary?.status?.currentStatus?.toUpperCase() === storeClosed;
  return isClosed
    ? showStoreTimingMsg(store, clock)
    : openStoreText(store, clock, showUntil ? 'openUntil' : 'openNow');
}

function openStoreText(
  { summary }: StoreRecord,
  clock: StoreClock,
  key: 'openNow' | 'openUntil',
): StatusText {
  const { operatingHours, scheduled } = summary?.timings ?? {};
  switch (summary?.status?.message) {
    case storeOpen: {
      const closing = nextClosing(operatingHours, clock);
      if (!closing) return { key };
      if (closing.minutes >= DAY) return { key: 'open24Hr' };
      const isSoon = closing.minutes < CLOSING_SOON_MINUTES;
      return { key: isSoon ? 'closingSoon' : key, time: closing.time };
    }
    case holidayOpen: {
      // On a holiday these are the hours in which the store is open.
      const [hours] = scheduled?.unavailibilities ?? [];
      return { key, time: hours?.to && getTimefromTimeStamp(hours.to) };
    }
    default: {
      const opening = nextOpening(openingsOn(operatingHours, getNextDay(clock.weekday)));
      return getIsOpenLaterStatus(summary) || !opening
        ? { key: 'open' }
        : { key: 'closedNext', time: opening };
    }
  }
}

/** When a closed store opens again, or why it does not. The first that is known counts. */
export function showStoreTimingMsg(
  { summary, service }: StoreRecord,
  clock: StoreClock,
): StatusText | undefined {
  const { currentStatus, message } = summary?.status ?? {};
  if (deliveryUnavailable(currentStatus, service)) return { key: 'deliveryIsCurrentlyUnavailable' };
  if (onlineOrderUnavailable(message)) return { key: 'technicalError' };

  const { operatingHours, scheduled, futureDates = [], futureScheduled } = summary?.timings ?? {};
  const tomorrow = daysAfter(clock.date, 1);
  const openingOn = (date: string, after?: string) =>
    nextOpening(openingsOn(operatingHours, weekdayOf(date)), closuresOn(date, scheduled), after);
  const opensOn = (date: string, key: StatusText['key']): StatusText | undefined => {
    const time = openingOn(date);
    if (!time) return undefined;
    return date === tomorrow
      ? { key, time }
      : { key: 'closedNext', time, weekday: weekdayOf(date) };
  };

  if (message === holidayClosed) {
    const hours = closuresOn(clock.date, scheduled);
    const time = nextOpening(hours, [], clock.time);
    return time ? { key: 'open', time } : opensOn(tomorrow, 'openTomorrow');
  }
  const laterToday = openingOn(clock.date, clock.time);
  if (laterToday) return { key: 'open', time: laterToday };

  const reopening = endOfLongClosure(clock.date, scheduled);
  if (reopening) {
    return reopening.date === tomorrow ? { key: 'closedNext', time: reopening.time } : undefined;
  }
  const orderingDays = [
    scheduled?.periods?.length ? scheduled.date : undefined,
    ...(futureScheduled?.length ? futureScheduled.map(({ date }) => date) : futureDates),
  ];
  const nextDay = orderingDays.find((date = '') => date > clock.date && openingOn(date));
  return nextDay ? opensOn(nextDay, 'openTomorrow') : opensOn(tomorrow, 'closedNext');
}
