/*
 * Checks how a day's schedule becomes the list of times a customer can pick, and how clock texts
 * are rounded, written and compared. Schedule cases pass a small schedule through the slot filter
 * and compare the joined labels with one string, so both order and gaps count. The system clock is
 * frozen before each test, because the filter reads the present time itself and drops passed slots
 * on a holiday that is today.
 */
import type { DaySchedule } from '@/records/store';

import {
  get12HourFormat,
  setToNearestInterval,
  timeDifferenceInMinutesAndSeconds,
} from './clockTexts';
import {
  filterAvailableTimeSlots,
  selectedTimeIsInTimeSlot,
  timeSlots24HoursFormat,
} from './timeSlots';

const DATE = '2024-05-01';
const BANGKOK = 'Asia/Bangkok';

/**
 * `more` is spread last, so a test can replace the date as well as add closures.
 */
const day = (from: string, to: string, more: Partial<DaySchedule> = {}, interval = 15) => ({
  date: DATE,
  periods: [{ interval, startEndTime: { from, to } }],
  ...more,
});

/** The day's labels on the 24-hour clock, as the store's customers get them. */
const slots = (schedule: Partial<DaySchedule>, isToday = false) =>
  filterAvailableTimeSlots(
    schedule,
    true,
    isToday,
    'OPEN',
    [],
    'YYYY-MM-DD',
    'HH:mm',
    'h:mm a',
    false,
    true,
    BANGKOK,
  ).join(' ');

beforeEach(() => jest.useFakeTimers({ now: new Date(`${DATE}T05:00:00Z`) }));
afterEach(() => jest.useRealTimers());

// The closure widens to the grid, 12:10 down to 12:00 and 12:40 up to 12:45, so 13:00 is the next
// slot after 11:45. Slots before the frozen noon stay, since only holidays drop what has passed.
test('a day with a closure, led by ASAP', () => {
  const unavailibilities = [{ from: '12:10', to: '12:40' }];
  expect(slots(day('10:07', '13:00', { unavailibilities }), true)).toBe(
    'asap 10:15 10:30 10:45 11:00 11:15 11:30 11:45 13:00',
  );
});

// Slots count minutes from the date's midnight, so 1:00 after a 22:00 start is 1500. A closure is
// snapped by the first period's interval: with 60, 12:10 to 12:40 shuts 12:00 to 13:00 even among
// quarter-hour slots. One ending at 23:59 snaps to 1440, which is not past the day's end, so 0:00
// stays; one from 23:00 to 01:00 reaches 1500 and also shuts 0:00 and 1:00.
test.each([
  ['past midnight', day('22:00', '01:00', {}, 30), '22:00 22:30 23:00 23:30 0:00 0:30 1:00'],
  ['a period too short for its grid', day('10:50', '10:55'), ''],
  ['the last minutes of the day', day('23:50', '23:59'), ''],
  [
    'no interval named',
    { date: DATE, periods: [{ startEndTime: { from: '9:00', to: '9:30' } }] },
    '9:00 9:15 9:30',
  ],
  ['no interval at all', day('9:00', '10:00', {}, 0), ''],
  ['no periods', { date: DATE, periods: [] }, ''],
  [
    'a closure after midnight',
    day('23:00', '02:00', { unavailibilities: [{ from: '00:20', to: '01:10' }] }, 30),
    '23:00 23:30 2:00',
  ],
  [
    'a closure within a period of finer steps than the first',
    {
      date: DATE,
      periods: [
        { interval: 60, startEndTime: { from: '9:00', to: '9:00' } },
        { interval: 15, startEndTime: { from: '11:30', to: '13:30' } },
      ],
      unavailibilities: [{ from: '12:10', to: '12:40' }],
    },
    '9:00 11:30 11:45 13:15 13:30',
  ],
  [
    'a late closure spares the first slot of the morning',
    day('00:00', '23:59', { unavailibilities: [{ from: '02:00', to: '23:59' }] }, 60),
    '0:00 1:00',
  ],
  [
    'closed overnight',
    day(
      '00:00',
      '23:59',
      {
        unavailibilities: [
          { from: '03:00', to: '21:30' },
          { from: '23:00', to: '01:00' },
        ],
      },
      60,
    ),
    '2:00',
  ],
])('%s', (_, schedule, labels) => {
  expect(slots(schedule as DaySchedule)).toBe(labels);
});

