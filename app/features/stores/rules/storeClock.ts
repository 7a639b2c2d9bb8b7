import { DayJsUtil } from '@/utils/time/dateTime';

/** The date and the time at a store. */
export interface StoreClock {
  /** "YYYY-MM-DD". */
  date: string;
  /** 0 for Sunday. */
  weekday: number;
  /** "HH:mm". */
  time: string;
}

/** Without a zone, or in one that the device does not know, the device's own clock. */
export function storeClock(zone?: string, moment: number = Date.now()): StoreClock {
  const now = DayJsUtil.tz(moment, zone);
  return { date: now.format('YYYY-MM-DD'), weekday: now.day(), time: now.format('HH:mm') };
}

/** The date so many days later. */
export const daysAfter = (date: string, count: number): string =>
  DayJsUtil.tz(date, 'UTC').add(count, 'day').format('YYYY-MM-DD');

export const weekdayOf = (date: string): number => DayJsUtil.tz(date, 'UTC').day();
