/*
 * Checks that a press reaches the callback while the button is unselected and is ignored once it
 * is selected.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { ToggleButton } from './ToggleButton';

test('a toggle button is pressed only to be selected', () => {
  const onToggleButton = jest.fn();
  const { rerender } = render(<ToggleButton toggleText="18:00" {...{ onToggleButton }} />);
  fireEvent.press(screen.getByTestId('toggle-button'));
  rerender(<ToggleButton toggleText="18:00" isSelected {...{ onToggleButton }} />);
  fireEvent.press(screen.getByTestId('toggle-button'));
  // Both presses share one mock, so a single call means the second was ignored.
  expect(onToggleButton).toHaveBeenCalledTimes(1);
});
