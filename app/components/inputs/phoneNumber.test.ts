/*
 * Checks how typed phone numbers are brought into a country's national form, using the options of
 * the configured tenants as rules. The first table converts whole texts at once. The second types
 * numbers digit by digit, because a half-typed number must not be rewritten into another one on
 * the way.
 */
import { isNationalNumber } from '@/utils/digits';

import { tenantCodes, tenantRecord } from '../../../backend/shared/tenants';
import { nationalDigits } from './phoneNumber';

/**
 * The rules come from the tenants' own records, so a change to their options can make rows below
 * fail.
 */
const rulesOf = (tenant: (typeof tenantCodes)[number]) => {
  const { phoneNumberConstants, checkout } = tenantRecord(tenant).componentOptions;
  const { phoneNumberDigit91: code } = phoneNumberConstants;
  return { code, expression: checkout.phoneNumberRegExp, length: checkout.phoneNumberLength };
};

// Texts that fit no national number keep all their digits, with a plus turned into "00": "+44 7700
// 900123" gives "00447700900123". A complete "9198765432" stays whole, although it begins with
// India's code.
test.each([
  ['za', '+27 82 123 4567', '0821234567'],
  ['za', '+27 (0)82 123 4567', '0821234567'],
  ['za', '0027821234567', '0821234567'],
  // Typed without the plus, which a number pad lacks.
  ['za', '278 212 34567', '0821234567'],
  ['za', '082 123 4567', '0821234567'],
  ['za', '082 123 45678', '08212345678'],
  ['za', '+44 7700 900123', '00447700900123'],
  ['au', '+64 4 123 4567', '006441234567'],
  ['ca', '+65 9123 4567', '006591234567'],
  ['in', '＋65 9123 4567', '006591234567'],
  ['in', '+91 98765 43210', '9876543210'],
  ['in', '9198765432', '9198765432'],
  ['in', '09876543210', '9876543210'],
  ['in', '०९८७६५४३२१०', '9876543210'],
  ['in', '022 2345 6789', '2223456789'],
  ['in', '(040) 2345-6789', '4023456789'],
  ['in', '+91 22 2345 6789', '2223456789'],
  ['in', '022 2345 67890', '022234567890'],
  ['au', '+61 2 6123 4567', '0261234567'],
  ['za', '+27 11 234 5678', '0112345678'],
  ['th', '+66 81 234 5678', '0812345678'],
  ['jp', '+81 90-1234-5678', '09012345678'],
  ['jp', '０９０ー１２３４ー５６７８', '09012345678'],
  ['ca', '+1 (415) 555-0132', '4155550132'],
  ['au', '+61 412 345 678', '0412345678'],
  ['au', '0441234567 8', '04412345678'],
  ['au', '', ''],
] as const)('%s: "%s" is %s', (tenant, typed, number) => {
  expect(nationalDigits(typed, rulesOf(tenant))).toBe(number);
});

test.each([
  ['in', '9198765432'],
  ['in', '2223456789'],
  ['au', '0412345678'],
  ['au', '0261234567'],
  ['za', '0821234567'],
  ['ca', '4155550132'],
  ['jp', '09012345678'],
  ['th', '0812345678'],
] as const)('%s: %s is never another number while it is typed', (tenant, number) => {
  const rules = rulesOf(tenant);
  // Feeds each result back in with the next digit, as a field does, so a wrong early change would
  // spoil all later steps.
  const type = (text: string) =>
    [...text].reduce((held, digit) => nationalDigits(held + digit, rules), '');
  // For South Africa, 0821234567 becomes 27821234567: the code replaces the leading zero.
  const fromAbroad = rules.code + number.replace(/^0/, '');
  const ways = [
    number,
    fromAbroad,
    `00${fromAbroad}`,
    `00${rules.code}0${number.replace(/^0/, '')}`,
  ];
  expect(ways.map(type)).toEqual(ways.map(() => number));
  // One digit too many, a zero too many, another country's, and one that is not finished.
  const others = [
    `${number}5`,
    `00${number}`,
    `0044${number}`,
    `00${fromAbroad}`.slice(0, number.length),
  ];
  // Comparing the filtered list with an empty one makes a failure name the texts that wrongly
  // passed as national numbers.
  expect(others.filter((text) => isNationalNumber(type(text), rules.length))).toEqual([]);
});
