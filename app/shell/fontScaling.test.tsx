/*
 * Checks that importing `fontScaling` replaces both kinds of text by ones that do not scale. The
 * import stands first so that the replacement is done before other modules load.
 */
import './fontScaling';

import { render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text, TextInput, type TextInputProps } from 'react-native';

test('texts and fields keep their size on a phone with large type, unless they say otherwise', async () => {
  const field = createRef<TextInput>();
  await render(
    <>
      <Text>plain</Text>
      <Text allowFontScaling>large</Text>
      <TextInput ref={field} placeholder="field" />
    </>,
  );
  const scales = (props: TextInputProps) => props.allowFontScaling;
  expect(scales(screen.getByText('plain').props)).toBe(false);
  expect(scales(screen.getByText('large').props)).toBe(true);
  expect(scales(screen.getByPlaceholderText('field').props)).toBe(false);
  // The replacement must still pass a ref on to the real field and carry its static members.
  expect(typeof field.current?.focus).toBe('function');
  expect(typeof TextInput.State.currentlyFocusedInput).toBe('function');
});
