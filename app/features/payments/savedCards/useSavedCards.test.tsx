/*
 * Plays the deletion of a card against a gateway whose list never changes. The page is drawn with
 * a fixed store, and the test itself answers the requests that the page dispatches, one round at a
 * time.
 */
import { act, fireEvent } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { MyPaymentMethods } from '../screens/MyPaymentMethods';

/** A member's cards, as a gateway lists them that has not noticed yet what was deleted. */
async function openCards() {
  const page = renderInApp(<MyPaymentMethods />, {
    country: 'jp',
    appStateReducer: { userStatus: { loggedIn: true } },
    profileReducer: { basic: {}, savedCards: [] },
    paymentsReducer: {
      savedCardResponse: [
        { cardId: 'old', cardNumber: '4111111111111111' },
        { cardId: 'new', cardNumber: '5555555555554444' },
      ],
    },
    paymentsContentReducer: { tendersContent: {} },
  });
  const answer = () =>
    act(async () => {
      // Emptying the list answers each request once. What the page dispatches in reply waits for
      // the next round.
      for (const { successCallback } of page.dispatched.splice(0))
        (successCallback as undefined | ((reply: object) => void))?.({});
    });
  await answer();
  const numbers = () =>
    page.getAllByTestId('txt-maskedCardNumber').map((one) => one.props.children);
  return { ...page, answer, numbers };
}

test('a deleted card stays away while the gateway still lists it, on the next page too', async () => {
  const { answer, getAllByTestId, getByTestId, numbers, unmount } = await openCards();
  expect(numbers()).toEqual(['•••• 1111', '•••• 4444']);
  fireEvent.press(getAllByTestId('btn-deleteCard')[0]);
  fireEvent.press(getByTestId('btn-modalSubmit'));
  // The first round confirms the deletion, the second answers the reading of the list that follows
  // it.
  await answer();
  await answer();
  expect(numbers()).toEqual(['•••• 4444']);
  unmount();
  // The new page starts with both cards in its store, so only the ids remembered outside the
  // component can hide the first.
  expect((await openCards()).numbers()).toEqual(['•••• 4444']);
});
