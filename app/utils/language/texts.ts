import { translate } from './translation';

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

const JOINED = '\u2060';
const MAY_BREAK = '\u200B';

type Mark = (name: string) => string;

/** A word that goes on is another one: "スパイシー" does not hold a "パイ". */
function japaneseMark(either: string): Mark {
  const [all, one] = [new RegExp(`${either}+(?![ァ-ヺー])`, 'g'), new RegExp(either, 'g')];
  return (name) => name.replace(all, (words) => words.replace(one, `${MAY_BREAK}$&`));
}

/** The dictionaries of phones and browsers take foreign words for several Thai ones. */
function thaiMark(either: string): Mark {
  const one = new RegExp(either, 'g');
  const joined = (word: string) => word.replace(/(?!^)[ก-ฮเ-ไ]/g, `${JOINED}$&`);
  return (name) => name.replace(one, (word) => MAY_BREAK + joined(word) + MAY_BREAK);
}

let last: { words: string; mark: Mark } | undefined;

/**
 * The name of a dish, to be shown. Japanese and Thai have no blanks, so lines would end inside
 * words: this marks where those of menus begin and, in Thai, holds them together. The marks are only
 * for drawing. Searches, reports and comparisons take the name itself.
 */
export function withBreaks(name: string): string {
  const words = translate('wordsOfMenus', '');
  const isThai = /[ก-ฮ]/.test(words);
  if (!isThai && !/[ァ-ヺ]/.test(words)) return name;
  if (last?.words !== words) {
    const either = `(?:${words.replaceAll(' ', '|')})`;
    last = { words, mark: isThai ? thaiMark(either) : japaneseMark(either) };
  }
  return last.mark(name).replace(/^\u200B|\u200B$|\u200B(?=[\s\u200B])/g, '');
}
