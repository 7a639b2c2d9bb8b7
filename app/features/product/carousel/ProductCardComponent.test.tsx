/*
 * Shows the card beside another store's looked-at menu, then without it, and checks that its
 * button reaches addLines only in the second case.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { addLines } from '../quickAdd/addLines';
import { ProductCardComponent } from './ProductCardComponent';

// A failure at the step 'line' ends the press early: neither the price check nor the choice of an
// order type follows.
jest.mock('../quickAdd/addLines', () => ({
  addLines: jest.fn(async () => ({ ok: false, step: 'line', response: null })),
}));

test('beside a menu that is only looked at, a press adds nothing to the order elsewhere', async () => {
  const own = { store: { id: 'OWN', summary: { status: { currentStatus: 'OPEN' } } } };
  const { update } = renderInApp(<ProductCardComponent product={{ id: 'fries' }} />, {
    country: 'in',
    appStateReducer: { userStatus: { loggedIn: false, localized: true } },
    storesReducer: { ...own, lookedAt: { store: { id: 'OTHER' } } },
    cartReducer: { cartData: { id: 'B', foodLines: [] }, itemQuantities: [] },
    menuReducer: {},
  });
  async function press() {
    fireEvent.press(screen.getByTestId('btn-pdpUpsellAddToCart'));
    // The handler awaits before it calls addLines, so its queued promises must run before the
    // expectations do.
    await act(async () => undefined);
  }

  await press();
  expect(addLines).not.toHaveBeenCalled();
  act(() => void update({ storesReducer: own }));
  await press();
  expect(addLines).toHaveBeenCalledTimes(1);
});
