/*
 * Draws two windows side by side, the first with another inside, and checks which texts show
 * before, during and after the closing of the first.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import mockSafeArea from 'react-native-safe-area-context/jest/mock';

jest.mock('react-native-safe-area-context', () => mockSafeArea);

const { ModalWindow } = jest.requireActual<typeof import('./ModalWindow')>('./ModalWindow');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('on iOS, a window waits until the one before it has gone; one within another need not', () => {
  const draw = (isFirstOpen: boolean) => (
    <>
      <ModalWindow visible={isFirstOpen}>
        <Text>first</Text>
        <ModalWindow>
          <Text>within</Text>
        </ModalWindow>
      </ModalWindow>
      <ModalWindow>
        <Text>second</Text>
      </ModalWindow>
    </>
  );
  const shown = () =>
    ['first', 'within', 'second'].filter((text) => screen.queryByText(text) !== null);

  render(draw(true));
  expect(shown()).toEqual(['first', 'within']);
  screen.rerender(draw(false));
  expect(shown()).toEqual([]);
  // The line moves on 600 ms after the first window closes, so 1000 is enough. The turn sets state
  // in the second window, hence `act`.
  act(() => jest.advanceTimersByTime(1000));
  expect(shown()).toEqual(['second']);
});
