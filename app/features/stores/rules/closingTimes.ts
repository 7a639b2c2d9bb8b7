import { days } from '@/config/appConstants/storeHours';
import { sharedConstants } from '@/config/sharedConstants';
import type { OperatingHours } from '@/records/store';
import { minutesOfClock } from '@/utils/time/clockTexts';

import { getNextDay, hoursOn, nextClosing, openingsOn, windowsOn } from './hours';
import type { StoreClock } from './storeClock';

const { fromTime, toTime } = sharedConstants;
const DAY = 24 * 60;
const LAST_HOUR_OF_THE_NIGHT = 5;

export interface StoreTimings {
  operatingHours?: OperatingHours[] | null;
  storeTradingHours?: OperatingHours[] | null;
}

/** Times are "HH:mm" on the store's clock, and empty on a day without hours. */
interface ClosingTimes {
  storeOpenTime: string;
  storeCloseTime: string;
  /** The last moment for an order or a check-in. */
  storeClosedModalTiming: string;
  /** From then on the store is closing soon. */
  storeClosingSoonModalTiming: string;
  /** False for a store that stays open into the next day: nobody is warned of its closing. */
  showPopups: boolean;
  isCrossedMidnightClose: boolean;
  /** Undefined while the store is not open. */
  minutesUntilClose: number | undefined;
  /** Now lies between the warning and the last check-in. */
  isClosingSoon: boolean;
  /** The store has hours today, but opens only later or is past its last check-in. A pause is neither. */
  isPastLastCheckIn: boolean;
}

export interface PopupTimings extends ClosingTimes {
  currentTimeStamp: string;
}

const removeColonFromTime = (time: string): string => time.replace(':', '');

const isPastMidnightTime = (time = ''): boolean => parseInt(time, 10) <= LAST_HOUR_OF_THE_NIGHT;

/**
 * "01:30" as 130, or as 2530 when it belongs to the evening before.
 * @public
 */
export const normaliseTimeForComparison = (time = '', pastMidnight = false): number =>
  (parseInt(removeColonFromTime(time), 10) || 0) + (pastMidnight ? 2400 : 0);

/** The time so many minutes earlier; empty for what is no time. */
export function getStoreClosesSoonTime(time: string, minutes: number | string): string {
  const clock = minutesOfClock(time);
  if (clock === undefined) return '';
  const earlier = (clock - (Number(minutes) % DAY) + DAY) % DAY;
  return [Math.floor(earlier / 60), earlier % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
}

/** The same hours by weekday, as customers read them. */
const asRead = (hours: OperatingHours[]): OperatingHours[] =>
  days
    .slice(0, 7)
    .flatMap((day, weekday) =>
      hoursOn(hours, weekday).map((availableHours) => ({ day, availableHours })),
    );

/** The window that is open now; else from today's first opening to its last closing. */
function spanOfToday(given: OperatingHours[], clock: StoreClock) {
  const hours = asRead(given);
  const windows = windowsOn(hours, clock.weekday);
  const closing = nextClosing(given, clock);
  const current =
    closing &&
    (windows.findLast(({ from }) => from <= clock.time) ??
      // The last shift of yesterday, which read as open all day.
      { from: fromTime, to: closing.time });
  const last = current ?? windows.at(-1);
  const goesOnTomorrow =
    hoursOn(given, clock.weekday).some(({ from, to }) => from === last?.from && to === toTime) &&
    windowsOn(given, getNextDay(clock.weekday)).some(({ from }) => from === fromTime);
  const openings = openingsOn(hours, clock.weekday);
  const open = (current ?? openings[0] ?? last)?.from ?? '';
  return {
    open,
    isPause: !closing && open <= clock.time && openings.some(({ from }) => from > clock.time),
    close: (last && nextClosing(hours, { ...clock, time: last.from })?.time) ?? current?.to ?? '',
    minutes: closing?.minutes,
    goesOnTomorrow,
  };
}

interface ClosingRules {
  /** Minutes between the last check-in and closing. */
  buffer: number;
  /** Minutes before closing at which the warning begins. */
  warning: number;
  /** The hours of the restaurant itself count, while it is trading and takes check-ins. */
  useTradingHours?: boolean;
}

export function closingTimes(
  timings: StoreTimings | null | undefined,
  clock: StoreClock,
  { buffer, warning, useTradingHours }: ClosingRules,
): ClosingTimes {
  const operating = spanOfToday(timings?.operatingHours ?? [], clock);
  const trading = spanOfToday((useTradingHours && timings?.storeTradingHours) || [], clock);
  const { open, close, minutes, isPause, goesOnTomorrow } =
    (trading.minutes ?? 0) > buffer ? trading : operating;
  const showPopups = !goesOnTomorrow && !operating.goesOnTomorrow;
  const isTakingCheckIns = minutes !== undefined && minutes > buffer;
  return {
    storeOpenTime: open,
    storeCloseTime: close,
    storeClosedModalTiming: getStoreClosesSoonTime(close, buffer),
    storeClosingSoonModalTiming: getStoreClosesSoonTime(close, warning),
    showPopups,
    isCrossedMidnightClose: isPastMidnightTime(close),
    minutesUntilClose: minutes,
    isClosingSoon: showPopups && isTakingCheckIns && minutes <= warning,
    isPastLastCheckIn: showPopups && close !== '' && !isTakingCheckIns && !isPause,
  };
}
