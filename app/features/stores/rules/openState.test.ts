/*
 * Checks which text a store's card shows for its state, and with which time and weekday. Each case
 * names only what differs from a plain store that is open from ten to ten; the helpers turn it
 * into a full record and set the store's clock on Wednesday, 4 March 2026. One table takes stores
 * whose status is open, the other those that are closed. The tests at the end cover the first and
 * last hour of a day and the time zone that decides what today is.
 */
import type { DaySchedule, OperatingHours, StoreRecord, StoreTimings } from '@/records/store';

import { sampleSummary } from '../testing/sampleStores';
import { getCloseTime, getOpenTime } from './hours';
import { getStatusText, showStoreTimingMsg } from './openState';
import { storeClock } from './storeClock';

/** "WEDNESDAY 10:00-14:00" and so on. */
const hours = (...entries: string[]): OperatingHours[] =>
  entries.map((entry) => {
    // The blank and the hyphen both separate, so "WEDNESDAY 10:00-14:00" falls into a day and two
    // times.
    const [day, from, to] = entry.split(/[ -]/);
    return { day, availableHours: { from, to } };
  });

const week = (from: string, to: string) =>
  hours(
    ...['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'].map(
      (day) => `${day} ${from}-${to}`,
    ),
  );

const tenToTen = week('10:00', '22:00');
/** Open from six in the evening until two in the morning, as the back end splits it. */
const nights = week('18:00', '23:59').flatMap((evening) => [
  ...hours(`${evening.day} 00:00-02:00`),
  evening,
]);

/**
 * The shifts touch at 18:00, and the second ends on the next morning, so one such day covers 06:00
 * to 06:00.
 */
const inShifts = (day: string) => [`${day} 06:00-18:00`, `${day} 18:00-06:00`];

interface Case {
  operatingHours?: OperatingHours[];
  message?: string;
  service?: string;
  scheduled?: Partial<DaySchedule>;
  timings?: Partial<StoreTimings>;
  orderingAttribute?: object;
  showUntil?: boolean;
}

/** Wednesday, 4 March 2026, at a store in Sydney; the device may stand anywhere. */
const clockAt = (time: string) =>
  storeClock('Australia/Sydney', Date.parse(`2026-03-04T${time}:00+11:00`));

/**
 * The order of the spreads matters: a case's own schedule keeps the date of that Wednesday unless
 * it names another, and its timings come last, so they replace whole fields, hours and schedule
 * included.
 */
const store = (currentStatus: string, { service, ...given }: Case): StoreRecord => ({
  id: 'A',
  service,
  summary: sampleSummary({
    status: { currentStatus, message: given.message },
    orderingAttribute: given.orderingAttribute,
    timings: {
      operatingHours: given.operatingHours ?? tenToTen,
      scheduled: { date: '2026-03-04', periods: [], ...given.scheduled },
      ...given.timings,
    },
  }),
});

/**
 * Orders end at 21:30, half an hour before the usual closing at 22:00.
 */
const periods = [{ interval: 15, startEndTime: { from: '10:00', to: '21:30' } }];
/**
 * The round trip through JSON drops what is undefined, so text('openNow') is an object with
 * nothing but its key.
 */
const text = (key: string, time?: string, weekday?: number) =>
  JSON.parse(JSON.stringify({ key, time, weekday }));

