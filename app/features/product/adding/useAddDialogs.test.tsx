import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { useAddDialogs } from './useAddDialogs';

test('quick presses share one question about gift cards, and each gets its answer', async () => {
  const answers: boolean[] = [];
  let press = () => {};
  function Card() {
    const { mayChangeBasket, dialogs } = useAddDialogs();
    press = () => void mayChangeBasket().then((agrees) => answers.push(agrees));
    return dialogs;
  }
  renderInApp(<Card />, { cartReducer: { cartData: { paymentDiscountLines: [{}] } } });
  async function pressTwice(answer: string) {
    await act(async () => [press(), press()]);
    await act(async () => fireEvent.press(screen.getByTestId(answer)));
  }
  await pressTwice('btn-modalCancel');
  await pressTwice('btn-modalSubmit');
  expect(answers).toEqual([false, false, true, true]);
});
