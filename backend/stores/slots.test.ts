/*
 * Checks ordering days, single slots and slot capacity with the clock held at a chosen moment.
 * Every moment carries its UTC offset, so the machine's own time zone doesn't matter. The two
 * tables call the store functions directly, while the last test needs a server, whose memory keeps
 * bookings and flags.
 */
import { buildServer } from '../server';
import { switches } from '../control/switches';
import { bookSlot, capacityOn, isSlotFull, isSlotOffered } from './slots';
import { findShop } from './stores';
import { summaryOf } from './summary';

const seconds = (time: string) => Date.parse(time) / 1000;
const shop = (id: string) => findShop(id)!;
const setClock = (time: string) => jest.spyOn(Date, 'now').mockReturnValue(Date.parse(time));
afterEach(() => jest.restoreAllMocks());

// A pickup takes 12 minutes, so 18:20 gives a start at 18:32. At 23:55 it gives 00:07, so today
// drops out of the seven days: tomorrow becomes the ordering day and five are left.
test.each([
  ['starts after the promise time', 'ZA101', '2027-03-03T18:20+02:00', '03-03 18:32-23:59', 6],
  ['starts at the opening', 'ZA109', '2027-03-03T04:00+02:00', '03-03 06:00-23:00', 6],
  ['is tomorrow near midnight', 'ZA101', '2027-03-03T23:55+02:00', '03-04 00:07-23:59', 5],
  ['has no later days in India', 'IN101', '2027-03-03T18:20+05:30', '03-03 18:32-23:59', 0],
  ['takes in the night', 'IN102', '2027-03-03T18:20+05:30', '03-03 18:32-23:59 00:00-02:00', 1],
])('the ordering day %s', (_, id, now, expected, laterDays) => {
  setClock(now);
  const { scheduled, futureDates } = summaryOf(shop(id), 'pickup', seconds(now)).timings;
  const periods = scheduled!.periods.map(({ startEndTime: { from, to } }) => `${from}-${to}`);
  expect([scheduled!.date.slice(5), ...periods].join(' ')).toBe(expected);
  expect(futureDates).toHaveLength(laterDays);
});

test.each([
  ['ZA112', '2027-03-03T14:45+02:00', true],
  ['ZA112', '2027-03-03T15:15+02:00', false],
  ['ZA112', '2027-03-03T23:00+02:00', false],
  ['ZA102', '2027-03-04T01:30+02:00', true],
  ['ZA104', '2027-03-03T14:00+02:00', false],
  ['ZA104', '2027-03-04T14:00+02:00', true],
])('%s offers %s: %s', (id, time, isOffered) => {
  // Plans are read at this moment. ZA104 is closed on the present weekday, so 14:00 is refused on
  // the 3rd and offered on the 4th.
  setClock('2027-03-03T10:00+02:00');
  expect(isSlotOffered(shop(id), 'pickup', seconds(time))).toBe(isOffered);
});

test('slots fill up with orders, but refuse only while capacity is managed', async () => {
  const server = await buildServer({ tenantCode: 'za' });
  setClock('2027-03-03T10:00+02:00');
  const dinner = seconds('2027-03-04T18:15+02:00');
  const isFull = () => isSlotFull(server, shop('ZA101'), 'pickup', dinner);
  for (let order = 0; order < 3; order++) bookSlot(server, shop('ZA101'), dinner);

  // Half past twelve is full without an order; the three bookings used up 18:15 and left 18:30
  // alone.
  expect(capacityOn(server, shop('ZA101'), dinner)).toMatchObject({
    1230: '0',
    1815: '0',
    1830: '3',
  });
  expect(isFull()).toBe(false);
  switches['order-capacity'].set(server, true);
  expect(isFull()).toBe(true);
  await server.close();
});
