import type { CalendarDay } from '@/platform/datePicker/types';
import type { Anniversary, CustomerBasic, ProfileBody } from '@/records/profile';

import { birthDateOf } from './birthDate';
import { type Details, detailsOf, withoutSpaces } from './personalInfo';

/** What a form changes; the rest goes out as it is stored. */
export interface ProfileChanges {
  details?: Details;
  birthDate?: CalendarDay;
  anniversaryDates?: Anniversary[];
}

const twoDigits = (part: number) => String(part).padStart(2, '0');

/** The member's number as it is stored, maybe with the country's code. */
const storedNumber = ({ phone, phoneNumber }: Partial<CustomerBasic>): string =>
  phoneNumber || phone || '';

/** A date of birth may lack its year: then its parts stay as they are until another is picked. */
function birthAttributes(basic: Partial<CustomerBasic>, picked?: CalendarDay) {
  const date = picked ?? birthDateOf(basic);
  if (!date) {
    // Nulls would delete a date that the app cannot read.
    if (basic.dateOfBirth) return {};
    const { birthYear = null, birthMonth = null, birthDay = null } = basic;
    return { birthYear, birthMonth, birthDay };
  }
  const { year, month, day } = date;
  return { birthYear: String(year), birthMonth: twoDigits(month), birthDay: twoDigits(day) };
}

/**
 * The request of both forms. It holds the whole record: what a form does not show, and what the member has
 * not changed, goes back as it is stored.
 */
export function profileBody(
  basic: Partial<CustomerBasic>,
  changes: ProfileChanges,
  { isAuthOtpRequired = false, removeInputSpaces = false } = {},
): ProfileBody {
  const stored = detailsOf(basic);
  const { details = stored } = changes;
  const name = (field: 'firstName' | 'lastName') =>
    removeInputSpaces && details[field] !== stored[field]
      ? withoutSpaces(details[field])
      : details[field];
  const isNewNumber = details.mobileNumber !== stored.mobileNumber;
  return {
    firstName: name('firstName'),
    middleName: basic.middleName ?? '',
    lastName: name('lastName'),
    emailId: details.email.trim() ? details.email : '',
    phoneNumber: isNewNumber ? details.mobileNumber : storedNumber(basic),
    attributes: {
      ...birthAttributes(basic, changes.birthDate),
      postalCode: details.postalCode || null,
    },
    isMeridi: true,
    otpValidationRequired: isAuthOtpRequired && isNewNumber,
    otp: '',
    anniversaryDates: [...(changes.anniversaryDates ?? basic.anniversaryDates ?? [])],
  };
}

/** Whether the request makes the member's details other than they were. */
export function changesDetails(body: ProfileBody, before: Partial<CustomerBasic>): boolean {
  const { birthYear, postalCode } = body.attributes;
  const pairs = [
    [body.firstName, before.firstName],
    [body.middleName, before.middleName],
    [body.lastName, before.lastName],
    [body.emailId, before.email],
    [body.phoneNumber, storedNumber(before)],
    [postalCode, before.postalCode],
    [birthYear, birthDateOf(before)?.year],
  ];
  return pairs.some(([now, then]) => String(now ?? '') !== String(then ?? ''));
}
