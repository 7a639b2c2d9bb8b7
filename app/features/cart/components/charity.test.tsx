/*
 * Walks through a donation in a sheet while a gift card is part of the payment, with the real
 * window component, and expects the question to show up over the open sheet.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { useChanges } from '../screens/useChanges';
import { CartAddLumenDonationComponent } from './charity';
import { Sheet } from './parts';

// With the windows of iPhones, which open none beside another one.
jest.unmock('@/components/modals/ModalWindow');
// Hands the children straight through, as the real provider waits for measurements from the device
// before it draws them.
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  SafeAreaProvider: ({ children }: { children: unknown }) => children,
}));

/**
 * The sheet and the questions of `useChanges` are siblings here, so a question drawn beside the
 * sheet would have to open a second window.
 */
function Offer() {
  const changes = useChanges(() => undefined);
  return (
    <>
      <Sheet title="A school lunch" onClose={() => undefined} testIDs={['title', 'close']}>
        <CartAddLumenDonationComponent item={{ id: 'L', price: 750 }} changes={changes} isInPopUp />
      </Sheet>
      {changes.questions}
    </>
  );
}

// The gift card line is what raises the question; without it the second press would go on to the
// donation.
test('the question about gift cards comes over the sheet that offers a donation', () => {
  renderInApp(<Offer />, {
    country: 'za',
    cartReducer: {
      cartData: {
        addLumenDetails: [{ name: 'one', value: 1 }],
        paymentDiscountLines: [{ type: 'GIFTCARD', paymentDiscountCode: '6' }],
      },
    },
  });
  fireEvent.press(screen.getByTestId('btn-donationTile'));
  fireEvent.press(screen.getByTestId('modalAddDonationBtnID'));
  expect(screen.getByTestId('btn-modalSubmit')).toBeOnTheScreen();
});
