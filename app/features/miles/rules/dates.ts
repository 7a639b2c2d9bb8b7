import dayjs from 'dayjs';

import { write } from '@/utils/time/written';

/* The programme counts days and months on the phone's calendar: it belongs to no store. */

const MONTH = 'YYYYMM';
const DAY = 'YYYYMMDD';
/** Japan has no summer time. */
const TOKYO_OFFSET_MS = 9 * 60 * 60 * 1000;

export const monthsAgo = (months: number, now: number): string =>
  dayjs(now).subtract(months, 'month').format(MONTH);

export const pastMonths = (now: number) => ({
  fromYM: monthsAgo(12, now),
  toYM: monthsAgo(0, now),
});

/** The year before a period; nothing when its start is no date. */
export function yearBefore(startsAt?: string) {
  const start = dayjs(startsAt ?? null);
  if (!start.isValid()) return undefined;
  return { toIssueDate: start.format(DAY), fromIssueDate: start.subtract(1, 'year').format(DAY) };
}

/** Empty for what is no date. */
export function getFormattedData(dateTime?: string): string {
  const day = dayjs(dateTime ?? null);
  return write(day, 'yearFirst');
}

export const getCurrentJpTimeStamp = (now: number): string =>
  new Date(now + TOKYO_OFFSET_MS).toISOString().replace(/\D/g, '').slice(0, 14);

/** Eight digits that tell one inquiry from the next. */
export const generateUniqueNumber = (now: number): string =>
  `${now}${100 + Math.floor(Math.random() * 900)}`.slice(-8);
