/*
 * Checks which days, slots and errors the schedule rules give, and which time can be confirmed. A
 * case starts from a store whose clock stands at 18:10, and overrides only what matters to it.
 * Most cases let `initialPicks` choose the opening state and feed it to `scheduleOf`; others pass
 * picks or a capacity by hand. Orders that move to another store are also checked against
 * `timeKeptAt`, which must agree with what the screen opens with.
 */
import { initialState as tenants, type TenantRecord } from '@/config/tenants';
import { sampleStore, sampleSummary } from '@/features/stores/testing/sampleStores';
import type { StoreSummary } from '@/records/store';

import { initialPicks, isTooLateFor, scheduleOf, type Situation, timeKeptAt } from './schedule';
import type { ScheduleParams } from './scheduleParams';
import { instantOfSlot } from './timeChoice';

/**
 * Two hours ahead of UTC all year, so a courier's 16:45Z below is 18:45 at the store.
 */
const ZONE = 'Africa/Johannesburg';
const [TODAY, TOMORROW] = ['2026-03-05', '2026-03-06'];
/**
 * "1810" becomes 18 × 60 + 10 = 1090 minutes after the store's midnight, then epoch seconds, the
 * unit of `now`.
 */
const at = (date: string, slot: string) => instantOfSlot(date, slot, ZONE);
const day = (date: string, ...hours: [string, string][]) => ({
  date,
  periods: hours.map(([from, to]) => ({ interval: 30, startEndTime: { from, to } })),
});

/**
 * Later spreads win and are shallow: `timings` replaces whole entries such as `scheduled`, and a
 * `timings` inside `more` would discard all those merged before it.
 */
function situation(
  params: ScheduleParams = {},
  tenant: TenantRecord = tenants.za,
  timings: Partial<StoreSummary['timings']> = {},
  more: Partial<StoreSummary> = {},
): Situation {
  const usual = sampleSummary();
  const summary = {
    ...usual,
    timeZoneIANA: ZONE,
    timings: {
      ...usual.timings,
      scheduled: day(TODAY, ['17:00', '19:00']),
      futureDates: [TOMORROW],
      futureScheduled: [day(TOMORROW, ['18:00', '19:00'])],
      ...timings,
    },
    ...more,
  };
  const storeData = sampleStore('1', { summary });
  return {
    params: { storeData, ...params },
    orderType: 'pickup',
    tenant,
    isReorder: false,
    now: at(TODAY, '1810'),
  };
}

/**
 * Passes no capacity. For a tenant that manages capacity this counts as not yet known, so only
 * "asap" can be confirmed.
 */
const opened = (given: Situation) => scheduleOf(given, initialPicks(given));
const timesOf = (given: Situation) => opened(given).slots.map(({ time }) => time);
/**
 * `isChangedTimeAsap` has to be false here: it defaults to true, and `initialPicks` would then
 * return before it reads the scheduled time.
 */
const friday = { isChangedTimeAsap: false, scheduledDateAndTime: { time: at(TOMORROW, '1830') } };

test('an order for a later day opens on that day, and confirms its own time', () => {
  expect(opened(situation(friday))).toMatchObject({
    day: TOMORROW,
    confirmable: at(TOMORROW, '1830'),
  });
});

// `isChanged` lifts the bar on "asap" that `isScheduleOrder` sets; the country's field must
// propose it as well.
test.each([
  [{ isChanged: true }, true, 'asap'],
  [{ isChanged: true }, false, undefined],
  // A customer who asked for a later time is not offered "as soon as possible".
  [{}, true, undefined],
])('pickers opened with %j, as soon as possible proposed: %s, begin at %s', (more, on, time) => {
  expect(initialPicks(situation({ isScheduleOrder: true, ...more }), on).time).toBe(time);
});

// The slots of 17:00 to 18:00 have passed at 18:10, and the closing end, 19:00, is itself a slot.
// The first slot is proposed only for repeated orders or under capacity management.
test('today has the slots still to come, and nothing is confirmed before one is picked', () => {
  const later = situation({ isScheduleOrder: true });
  expect(timesOf(later)).toEqual([at(TODAY, '1830'), at(TODAY, '1900')]);
  expect(opened(later).confirmable).toBeUndefined();
});

// Hours listed under today but starting at 00:00 belong to tomorrow's date. The first period
// yields 23:30 alone, since the next step would pass 23:59.
test('slots after midnight lie on the next date', () => {
  const scheduled = day(TODAY, ['23:30', '23:59'], ['00:00', '00:30']);
  expect(timesOf(situation({}, tenants.in, { scheduled, futureScheduled: [] }))).toEqual([
    at(TODAY, '2330'),
    at(TOMORROW, '0000'),
    at(TOMORROW, '0030'),
  ]);
});