describe('on a holiday', () => {
  const holiday = (from: string, to: string, date = '2024-05-02') =>
    day(
      '9:00',
      '13:00',
      { date, unavailibilityType: 'Holidays', unavailibilities: [{ from, to }] },
      60,
    );

  // Holiday windows are opening hours, so they shrink to the grid: 11:10 up to 12:00, 14:50 down
  // to 14:00. No ASAP leads them, though the list is today's.
  test('only its own hours count', () => {
    expect(slots(holiday('11:10', '14:50'), true)).toBe('12:00 13:00 14:00');
  });

  test('today, what has passed on the store’s clock is left out, what follows midnight is not', () => {
    // It is noon in Bangkok.
    expect(slots(holiday('10:00', '14:00', DATE))).toBe('12:00 13:00 14:00');
    expect(slots(holiday('22:00', '01:00', DATE))).toBe('22:00 23:00 0:00 1:00');
    // Both window slots, 9:00 and 10:00, have passed, so the list falls back to the regular period
    // of 9:00 to 13:00, cut at noon.
    expect(slots(holiday('9:00', '10:00', DATE))).toBe('12:00 13:00');
  });
});

test('labels without a format are moments of the store, those after midnight of the next date', () => {
  const labels = filterAvailableTimeSlots(
    day('23:00', '01:00', {}, 60),
    false,
    false,
    '',
    [],
    undefined,
    undefined,
    undefined,
    false,
    true,
    BANGKOK,
  );
  expect(labels.map((label) => Date.parse(label))).toEqual(
    ['16:00', '17:00', '18:00'].map((time) => Date.parse(`${DATE}T${time}:00Z`)),
  );

  const last = Date.parse(`${DATE}T18:00:00Z`) / 1000;
  // The first label is 7200 seconds before the last, and both ends count as inside.
  expect(
    [last - 7201, last - 7200, last, last + 1].map((time) =>
      selectedTimeIsInTimeSlot(labels, time),
    ),
  ).toEqual([false, true, true, false]);
  expect(selectedTimeIsInTimeSlot([], last)).toBe(false);
  // Labels without a date yield NaN, and comparisons with NaN are false.
  expect(selectedTimeIsInTimeSlot(['9:00', '10:00'], last)).toBe(false);
});

test('12-hour labels follow the tenant’s format', () => {
  expect(
    filterAvailableTimeSlots(
      day('11:30', '12:30', {}, 30),
      false,
      true,
      '',
      [],
      'YYYY-MM-DD',
      'HH:mm',
      'h:mm a',
      true,
      true,
      BANGKOK,
      true,
    ),
  ).toEqual(['11:30 am', '12:00 pm', '12:30 pm']);
});

test('ASAP leads only today’s list, and only where the back office allows it', () => {
  const list = (isToday: boolean, needsFlag: boolean, flag?: boolean) =>
    timeSlots24HoursFormat({
      startTime: '9:00',
      endTime: '9:00',
      interval: 15,
      addAsapForIndexZero: true,
      isToday,
      useAsapFlagFromOloAdmin: needsFlag,
      isAsapOrderOSFlag: flag,
    });
  expect(list(true, false)).toEqual(['asap', '9:00']);
  expect(list(true, true, true)).toEqual(['asap', '9:00']);
  // Where the flag is required, leaving it undefined counts as a no.
  expect(list(true, true)).toEqual(['9:00']);
  expect(list(false, false)).toEqual(['9:00']);
});

// Results are not padded, so 11:00 reads 11:0, and the day's end stays 24:0 instead of wrapping.
// An interval of 0 leaves the time where it is.
test.each([
  ['10:50', 15, true, '11:0'],
  ['10:50', 15, false, '10:45'],
  ['10:45', 15, true, '10:45'],
  ['10:30', 60, false, '10:0'],
  ['23:50', 15, true, '24:0'],
  ['10:07', 0, true, '10:7'],
])('%s on a grid of %i minutes, upwards %s, is %s', (time, interval, upwards, moved) => {
  expect(setToNearestInterval(time, interval, upwards)).toBe(moved);
});

test('clock texts', () => {
  expect(get12HourFormat('0:00')).toBe('12 AM');
  expect(get12HourFormat('12:30', true)).toBe('12:30 pm');
  expect(get12HourFormat('9:05', false, false)).toBe('9:05AM');
  expect(get12HourFormat('13')).toBe('1 PM');
  expect(get12HourFormat('9:5', false, true, 'HH:mm')).toBe('09:05');
});

test.each([
  ['10:00:00 AM', '10:01:30 AM', 1, 30],
  ['12:59:50 PM', '1:00:10 PM', 0, 20],
  ['1:00:00 PM', '1:00:00 AM', 720, 0],
  ['12:00:00\u202fAM', '0:00:05', 0, 5],
])('from %s to %s', (first, second, minutes, seconds) => {
  expect(timeDifferenceInMinutesAndSeconds(first, second)).toEqual({ minutes, seconds });
  // Swapping the two gives the same result, so the difference carries no sign.
  expect(timeDifferenceInMinutesAndSeconds(second, first)).toEqual({ minutes, seconds });
});
