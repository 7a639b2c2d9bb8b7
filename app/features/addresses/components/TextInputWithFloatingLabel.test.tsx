/*
 * Checks when the floating label stands above its field, and what the field passes on to the
 * input. The label's position is read from its rendered style.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import TextInputWithFloatingLabel from './TextInputWithFloatingLabel';

/**
 * The style is an array of parts, so it is flattened before `top` can be read.
 */
const labelTop = () =>
  StyleSheet.flatten(screen.getByTestId('txt-selectPlaceholder').props.style).top;
const isRaised = () => labelTop() === 0;
const note = () => screen.getByTestId('txt-additionalFields');

test('raises its label for the text and for whoever is about to type', () => {
  const { rerender } = render(<TextInputWithFloatingLabel placeholder="Note" />);
  expect(isRaised()).toBe(false);
  fireEvent(note(), 'focus');
  expect(isRaised()).toBe(true);
  fireEvent(note(), 'blur');
  expect(isRaised()).toBe(false);

  // A value set from outside raises the label without any focus.
  rerender(<TextInputWithFloatingLabel placeholder="Note" value="Ring twice" />);
  expect(isRaised()).toBe(true);
  rerender(<TextInputWithFloatingLabel placeholder="Note" value="" />);
  // Emptying the value does not lower the label; only the blur that follows does.
  expect(isRaised()).toBe(true);
  fireEvent(note(), 'blur');
  expect(isRaised()).toBe(false);
});

test('keeps its text out of recordings, bears no value, and lets the phone put words right', () => {
  render(<TextInputWithFloatingLabel value={null} />);
  expect(note().props).toMatchObject({ fsClass: 'fs-mask', value: '', autoCorrect: true });
});
