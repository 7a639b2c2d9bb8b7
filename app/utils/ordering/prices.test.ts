/*
 * Checks how stored amounts become the price a customer reads: formatting of minor units, the
 * choice among a product's availability entries by the store's clock, and the price before tax
 * taken from properties. The setup puts a store in Tokyo into the shared state, and the price
 * tests then fix the clock at Tokyo times. The clock, the store handle and the date language are
 * shared by the whole module, so they are reset after each test.
 */
import type { Availability } from '@/records/menu';
import { setStoreHandle } from '@/store/handle';
import { holdState } from '@/store/testing/holdState';

import { DayJsUtil } from '../time/dateTime';
import { getBadgeValue, getCustomProperties, getServings } from './itemProperties';
import {
  currencyFormat,
  getLatestPrice,
  getModifierData,
  getModifierPriceWithoutTax,
  getPriceWithoutTax,
} from './prices';

const TOKYO = 'Asia/Tokyo';

beforeEach(() => {
  const state = { storesReducer: { store: { summary: { timeZoneIANA: TOKYO } } } };
  holdState(state);
});
afterEach(() => {
  jest.useRealTimers();
  setStoreHandle(null);
  DayJsUtil.setDayJsLocale('en');
});

test.each([
  [12345, 'en-IN', 'INR', '₹123.45'],
  [12345, 'fr-CA', 'CAD', '123,45$'],
  [1234567, 'en-AU', 'AUD', '$12,345.67'],
  ['', 'en-AU', 'AUD', '$0.00'],
  [undefined, 'en-AU', 'AUD', ''],
  [null, 'en-AU', 'AUD', ''],
])('%s in %s is written %s %s', (amount, locale, currency, text) => {
  // The factor 100 turns 12345 into 123.45. An empty text counts as zero because Number('') is 0,
  // while null and undefined return early with no text. The blank that French puts before the sign
  // is stripped.
  expect(currencyFormat(amount, locale, currency, 100)).toBe(text);
});

test('amounts can be rounded to whole units', () => {
  // 12350 / 100 is 123.5, which rounds up to 124; the undefined currency falls back to CAD.
  expect(currencyFormat(12350, 'en-CA', undefined, 100, true)).toBe('$124.00');
  // With a factor of 1 the amount is already in whole yen. Either width of the yen sign passes.
  expect(currencyFormat(500, 'ja-JP', 'JPY', 1)).toMatch(/^[¥￥]500$/);
});

const entry = (
  day: string | undefined,
  start: string,
  end: string,
  price: number,
): Availability => ({
  price,
  dayOfWeek: day === undefined ? undefined : { day },
  availableHours: { startTime: { time: start }, endTime: { time: end } },
});

describe('the price now', () => {
  // Stands first in the lists below, so its 500 is the ordinary price that the others must exceed.
  const everyday = entry('everyday', '0000', '2359', 500);
  /** Times of a Thursday in Tokyo; elsewhere it may still be Wednesday. */
  const priceAt = (time: string, entries: Availability[]) => {
    // 06:00 in Tokyo is 21:00 UTC on Wednesday, so a weekday read in UTC would choose the wrong
    // entry.
    jest.useFakeTimers({ now: new Date(`2024-05-02T${time}:00+09:00`) });
    return getLatestPrice(entries);
  };

  test.each(['en', 'fr', 'th', 'ja'])(
    'a weekday’s price holds in its hours, in the language %s',
    (code) => {
      DayJsUtil.setDayJsLocale(code);
      for (const day of ['thursday', 'THURSDAY', 'Thursday']) {
        const entries = [everyday, entry(day, '0600', '1400', 600)];
        // Both bounds are compared as numbers and the start is inclusive: 600 <= 600 applies, 1401
        // <= 1400 does not.
        expect([priceAt('06:00', entries), priceAt('14:01', entries)]).toEqual([600, 500]);
      }
      expect(priceAt('12:00', [everyday, entry('Wednesday', '0600', '1400', 600)])).toBe(500);
    },
  );

  test('an everyday window may run past midnight; a lower price never replaces a higher one', () => {
    // The start 2200 is greater than the end 200, so the window holds from 2200 on or up to 200:
    // 2330 and 130 match, 300 does not.
    const night = [everyday, entry('EVERYDAY', '2200', '0200', 700)];
    expect(['23:30', '01:30', '03:00'].map((time) => priceAt(time, night))).toEqual([
      700, 700, 500,
    ]);
    expect(priceAt('12:00', [everyday, entry('thursday', '0000', '2359', 400)])).toBe(500);
  });

  test('a promotion replaces the price, and missing parts count as none', () => {
    expect(getLatestPrice([{ price: 500, promoPrice: 450 }])).toBe(450);
    // Without hours the bounds are NaN and every comparison fails; without a day the entry matches
    // neither branch, although its hours fit.
    expect(
      priceAt('12:00', [everyday, { price: 900 }, entry(undefined, '0000', '2359', 900)]),
    ).toBe(500);
    expect([getLatestPrice([]), getLatestPrice(), getLatestPrice(null)]).toEqual([0, 0, 0]);
  });
});

