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

/** The request of both forms. */
export function profileBody(
  basic: Partial<CustomerBasic>,
  changes: ProfileChanges,
  { isAuthOtpRequired = false, removeInputSpaces = false } = {},
): ProfileBody {
  const { details = detailsOf(basic), birthDate = birthDateOf(basic) } = changes;
  const name = (text: string, stored = '') =>
    removeInputSpaces && text !== stored ? withoutSpaces(text) : text;
  return {
    firstName: name(details.firstName, basic.firstName),
    middleName: '',
    lastName: name(details.lastName, basic.lastName),
    emailId: details.email.trim() ? details.email : '',
    phoneNumber: details.mobileNumber,
    attributes: {
      birthYear: birthDate ? String(birthDate.year) : null,
      birthDay: birthDate ? twoDigits(birthDate.day) : null,
      birthMonth: birthDate ? twoDigits(birthDate.month) : null,
      postalCode: details.postalCode || null,
    },
    isMeridi: true,
    otpValidationRequired: isAuthOtpRequired && details.mobileNumber !== (basic.phone ?? ''),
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
    [body.phoneNumber, before.phone],
    [postalCode, before.postalCode],
    [birthYear, birthDateOf(before)?.year],
  ];
  return pairs.some(([now, then]) => String(now ?? '') !== String(then ?? ''));
}
