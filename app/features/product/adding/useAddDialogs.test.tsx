/*
 * Checks that a question about gift cards put twice in a row is one dialog with two answers, and
 * that a notice raised meanwhile appears only after it. Card copies the hook's functions into
 * outer variables, so the test calls them directly.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { useAddDialogs } from './useAddDialogs';

test('quick presses share one question about gift cards, and each gets its answer', async () => {
  const answers: boolean[] = [];
  let press = () => {};
  let tell = () => {};
  function Card() {
    const { mayChangeBasket, tellIfMissing, dialogs } = useAddDialogs();
    tell = () => void tellIfMissing('GONE');
    press = () => void mayChangeBasket().then((agrees) => answers.push(agrees));
    return dialogs;
  }
  renderInApp(<Card />, { cartReducer: { cartData: { paymentDiscountLines: [{}] } } });
  async function pressTwice(answer: string) {
    // What has to be told of an earlier dish meanwhile waits for its turn.
    await act(async () => [press(), press(), tell()]);
    await act(async () => fireEvent.press(screen.getByTestId(answer)));
  }
  await pressTwice('btn-modalCancel');
  // Closes the notice about GONE first, or the next round would queue behind it.
  await act(async () => fireEvent.press(screen.getByTestId('btn-modalSubmit')));
  await pressTwice('btn-modalSubmit');
  expect(screen.getByTestId('txt-codeRefused')).toBeOnTheScreen();
  expect(answers).toEqual([false, false, true, true]);
});
