import { digitsOf } from '@/utils/digits';
import { tenantOption } from '@/utils/sharedState';

interface PhoneRules {
  /** The country's dialling code; where the country names none, any counts. */
  code: string;
  expression: RegExp;
}

/**
 * The digits as people of the country write them: "+27 82 123 4567" is 082 123 4567. What is no
 * number of the country stays as it was typed.
 */
export function nationalDigits(typed: string, { code, expression }: PhoneRules): string {
  const digits = digitsOf(typed);
  if (expression.test(digits)) return digits;
  // Many write the zero with which a call within the country begins.
  const withoutZero = digits.replace(/^0/, '');
  if (expression.test(withoutZero)) return withoutZero;
  const whole = digits.replace(/^00/, '');
  const codes = code ? [code] : [1, 2, 3].map((length) => whole.slice(0, length));
  const numbers = codes
    .filter((prefix) => !whole.startsWith('0') && whole.startsWith(prefix))
    .map((prefix) => whole.slice(prefix.length).replace(/^0/, ''))
    .flatMap((rest) => [rest, `0${rest}`]);
  return numbers.find((number) => expression.test(number)) ?? digits;
}

const OPTIONS = 'componentOptions';

export const nationalNumber = (typed: string): string =>
  nationalDigits(typed, {
    code: tenantOption(`${OPTIONS}.app.checkout.countrycode`, ''),
    expression: tenantOption(`${OPTIONS}.checkout.phoneNumberRegExp`, /^\d+$/),
  });
