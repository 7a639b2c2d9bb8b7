import { DayJsUtil } from '@/utils/time/dateTime';

interface TimeWording {
  zone?: string;
  /** The date beside the word for today, and a moment instead of half an hour. */
  isFull: boolean;
  dateFormat: string;
  todayFormat: string;
  timeFormat: string;
  fullTimeFormat: string;
  separator: string;
  today: string;
  tomorrow: string;
}

const WINDOW_SECONDS = 30 * 60;

/** When a scheduled order is due, on the store's clock. Both moments are epoch seconds. */
export function timeLine(time: number, now: number, wording: TimeWording): string {
  const { zone, isFull, timeFormat, today } = wording;
  const at = (seconds: number, format: string) => DayJsUtil.tz(seconds * 1000, zone).format(format);
  const daysAhead = DayJsUtil.dayjs(at(time, 'YYYY-MM-DD')).diff(at(now, 'YYYY-MM-DD'), 'day');
  const date = at(time, wording.dateFormat);
  if (isFull) {
    const day = daysAhead === 0 ? `${today} ${at(time, wording.todayFormat)}` : date;
    return `${day}${wording.separator || ' '}${at(time, wording.fullTimeFormat)}`;
  }
  const day = [today, wording.tomorrow][daysAhead] ?? date;
  return `${day} ${at(time, timeFormat)} - ${at(time + WINDOW_SECONDS, timeFormat)}`;
}
