/*
 * Checks the pure rules behind the coupon cards: end dates, prices, stock, ribbon texts and
 * picture addresses. Each test builds a partial coupon with just the fields its rule reads.
 * Expected texts are translation keys, and the country settings come from the app's own initial
 * state, so a change of those settings can change the picture test.
 */
import { initialState } from '@/config/tenants';
import type { Coupon } from '@/domain/coupons/Coupon';

import * as rules from './rules';

const HOUR = 3600;
const DAY = 24 * HOUR;
/**
 * End dates are Unix times in seconds, while `Date.now()` counts milliseconds.
 */
const inSeconds = (seconds: number) => Math.floor(Date.now() / 1000) + seconds;
const items = (...ids: string[]) => ids.map((id) => ({ id }));

// Only whole days count, so 5 days and 1 hour is 5 and gives `endsInDays`. The extra hours matter:
// at exactly 5 days, the moment that passes before the check would leave 4 whole days. Zero and
// negative counts both end in `endsToday`.
test.each([
  ['in 6 days and some hours', 6 * DAY + 5 * HOUR, 'endsOnDate'],
  ['in 5 days', 5 * DAY + HOUR, 'endsInDays'],
  ['tomorrow', DAY + 5 * HOUR, 'endsInDay'],
  ['in some hours', 5 * HOUR, 'endsToday'],
  ['over', -DAY, 'endsToday'],
])('a coupon that ends %s', (_when, seconds, key) => {
  expect(rules.getDateText({ endDate: inSeconds(seconds) })).toBe(key);
});

test('a coupon whose uses are counted has no end for that', () => {
  expect(rules.getDateText({ usageRemaining: 3 })).toBe('');
});

// A product is known by `cardAction` and keeps its price without any items. For deals the number
// of items decides: none hides the price, two make it a starting price, one allows a struck price.
// That one must be higher as a number, 10 against 9.5; compared as text, "Rs.10.00" would come
// before "Rs.9.50".
test.each<[string, Partial<Coupon>, Partial<rules.DisplayedPrice>]>([
  ['a product', { cardAction: '/pdp/burgers/x', price: '$5.00' }, { price: '$5.00' }],
  ['a deal on the whole order', { price: '$5.00', legacyItemDetails: [] }, {}],
  [
    'one of several',
    { price: '$5.00', legacyItemDetails: items('a', 'b') },
    { startingPrice: '$5.00' },
  ],
  [
    'ten over nine, though "9" follows "1"',
    { price: 'Rs.9.50', strikethroughPrice: 'Rs.10.00', legacyItemDetails: items('a') },
    { price: 'Rs.9.50', strikethroughPrice: 'Rs.10.00' },
  ],
  [
    'no reduction',
    { price: '$9.50', strikethroughPrice: '$9.50', legacyItemDetails: items('a') },
    { price: '$9.50' },
  ],
])('the price of %s', (_kind, coupon, shown) => {
  // All four fields are expected as null first, so a case also fails when a price appears that it
  // does not name.
  expect(rules.selectDisplayedPrice(coupon)).toEqual({
    price: null,
    startingPrice: null,
    strikethroughPrice: null,
    energyValue: null,
    ...shown,
  });
});

test('a coupon is sold out with all its products, or when its list does not sell it', () => {
  const soldOut = { allItemsNotAvailable: true };
  // The flag counts only together with at least one item; with an empty list, as on the next line,
  // the coupon stays available.
  expect(rules.isOutOfStock({ ...soldOut, legacyItemDetails: items('a') }, {})).toBe(true);
  expect(rules.isOutOfStock({ ...soldOut, legacyItemDetails: [] }, {})).toBe(false);
  // The product's id is what follows `/pdp/` in the action, so `/pdp/42` gives "42", which this
  // list excludes.
  const listing = { listType: 'product-category', exclusionIds: ['42'] };
  expect(rules.isOutOfStock({ cardActionRNA: '/pdp/42' }, listing)).toBe(true);
  expect(rules.isOutOfStock({ cardActionRNA: '/pdp/7' }, listing)).toBe(false);
});

test('the ribbon prefers the customer’s language', () => {
  const customProperties = [{ key: 'header', value: 'New' }];
  const customAttributesCulture = [{ attribute: 'header', value: [{ value: 'Neu' }] }];
  const text = (promotionDetails: Coupon['promotionDetails']) =>
    rules.bannerTextOf({ bannerText: 'Old', promotionDetails });
  // The sources are taken away one by one: the text for the language, then the general property,
  // then the coupon's own `bannerText`.
  expect(text({ customProperties, customAttributesCulture })).toBe('Neu');
  expect(text({ customProperties })).toBe('New');
  expect(text({})).toBe('Old');
});

test('deals show the picture made for cards, wherever the country keeps it', () => {
  const image = 'https://x/offers/detail/picnic.png';
  const deal = { image, cardActionRNA: 'rewardsOverlay/picnic' };
  // Only the folder in the address changes; the file name stays.
  expect(rules.cardImageOf(deal, initialState.au)).toBe('https://x/offers/card/picnic.png');
  // Both folders are "offers" there.
  expect(rules.cardImageOf({ ...deal, image: 'https://x/offers/a.png' }, initialState.in)).toBe(
    'https://x/offers/a.png',
  );
  // The address does contain the folder for details, but a product's picture is returned before
  // any folder is replaced.
  expect(rules.cardImageOf({ image, cardActionRNA: '/pdp/1' }, initialState.au)).toBe(image);
});
