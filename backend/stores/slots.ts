import type { FastifyInstance } from 'fastify';

import { sharedConstants } from '@/config/sharedConstants';
import { getNextDay, windowsOn } from '@/features/stores/rules/hours';
import type { DaySchedule, HourRange } from '@/records/store';
import { minutesOfClock } from '@/utils/time/clockTexts';
import type { Dayjs } from '@/utils/time/dateTime';

import { storeTime } from '../availability/clock';
import { capacityAt } from '../availability/stock';
import { newFlags } from '../flags';
import { tenantRecord } from '../shared/tenants';
import type { Shop } from './stores';

const PROMISE_MINUTES: Record<string, number> = { delivery: 35, pickup: 12, 'dine-in': 10 };
const DAYS_AHEAD = 7;
const SLOT_MINUTES = 15;
const ORDERS_A_SLOT = 3;
/** Lunch at half past twelve is always full … */
const FULL_SLOT = '1230';
/** … and so is the whole of this day, counted from today. */
const FULL_DAY = 5;
const { fromTime: DAY_START, toTime: DAY_END } = sharedConstants;

const nowInSeconds = () => Math.floor(Date.now() / 1000);
const dateOf = (day: Dayjs) => day.format('YYYY-MM-DD');

export const promiseTimeOf = (service: string): number => PROMISE_MINUTES[service] ?? 15;

/** When a store is open on a day, in order, as its plan stands at the present moment. */
function windowsOf({ plan }: Shop, day: Dayjs, present: Dayjs): HourRange[] {
  const isHoliday = plan.status?.message === 'HOLIDAY_CLOSED' && dateOf(day) === dateOf(present);
  if (isHoliday) return [];
  return windowsOn(plan.hours(present), day.day()).sort((a, b) => a.from.localeCompare(b.from));
}

/** What is left of a day's windows once the kitchen has had its time. */
function fromEarliest(windows: HourRange[], day: Dayjs, earliest: Dayjs): HourRange[] {
  if (dateOf(day) !== dateOf(earliest)) return dateOf(day) > dateOf(earliest) ? windows : [];
  const start = earliest.format('HH:mm');
  return windows
    .map(({ from, to }) => ({ from: from > start ? from : start, to }))
    .filter((window) => slotsIn(window).length > 0);
}

/** "HHmm" of every quarter of an hour in a window. */
function slotsIn({ from, to }: HourRange): string[] {
  const first = Math.ceil((minutesOfClock(from) ?? 0) / SLOT_MINUTES);
  const last = Math.floor((minutesOfClock(to) ?? 0) / SLOT_MINUTES);
  return Array.from({ length: Math.max(0, last - first + 1) }, (_, index) => {
    const minutes = (first + index) * SLOT_MINUTES;
    return String(Math.floor(minutes / 60) * 100 + (minutes % 60)).padStart(4, '0');
  });
}

const scheduleOf = ({ plan }: Shop, day: Dayjs, windows: HourRange[]): DaySchedule => ({
  date: dateOf(day),
  periods: windows.map((startEndTime) => ({ interval: SLOT_MINUTES, startEndTime })),
  unavailibilities: plan.closure ? [plan.closure] : [],
  unavailibilityType: '',
});

interface Schedules {
  scheduled: DaySchedule;
  futureDates: string[];
  futureScheduled: DaySchedule[];
}

/**
 * The days on which a store takes orders, from the day of `seconds` on. A country that orders for
 * today and the night has one ordering day, whose last period may lie after midnight.
 */
