/*
 * Checks which requests adding and changing quantities lead to, and what the callers are told.
 * `ask` is a mock, so the action types it was given, in order, stand for what would have been
 * sent. Each test starts without a basket id and with an `ask` that succeeds, and overrides only
 * what it needs.
 */
import { holdState } from '@/store/testing/holdState';

import { addLines } from './addLines';
import { ask } from './order';
import { updateLineQuantities } from './quantityStep';
import { quickAdd } from './quickAdd';

let mockBasketId = '';
// Jest lifts this call above the imports and lets the factory name an outer variable because it
// begins with `mock`. `ofBasket` reads it at each call, so a test can still set it.
jest.mock('./order', () => ({
  ask: jest.fn(),
  ofBasket: () => ({ tenantId: 't', basketId: mockBasketId }),
  selectIsStoreClosed: () => false,
}));
jest.mock('@/features/orderType', () => ({
  betweenOrders: (work: () => Promise<unknown>) => work(),
}));
jest.mock('@/utils/ordering/basketPayload', () => ({ createBasketPayload: () => ({}) }));

const asked = () => jest.mocked(ask).mock.calls.map(([{ type }]) => type);
const line = (Id: string) => [{ Id, quantity: 1 }];
const slices = { tenantReducer: { tenantId: 't' }, storesReducer: {} };

beforeEach(() => {
  holdState(slices);
  mockBasketId = '';
  jest
    .mocked(ask)
    .mockReset()
    .mockResolvedValue({ ok: true, response: { id: 'b1' } });
});

test('two adds before there is a basket make one, and each is sent to it once', async () => {
  await Promise.all([addLines(line('fries')), addLines(line('cola'))]);
  expect(asked()).toEqual(['CREATE_BASKETS_REQUEST', 'ADD_ITEM_TO_CART', 'ADD_ITEM_TO_CART']);
  // `ofBasket` keeps giving an empty id here, so `b1` can only come from the answer to the create
  // request.
  expect(jest.mocked(ask).mock.lastCall?.[0]).toMatchObject({
    payload: { params: { basketId: 'b1' } },
  });
});

test('without a basket no line is sent, and the next add tries again', async () => {
  jest.mocked(ask).mockResolvedValueOnce({ ok: false, response: null });
  expect(await addLines(line('fries'))).toMatchObject({ ok: false, step: 'basket' });
  expect(asked()).toEqual(['CREATE_BASKETS_REQUEST']);
  expect(await addLines(line('fries'))).toMatchObject({ ok: true });
});

test('new quantities stop at a removal that fails', async () => {
  mockBasketId = 'b1';
  jest.mocked(ask).mockResolvedValueOnce({ ok: false, response: null });
  // `kept` is listed first, yet the removal of `gone` goes out before it; its failure keeps the 3
  // from being sent.
  expect(await updateLineQuantities({ kept: 3, gone: 0 })).toBe(false);
  expect(asked()).toEqual(['REMOVE_LINE_ITEM']);
});

test('a dish that waits for a store is noted at its price, also where the card gives none', async () => {
  const items = [{ id: 'fries', categoryId: 'sides', availability: [{ price: 500 }] }];
  const dispatch = holdState({ ...slices, menuReducer: { flatResponse: { items } } });
  // The request carries no availability, so the 500 is taken from the menu's item.
  expect(await quickAdd({ id: 'fries' })).toBe('needsStore');
  expect(dispatch.mock.calls).toMatchObject([[{ payload: { itemId: 'fries', itemPrice: 500 } }]]);
});

test('who has left before the options of a dish can open is told of no failure', async () => {
  holdState({ ...slices, appStateReducer: { userStatus: { localized: true } } });
  const meal = { id: 'meal', customizable: true };
  // The details arrive, which alone decides the outcome; `isWanted` only keeps the screen from
  // opening.
  expect(await quickAdd(meal, { isWanted: () => false })).toBe('needsOptions');
});
