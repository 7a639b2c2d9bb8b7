/*
 * Checks what a customer is told when the basket differs from the one they agreed to. Each case
 * changes some fields of `agreed`, turns both baskets into terms and compares the differences,
 * whose order counts too: dishes, time, address, price, then cards.
 */
import type { Basket } from '@/records/basket';

import { differencesOf, termsOf } from './terms';

/**
 * At 500 a dish counts as bought; the cookie's price of 0 makes it a gift, which is not reported
 * when it comes.
 */
const line = (id: string, quantity: number, option = 'salad') => ({
  id,
  quantity,
  unitPrice: 500,
  item: { id, name: id, modGrps: [{ id: 'side', modifiers: [{ id: option }] }] },
});

const card = (amount: number) => ({
  type: 'GIFTCARD' as const,
  paymentDiscountCode: '6001',
  amount,
});

/**
 * Three helpings at 500 make the total of 1500.
 */
const agreed = {
  id: 'B',
  service: 'delivery',
  requestedDateTime: { isForNow: false, futureDateTime: 1000 },
  deliveryAddress: { addressLines: ['Flat 5', '12 Main St'] } as Basket['deliveryAddress'],
  foodLines: [line('wrap', 2), line('cola', 1)],
  total: 1500,
  paymentDiscountLines: [card(500)],
};
/**
 * The change replaces whole fields, so a case must repeat the lines or cards that stay. Without
 * `toPay`, the baskets' totals are what is compared.
 */
const termsWith = (change: Partial<Basket>) =>
  termsOf({ ...agreed, ...change }, { addLumen: '', carryBag: '' });

// A dish still held is told with its number if it was there before, as in '1 x wrap' after 2; a
// single new one is told by name alone. A card is held against the amount agreed for the same
// code, so 6002 starts from 0 while 6001 at 500 is no news.
test.each<[string, Partial<Basket>, object[]]>([
  ['nothing', {}, []],
  ['a lower price', { total: 1400 }, []],
  ['a higher price', { total: 1600 }, [{ is: 'price', now: 1600, before: 1500 }]],
  [
    'a higher price that a gift card covers',
    { paymentDiscountLines: [card(700)] },
    [{ is: 'card', card: card(700), before: 500 }],
  ],
  [
    'a gift card from another phone',
    {
      paymentDiscountLines: [card(500), { ...card(300), paymentDiscountCode: '6002' }],
      total: 1200,
    },
    [{ is: 'card', card: { ...card(300), paymentDiscountCode: '6002' }, before: 0 }],
  ],
  [
    'a gift card that pays less',
    { paymentDiscountLines: [card(400)], total: 1600 },
    [{ is: 'price', now: 1600, before: 1500 }],
  ],
  ['a dish that has gone', { foodLines: [line('wrap', 2)] }, [{ is: 'gone', names: 'cola' }]],
  [
    'one helping less',
    { foodLines: [line('wrap', 1), line('cola', 1)] },
    [{ is: 'there', names: '1 x wrap' }],
  ],
  [
    'another option',
    { foodLines: [line('wrap', 2, 'fries'), line('cola', 1)] },
    [{ is: 'there', names: '2 x wrap' }],
  ],
  [
    'another dish in the place of one',
    { foodLines: [line('wrap', 2), line('fries', 1)] },
    [
      { is: 'gone', names: 'cola' },
      { is: 'there', names: 'fries' },
    ],
  ],
  [
    'a dish from another phone',
    { foodLines: [...agreed.foodLines, line('fries', 1)], total: 2000 },
    [
      { is: 'there', names: 'fries' },
      { is: 'price', now: 2000, before: 1500 },
    ],
  ],
  [
    'a dish that a promotion gives away',
    { foodLines: [...agreed.foodLines, { ...line('cookie', 1), unitPrice: 0 }] },
    [],
  ],
  [
    'a dish and a voucher that covers it',
    { foodLines: [...agreed.foodLines, line('fries', 1)] },
    [{ is: 'there', names: 'fries' }],
  ],
  [
    'another time and a higher price',
    { requestedDateTime: { isForNow: true, futureDateTime: 0 }, total: 1600 },
    [
      { is: 'time', now: 0, before: 1000 },
      { is: 'price', now: 1600, before: 1500 },
    ],
  ],
  [
    'another address',
    { deliveryAddress: { addressLines: ['', '3 Elm St'] } as Basket['deliveryAddress'] },
    [{ is: 'address', now: '3 Elm St' }],
  ],
])('%s since the customer looked', (_, change, expected) => {
  expect(differencesOf(termsWith({}), termsWith(change))).toEqual(expected);
});
