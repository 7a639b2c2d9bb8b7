/** Small functions on texts and values. */

/** Puts the first letter of every word in capitals and leaves the rest. */
export function capitalizeWords(text?: string | null): string {
  return (text ?? '').replace(/(^| )([^ ])/g, (_, blank, letter) => blank + letter.toUpperCase());
}

export function replaceCurlyQuoteFromString(text?: string | null): string {
  return (text ?? '').replace(/[‘’]/g, "'");
}

export function hasLowerCase(text: string): boolean {
  return /[a-z]/.test(text);
}

export function validateAndReturnValue<Value, Fallback>(
  condition: unknown,
  value: Value,
  fallback: Fallback,
): Value | Fallback {
  return condition ? value : fallback;
}

export function getAndCheckIfOneTrue<First, Second>(first: First, second: Second): First | Second {
  return first || second;
}

export function getFirstItem<Item>(list?: Item[] | null): Item | never[] {
  return list?.[0] ?? [];
}

export const capitalizeFirstChar = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1);

/**
 * Katakana has no blanks: without a place to break, a long name leaves one letter alone on its last
 * line. This marks one before the last word, which is three letters or four.
 */
export const withBreaks = (name: string): string =>
  name.replace(
    /([ァ-ヺー]{4,})((?![ァィゥェォッャュョンー])[ァ-ヺー]{3,})(?![ァ-ヺー])/gu,
    '$1\u200B$2',
  );
