/*
 * Checks through a fake backend what `replaceLine` sends when a line that came with a deal is
 * edited. The basket is put into the store first, because the former line is looked up there.
 */
import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import { basketSubsystem } from '@/features/basket/store';
import { CREATE_BASKETS_SUCCESS } from '@/store/actionTypes';
import { testStore } from '@/store/testing/testStore';

import { replaceLine } from './steps';

beforeEach(configureApi);

// Both edits ask for no deal; only the one whose `Id` equals the held item's is sent with
// `isProductPromo` true.
test.each([
  ['of the same dish keeps its deal', 'meal', true],
  ['to another size does not', 'meal-large', false],
])('an edit %s', async (_, Id, isProductPromo) => {
  const item = { id: 'meal', name: 'Meal', isProductPromo: true };
  const response = { id: 'B', foodLines: [{ id: 'L', quantity: 1, unitPrice: 900, item }] };
  const sent = fakeBackend(() => ({ body: response }));
  testStore([basketSubsystem]).store.dispatch({ type: CREATE_BASKETS_SUCCESS, response });
  await replaceLine('L', { Id, quantity: 1, isProductPromo: false });
  expect(JSON.parse(sent[0].body ?? '')).toEqual({ Id, quantity: 1, isProductPromo });
});
