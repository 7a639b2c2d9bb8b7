import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { withPlainDigits } from '@/utils/digits';

const COUNT = 6;
const EMPTY = Array.from({ length: COUNT }, () => '');

/** The boxes for a kiosk's code: each takes one capital or digit and hands the focus on. */
export function useCodeBoxes() {
  const [boxes, setBoxes] = useState(EMPTY);
  const fields = useRef<(TextInput | null)[]>([]);
  // Keys can follow one another faster than the boxes are drawn.
  const latest = useRef(boxes);

  function fill(index: number, text: string) {
    latest.current = latest.current.map((box, place) => (place === index ? text : box));
    setBoxes(latest.current);
  }
  const focus = (index: number) => fields.current[index]?.focus();

  function handleChangeText(index: number, typed: string) {
    const text = withPlainDigits(typed)
      .replace(/[^a-z0-9]/gi, '')
      .toUpperCase();
    if (text.length > 1) return;
    fill(index, text);
    if (text && index < COUNT - 1) focus(index + 1);
    if (latest.current.every(Boolean)) Keyboard.dismiss();
  }

  /** Returns whether it has handled the key. */
  function handleKeyPress(index: number, key: string): boolean {
    if (key !== 'Backspace' || index === 0 || latest.current[index]) return false;
    fill(index - 1, '');
    focus(index - 1);
    return true;
  }

  return {
    boxes,
    code: boxes.join(''),
    isComplete: boxes.every(Boolean),
    isLast: (index: number) => index === COUNT - 1,
    keepField: (index: number, field: TextInput | null) => {
      fields.current[index] = field;
    },
    focus,
    handleChangeText,
    handleKeyPress,
  };
}
