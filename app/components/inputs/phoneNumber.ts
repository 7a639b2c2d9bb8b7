import { digitsOf } from '@/utils/digits';
import { tenantOption } from '@/utils/sharedState';

interface PhoneRules {
  /** The country's dialling code. */
  code: string;
  /** Of its mobile numbers. */
  expression: RegExp;
  /** How many digits a number has, a landline's too. */
  length: number;
}

/** A landline is as long as a mobile number, and begins with a zero where that does. */
const isLandline = (number: string, { expression, length }: PhoneRules): boolean =>
  number.length === length && number.startsWith('0') === /^\W*0/.test(expression.source);

/**
 * The digits as people of the country write them: "+27 82 123 4567" is 082 123 4567. What is no
 * number of the country, or none yet, stays as it was typed: half a number can look like another.
 */
export function nationalDigits(typed: string, rules: PhoneRules): string {
  const { code, expression } = rules;
  // Without its plus, "+65 9123 4567" would be a number of India or Canada.
  const digits = digitsOf(typed.replace(/^\D*[+＋]/, '00'));
  // Many write the zero with which a call within the country begins. Two begin one from abroad.
  const candidates = [digits, digits.replace(/^0(?!0)/, '')];
  const whole = digits.replace(/^00/, '');
  if (code && whole.startsWith(code)) {
    const rest = whole.slice(code.length).replace(/^0/, '');
    candidates.push(rest, `0${rest}`);
  }
  return (
    candidates.find((number) => expression.test(number)) ??
    candidates.find((number) => isLandline(number, rules)) ??
    digits
  );
}

const OPTIONS = 'componentOptions';

export const nationalNumber = (typed: string): string =>
  nationalDigits(typed, {
    code: tenantOption(`${OPTIONS}.phoneNumberConstants.phoneNumberDigit91`, ''),
    expression: tenantOption(`${OPTIONS}.checkout.phoneNumberRegExp`, /^\d+$/),
    length: tenantOption(`${OPTIONS}.checkout.phoneNumberLength`, 10),
  });

/** A stored number as the app shows it: services may write the country's code. One from abroad stays as it is. */
export function shownNumber(stored: string): string {
  const national = nationalNumber(stored);
  return national.startsWith('00') ? stored : national;
}
