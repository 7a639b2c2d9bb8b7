/*
 * Mounts payment components through renderInApp with a hand-made store state and checks what can
 * be paid with or read on the screen. The first test follows a press from the add button to the
 * place-order button; the second mounts the card form alone with a card already filled in.
 */
import { act, fireEvent } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { CreditCardView } from '../components/CreditCardView';
import { ListSection } from './ListSection';

test('while the CMS is silent, only a way that is on the page can be paid with', async () => {
  const onPlaceOrder = jest.fn();
  const section = (
    <ListSection
      total={100}
      canAddPayment
      canPlaceOrder
      isBusy={false}
      onPlaceOrder={onPlaceOrder}
    />
  );
  // The last used method is also an allowed tender, which makes 'canal' the likely preselection,
  // while the empty content gives it no title.
  const { findAllByTestId, getByTestId } = renderInApp(section, {
    country: 'jp',
    appStateReducer: { userStatus: { loggedIn: false } },
    profileReducer: { basic: {}, savedCards: [], lastUsedPaymentMethod: 'canal' },
    cartReducer: { cartData: { allowedTenders: ['canal', 'pay-by-cash'] } },
    storesReducer: {},
    moreReducer: { response: {} },
    paymentsReducer: { giftCardbalanceResponse: {}, savedCardResponse: [] },
    paymentsContentReducer: { tendersContent: {}, error: { status: 503 } },
  });
  // The rows exist only after this press; the async act lets the updates that follow settle.
  await act(async () => fireEvent.press(getByTestId('btn-addPaymentMethod')));
  expect(await findAllByTestId('btn-paymentOptions')).toHaveLength(1);
  fireEvent.press(getByTestId('btn-placeOrder'));
  // Passes with no call at all or with another tender; only a call with 'canal' fails it.
  expect(onPlaceOrder.mock.calls).not.toContainEqual([
    expect.objectContaining({ tenderType: 'canal' }),
  ]);
});

test.each([
  ['jp', '07/31'],
  ['in', '07/2031'],
] as const)('a card that was typed in %s comes back with its date', (country, date) => {
  const creditCardInfo = {
    ...{ name: 'Mio Sato', cardNum: '4111111111111111', cvv: '123', cardType: 'visa' },
    ...{ month: '07', year: '2031' },
  };
  const card = <CreditCardView creditCardInfo={creditCardInfo} setCreditCardInfo={jest.fn()} />;
  expect(renderInApp(card, { country }).getByDisplayValue(date)).toBeTruthy();
});