describe('an open store', () => {
  // The edge of closing soon lies below 45 minutes: 21:15 still names the closing time, 21:16 has
  // 44 minutes left. A closing more than a day away is not named: from Wednesday noon to the end
  // of Thursday are 36 hours, so the text is that of a store open round the clock. Where the
  // status says open but the hours do not, no time is given. On a holiday the unavailabilities are
  // the opening hours, hence 16:00.
  test.each<[string, string, Case, object]>([
    ['names its closing time', '21:15', {}, text('openNow', '22:00')],
    ['does so in other words', '12:00', { showUntil: true }, text('openUntil', '22:00')],
    ['closes soon in its last 45 minutes', '21:16', {}, text('closingSoon', '22:00')],
    ['stays open past midnight', '23:30', { operatingHours: nights }, text('openNow', '02:00')],
    [
      'closes soon after midnight',
      '01:30',
      { operatingHours: nights },
      text('closingSoon', '02:00'),
    ],
    [
      'goes on past midnight every day alike',
      '20:00',
      { operatingHours: hours('EVERYDAY 00:00-02:00', 'EVERYDAY 10:00-23:59') },
      text('openNow', '02:00'),
    ],
    [
      'goes on past midnight in shifts',
      '23:30',
      { operatingHours: hours(...inShifts('WEDNESDAY'), 'THURSDAY 06:00-22:00') },
      text('openNow', '22:00'),
    ],
    [
      'closes for the afternoon',
      '12:00',
      { operatingHours: hours('WEDNESDAY 11:00-14:00', 'WEDNESDAY 17:00-22:00') },
      text('openNow', '14:00'),
    ],
    ['never closes', '12:00', { operatingHours: hours('EVERYDAY 00:00-23:59') }, text('open24Hr')],
    [
      'does not close before tomorrow night',
      '12:00',
      { operatingHours: hours('WEDNESDAY 10:00-23:59', 'THURSDAY 00:00-23:59') },
      text('open24Hr'),
    ],
    ['is open against its hours', '23:00', {}, text('openNow')],
    ['has no hours', '12:00', { operatingHours: [] }, text('openNow')],
    [
      'has hours of its own on a holiday',
      '12:00',
      {
        message: 'HOLIDAY_OPEN',
        scheduled: {
          unavailibilities: [{ from: '2026-03-04T11:00:00', to: '2026-03-04T16:00:00' }],
        },
      },
      text('openNow', '16:00'),
    ],
    ['gives no hours for the holiday', '12:00', { message: 'HOLIDAY_OPEN' }, text('openNow')],
    ['takes orders for later', '12:00', { message: 'BUSY' }, text('open')],
    [
      'takes none before tomorrow',
      '12:00',
      {
        message: 'BUSY',
        orderingAttribute: { isFutureDateOrder: false, isFutureTimeOrder: false },
      },
      text('closedNext', '10:00'),
    ],
  ])('%s (%s)', (_case, time, given, expected) => {
    // The message stands before the case's own fields, so a case such as BUSY overrides it.
    const open = store('OPEN', { message: 'OPEN', ...given });
    expect(getStatusText(open, clockAt(time), given.showUntil)).toEqual(expected);
  });
});