export function schedulesOf(shop: Shop, service: string, seconds: number, at: number): Schedules {
  const { tenantCode } = shop;
  const [first, present] = [storeTime(seconds, tenantCode), storeTime(at, tenantCode)];
  const earliest = storeTime(at + promiseTimeOf(service) * 60 + 59, tenantCode);
  const open = Array.from({ length: DAYS_AHEAD }, (_, index) => first.add(index, 'day'))
    .map((day) => ({ day, windows: fromEarliest(windowsOf(shop, day, present), day, earliest) }))
    .filter(({ windows }) => windows.length > 0);
  const [{ day, windows } = { day: first, windows: [] }, ...later] = open;

  if (!tenantRecord(tenantCode).componentOptions.app.scheduledDelivery.midnightOrderSupport) {
    return {
      scheduled: scheduleOf(shop, day, windows),
      futureDates: later.map((next) => dateOf(next.day)),
      futureScheduled: later.map((next) => scheduleOf(shop, next.day, next.windows)),
    };
  }
  const night = windowsOn(shop.plan.hours(present), getNextDay(day.day())).filter(
    ({ from, to }) => windows.at(-1)?.to === DAY_END && from === DAY_START && to !== DAY_END,
  );
  return {
    scheduled: scheduleOf(shop, day, [...windows, ...night]),
    futureDates: night.map(() => dateOf(day.add(1, 'day'))),
    futureScheduled: [],
  };
}

/** Whether a store has closed its doors for a while at a time of day, "HH:mm". */
export const isInClosure = ({ plan: { closure } }: Shop, time: string): boolean =>
  closure !== undefined && closure.from <= time && time < closure.to;

/** Whether an order can be had at a moment to come, as far as the store's hours go. */
export function isSlotOffered(shop: Shop, service: string, seconds: number): boolean {
  const moment = storeTime(seconds, shop.tenantCode);
  const time = moment.format('HH:mm');
  const present = storeTime(nowInSeconds(), shop.tenantCode);
  // An event's days are its own, whatever the store's week looks like.
  const windows =
    service === 'event'
      ? shop.plan.hours(present).map(({ availableHours }) => availableHours)
      : windowsOf(shop, moment, present);
  return !isInClosure(shop, time) && windows.some(({ from, to }) => from <= time && time <= to);
}

/** How many orders were placed for a slot, by store and minute. */
const newBookings = () => new Map<string, number>();
const bookingKey = (shop: Shop, day: Dayjs, slot: string) => `${shop.id} ${dateOf(day)} ${slot}`;

/** An order was placed for a moment: its slot has one place less. */
export function bookSlot(server: FastifyInstance, shop: Shop, seconds: number): void {
  const moment = storeTime(seconds, shop.tenantCode);
  const key = bookingKey(shop, moment, moment.format('HHmm'));
  const bookings = server.memory.of(newBookings);
  bookings.set(key, (bookings.get(key) ?? 0) + 1);
}

/** How many orders a store still takes in each slot ("HHmm") of the day of `seconds`. */
export function capacityOn(server: FastifyInstance, shop: Shop, seconds: number) {
  const day = storeTime(seconds, shop.tenantCode);
  const present = storeTime(nowInSeconds(), shop.tenantCode);
  const isFullDay = dateOf(day) === dateOf(present.add(FULL_DAY, 'day'));
  const placesIn = (slot: string) => {
    const placed = server.memory.of(newBookings).get(bookingKey(shop, day, slot)) ?? 0;
    return isFullDay || slot === FULL_SLOT ? 0 : Math.max(0, ORDERS_A_SLOT - placed);
  };
  const slots = windowsOf(shop, day, present).flatMap(slotsIn);
  return Object.fromEntries(slots.map((slot) => [slot, String(placesIn(slot))]));
}

/** Slots fill up only while order capacity is managed. */
export function isSlotFull(
  server: FastifyInstance,
  shop: Shop,
  service: string,
  seconds: number,
): boolean {
  if (String(server.memory.of(newFlags).enableOrderCapacityManagement) !== 'true') return false;
  const slot = storeTime(seconds, shop.tenantCode).format('HHmm');
  if (service === 'event') return capacityAt(slot) === 0;
  const isByCourier = service === 'delivery' && Boolean(shop.plan.deliveryPartner);
  return !isByCourier && capacityOn(server, shop, seconds)[slot] === '0';
}
