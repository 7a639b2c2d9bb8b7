import { addressLine2RegEx, emailRegex, userNameRegex } from '@/config/expressions';
import type { Order } from '@/records/order';
import { isNationalNumber } from '@/utils/digits';

import type { Person } from './choices';

export interface Contact {
  fullName: string;
  phoneNumber: string;
  emailId: string;
}

interface ContactRules {
  phoneNumberLength: number;
  /** What each word of a name must match; without it, names have Latin letters only. */
  wordPattern?: RegExp;
}

function nameProblem(name: string, pattern?: RegExp): string {
  if (name.trim() === '') return 'emptyFullNameErrMsg';
  const isAllowed = pattern
    ? name
        .trim()
        .split(/\s+/)
        .every((word) => pattern.test(word))
    : userNameRegex.test(name);
  if (!isAllowed) return 'invalidCharactersErrMsg';
  return name.length < 2 ? 'emptyFullNameErrMsg' : '';
}

const problemOf = (text: string, isValid: boolean, empty: string, invalid: string) =>
  text === '' ? empty : isValid ? '' : invalid;

/**
 * For each field the key of its message; empty where it is right. The expressions judge what is
 * typed: under the name and address of their own profile people can always order.
 */
export const contactProblems = (
  { fullName, phoneNumber, emailId }: Contact,
  own: Partial<Contact>,
  rules: ContactRules,
): Contact => ({
  fullName: fullName && fullName === own.fullName ? '' : nameProblem(fullName, rules.wordPattern),
  phoneNumber: problemOf(
    phoneNumber,
    isNationalNumber(phoneNumber, rules.phoneNumberLength),
    'emptyPhoneNumberErrMsg',
    'invalidPhoneNumberErrMsg',
  ),
  emailId: problemOf(
    emailId,
    emailId === own.emailId || emailRegex.test(emailId),
    'emptyEmailErrMsg',
    'invalidEmailErrMsg',
  ),
});

export const addressLineProblem = (line: string): string =>
  problemOf(line.trim(), addressLine2RegEx.test(line), 'address2Error', 'addresss2InvalidError');

export const fullNameOf = ({ firstName, lastName }: Person): string =>
  `${firstName} ${lastName}`.trim();

const plain = (name: string): string => name.trim().replace(/\s+/g, ' ').toLowerCase();

const isNameOf = (name: string, person: Person): boolean =>
  plain(name) === plain(fullNameOf(person));

/** A name other than the member's own travels whole, as the first name. */
export function personOf({ fullName, phoneNumber, emailId }: Contact, member: Person): Person {
  const name = fullName.trim();
  const { firstName, lastName } = isNameOf(name, member)
    ? member
    : { firstName: name, lastName: '' };
  return { firstName, lastName, email: emailId, phoneNumber };
}

/**
 * Who ordered a past order: the member as their profile has them today, or the friend whose name it has. What one
 * does not tell, the other does.
 */
export function ordererOf({ customer }: Pick<Order, 'customer'>, member: Person): Person {
  const ordered = {
    firstName: customer?.firstName || '',
    lastName: customer?.lastName || '',
    email: customer?.email || '',
    phoneNumber: customer?.phoneNumber || '',
  };
  const isMember = !ordered.firstName || isNameOf(fullNameOf(ordered), member);
  const [person, other] = isMember ? [member, ordered] : [ordered, member];
  return {
    ...person,
    email: person.email || other.email,
    phoneNumber: person.phoneNumber || other.phoneNumber,
  };
}