describe('a closed store', () => {
  // An opening counts only if no closure covers it: of the closures 14:00 to 16:00 and 15:30 to
  // 17:00, the first ends inside the second, so the store opens at 17:00. The end of a night is no
  // opening either: with Wednesday's shift running to 06:00, Thursday's 00:00 to 02:00 is passed
  // over and 10:00 is named. The weekday is given where the next orders are for a day after
  // tomorrow, as with 5 for Friday. A closure that lasts until 9 March leaves no text at all.
  test.each<[string, string, Case, object | undefined]>([
    ['does not deliver', '12:00', { service: 'Delivery' }, text('deliveryIsCurrentlyUnavailable')],
    [
      'is out of order',
      '12:00',
      { message: 'TECHNICAL_SHUTDOWN || the till' },
      text('technicalError'),
    ],
    ['opens later today', '09:00', {}, text('open', '10:00')],
    [
      'opens again in the evening',
      '15:00',
      { operatingHours: hours('WEDNESDAY 11:00-14:00', 'WEDNESDAY 17:00-22:00') },
      text('open', '17:00'),
    ],
    [
      'opens for the night',
      '15:00',
      { operatingHours: hours('WEDNESDAY 18:00-02:00') },
      text('open', '18:00'),
    ],
    [
      'opens tomorrow for a day and a night',
      '22:30',
      { operatingHours: hours(...inShifts('THURSDAY')) },
      text('closedNext', '06:00'),
    ],
    [
      'opens tomorrow, and is open all day and night in shifts',
      '12:00',
      { message: 'HOLIDAY_CLOSED', operatingHours: hours(...inShifts('EVERYDAY')) },
      text('openTomorrow', '00:00'),
    ],
    [
      'opens tomorrow, which begins with the end of a night',
      '12:00',
      {
        message: 'HOLIDAY_CLOSED',
        operatingHours: hours(
          ...inShifts('WEDNESDAY'),
          'THURSDAY 00:00-02:00',
          'THURSDAY 10:00-23:59',
        ),
      },
      text('openTomorrow', '10:00'),
    ],
    [
      'opens when its closures end',
      '15:00',
      {
        scheduled: {
          periods,
          unavailibilities: [
            { from: '14:00', to: '16:00' },
            { from: '15:30', to: '17:00' },
          ],
        },
      },
      text('open', '17:00'),
    ],
    [
      'takes its next orders tomorrow',
      '23:00',
      { scheduled: { date: '2026-03-05', periods } },
      text('openTomorrow', '10:00'),
    ],
    [
      'opens tomorrow, after a closure',
      '23:00',
      {
        scheduled: {
          date: '2026-03-05',
          periods,
          unavailibilities: [{ from: '09:00', to: '12:00' }],
        },
      },
      text('openTomorrow', '12:00'),
    ],
    [
      'is closed over night',
      '22:30',
      {
        message: 'MAINTENANCE',
        scheduled: {
          periods,
          unavailibilities: [{ from: '2026-03-04T22:00:00', to: '2026-03-05T09:00:00' }],
        },
      },
      text('closedNext', '09:00'),
    ],
    [
      'is closed for days',
      '12:00',
      { scheduled: { periods, unavailibilities: [{ to: '2026-03-09T09:00:00' }] } },
      undefined,
    ],
    [
      'takes orders for tomorrow',
      '22:30',
      { timings: { futureDates: ['2026-03-04', '2026-03-05'] } },
      text('openTomorrow', '10:00'),
    ],
    [
      'takes orders for Friday',
      '22:30',
      { timings: { futureDates: ['2026-03-06'] } },
      text('closedNext', '10:00', 5),
    ],
    ['only has its hours', '22:30', {}, text('closedNext', '10:00')],
    ['has no hours either', '22:30', { operatingHours: [] }, undefined],
    [
      'has a holiday',
      '12:00',
      { message: 'HOLIDAY_CLOSED', operatingHours: nights },
      text('openTomorrow', '18:00'),
    ],
    [
      'opens on a holiday for some hours',
      '09:00',
      {
        message: 'HOLIDAY_CLOSED',
        scheduled: {
          unavailibilities: [{ from: '2026-03-04T11:00:00', to: '2026-03-04T16:00:00' }],
        },
      },
      text('open', '11:00'),
    ],
  ])('%s (%s)', (_case, time, given, expected) => {
    // Undefined is an expected result here: nothing useful can be said about when the store opens.
    expect(getStatusText(store('CLOSED', given), clockAt(time))).toEqual(expected);
  });
});

test('a day opens with its first window and closes with its last, to the hour', () => {
  // Minutes are not compared: 22:45 has the same hour as 22:30, so the entry that comes first
  // stays the latest closing. The window after midnight gives the earliest opening, though it is
  // listed last.
  const day = hours('MONDAY 17:00-22:30', 'MONDAY 11:00-22:45', 'MONDAY 00:00-01:00');
  expect([getOpenTime(day), getCloseTime(day)]).toEqual(['00:00', '22:30']);
  expect([getOpenTime([]), getCloseTime([])]).toEqual(['', '']);
});

test('today is the store’s, whatever day it is on the phone', () => {
  // This moment is Tuesday 08:30 in Tokyo and Monday 18:30 in Toronto. Tuesday's 11:00 is
  // therefore later today in the one and the next day's opening in the other.
  const monday = Date.parse('2026-03-02T23:30:00Z');
  const operatingHours = hours('MONDAY 09:00-20:00', 'TUESDAY 11:00-21:00');
  const closed = store('CLOSED', { operatingHours });
  expect(showStoreTimingMsg(closed, storeClock('Asia/Tokyo', monday))).toEqual(
    text('open', '11:00'),
  );
  expect(showStoreTimingMsg(closed, storeClock('America/Toronto', monday))).toEqual(
    text('closedNext', '11:00'),
  );
});
