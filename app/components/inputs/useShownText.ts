import { useState } from 'react';

/**
 * The text of a field that keeps a copy of its caller's `value`: a new `value` always replaces it,
 * and typed text does so at once when `isShownAtOnce`. Otherwise only the caller decides what shows.
 */
export function useShownText(
  value: string | null | undefined,
  isShownAtOnce: boolean,
  onChangeText?: (text: string) => void,
) {
  const [shown, setShown] = useState({ value, text: value ?? '' });
  if (shown.value !== value) setShown({ value, text: value ?? '' });

  const type = (text: string) => {
    if (isShownAtOnce) setShown({ value, text });
    onChangeText?.(text);
  };
  return [shown.text, type] as const;
}
