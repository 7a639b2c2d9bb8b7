/*
 * Turns a customer's details into analytics events, whose data are keyed by names between percent
 * signs, and hands them to registerEvent.
 */
import { Platform } from 'react-native';

import { registerEvent } from '@/utils/ports';

interface Person {
  phoneNumber: string;
  email: string;
  customerId: string;
  firstName: string;
  lastName: string;
}

export function logChangeUser(person: Person): void {
  // With neither email nor phone number, customer_id is null, though the two id entries above
  // still carry the id.
  const { phoneNumber, email, customerId, firstName, lastName } = person;
  registerEvent('changeUser', {
    '%email%': email,
    '%userId%': customerId,
    '%customerId%': customerId,
    '%userAttributes%': {
      FirstName: firstName,
      LastName: lastName,
      MobileNumber: phoneNumber,
      PhoneNumber: phoneNumber,
      Email: email,
      customer_id: email || phoneNumber ? customerId : null,
    },
  });
}

/** The month counts from 1. */
export function logDateOfBirth(year: string, month: string, day: string): void {
  // Android gets a month that counts from 0: '3' is sent as 2 there and as 3 elsewhere.
  registerEvent('setDateOfBirth', {
    '%year%': Number(year),
    '%month%': Number(month) - (Platform.OS === 'android' ? 1 : 0),
    '%day%': Number(day),
  });
}
