import { cursorAfter, maskText } from './mask';
import { nationalNumber } from './phoneNumber';
import { useCursor } from './useCursor';

/** Room for a whole number with "00", a country's code and a bracketed zero, whatever its own form. */
const OVERFLOW = '[0000000]';

interface Given {
  /** "[000]-[0000]"; without one the text stays as it is. */
  mask: string | undefined;
  /**
   * One typed with the country's code is changed to the national form. No digit of a phone number is
   * dropped: those beyond the mask stand at its end, or what is left would be somebody else's number.
   */
  isPhone?: boolean;
  value?: string | null;
  onChangeText?: (formatted: string, extracted: string) => void;
}

/** What a text field needs to show a number in groups, also while it is corrected in the middle. */
export function useMask({ mask, isPhone = false, value, onChangeText }: Given) {
  const form = mask && isPhone ? mask + OVERFLOW : mask;
  const shown = maskText(form, value ?? '').formatted;
  const [selection, moveCursor] = useCursor();

  function change(typed: string) {
    const { formatted, extracted } = maskText(form, isPhone ? nationalNumber(typed) : typed);
    // Only a change within the text needs help: at the end, platforms keep the cursor themselves.
    const place = cursorAfter(shown, typed, formatted);
    if (formatted !== typed && place < formatted.length) moveCursor({ start: place, end: place });
    onChangeText?.(formatted, extracted);
  }

  return { value: shown, selection, onChangeText: change };
}
