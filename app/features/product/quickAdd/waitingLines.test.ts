/*
 * Runs `addWaitingLines` on payments noted in AsyncStorage, with `addLines` mocked so that a test
 * decides how each line is answered. The held state says which basket is in the cart, and the note
 * left afterwards shows what still waits.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { changePayment, notedPayment, rememberPayment } from '@/features/orders';
import type { Order } from '@/records/order';
import { holdState } from '@/store/testing/holdState';

import { addLines } from './addLines';
import { addWaitingLines } from './waitingLines';

jest.mock('./addLines');

const lines = ['wrap', 'cola'].map((Id) => ({ Id, quantity: 1, modGrps: [] }));
const added = { ok: true, basket: {} } as Awaited<ReturnType<typeof addLines>>;
/**
 * An error code at the step `line` counts as a refusal: the line is dropped and named to the
 * customer. Without one, as below, the run stops and the line keeps waiting.
 */
const soldOut = { ok: false, step: 'line', response: { errorCode: 'BSIVE0003' } } as typeof added;
const unanswered = { ok: false, step: 'basket', response: null } as typeof added;

const holdBasket = (id: string) =>
  holdState({
    tenantReducer: { tenantId: 'T' },
    cartReducer: { cartData: { id } },
    appStateReducer: { userStatus: { localized: true } },
    menuReducer: { flatResponse: { items: [{ id: 'wrap', dname: [{ value: 'Wrap' }] }] } },
  });

/** What was tried, what still waits, and what the customer is told. */
async function bring(...answers: (typeof added)[]) {
  await AsyncStorage.clear();
  // The cart must hold another basket than the payment's `B`, or the payment would be skipped.
  const dispatch = holdBasket('next');
  await rememberPayment('B', { id: 'O' } as Order);
  await changePayment('O', { isSeen: true, more: lines });
  jest.mocked(addLines).mockReset().mockResolvedValue(added);
  for (const answer of answers) jest.mocked(addLines).mockResolvedValueOnce(answer);
  // The second call runs after the first has ended, so it serves as the retry and also shows that
  // nothing is added twice.
  await Promise.all([addWaitingLines(), addWaitingLines()]);
  const left = (await notedPayment('O'))?.more?.length;
  return [jest.mocked(addLines).mock.calls.length, left, dispatch.mock.calls.length];
}

// In the third row the first run adds the wrap and gets no answer for the cola; the second sends
// the cola alone, which makes 3 calls. An undefined count means that the payment was forgotten.
test.each([
  ['each once', [], [2, undefined, 0]],
  ['the others, if one has sold out', [soldOut], [2, undefined, 1]],
  ['again what nobody has answered', [added, unanswered], [3, undefined, 0]],
  ['nothing that still gets no answer', [unanswered, unanswered], [2, 2, 0]],
])('what waits for the next basket: it gets %s', async (_, answers, outcome) => {
  expect(await bring(...answers)).toEqual(outcome);
});

test('a payment is not forgotten while its basket is in the cart, however old it is', async () => {
  await AsyncStorage.clear();
  await rememberPayment('B', { id: 'O' } as Order);
  await changePayment('O', { isSeen: true, until: 1 });
  const isKnownBeside = async (basketId: string) => {
    holdBasket(basketId);
    await addWaitingLines();
    return (await notedPayment('O')) !== undefined;
  };
  // The order matters, as the second look forgets the payment.
  expect([await isKnownBeside('B'), await isKnownBeside('next')]).toEqual([true, false]);
});