test('a price before tax comes from the item, or else is the price that applies now', () => {
  const properties = [{ key: 'pricewithouttax', value: '420.9' }];
  const pairs = [[{ value: 'pricewithouttax' }, { value: '410' }]];
  // The fraction of '420.9' is cut off, not rounded. The last argument only swaps which reader is
  // tried first, so both calls find 420.
  expect(getPriceWithoutTax(true, properties, 500, true)).toBe(420);
  expect(getPriceWithoutTax(true, properties, 500)).toBe(420);
  expect(getPriceWithoutTax(true, { additionalProperties: pairs }, 500)).toBe(410);
  expect(getPriceWithoutTax(false, properties, 500)).toBe(500);
  expect(getPriceWithoutTax(true, [], [{ price: 500, promoPrice: 450 }])).toBe(450);
  expect(currencyFormat(getPriceWithoutTax(true, [], undefined), 'en-AU', 'AUD')).toBe('');
  // An empty list yields undefined here, though getLatestPrice would answer 0 for it.
  expect(getPriceWithoutTax(false, [], [])).toBeUndefined();
});

test('modifier prices are read from a list or a record of properties', () => {
  const groups = [
    {
      id: 'a',
      modifiers: [
        { id: 'm', quantity: 2, unitPrice: 90, customProperties: { pricewithouttax: '80' } },
      ],
    },
    { id: 'b', modifiers: [{ customProperties: [{ key: 'pricewithouttax', value: '20' }] }] },
    { id: 'c' },
  ];
  // 80 + 20 + 0: just the first modifier of each group counts, its quantity is not multiplied in,
  // and a group without modifiers adds nothing.
  expect(getModifierPriceWithoutTax(groups)).toBe(100);
  expect(getModifierData([groups[0], groups[2]])).toEqual([
    {
      id: 'a',
      modifiers: [{ id: 'm', quantity: 2, price: 90, priceWithoutTax: '80' }],
      isUpdated: false,
    },
    { id: 'c', modifiers: [], isUpdated: false },
  ]);
});

test('badges, servings and promotion texts', () => {
  const badge = (entries: Record<string, string>) =>
    getBadgeValue(Object.entries(entries).map(([key, value]) => ({ key, value })));
  expect(badge({ exclusive: 'True', calories: '90', topseller: 'True' }).value).toBe(
    'exclusiveDeal & topSeller',
  );
  expect(badge({ newitem: 'False', topseller: '' }).value).toBe('');
  expect(badge({ exclusive: 'True', customlabel: 'Hot!' })).toEqual({
    color: '#ffffff',
    value: 'exclusiveDeal & Hot!',
  });
  expect(getServings([{ key: 'servings', value: '2' }])).toBe(' • 2');
  expect(getServings(undefined)).toBe(' ');

  const general = [{ key: 'header', value: 'Deal' }];
  const french = [{ attribute: 'header', value: [{ value: 'Offre' }] }];
  expect(getCustomProperties(general, 'header', french)).toBe('Offre');
  // A translation with an empty list of values falls back to the general text.
  expect(getCustomProperties(general, 'header', [{ attribute: 'header', value: [] }])).toBe('Deal');
  expect(getCustomProperties(undefined, 'header')).toBe('');
});
