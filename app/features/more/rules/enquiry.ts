/*
 * Holds what the contact form collects, decides whether it can be sent, and turns it into the
 * request's body.
 */
import { emailRegex, nameRegex, phoneNumberRegex } from '@/config/expressions';

export interface Enquiry {
  message: string;
  /**
   * Undefined until one is chosen, which is what `isComplete` tests for.
   */
  category?: string;
  firstName: string;
  lastName: string;
  phone: string;
  email: string;
  token: string;
}

export const emptyEnquiry: Enquiry = {
  message: '',
  firstName: '',
  lastName: '',
  phone: '',
  email: '',
  token: '',
};

/**
 * A field listed here becomes both checked and required, through `contactFields`. The expressions
 * must not carry the global flag, or `test` would remember its position between calls.
 */
const patterns = {
  firstName: nameRegex,
  lastName: nameRegex,
  phone: phoneNumberRegex,
  email: emailRegex,
};

type ContactField = keyof typeof patterns;
export const contactFields = Object.keys(patterns) as ContactField[];

export const isFieldValid = (enquiry: Enquiry, field: ContactField): boolean =>
  patterns[field].test(enquiry[field]);

export const isComplete = (enquiry: Enquiry): boolean =>
  enquiry.message !== '' &&
  enquiry.category !== undefined &&
  enquiry.token !== '' &&
  contactFields.every((field) => isFieldValid(enquiry, field));

export function enquiryBody(enquiry: Enquiry, language: string) {
  const { message, category = '', firstName, lastName, email, phone, token } = enquiry;
  // The back end knows the token by this very spelling.
  const values = {
    message,
    category,
    firstName,
    lastName,
    email,
    phone,
    language,
    capthcaResponse: token,
  };
  // Each field becomes a pair, such as `{ key: 'phone', value: '123' }`.
  return { data: Object.entries(values).map(([key, value]) => ({ key, value })), attachments: [] };
}

export type EnquiryBody = ReturnType<typeof enquiryBody>;
