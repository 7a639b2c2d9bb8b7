/*
 * Tests how changes to the basket's lines reach the back end and the store: emptying it, taking a
 * coupon off, and stepping a quantity. Each test sets up a store and a fake back end first, as the
 * functions are handed neither, and then checks the requests sent, the state left behind, or both.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { addPromoCodeAction, selectShownLines } from '@/features/basket';
import { basketSubsystem } from '@/features/basket/store';
import type { BasketLine } from '@/records/basket';
import { CREATE_BASKETS_SUCCESS } from '@/store/actionTypes';
import { testStore } from '@/store/testing/testStore';

import { emptyBasket, removeCouponPromo, stepQuantity } from './lineChanges';

const line: BasketLine = {
  id: 'L',
  quantity: 2,
  unitPrice: 500,
  item: { id: 'burger', name: 'Burger', isProductPromo: true },
};
/**
 * `itemId` matches the id of the line's item, which ties the coupon to that dish.
 */
const discountLines = [{ couponCode: 'DEAL', amount: 100, itemPromo: [{ itemId: 'burger' }] }];

/**
 * Every request gets the same answer. `heldCode` is a function so that the code is read after the
 * change and not before it.
 */
function holdingDeal(answer: FakeAnswer) {
  const sent = fakeBackend(() => answer);
  const { store } = testStore([basketSubsystem]);
  store.dispatch({
    type: CREATE_BASKETS_SUCCESS,
    response: { id: 'B', foodLines: [line], discountLines },
  });
  store.dispatch(addPromoCodeAction('DEAL'));
  return { sent, heldCode: () => store.getState().cartReducer.discountCode };
}

beforeEach(configureApi);
// Keeps what one test has stored on the device from reaching the next.
afterEach(() => AsyncStorage.clear());

test.each([
  ['emptying the basket', emptyBasket],
  ['taking a coupon off with its line', () => removeCouponPromo('DEAL', line)],
])('where %s fails, nothing is said, forgotten or sent after it', async (_, change) => {
  const { sent, heldCode } = holdingDeal({ status: 503, body: { errorCode: 'X' } });
  expect(await change()).toBeUndefined();
  // Reads are left out, so the count of 1 is the refused change itself: after a failed coupon
  // removal the line is not touched.
  const changes = sent.filter(({ method }) => method !== 'GET');
  expect([changes.length, heldCode()]).toEqual([1, 'DEAL']);
});

// The columns after the name are the quantity in the back end's answer, the method of the second
// request and the quantity it sends. One piece belongs to the coupon: 1 - 1 leaves nothing, so the
// line is deleted, and 2 - 1 leaves one. The store held 2 in both cases, so the answer to the
// removal decides.
test.each([
  ['the dish that a coupon brought goes with it', 1, 'DELETE', undefined],
  ['one that the customer has added to it stays, at its own price', 2, 'PUT', 1],
])('%s', async (_, quantity, method, rest) => {
  const { sent, heldCode } = holdingDeal({
    body: { id: 'B', foodLines: [{ ...line, quantity }] },
  });
  await removeCouponPromo('DEAL');
  // The order counts: the coupon goes first, then its line.
  const [removal, change] = sent;
  expect(removal.url).toContain('/B/coupons/DEAL');
  expect([change.method, change.url.split('/B/')[1]]).toEqual([method, 'line-items/L']);
  if (rest)
    expect(JSON.parse(change.body ?? '')).toMatchObject({ quantity: rest, isProductPromo: false });
  expect(heldCode()).toBe('');
});

describe('five quick presses on plus', () => {
  // `refused` holds the places of the PUT requests to turn down, counted from 1. Those return
  // before `quantity` is set, so the fake basket keeps its last accepted value.
  function pressing(...refused: number[]) {
    let quantity = 2;
    const sent: number[] = [];
    fakeBackend(({ method, body }) => {
      if (method === 'PUT') {
        sent.push(JSON.parse(body ?? '').quantity);
        if (refused.includes(sent.length)) return { status: 409, body: { errorCode: 'X' } };
        quantity = sent.at(-1) ?? 0;
      }
      return { body: { id: 'B', foodLines: [{ ...line, quantity }] } };
    });
    const { store } = testStore([basketSubsystem]);
    store.dispatch({ type: CREATE_BASKETS_SUCCESS, response: { id: 'B', foodLines: [line] } });
    const shown = () => selectShownLines(store.getState())[0].quantity;
    // All five start before any answer and with the same `line` of quantity 2, so the presses must
    // be added up elsewhere: 2 + 5 = 7.
    const presses = Array.from({ length: 5 }, () => stepQuantity(line, 1));
    return { sent, shown, presses };
  }

  test('are shown at once, and all count', async () => {
    const { sent, shown, presses } = pressing();
    expect(shown()).toBe(7);
    await Promise.all(presses);
    // The first press is sent at once as 3; the four made meanwhile go out together as 7.
    expect([sent, shown()]).toEqual([[3, 7], 7]);
  });

  test('show what the basket holds once one is refused', async () => {
    // The 3 is accepted and the 7 refused, so the shown quantity falls back from 7 to 3.
    const { shown, presses } = pressing(2);
    await Promise.all(presses);
    expect(shown()).toBe(3);
  });
});
