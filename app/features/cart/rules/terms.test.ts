import type { Basket } from '@/records/basket';

import { differenceOf, termsOf } from './terms';

const line = (id: string, quantity: number, option = 'salad') => ({
  id,
  quantity,
  unitPrice: 500,
  item: { id, name: id, modGrps: [{ id: 'side', modifiers: [{ id: option }] }] },
});

const agreed = {
  id: 'B',
  service: 'delivery',
  requestedDateTime: { isForNow: false, futureDateTime: 1000 },
  deliveryAddress: { addressLines: ['Flat 5', '12 Main St'] } as Basket['deliveryAddress'],
  foodLines: [line('wrap', 2), line('cola', 1)],
  total: 1500,
};
const termsWith = (change: Partial<Basket>) =>
  termsOf({ ...agreed, ...change }, { addLumen: '', carryBag: '' });

test.each<[string, Partial<Basket>, object | undefined]>([
  ['nothing', {}, undefined],
  ['a lower price', { total: 1400 }, undefined],
  ['a higher price', { total: 1600 }, { is: 'price', now: 1600, before: 1500 }],
  ['a dish that has gone', { foodLines: [line('wrap', 2)] }, { is: 'gone', names: 'cola' }],
  ['one helping less', { foodLines: [line('wrap', 1), line('cola', 1)] }, { names: 'wrap' }],
  ['another option', { foodLines: [line('wrap', 2, 'fries'), line('cola', 1)] }, { names: 'wrap' }],
  [
    'a dish from another phone',
    { foodLines: [...agreed.foodLines, line('fries', 1)], total: 2000 },
    { is: 'added', names: 'fries' },
  ],
  [
    'a dish that a promotion gives away',
    { foodLines: [...agreed.foodLines, { ...line('cookie', 1), unitPrice: 0 }] },
    undefined,
  ],
  [
    'a dish and a voucher that covers it',
    { foodLines: [...agreed.foodLines, line('fries', 1)] },
    { is: 'added', names: 'fries' },
  ],
  [
    'another time, beside a higher price',
    { requestedDateTime: { isForNow: true, futureDateTime: 0 }, total: 1600 },
    { is: 'time', now: 0, before: 1000 },
  ],
  [
    'another address',
    { deliveryAddress: { addressLines: ['', '3 Elm St'] } as Basket['deliveryAddress'] },
    { is: 'address', now: '3 Elm St' },
  ],
])('%s since the customer looked', (_, change, expected) => {
  const found = differenceOf(termsWith({}), termsWith(change));
  if (expected) expect(found).toMatchObject(expected);
  else expect(found).toBeUndefined();
});
