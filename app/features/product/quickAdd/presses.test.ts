import AsyncStorage from '@react-native-async-storage/async-storage';

import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { selectShownLines } from '@/features/basket';
import { basketSubsystem } from '@/features/basket/store';
import type { BasketLine } from '@/records/basket';
import { CREATE_BASKETS_SUCCESS } from '@/store/actionTypes';
import { testStore } from '@/store/testing/testStore';

import { addLines } from './addLines';
import { changeQuantity } from './quantityStep';

const fries = { unitPrice: 500, item: { id: 'fries', name: 'Fries' } };

beforeEach(configureApi);
afterEach(() => AsyncStorage.clear());

/**
 * Presses "−" and "+" at once, as on a dish's card: where none is left, "+" adds the dish. The back end
 * joins equal lines. It answers its calls as given, by their number, and all others.
 */
async function press(signs: string, held: number, answers: Record<number, FakeAnswer> = {}) {
  const lines: BasketLine[] = [{ id: 'L0', quantity: held, ...fries }];
  const sent = fakeBackend(({ method, url, body = '' }) => {
    const answer = answers[sent.length];
    const [line] = lines;
    if (answer?.status) return answer;
    if (method === 'POST' && line) line.quantity += 1;
    else if (method === 'POST') lines.push({ id: `L${sent.length}`, quantity: 1, ...fries });
    else if (method !== 'GET' && !url.includes(line?.id)) return { status: 409, body: {} };
    else if (method === 'PUT') line.quantity = JSON.parse(body).quantity;
    else if (method === 'DELETE') lines.pop();
    return answer ?? { body: { id: 'B', foodLines: lines } };
  });
  const { store } = testStore([basketSubsystem]);
  const foodLines = structuredClone(lines);
  store.dispatch({ type: CREATE_BASKETS_SUCCESS, response: { id: 'B', foodLines } });
  const outcomes = [...signs].map((sign) => {
    const [line] = selectShownLines(store.getState());
    return line.quantity > 0
      ? changeQuantity(line, line.quantity + (sign === '+' ? 1 : -1))
      : addLines([{ Id: fries.item.id, quantity: 1 }]);
  });
  await Promise.all(outcomes);
  return lines.reduce((sum, { quantity }) => sum + quantity, 0);
}

const refused = { status: 409, body: { errorCode: 'X' } };

test.each<[string, number, number, Record<number, FakeAnswer>]>([
  ['−−+', 2, 1, {}],
  ['−+', 1, 1, {}],
  ['−−++', 2, 2, {}],
  ['+−−−+', 2, 1, {}],
  // The answer to the first "−" is lost.
  ['−−+', 2, 1, { 1: { answers: 'none' } }],
  // So is that to the look at the basket after it. The customer is told, and one "−" does not count.
  ['−−+', 2, 2, { 1: { answers: 'none' }, 2: { answers: 'none' } }],
  // Nothing can be taken away: that holds up no "+".
  ['−−+', 2, 3, { 1: refused }],
])('"%s" on %i of a dish leaves %i', async (signs, held, left, answers) => {
  expect(await press(signs, held, answers)).toBe(left);
});

test('a dish that waits for a quantity stays out of the basket of another order', async () => {
  const sent = fakeBackend(() => ({ body: { id: 'B', foodLines: [] } }));
  const { store } = testStore([basketSubsystem]);
  const foodLines = [{ id: 'L0', quantity: 1, ...fries }];
  store.dispatch({ type: CREATE_BASKETS_SUCCESS, response: { id: 'B', foodLines } });
  void changeQuantity(foodLines[0], 0);
  const added = addLines([{ Id: fries.item.id, quantity: 1 }]);
  store.dispatch({ type: CREATE_BASKETS_SUCCESS, response: { id: 'Other', foodLines: [] } });
  expect(await added).toMatchObject({ ok: false, step: 'line' });
  expect(sent.filter(({ method }) => method === 'POST')).toEqual([]);
});
