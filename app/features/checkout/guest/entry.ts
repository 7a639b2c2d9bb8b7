/*
 * Translates a CMS field and the form's state into the props of a text entry, for plain fields and
 * the phone card alike. A missing value becomes an empty string, and a maxLength that is missing
 * or 0 becomes 100.
 */
import type { EntryProps } from '../components/parts';
import { type GuestField, isPhoneField } from '../rules/guestForm';
import type { GuestForm } from './useGuestForm';

/** Browsers and phones fill in what they know of their owner. */
const purposes: Record<string, EntryProps['autoComplete']> = {
  firstName: 'given-name',
  lastName: 'family-name',
  email: 'email',
  phoneNumber: 'tel',
};

export interface FieldProps {
  field: GuestField;
  form: GuestForm;
}

/** What joins a text field to the form. */
export const entryOf = ({ field, form }: FieldProps): EntryProps => ({
  label: field.label ?? '',
  showMandatory: Boolean(field.required),
  value: String(form.values[field.name] ?? ''),
  // The first change also puts the field's name into the values, and from then on messageOf may
  // report a problem.
  onChangeText: (text) => form.setValue(field.name, text),
  problem: form.messageOf(field),
  maxLength: field.maxLength || 100,
  ...(isPhoneField(field) && { mask: field.phoneNumberMask, isPhone: true }),
  ...(field.dataType === 'email' && { keyboardType: 'email-address' }),
  autoComplete: purposes[field.name],
  testID: `input-${field.name}`,
});
