import dayjs, { type Dayjs } from 'dayjs';

/* The programme's days follow the phone's clock: a member need not have a store. */

const LAST_EPOCH_SECOND = 9_999_999_999;

/** Coupons carry seconds or milliseconds, as numbers or texts. */
export function toEpochSeconds(value?: number | string): number | undefined {
  const time = Number(value);
  if (!time) return undefined;
  return time > LAST_EPOCH_SECOND ? Math.floor(time / 1000) : time;
}

export function dayOf(value?: number | string): Dayjs | undefined {
  const seconds = toEpochSeconds(value);
  return seconds === undefined ? undefined : dayjs.unix(seconds);
}

/** 0 for today, below 0 for the past. */
export const daysUntil = (day: Dayjs, now: number): number =>
  day.startOf('day').diff(dayjs(now).startOf('day'), 'day');
