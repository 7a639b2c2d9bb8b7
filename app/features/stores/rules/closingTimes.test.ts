/*
 * Checks closingTimes and getStoreClosesSoonTime against fixed clocks, so the time on the device
 * plays no part. Short texts become operating hours, a weekday and a time are laid beside them,
 * and just the fields that matter to a case are compared. Most cases stand on a Monday with the
 * last check-in 30 minutes and the warning 45 minutes before closing; one table moves on to Friday
 * and Saturday, where shifts join around midnight.
 */
import { days } from '@/config/appConstants/storeHours';
import type { OperatingHours } from '@/records/store';

import { closingTimes, getStoreClosesSoonTime } from './closingTimes';

const hours = (...windows: string[]) =>
  windows.map((text) => {
    const [day, from, to] = text.split(' ');
    return { day, availableHours: { from, to } } as OperatingHours;
  });

const onMonday = (time: string, operatingHours: OperatingHours[], trading?: OperatingHours[]) =>
  closingTimes(
    { operatingHours, storeTradingHours: trading },
    { date: '2026-12-28', weekday: 1, time },
    { buffer: 30, warning: 45, useTradingHours: true },
  );

const daily = hours('EVERYDAY 10:00 22:00');
const overMidnight = hours('EVERYDAY 10:00 00:20');
/**
 * Monday's 23:59 stands for the end of the day, so it joins Tuesday's 00:00 and the store closes
 * at 02:00.
 */
const bridged = hours('MONDAY 10:00 23:59', 'TUESDAY 00:00 02:00');
const split = hours('MONDAY 10:00 14:00', 'MONDAY 17:00 22:00');

// "open" means that neither flag is set, so it also covers a pause between shifts and a day
// without hours. With closing at 22:00, 21:15 leaves 45 minutes and warns; 21:30 leaves exactly
// 30, which is not more than the buffer, so check-ins are over.
test.each([
  ['21:14', daily, '22:00', 'open'],
  ['21:15', daily, '22:00', 'soon'],
  ['21:29', daily, '22:00', 'soon'],
  ['21:30', daily, '22:00', 'closed'],
  ['09:00', daily, '22:00', 'closed'],
  ['12:00', overMidnight, '00:20', 'open'],
  ['23:40', overMidnight, '00:20', 'soon'],
  ['23:55', overMidnight, '00:20', 'closed'],
  ['00:10', overMidnight, '00:20', 'closed'],
  ['01:20', hours('EVERYDAY 18:00 02:00'), '02:00', 'soon'],
  ['23:40', bridged, '02:00', 'open'],
  ['23:40', hours('EVERYDAY 00:00 23:59'), '23:59', 'open'],
  ['12:00', split, '14:00', 'open'],
  ['14:20', hours('MONDAY 10:00 15:00', 'MONDAY 15:00 22:00'), '22:00', 'open'],
  ['14:20', hours('MONDAY 10:00 15:00', 'MONDAY 15:00 02:00'), '02:00', 'open'],
  ['09:00', split, '22:00', 'closed'],
  ['15:30', split, '22:00', 'open'],
  ['21:40', split, '22:00', 'closed'],
  ['15:30', hours('EVERYDAY 10:00 14:00', 'EVERYDAY 17:00 01:00'), '01:00', 'open'],
  // The end of the last night is no shift of today.
  ['09:00', hours('EVERYDAY 18:00 02:00'), '02:00', 'closed'],
  ['12:00', hours('FRIDAY 10:00 22:00'), '', 'open'],
])('at %s (case %#)', (time, operatingHours, close, state) => {
  expect(onMonday(time, operatingHours)).toMatchObject({
    storeCloseTime: close,
    isClosingSoon: state === 'soon',
    isPastLastCheckIn: state === 'closed',
  });
});

test('nobody is warned at a store that stays open into the next day', () => {
  expect(onMonday('12:00', bridged)).toMatchObject({
    showPopups: false,
    isCrossedMidnightClose: true,
  });
  expect(onMonday('12:00', daily).showPopups).toBe(true);
});

test('in the morning, the hours of a late store begin this evening, not last night', () => {
  const late = hours('EVERYDAY 18:00 02:00');
  expect(onMonday('09:00', late)).toMatchObject({
    storeOpenTime: '18:00',
    storeCloseTime: '02:00',
  });
});

test('nobody is turned away from a store that is open from six to six', () => {
  // A window with equal ends holds no minute, so no closing is found, and an empty closing time
  // never counts as past the last check-in.
  expect(onMonday('12:00', hours('EVERYDAY 06:00 06:00')).isPastLastCheckIn).toBe(false);
});

const untilFriday = ['THURSDAY 06:00 22:00', 'FRIDAY 06:00 18:00', 'FRIDAY 18:00 06:00'];
const oneNight = hours(...untilFriday, 'SATURDAY 06:00 22:00');

// Friday's two shifts read as all day. At 23:30 the night shift runs into Saturday's 06:00 to
// 22:00, which leaves 22.5 hours.
test.each([
  ['FRIDAY 03:00', oneNight, undefined, '00:00 23:59', false],
  ['FRIDAY 23:30', oneNight, 22.5 * 60, '00:00 23:59', false],
  ['SATURDAY 02:00', oneNight, 20 * 60, '00:00 22:00', true],
  ['SATURDAY 05:50', oneNight, 16 * 60 + 10, '00:00 22:00', true],
  ['SATURDAY 12:00', oneNight, 10 * 60, '06:00 22:00', true],
  ['SATURDAY 21:50', oneNight, 10, '06:00 22:00', true],
  ['SATURDAY 05:20', hours(...untilFriday), 40, '00:00 06:00', true],
  ['SATURDAY 12:00', hours(...untilFriday), undefined, ' ', true],
  // It went on from Friday, and closed at ten.
  [
    'SATURDAY 22:30',
    hours('FRIDAY 00:00 23:59', 'SATURDAY 00:00 22:00'),
    undefined,
    '00:00 22:00',
    true,
  ],
])(
  'in shifts round the clock on Friday only: %s (case %#)',
  (now, operatingHours, minutesUntilClose, span, showPopups) => {
    const [day, time] = now.split(' ');
    const clock = { date: '', weekday: days.indexOf(day), time };
    const times = closingTimes({ operatingHours }, clock, { buffer: 30, warning: 45 });
    expect(times).toMatchObject({ minutesUntilClose, showPopups });
    // A day without hours leaves both times empty, so its span is the single blank between them.
    expect(`${times.storeOpenTime} ${times.storeCloseTime}`).toBe(span);
  },
);

test('trading hours count until their own last check-in', () => {
  const trading = hours('EVERYDAY 06:00 21:00');
  // At 20:20 trading has 40 minutes left, more than the buffer, so 21:00 counts; at 20:45 it has
  // 15, and the operating hours take over with 22:00.
  expect(onMonday('20:20', daily, trading).storeClosedModalTiming).toBe('20:30');
  expect(onMonday('20:45', daily, trading).storeClosedModalTiming).toBe('21:30');
});

// The result wraps around midnight, and minutes beyond a day count by their remainder: 1500 is 60
// after a full day.
test.each([
  ['00:15', 30, '23:45'],
  ['22:00', '1500', '21:00'],
  ['', 30, ''],
])('%s less %s minutes is "%s"', (time, minutes, earlier) => {
  expect(getStoreClosesSoonTime(time, minutes)).toBe(earlier);
});
