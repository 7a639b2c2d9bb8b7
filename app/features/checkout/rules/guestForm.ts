import { maskText } from '@/components/inputs/mask';
import type { FormFieldContent } from '@/records/cmsPages';

import type { Person } from './choices';

/** One field of the guests' form, as the CMS describes it. */
export type GuestField = FormFieldContent & { name: string };

export interface Preference {
  label: string;
  checked: boolean;
}

export type GuestValues = Record<string, string | boolean | undefined>;

const PHONE = 'phoneNumber';
export const OPT_IN = 'marketingOptIn';

export const isPhoneField = ({ dataType }: GuestField): boolean => dataType === 'tel';

const checkRestrictedWords = (list: readonly string[], value: string): boolean =>
  list.some((word) => word.toLowerCase() === value.toLowerCase());

/** Whether a value matches. An expression that is not valid accepts everything. */
function matches(pattern: string | undefined, given: string): boolean {
  try {
    return !pattern || new RegExp(pattern).test(given);
  } catch {
    return true;
  }
}

/** The field shows all digits that were typed, also those for which the country's numbers have no place. */
const isTooLong = (field: GuestField, given: string): boolean =>
  isPhoneField(field) && maskText(field.phoneNumberMask, given).extracted.length < given.length;

/** The key of the words that go before the field's name in its message; empty for a good value. */
export function fieldProblem(
  field: GuestField,
  value: GuestValues[string],
  restricted: readonly string[],
): '' | 'enterYour' | 'invalid' {
  const given = typeof value === 'string' ? value.trim() : value;
  if (!given) return field.required ? 'enterYour' : '';
  if (given === true) return '';
  if (!matches(field.pattern, given) || isTooLong(field, given)) return 'invalid';
  const isText = field.type === 'input' && !isPhoneField(field);
  return isText && checkRestrictedWords(restricted, given) ? 'invalid' : '';
}

/** The guest, once every field passes and the phone is proved where that is asked. */
export function guestOf(
  fields: GuestField[],
  values: GuestValues,
  isPhoneVerified: boolean,
  restricted: readonly string[],
): Person | undefined {
  const phone = fields.find(isPhoneField);
  if (!phone || (phone.buttonText && !isPhoneVerified)) return undefined;
  if (fields.some((field) => fieldProblem(field, values[field.name], restricted))) return undefined;
  const text = (name: string) => String(values[name] ?? '').trim();
  return {
    firstName: text('firstName'),
    lastName: text('lastName'),
    email: text('email'),
    phoneNumber: text(PHONE),
  };
}
