/*
 * Checks the three facts of an order lookup as plain functions of the text. Emptiness is tested
 * first, then form, and the first failure alone gives the key.
 */
import { orderIdRegex } from '@/config/expressions';
import type { TenantRecord } from '@/config/tenants';

/* Each check gives the key of an error text, or nothing. */

type PhoneRule = Partial<TenantRecord['componentOptions']['phoneNumberConstants']>;

const SHORTEST_ORDER_NUMBER = 5;
/** Wider than any form's: whatever address an order carries has to pass. */
const ANY_ADDRESS = /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/;

/**
 * The length picks the form: the shortest must not begin with the dialling code, a longer one
 * needs the leading digit, the longest the code. In each, the first digit after such a prefix must
 * reach the lowest allowed, so '09012345678' is judged by its 9. An empty rule passes whatever
 * text is not empty.
 */
function isPhoneNumber(text: string, rule: PhoneRule): boolean {
  const { phoneNumberMinLength = 0, phoneNumberDigit6: lowest = 0 } = rule;
  const hasDiallingCode = text.slice(0, 2) === rule.phoneNumberDigit91;
  const beginsAt = (place: number) => Number(text[place]) >= lowest;
  if (text.length < phoneNumberMinLength) return false;
  if (text.length === rule.phoneNumberDigit11)
    return text[0] === rule.phoneNumberDigit0 && beginsAt(1);
  if (text.length === rule.phoneNumberMaxLength) return hasDiallingCode && beginsAt(2);
  return text.length !== phoneNumberMinLength || (beginsAt(0) && !hasDiallingCode);
}

export function validatePhoneNumber(text: string, rule: PhoneRule = {}) {
  if (!text) return 'emptyPhoneNumberErrMsg';
  return isPhoneNumber(text, rule) ? undefined : 'invalidPhoneNumberErrMsg';
}

export function validateOrderNo(text: string) {
  if (!text.trim()) return 'enterYourOrderNoPlaceHolder';
  if (text.length < SHORTEST_ORDER_NUMBER) return 'invalidOrderId';
  return orderIdRegex.test(text) ? undefined : 'specialCharactersNotAllowed';
}

export function validateEmail(text: string) {
  if (!text) return 'emptyEmailErrMsg';
  return ANY_ADDRESS.test(text) ? undefined : 'invalidEmailErrMsg';
}
