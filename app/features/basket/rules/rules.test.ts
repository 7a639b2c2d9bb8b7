/*
 * Feeds small hand-made baskets to the basket's plain rule functions and compares what they
 * return, with no store and no back end. Fields that a case leaves out fall to the defaults inside
 * the rules, so each outcome rests on the numbers in its row. The modifier tests share one
 * selection, which the rules read but do not change.
 */
import type {
  Basket,
  BasketLine,
  BasketModifierGroup,
  PaymentDiscountLine,
} from '@/records/basket';
import type { Order } from '@/records/order';

import { restOf } from './rest';
import { coveredMessage } from './giftCards';
import { getErrorMessageForCartLanding, orderLimits } from './limits';
import { modifierRows, validateModifierExclusion } from './modifiers';

/**
 * The overrides are spread last, so `status: undefined` takes the status away. The case that does
 * so still expects the card to count: the order is then judged by 0 + 300 + 1200 = 1500, not by
 * the 0 left to pay.
 */
const card = (more?: Partial<PaymentDiscountLine>): PaymentDiscountLine[] => [
  { type: 'GIFTCARD', paymentDiscountCode: '1', amount: 0, status: { name: 'Applied' }, ...more },
];

test.each<[string, Partial<Basket>, boolean]>([
  ['below the minimum', { total: 950 }, true],
  ['at the minimum', { total: 1000 }, false],
  ['at the maximum after a discount', { total: 20_000, discountTotal: 3000 }, false],
  [
    'above it with a gift card',
    { total: 20_000, discountTotal: 3000, paymentDiscountLines: card() },
    true,
  ],
  [
    'paid up by coupon and card',
    {
      ...{ total: 0, discountTotal: 300, paymentDiscountTotal: 1200 },
      paymentDiscountLines: card({ status: undefined }),
    },
    false,
  ],
])('an order %s', (_, basket, isOutside) => {
  // Both bounds are inclusive. With 3000 off, 20,000 to pay is still within the maximum, but an
  // applied card makes the worth before discounts count, 23,000, which is above it.
  expect(orderLimits(basket, { minOrderAmount: 1000, maxOrderAmount: 20_000 }).isOutside).toBe(
    isOutside,
  );
});

test.each([
  ['may be ordered where orders of zero are', true, 1200, false],
  ['is below the minimum elsewhere', false, 1200, true],
  ['is below it everywhere if it was worth too little before', true, 900, true],
])('what a coupon pays in full %s', (_, isZeroDollarEnabled, discountTotal, isOutside) => {
  // The worth before the coupon is 1200 and 0 is left to pay. Where zero orders are enabled 1200
  // is held against the minimum of 1000, elsewhere the smaller of the two, 0.
  const basket = { subtotal: discountTotal, total: 0, discountTotal };
  const limits = orderLimits(basket, { minOrderAmount: 1000, isZeroDollarEnabled });
  expect(limits.isOutside).toBe(isOutside);
});

// Cards may pay 1000 of food and 500 of donation, so a card total of 1000 says nothing. An
// undefined balance becomes NaN, which is neither 0 nor above 0, and so gives no message either.
test.each([
  ['GIFTCARD', 0, 1500, 'giftCardMealFullyCovered'],
  ['VOUCHER', 200, 1500, 'voucherAboveSubtotal'],
  ['GIFTCARD', 0, 1000, undefined],
  ['GIFTCARD', undefined, 1500, undefined],
] as const)(
  'a %s with %s left that pays %s',
  (type, remainingBalance, paymentDiscountTotal, key) => {
    const basket = {
      subtotal: 1000,
      paymentDiscountTotal,
      paymentDiscountLines: card({ type, remainingBalance }),
    };
    expect(coveredMessage(basket, 500)?.key).toBe(key);
  },
);

test('the last part of a validation that failed has the word', () => {
  // `items` has no status of its own, so its `validationStatus` is judged. It wins over
  // `fulfillment` by standing later in the object.
  const result = {
    overAll: { status: false, message: 'all' },
    fulfillment: { status: false, message: 'closed' },
    items: { validationStatus: { status: false, message: 'sold out' } },
  };
  expect(getErrorMessageForCartLanding(result, 'other')).toBe('sold out');
});

const customProperties = [{ key: 'defaultreason', value: 'RECIPE' }];
const groups: BasketModifierGroup[] = [
  {
    id: 'recipe',
    modifiers: [
      { id: 'lettuce', quantity: 1, customProperties },
      { id: 'onion', quantity: 0, isAdded: false, customProperties },
    ],
  },
  {
    id: 'side',
    modifiers: [
      {
        id: 'salad',
        quantity: 2,
        unitPrice: 50,
        modGrps: [{ id: 'dressing', modifiers: [{ id: 'oil', quantity: 1 }] }],
      },
      { id: 'fries', quantity: 0, isAdded: false },
    ],
  },
];

test('a line lists what is left out of its recipe, and what was chosen elsewhere', () => {
  // The lettuce stays in the recipe and the fries were not chosen, so neither has a row. Oil has
  // no prefix because a single nested option does not show its number.
  expect(modifierRows(groups)).toMatchObject([
    { id: 'onion', isRemoved: true },
    { id: 'salad', prefix: '2x ', price: 100 },
    { id: 'oil', prefix: '', depth: 1 },
  ]);
});

test('only a choice that was made can run out', () => {
  expect(validateModifierExclusion(['oil'], groups)).toBe(true);
  // Oil is a modifier, not a group, so it does not count here. Onion and fries have quantity 0 and
  // cannot run out.
  expect(validateModifierExclusion(['oil'], groups, true)).toBe(false);
  expect(validateModifierExclusion(['onion', 'fries'], groups)).toBe(false);
});

test('what went into a basket after its order was made is left of it', () => {
  const line = (id: string, quantity: number, unitPrice = 500) =>
    ({ id, quantity, unitPrice, item: { id, name: id } }) as BasketLine;
  const ordered = { foodLines: [line('burger', 1), line('bag', 1)] } as Order;
  // One of the two burgers and the bag are used up by the order, and the fork costs nothing, which
  // leaves one burger and the cola.
  const now = [line('burger', 2), line('cola', 1), line('fork', 1, 0), line('bag', 1)];
  const rest = restOf({ foodLines: now }, ordered);
  expect(rest.map(({ Id, quantity }) => [Id, quantity])).toEqual([
    ['burger', 1],
    ['cola', 1],
  ]);
  expect(restOf({ foodLines: now }, { foodLines: now } as Order)).toEqual([]);
});
