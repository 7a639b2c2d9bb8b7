/*
 * Checks which props reach React Native's own text components once `./phoneTexts` has put its
 * replacements in their place. That module is imported for this effect alone, and everything
 * rendered here as `Text` or `TextInput` is the replacement.
 */
import './phoneTexts';

import { render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, type TextStyle } from 'react-native';

test('texts and fields keep their size on a phone with large type, unless they say otherwise', async () => {
  const field = createRef<TextInput>();
  await render(
    <>
      <Text>plain</Text>
      <Text allowFontScaling>large</Text>
      <TextInput ref={field} placeholder="field" />
    </>,
  );
  // The replacement sets `false` before it spreads the caller's props, so a value given by the
  // caller wins.
  const scales = (props: TextInputProps) => props.allowFontScaling;
  expect(scales(screen.getByText('plain').props)).toBe(false);
  expect(scales(screen.getByText('large').props)).toBe(true);
  expect(scales(screen.getByPlaceholderText('field').props)).toBe(false);
  // The ref must lead through the replacement to the field itself, and the functions attached to
  // `TextInput` must have been copied over.
  expect(typeof field.current?.focus).toBe('function');
  expect(typeof TextInput.State.currentlyFocusedInput).toBe('function');
});

/** Android draws anything else in the system's face. */
test.each<[string, TextStyle, string]>([
  ['bold', { fontFamily: 'MSBrenvaleSans-Light', fontWeight: '700' }, 'BrandSans-Bold'],
  [
    'already bold',
    { fontFamily: 'MSBrenvaleDisplay-Heavy', fontWeight: 'bold' },
    'MSBrenvaleDisplay-Heavy',
  ],
  ['medium', { fontFamily: 'MSBrenvaleSans-Light', fontWeight: '500' }, 'MSBrenvaleSans-Light'],
  ['slanted', { fontFamily: 'MSBrenvaleSans-Light', fontStyle: 'italic' }, 'MSBrenvaleSans-Light'],
])('a %s text is drawn with a file of its own', async (_, style, fontFamily) => {
  await render(<Text style={style}>text</Text>);
  // Flattened, the later style wins: the chosen file already holds the weight, so weight and slant
  // go back to normal. Weight 500 is not bold enough to change the file.
  expect(StyleSheet.flatten(screen.getByText('text').props.style)).toEqual({
    fontFamily,
    fontStyle: 'normal',
    fontWeight: 'normal',
  });
});

test('a bold word takes the bold face of the text around it', async () => {
  await render(
    <Text style={{ fontFamily: 'MSBrenvaleSans-Light' }}>
      plain <Text style={{ fontWeight: 'bold' }}>bold</Text>
    </Text>,
  );
  // The inner text names no family; it gets the light one through the context and, with its own
  // weight, ends at the bold file.
  const { fontFamily } = StyleSheet.flatten<TextStyle>(screen.getByText('bold').props.style);
  expect(fontFamily).toBe('BrandSans-Bold');
});
