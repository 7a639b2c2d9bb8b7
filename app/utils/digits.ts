const digit = /\p{Nd}/u;
const digits = /\p{Nd}/gu;

/** Each script has its ten digits in a row, so as many stand before one as it is worth. */
function asPlain(character: string): string {
  const code = character.codePointAt(0)!;
  let before = 0;
  while (digit.test(String.fromCodePoint(code - before - 1))) before += 1;
  return String(before % 10);
}

/** The text with its digits from 0 to 9, whatever script a keyboard writes them in. */
export const withPlainDigits = (text: string): string => text.replace(digits, asPlain);

/** A landline counts as well. A number from abroad can be as long as one of the country. */
export const isNationalNumber = (digits: string, length: number): boolean =>
  digits.length === length && !digits.startsWith('00');

/** Only the digits of a text, whatever script a keyboard writes them in. */
export const digitsOf = (text: string): string => withPlainDigits(text).replace(/\D/g, '');
