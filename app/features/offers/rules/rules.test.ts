/*
 * Checks the pure rules of the offers pages: what a deal's card and press lead to, which list to
 * request, when a basket is made, and how coupons, sections, card heights and dates are worked
 * out. Most tests are tables whose rows name only what differs from a default situation, which is
 * spread in last. The current time and the measuring of titles are passed in, so no clock or
 * screen is needed.
 */
import type { OSCouponDataModel } from '@/records/coupon';

import { calculateMaxCardHeight, getMaxOptionalHeight } from './cardHeights';
import { secondsLeft, stateOf } from './counterCoupons';
import { getYearsArray, noDate, parseDateStringFormat, withChoice } from './dateParts';
import {
  actionAreaOf,
  cultureText,
  dealOf,
  detailImageOf,
  sortPromotionConditions,
  wayOf,
} from './deals';
import { listToAsk, needsBasket } from './lists';
import { getOffsetByIndex, sectionAt } from './sections';

/**
 * The parameter is passed as raw text, since allowedServices has to read the list out of it.
 */
const forOnly = (parameter: string): OSCouponDataModel => ({
  code: 'A',
  promotionDetails: { conditions: [{ name: 'ValidService', parameter }] },
});
const plain: OSCouponDataModel = { code: 'A' };
const staff: OSCouponDataModel = {
  code: 'STAFF',
  promotionDetails: { customProperties: [{ key: 'employeePromotion', value: 'true' }] },
};

// The rows follow the order of decisions in actionAreaOf: redeem wins over held, and held wins
// over the check for other deals. B is not among the listed coupons and so counts as an ordinary
// deal, which blocks a second one unless several are allowed or either of the two is an
// employee's. Catering has no warning of its own and ends in 'none', as does a parameter that
// cannot be read.
test.each([
  ['add', plain, {}],
  ['applied', plain, { held: ['A'] }],
  ['itemInCart', { code: 'A', itemDetails: [{ id: 'x' }] }, { held: ['A'] }],
  ['redeem', plain, { held: ['A'], showRedeemBtn: true }],
  ['oneOnly', plain, { held: ['B'] }],
  ['add', plain, { held: ['B'], allowMultipleCoupon: true }],
  ['add', plain, { held: ['STAFF'] }],
  ['add', staff, { held: ['B'] }],
  ['dine-in', forOnly('["dine-in"]'), {}],
  ['add', forOnly('["dine-in"]'), { disposition: '' }],
  ['none', forOnly('["catering"]'), {}],
  ['none', forOnly('not JSON'), {}],
])('a card ends in "%s" (%#)', (area, coupon, given) => {
  const situation = {
    held: [],
    coupons: [plain, staff],
    disposition: 'pickup',
    allowMultipleCoupon: false,
    showRedeemBtn: false,
    ...given,
  };
  expect(actionAreaOf(dealOf(coupon), situation)).toBe(area);
});

// Only item x can be had. The chooser row contains an item that is gone and also asks for the
// product page, which shows that the number of items is decided first. Likewise, the product page
// wins over the options of a customizable item.
test.each([
  ['apply', [], false],
  ['chooser', [{ id: 'gone' }, { id: 'x' }], true],
  ['unavailable', [{ id: 'gone' }], true],
  ['page', [{ id: 'x', customizable: true }], true],
  ['options', [{ id: 'x', customizable: true }], false],
  ['add', [{ id: 'x' }], false],
])('a press leads to "%s"', (way, itemDetails, navigateToPDP) => {
  expect(
    wayOf(dealOf({ code: 'A', itemDetails }), { canBeHad: (id) => id === 'x', navigateToPDP }),
  ).toBe(way);
});

test('a list of languages hides the plain texts, also those that it lacks', () => {
  const customProperties = [{ key: 'legalText', value: 'Once' }];
  const customAttributesCulture = [{ attribute: 'header', value: [{ value: 'Neuf' }] }];
  expect(cultureText({ code: 'A', promotionDetails: { customProperties } }, 'legalText')).toBe(
    'Once',
  );
  // The plain legalText 'Once' is still there, but a list of cultures without that attribute gives
  // undefined and not the plain text.
  const coupon = { code: 'A', promotionDetails: { customProperties, customAttributesCulture } };
  expect([cultureText(coupon, 'header'), cultureText(coupon, 'legalText')]).toEqual([
    'Neuf',
    undefined,
  ]);
});

// Array sort works in place, so the last expectation would fail if the function sorted its
// argument directly.
test('conditions are sorted in a copy', () => {
  const conditions = [3, 1, 2].map((displayOrder) => ({ displayOrder }));
  expect(sortPromotionConditions(conditions).map((one) => one.displayOrder)).toEqual([1, 2, 3]);
  expect(conditions[0].displayOrder).toBe(3);
});

test('the large picture lies in the details folder, where there is one', () => {
  // Without a cardImagePath the standard folder names are swapped. The value 'big' then only
  // switches the replacement on and does not appear in the result.
  expect(detailImageOf('x/offers/card/a.png', { detailsImagePath: 'big' })).toBe(
    'x/offers/detail/a.png',
  );
  expect(detailImageOf('x/small/a.png', { cardImagePath: 'small', detailsImagePath: 'big' })).toBe(
    'x/big/a.png',
  );
  // With no details folder configured, the card's own picture is kept.
  expect(detailImageOf('x/offers/card/a.png', {})).toBe('x/offers/card/a.png');
});

