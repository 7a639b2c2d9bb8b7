import { maskMobileNumber, withoutPhoneMasking } from '@/config/expressions';

import { tenantOption } from '../sharedState';

interface PhoneNumberOptions {
  /** The part that is hidden. */
  maskMobileNumber?: RegExp | string;
  /** Splits a number into its groups. */
  withoutPhoneMasking?: RegExp | string;
  maskDigits?: string;
  unMaskedDigits?: string;
}

const asExpression = (expression: RegExp | string) =>
  typeof expression === 'string' ? new RegExp(expression) : expression;

/** The number as outside services know it; some countries write another code there. */
export function getUpdatedPhoneNumber(phoneNumber: string): string {
  const { countryCode, replacementCode } = tenantOption('replaceCountryCode', {
    countryCode: '',
    replacementCode: '',
  });
  return countryCode && phoneNumber
    ? phoneNumber.replace(countryCode, () => replacementCode ?? '')
    : phoneNumber;
}

/** A valid number, shown in groups or hidden but for its last digits; else no text. */
export function formatPhoneNumber(
  phoneNumber: string,
  isMasked: boolean,
  validity?: RegExp | null,
  options: PhoneNumberOptions | null = {},
): string {
  // `search` also serves expressions that keep their position from one test to the next.
  if (!validity || !phoneNumber || phoneNumber.search(validity) < 0) return '';
  const { maskDigits = '•••• ••• ', unMaskedDigits = '$1 $2 $3' } = options ?? {};
  return isMasked
    ? phoneNumber.replace(asExpression(options?.maskMobileNumber ?? maskMobileNumber), maskDigits)
    : phoneNumber.replace(
        asExpression(options?.withoutPhoneMasking ?? withoutPhoneMasking),
        unMaskedDigits,
      );
}
