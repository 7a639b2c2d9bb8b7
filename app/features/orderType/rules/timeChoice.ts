import type { RequestedDateTime } from '@/records/basket';
import type { Fulfillment } from '@/records/store';
import { DayJsUtil } from '@/utils/time/dateTime';

export const ASAP = 'asap';

/** When an order is wanted: as soon as possible, or at an instant in epoch seconds. */
export type TimeChoice = typeof ASAP | number;

/** An instant on the clock of a store. */
export const atStore = (seconds: number, zone?: string) => DayJsUtil.tz(seconds * 1000, zone);

/** The date of an instant at a store, "YYYY-MM-DD". */
export const dateAt = (seconds: number, zone?: string): string =>
  atStore(seconds, zone).format('YYYY-MM-DD');

/** The slot of an instant at a store, "HHmm". */
export const slotAt = (seconds: number, zone?: string): string =>
  atStore(seconds, zone).format('HHmm');

/** A date as such, which is the same in every zone. */
export const calendarDay = (date: string) => DayJsUtil.tz(date, 'UTC');

/** When a store's clock shows so many minutes after the midnight that begins a date. */
export function instantOf(date: string, minutes: number, zone?: string): number {
  const wallClock = calendarDay(date).add(minutes, 'minute').format('YYYY-MM-DD HH:mm');
  return DayJsUtil.tz(wallClock, zone).unix();
}

/** The same for a slot, "HHmm" or "Hmm". */
export function instantOfSlot(date: string, slot: string, zone?: string): number {
  const digits = Number(slot.replace(':', ''));
  return instantOf(date, Math.floor(digits / 100) * 60 + (digits % 100), zone);
}

export const requestedTimeOf = (choice: TimeChoice): RequestedDateTime =>
  choice === ASAP
    ? { isForNow: true, futureDateTime: 0 }
    : { isForNow: false, futureDateTime: choice };

export const choiceOf = ({ isForNow, futureDateTime }: RequestedDateTime): TimeChoice =>
  isForNow || !futureDateTime ? ASAP : futureDateTime;

/** A choice in the form of the order context, where "as soon as possible" has a time too. */
export function fulfillmentFor(choice: TimeChoice, now: number, zone?: string): Fulfillment {
  const time = choice === ASAP ? now : choice;
  return { asap: choice === ASAP, scheduled: { date: dateAt(time, zone), key: '', time } };
}
