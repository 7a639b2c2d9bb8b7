/*
 * Checks which request brings a basket to a store, from an empty basket to a move that the tenant
 * forbids.
 */
import { initialState } from '@/config/tenants';
import type { Basket } from '@/records/basket';

import { basketStep } from './basketStep';

const { au: australia } = initialState;

const basket = { id: 'B1', store: { storeId: '1' }, service: 'pickup', foodLines: [{}] } as Basket;

test.each([
  ['an empty basket', { ...basket, foodLines: [] }, '1', true, 'create'],
  ['the same store', basket, '1', true, 'retime'],
  ['another store', basket, '2', true, 'move'],
  ['another store where baskets may not move', basket, '2', false, undefined],
])('the request for %s', (_, held, storeId, storeDispositionUpdated, step) => {
  const { componentOptions } = australia;
  const app = { ...componentOptions.app, storeDispositionUpdated };
  // With `orderReadyDateTimeUpdate` off, even a basket at the same store would have to move, and
  // 'retime' could not come out.
  const tenant = {
    ...australia,
    orderReadyDateTimeUpdate: true,
    componentOptions: { ...componentOptions, app },
  };
  expect(basketStep(held, { storeId, orderType: 'pickup' }, tenant)).toBe(step);
});