// Once localized, only a basket that belongs to the asking customer gives a list; there is no
// fallback to the public or member one. Before that, a customer who is logged in but has no id yet
// gets none either.
test.each([
  ['public', {}],
  [undefined, { listsWithoutStore: false }],
  ['member', { loggedIn: true }],
  [undefined, { loggedIn: true, customerId: '' }],
  ['basket', { localized: true, basket: { id: 'b', customerId: 'me' } }],
  [undefined, { localized: true, basket: { id: 'b', customerId: 'another' } }],
  [undefined, { localized: true }],
])('the list to ask for is %s (%#)', (list, given) => {
  expect(
    listToAsk({
      localized: false,
      loggedIn: false,
      customerId: 'me',
      basket: {},
      listsWithoutStore: true,
      ...given,
    }),
  ).toBe(list);
});

// The default order is an open pickup order for now, which gets a basket. The delivery flag blocks
// only when the disposition is delivery, hence the two different results for it. An order for
// later is not blocked by the flag.
test.each([
  [true, {}],
  [false, { hasBasket: true }],
  [false, { isStoreOpen: false }],
  [false, { navigateToOrderModeAsap: true }],
  [true, { navigateToOrderModeAsap: true, asap: false }],
  [true, { navigateToOrderModeAsapDelivery: true }],
  [false, { navigateToOrderModeAsapDelivery: true, disposition: 'delivery' }],
])('a basket is made: %s for %j', (isMade, given) => {
  expect(
    needsBasket({
      localized: true,
      disposition: 'pickup',
      hasBasket: false,
      isStoreOpen: true,
      asap: true,
      navigateToOrderModeAsap: false,
      navigateToOrderModeAsapDelivery: false,
      ...given,
    }),
  ).toBe(isMade);
});

// An unlimited coupon keeps its button and never fades, even when redeemed. A timestamp alone
// fades a coupon but leaves it usable, while redeemed takes the button away. The loader needs both
// a button text and the selection.
test.each([
  [{ maxUsage: -1, redeemed: true, timestamp: '13:10:00' }, '', false, 'button'],
  [{ button: 'Use', timestamp: '13:10:00' }, '', true, 'button'],
  [{ button: 'Use', redeemed: true }, '', true, 'none'],
  [{ button: 'Use' }, '1', false, 'loader'],
  [{}, '1', false, 'none'],
])('a counter coupon %j', (coupon, selected, isFaded, control) => {
  expect(stateOf({ couponCode: '1', maxUsage: 1, ...coupon }, selected)).toEqual({
    isFaded,
    control,
  });
});

// The hour of use ends at 14:00 for 13:10, five minutes after 13:55, which makes 300 seconds.
// Hours that are already over, today's or yesterday's, are cut off at 0 and do not go negative.
test.each([
  ['13:10:00', 300],
  ['2026-03-01 13:10:00', 300],
  ['12:59:59', 0],
  ['2026-02-28 13:10:00', 0],
  ['', undefined],
])('at 13:55 in Japan a coupon used at "%s" has %s seconds left', (timestamp, seconds) => {
  expect(secondsLeft(timestamp, Date.parse('2026-03-01T13:55:00+09:00'))).toBe(seconds);
});

// The sections start at 0, 100, 400 and 800. A position above the first still counts as the first,
// and the last one becomes current before its start, here already at 701.
test.each([
  [-20, 0],
  [100, 1],
  [399, 1],
  [400, 2],
  [701, 3],
  [5000, 3],
])('at %d the section is %d', (y, index) => {
  expect(sectionAt(y, [100, 300, 400, 100], 4)).toBe(index);
});

// An index beyond the list gives the sum of the known heights, 100 + 50 + 70 = 220.
test('what is not measured takes no room, and hides what follows', () => {
  expect([0, 3, 9].map((index) => getOffsetByIndex(index, [100, undefined, 50, 70]))).toEqual([
    0, 150, 220,
  ]);
  // Position 120 lies past the first section, and the missing second height leaves open where it
  // belongs. RewardsBody then keeps its underlined tab.
  expect(sectionAt(120, [100, undefined, 50], 3)).toBeUndefined();
});

// The first card adds price and countdown to one title line and the fixed parts. The second is in
// the basket, so its 56 is made of price and applied mark alone; its tag and end date add nothing.
test('a row of cards is as high as its parts', async () => {
  expect(await calculateMaxCardHeight([{ price: '$1', endDate: 1 }], 150, async () => [24])).toBe(
    137,
  );
  expect(getMaxOptionalHeight([{ price: '$1', inCart: true, pickupOnly: true, endDate: 1 }])).toBe(
    56,
  );
});

// Short and long tokens may be mixed in either case. A minimum age equal to the oldest age leaves
// one year, and one above it leaves an empty list.
test('the date picker', () => {
  expect(parseDateStringFormat('YYYY/m/dd')).toEqual(['Year', 'Month', 'Day']);
  for (const pattern of ['', 'dd-mm', 'dd/dd'])
    expect(() => parseDateStringFormat(pattern)).toThrow('Invalid date pattern');
  expect(withChoice({ ...noDate, day: '31' }, 'Month', 'April').day).toBe('');
  expect(withChoice({ ...noDate, day: '29' }, 'Month', 'February').day).toBe('29');
  expect([18, 122, 123].map((age) => getYearsArray(age, 2026).length)).toEqual([105, 1, 0]);
  expect(getYearsArray(18, 2026)[0]).toBe('2008');
});
