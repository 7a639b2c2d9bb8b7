/*
 * Checks what was typed as a friend's address or number and turns the service's answer into a
 * recipient with every field filled. Names are looked for in several places, and a missing one
 * becomes an empty text. The display name and initials are built from that recipient and fall back
 * on the contact.
 */
import { digitsOf } from '@/utils/digits';

import { isTrue } from './cards';

interface Names {
  firstName?: string;
  lastName?: string;
}

/** The sign-in service's answer about a member. */
export interface MemberRecord extends Names {
  customerId?: string;
  rewardsUnlock?: boolean | string;
  /** The service spells it like this. */
  firtName?: string;
  givenName?: string;
  familyName?: string;
  customer?: Names & { basic?: Names };
  basic?: Names;
  response?: MemberRecord;
}

export interface Recipient extends Required<Names> {
  customerId: string;
  /** The address or number, as it was typed. */
  contact: string;
  /** Takes part in the programme. Others see the voucher only after they have joined. */
  hasJoined: boolean;
}

export const isValidEmail = (text: string): boolean => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

const isValidPhoneNumber = (text: string): boolean => /^\d{10,15}$/.test(digitsOf(text));

export const isValidEmailOrPhone = (text: string): boolean =>
  isValidEmail(text.trim()) || isValidPhoneNumber(text);

export function getRecipientFromValidateResponse(reply: MemberRecord, contact: string): Recipient {
  // The record may come bare or wrapped in `response`; only one wrapping is opened.
  const record = reply.response ?? reply;
  // The nested places are tried only after the names on the record itself, and an empty text
  // counts as missing.
  const nested = (name: keyof Names) =>
    record.customer?.[name] || record.customer?.basic?.[name] || record.basic?.[name] || '';
  // A record that says nothing about `rewardsUnlock` counts as joined; otherwise only true or
  // "true" does.
  return {
    customerId: record.customerId ?? '',
    contact,
    hasJoined: record.rewardsUnlock === undefined || isTrue(record.rewardsUnlock),
    firstName: record.firtName || record.firstName || record.givenName || nested('firstName'),
    lastName: record.lastName || record.familyName || nested('lastName'),
  };
}

export function nameAndInitials({ firstName, lastName, contact }: Recipient) {
  const names = [firstName.trim(), lastName.trim()].filter(Boolean);
  const shown = names.length > 0 ? names : [contact];
  const initials = shown.map(([first]) => first).join('');
  return { name: shown.join(' '), initials: initials.toUpperCase() };
}
