/*
 * Checks the wording of a store's status, daily hours and distance against a few English texts.
 * These are loaded once, through a stubbed `fetch`, before the first test runs.
 */
import { initI18N } from '@/utils/language/translation';

import type { StatusText } from './rules/openState';
import { initializeStoreCardValues, timingSetup, writeStatusText } from './texts';

beforeAll(async () => {
  const texts = {
    openNow: 'Open now until',
    openWithoutTime: 'Open now',
    openTomorrow: 'Opens tomorrow at {{time}}',
    closedNext: 'Opens again',
    closed: 'Closed',
    friday: 'Friday',
  };
  // The stub gives the same texts for whatever address is asked.
  globalThis.fetch = (async () => ({ ok: true, json: async () => texts })) as never;
  await initI18N('https://api.test', 'en');
});

// `open` has no text of its own in the list above: without a time, `writeStatusText` returns
// `openWithoutTime` before it looks at the key.
test.each<[StatusText, string]>([
  [{ key: 'openNow', time: '22:00' }, 'Open now until 10:00PM'],
  [{ key: 'openNow' }, 'Open now'],
  [{ key: 'open' }, 'Open now'],
  [{ key: 'openTomorrow', time: '00:05' }, 'Opens tomorrow at 12:05AM'],
  [{ key: 'closedNext', time: '12:00', weekday: 5 }, 'Opens again Friday 12:00PM'],
])('%p is written as %s', (text, written) => {
  expect(writeStatusText(text)).toBe(written);
});

test('the hours of a day may come without zeros and colon', () => {
  expect(timingSetup('930', '2200')).toBe('9:30 am - 10:00 pm');
  expect(timingSetup('', '12:30')).toBe('12:00 am - 12:30 pm');
  expect([timingSetup('00:00', '00:00'), timingSetup('0000', '0000')]).toEqual([
    'Closed',
    'Closed',
  ]);
});

// 2400 × 0.625 / 1000 = 1.5, so miles are reached with the divisor for kilometres.
test('a card shows its distance in the unit of the country', () => {
  const distance = (unit: string) =>
    initializeStoreCardValues({ distance: 2400 }, { unit, divisor: 1000 }).distanceValue;
  expect([distance('km'), distance('mi')]).toEqual(['2.4 km', '1.5 mi']);
});
