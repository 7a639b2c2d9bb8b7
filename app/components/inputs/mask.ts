import { digitsOf } from '@/utils/digits';

/**
 * Masks are written as "[000]-[0000]": each "0" in brackets is a slot for one digit, everything
 * outside them is fixed and comes into the text with the next digit.
 */
type Part = { fixed: string } | { slots: number };

const partsOf = (mask: string): Part[] =>
  (mask.match(/\[[^\]]*\]|[^[\]]+/g) ?? []).map((part) =>
    part.startsWith('[') ? { slots: part.length - 2 } : { fixed: part },
  );

interface MaskedText {
  formatted: string;
  /** Only what fills the slots. */
  extracted: string;
}

/** A text, with or without the fixed characters, in the form of the mask; what has no slot is dropped. */
export function maskText(mask: string | undefined, text: string): MaskedText {
  if (!mask) return { formatted: text, extracted: text };
  const digits = digitsOf(text);
  let formatted = '';
  let used = 0;
  let pending = '';
  for (const part of partsOf(mask)) {
    if (used === digits.length) break;
    if ('fixed' in part) {
      pending += part.fixed;
    } else {
      const filled = digits.slice(used, used + part.slots);
      formatted += pending + filled;
      used += filled.length;
      pending = '';
    }
  }
  return { formatted, extracted: digits.slice(0, used) };
}

/**
 * Where the cursor belongs after `typed` has become `formatted`: behind the same digit as before.
 * Fields report only their new text, so the change is located by the unchanged text after it.
 */
export function cursorAfter(previous: string, typed: string, formatted: string): number {
  // With equal digits in a row the change can't be located; nearly all changes are at the end.
  if (typed.startsWith(previous) || previous.startsWith(typed)) return formatted.length;

  let same = 0;
  const longest = Math.min(previous.length, typed.length);
  while (same < longest && previous.at(-1 - same) === typed.at(-1 - same)) same += 1;

  const digitsBefore = digitsOf(typed.slice(0, typed.length - same)).length;
  let place = 0;
  for (let seen = 0; seen < digitsBefore && place < formatted.length; place += 1) {
    if (/\d/.test(formatted[place])) seen += 1;
  }
  return place;
}
