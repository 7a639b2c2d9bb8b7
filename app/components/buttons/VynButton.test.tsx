/*
 * Checks the button through what a user would meet: its role, its name, whether it takes a press,
 * and its fill. Busy states come from two sides, a promise given to the request tracker and a
 * loading flag put into the store with `update`, and the tests show which of them counts in which
 * setting. Tests that start a request also end it, so that it does not outlast them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';

import { trackRequest } from '@/api/requestTracker';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';

import { renderInApp } from '../testing/renderInApp';
import { CartReducer, isApiLoading, LoadingReducersContext, OrderReducer } from './busyState';
import { VynButton } from './VynButton';

/**
 * Looked up afresh on each call, so that it shows the latest render. It throws when there is no
 * button, hence `queryByRole` where absence is expected.
 */
const button = () => screen.getByRole('button');
const fill = () => StyleSheet.flatten(button().props.style).backgroundColor;

/** A tracked request that lasts until it is told to end. */
async function startRequest() {
  // Replaced at once, because a promise runs its executor synchronously. `end` is therefore the
  // real resolver by the time it is returned.
  let end = () => undefined as void;
  await act(async () => {
    // Not awaited: the promise settles only when the test calls `end`, so waiting here would never
    // finish.
    void trackRequest(new Promise<void>((resolve) => (end = resolve)));
  });
  return () => act(async () => end());
}

test('calls back on a press and on a long press, and speaks its text', () => {
  const onPress = jest.fn();
  renderInApp(<VynButton buttonText="Pay" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Pay' }));
  fireEvent(button(), 'longPress');
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('rests while a request is under way, and only then', async () => {
  const onPress = jest.fn();
  renderInApp(<VynButton buttonText="Pay" onPress={onPress} />, { country: 'au' });

  const endRequest = await startRequest();
  fireEvent.press(button());
  expect(onPress).not.toHaveBeenCalled();
  expect(button()).toBeDisabled();
  expect(fill()).toBe(colors.INACTIVE_GRAY);

  await endRequest();
  fireEvent.press(button());
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(fill()).toBeUndefined();
});

test('stays usable during requests where the country wants it so', async () => {
  renderInApp(<VynButton buttonText="Pay" />, { country: 'in' });
  const endRequest = await startRequest();
  expect(button()).toBeEnabled();
  await endRequest();
});

test('goes by the groups of its screen instead of any request when asked to', async () => {
  const checkout = (
    <LoadingReducersContext.Provider value={[CartReducer, OrderReducer]}>
      <VynButton buttonText="Checkout" allowApiCheck />
    </LoadingReducersContext.Provider>
  );
  const { update } = renderInApp(checkout);
  const endRequest = await startRequest();
  // The request is still running, yet with `allowApiCheck` only the flags of the provided groups
  // count, and none is set so far.
  expect(button()).toBeEnabled();
  act(() => void update({ cartReducer: { isValidateBasketLoading: true } }));
  expect(button()).toBeDisabled();
  await endRequest();
});

test('keeps its look while disabled when told to, but takes no press', () => {
  const onPress = jest.fn();
  renderInApp(
    <VynButton
      buttonText={<Text>…</Text>}
      onPress={onPress}
      disabled
      showBlackBackground
      customButtonStyles={{ backgroundColor: colors.BLACK }}
      disabledButtonStyle={{ backgroundColor: colors.RED }}
    />,
  );
  fireEvent.press(button());
  expect(onPress).not.toHaveBeenCalled();
  // `showBlackBackground` keeps the grey state off, and `disabledButtonStyle` is laid only in that
  // state, so its red never shows.
  expect(fill()).toBe(colors.BLACK);
});

test('is not there without a text, and grows with a long one', () => {
  const { unmount } = renderInApp(<VynButton buttonText=" " />);
  expect(screen.queryByRole('button')).toBeNull();
  unmount();
  renderInApp(<VynButton buttonText="Pay" customButtonStyles={appStyles.redButton} />);
  const { height, minHeight } = StyleSheet.flatten(button().props.style);
  // A fixed height becomes the least height, so that a label of several lines can stretch the
  // button.
  expect([height, minHeight]).toEqual(['auto', appStyles.redButton.height]);
});

test('knows no busy group but its own', () => {
  const state = { cartReducer: { isValidateBasketLoading: true }, menuReducer: { loading: true } };
  expect(isApiLoading(state)).toBe(false);
  // `menuReducer` has no entry among the known flags although it says `loading`, and the slice of
  // `OrderReducer` is absent from this state. Both count as idle.
  expect(isApiLoading(state, ['menuReducer', OrderReducer])).toBe(false);
  expect(isApiLoading(state, [CartReducer])).toBe(true);
});
