/*
 * Checks that the toast with a link keeps its two callbacks apart, and that the plain toast is a
 * polite alert. The expected texts are translation keys.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { PdpToast, PdpToastWithLink } from './errorToasts';

test('a warning of unsaved selections: the link drops them, any other touch goes on', () => {
  const onDismiss = jest.fn();
  const onCancelSelections = jest.fn();
  render(<PdpToastWithLink showToast {...{ onDismiss, onCancelSelections }} />);

  // The text has no press handler, so the event climbs to the nearest one above it.
  fireEvent.press(screen.getByText('selectionNotSaved'));
  expect(onDismiss).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('button', { name: 'cancelSelection' }));
  expect(onCancelSelections).toHaveBeenCalledTimes(1);
  // Still the one call from before: the link must not dismiss as well.
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test('an error is announced without interrupting', () => {
  render(<PdpToast toastMessage="Up to 3 sauces" />);
  expect(screen.getByRole('alert', { name: 'error Up to 3 sauces' })).toHaveProp(
    'accessibilityLiveRegion',
    'polite',
  );
});