test('a full slot is an error until a free one is picked; unknown capacity confirms nothing', () => {
  const tenant = { ...tenants.za, enableOrderCapacityManagement: true };
  const given = situation({ ...friday, isFromOrderCapacityError: true }, tenant);
  // Keyed by the store's "HHmm", as `slotAt` writes it; "0" marks a full slot.
  const capacity = { '1800': '2', '1830': '0', '1900': '1' };
  expect(scheduleOf(given, initialPicks(given), capacity).error).toBe('orderCapacityTimeSlotError');

  // `isTimePicked` ends the error carried in by `isFromOrderCapacityError`, and 19:00 still has
  // room.
  const picks = { isSchedule: true, day: TOMORROW, time: at(TOMORROW, '1900'), isTimePicked: true };
  expect(scheduleOf(given, picks, capacity)).toMatchObject({
    error: undefined,
    confirmable: picks.time,
  });
  expect(scheduleOf(given, picks, 'failed')).toMatchObject({ slots: [], confirmable: undefined });
});

// Without a scheduled time of its own, the order takes the path through `keptTime`: 18:30 is among
// tomorrow's slots, 21:00 is on no day and is reported as lost.
test.each([
  ['1830', { time: at(TOMORROW, '1830'), hasLostTime: false }],
  ['2100', { time: undefined, hasLostTime: true }],
])('an order for tomorrow at %s that goes to another store', (slot, expected) => {
  const elsewhere = { ...situation(), timeInForce: at(TOMORROW, slot) };
  expect(opened(elsewhere)).toMatchObject(expected);
  expect(timeKeptAt(elsewhere)).toBe(expected.time);
});

// At 18:10 a promise of 30 minutes means 18:40, so 18:30 drops out and 19:00 is the first slot
// left.
test('times go by when the kitchen can be ready, and a store that has closed serves nobody now', () => {
  const usual = sampleSummary().timings;
  const slow = situation({}, tenants.za, { asap: { isAvailable: false, promiseTime: 30 } });
  expect(usual.asap?.isAvailable).toBe(true);
  expect(timesOf(slow)).toEqual([at(TODAY, '1900')]);
  expect(opened(slow).confirmable).toBeUndefined();
  expect(isTooLateFor(slow, at(TODAY, '1830'))).toBe(true);
});

const closing = (from: string, to: string) => ({
  operatingHours: [{ day: 'EVERYDAY', availableHours: { from, to } }],
});

// Closing at 19:00 puts the last order at 18:30, and that instant itself is already too late. So
// the order's own 18:30 is dropped even at 17:10, and tomorrow keeps only 18:00.
test.each([
  // The order had been given this time while it could still be had.
  ['1710', { days: [TODAY, TOMORROW], day: TODAY, offersAsap: true, time: undefined }],
  ['1840', { days: [TOMORROW], day: TOMORROW, offersAsap: false, time: undefined }],
])('half an hour before closing, orders end: at %s', (now, expected) => {
  const scheduledDateAndTime = { time: at(TODAY, '1830') };
  const order = { isChanged: true, isChangedTimeAsap: false, scheduledDateAndTime };
  const given = { ...situation(order, tenants.za, closing('10:00', '19:00')), now: at(TODAY, now) };
  expect(opened(given)).toMatchObject({ ...expected, confirmable: undefined, error: undefined });
  const slots = expected.day === TODAY ? ['1730', '1800'] : ['1800'];
  expect(timesOf(given)).toEqual(slots.map((slot) => at(expected.day, slot)));
});

test.each([
  ['1810', 'asap', { confirmable: 'asap', error: undefined }],
  ['1840', undefined, { confirmable: undefined, error: 'sTranslatePickupNotAvailable' }],
])('a store that takes orders only for now, until half past six: at %s', (now, kept, expected) => {
  // Both flags must be exactly false; an absent one counts as permission, and slots would be
  // listed.
  const orderingAttribute = { isFutureTimeOrder: false, isFutureDateOrder: false };
  const hours = closing('10:00', '19:00');
  const given = { ...situation({}, tenants.za, hours, { orderingAttribute }), now: at(TODAY, now) };
  expect(opened(given)).toMatchObject({ slots: [], ...expected });
  expect(timeKeptAt(given)).toBe(kept);
});

