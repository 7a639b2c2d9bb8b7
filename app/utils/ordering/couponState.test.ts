/*
 * Runs couponStateOf over pairs of a member's list and a basket with at most one discount line,
 * with the clock fixed at 100.
 */
import type { DiscountLine } from '@/records/basket';

import { couponStateOf } from './couponState';

const line = (name: 'Applied' | 'Invalidated', endDateTime?: number): DiscountLine => ({
  status: { name },
  couponCode: 'V',
  endDateTime,
});

// Some rows pin the precedence: a used coupon that was given away is "givenAway", not "spent". The
// end time 99 lies before 100, hence "ended".
test.each([
  ['free', [{ code: 'V' }], undefined],
  ['inBasket', [{ code: 'V' }], line('Applied')],
  ['inBasket', [], line('Applied')],
  ['inBasket', [{ code: 'V' }], line('Invalidated')],
  ['spent', [{ code: 'V', usageCount: 1 }], line('Applied')],
  ['spent', [{ code: 'V', status: ' Redeemed' }], undefined],
  ['givenAway', [{ code: 'V', usageCount: 1, isGivenAway: true }], line('Invalidated')],
  ['ended', [{ code: 'V' }], line('Invalidated', 99)],
  ['unknown', [{ code: 'other' }], line('Invalidated')],
  ['unknown', [], undefined],
])('%s: the list has %j, the basket %j', (state, coupons, discount) => {
  const basket = { discountLines: discount ? [discount] : [] };
  expect(couponStateOf('V', coupons, basket, 100)).toBe(state);
});