// Unknown capacity blocks slots but not "asap", which needs only that the store still serves now.
// At 18:40 the last order, 18:30, has passed.
test.each([
  ['1810', 'asap'],
  ['1840', undefined],
])('while the kitchen’s capacity is not known, an order at %s can be for: %s', (now, expected) => {
  const tenant = { ...tenants.za, enableOrderCapacityManagement: true };
  const given = { ...situation({}, tenant, closing('10:00', '19:00')), now: at(TODAY, now) };
  expect(scheduleOf(given, initialPicks(given), 'loading').confirmable).toBe(expected);
  expect(scheduleOf(given, initialPicks(given), 'failed').confirmable).toBe(expected);
});

// Only the present moment is held against the last order, not the arrival: 19:15 stands although
// the store closes at 19:00. Closing at 18:30 ends orders at 18:00, before 18:10, hence the error.
test.each([
  ['2026-03-05T16:45:00Z', '19:30', at(TODAY, '1845')],
  ['2026-03-05T16:45:00Z', '19:00', at(TODAY, '1845')],
  ['2026-03-05T17:15:00Z', '19:00', at(TODAY, '1915')],
  ['2026-03-05T16:45:00Z', '18:30', undefined],
])('a courier who arrives at %s at a store that closes at %s', (arrival, closes, confirmable) => {
  const courier = { deliveryPartner: 'uberdirect', dropoffEtaUD: arrival };
  const timings = closing('10:00', closes);
  const given = { ...situation({}, tenants.jp, timings, courier), orderType: 'delivery' };
  expect(opened(given)).toMatchObject({
    confirmable,
    error: confirmable ? undefined : 'sTranslateDeliveryNotAvailable',
  });
});

// `initialPicks` tests for such a store first, so neither the picked time nor
// `selectFirstTimeSlot` is looked at. The 18:30 in force is still ahead of 18:10 and therefore
// counts as lost.
test.each([true, false])(
  'a store that takes orders only for now proposes no slot, and keeps no time (again: %s)',
  (isReorder) => {
    const orderingAttribute = { isFutureTimeOrder: false, isFutureDateOrder: false };
    const tenant = { ...tenants.za, enableOrderCapacityManagement: true };
    const pickedTime = at(TODAY, '1830');
    const params = { pickedTime, selectFirstTimeSlot: true };
    const given = situation(params, tenant, {}, { orderingAttribute });
    expect(opened({ ...given, isReorder, timeInForce: pickedTime })).toMatchObject({
      day: TODAY,
      confirmable: 'asap',
      hasLostTime: true,
    });
  },
);

// With "asap" on offer, today stays the day; without it today is skipped, and a repeated order is
// proposed the first free slot, tomorrow at 18:00.
test.each([
  ['for now', true, { day: TODAY, confirmable: 'asap' }],
  ['for the days to come', false, { day: TOMORROW, confirmable: at(TOMORROW, '1800') }],
])('ordering again, where no later time of today can be had but %s', (_, isAvailable, expected) => {
  const orderingAttribute = { isFutureTimeOrder: false };
  const asap = { isAvailable, promiseTime: 10 };
  const again = { ...situation({}, tenants.za, { asap }, { orderingAttribute }), isReorder: true };
  expect(opened(again)).toMatchObject(expected);
});

test.each([
  [{}, { day: TODAY, isShutDown: true, slots: [], confirmable: undefined }],
  [friday, { day: TOMORROW, isShutDown: false, confirmable: at(TOMORROW, '1830') }],
])('a store that has paused its online orders takes some for tomorrow (case %#)', (...row) => {
  const [params, expected] = row;
  // Both parts are needed for a shutdown: the status, and "shutdown" in the message in whatever
  // case. It empties today only.
  const status = { currentStatus: 'CLOSED', message: 'Technical_Shutdown || back soon' };
  const given = situation(params, tenants.za, {}, { status });
  // The second case ignores this time, because the order has a scheduled one.
  expect(opened({ ...given, timeInForce: at(TODAY, '1830') })).toMatchObject(expected);
});

// Seconds are cut off, not rounded: 16:45:20Z gives 18:45:00 at the store.
test.each([
  ['2026-03-05T16:45:20Z', at(TODAY, '1845')],
  ['', undefined],
])('a courier who arrives at "%s" decides the time', (dropoffEtaUD, confirmable) => {
  const courier = { deliveryPartner: 'uberdirect', dropoffEtaUD };
  const given = { ...situation({}, tenants.jp, {}, courier), orderType: 'delivery' };
  expect(opened(given).confirmable).toBe(confirmable);
});
