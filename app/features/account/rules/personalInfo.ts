import { emailRegex } from '@/config/expressions';
import type { CustomerBasic } from '@/records/profile';

export type FieldName = 'firstName' | 'lastName' | 'email' | 'mobileNumber' | 'postalCode';
export type Details = Record<FieldName, string>;
/** The key of a text for each field that is wrong. */
export type Messages = Partial<Details>;

/** The country's options that decide what the form takes. */
interface FormRules {
  firstNameRegex?: RegExp;
  nameRegexAU?: RegExp;
  restrictedBadWordsList?: readonly string[];
  showNonEditableEmailField?: boolean;
  isEmailMandatoryField?: boolean;
  phoneNumberLengths: number[];
  phoneNumberRegExp?: RegExp;
  showPostalCodeField?: boolean;
  isPostalCodeMandtoryField?: boolean;
  postalCodeRegEx?: RegExp;
  formatPostalCode?: boolean;
  joinChar?: string;
  showDOBField?: boolean;
  isDOBMandatoryField?: boolean;
  /** Any message disables Save, not only the number's. */
  isPhoneNumberValidationEnabled?: boolean;
  /** Save checks every field, not only the number. */
  addAdditionalAttribute?: boolean;
}

export const detailsOf = (basic: Partial<CustomerBasic>): Details => ({
  firstName: basic.firstName ?? '',
  lastName: basic.lastName ?? '',
  email: basic.email ?? '',
  mobileNumber: basic.phone ?? '',
  postalCode: basic.postalCode ?? '',
});

export const withoutSpaces = (text: string) => text.replace(/\s/g, '');

const isName = (text: string, expression?: RegExp, restricted: readonly string[] = []) =>
  text.trim() !== '' &&
  !restricted.some((word) => word.toLowerCase() === text.toLowerCase()) &&
  Boolean(expression?.test(text));

const unless = (isFine: boolean, message: string) => (isFine ? undefined : message);

/** In the order in which Save runs them. What the member cannot edit is never wrong. */
const checks: Record<FieldName, (text: string, rules: FormRules) => string | undefined> = {
  firstName: (text, rules) =>
    unless(
      isName(text, rules.firstNameRegex, rules.restrictedBadWordsList),
      'firstNameErrorMessage',
    ),
  lastName: (text, rules) =>
    unless(isName(text, rules.nameRegexAU, rules.restrictedBadWordsList), 'lastNameErrorMessage'),
  mobileNumber: (text, { phoneNumberLengths, phoneNumberRegExp = /^\d+$/ }) => {
    const number = withoutSpaces(text);
    if (!number) return 'emptyPhoneNumberErrMsg';
    const isFine = phoneNumberLengths.includes(number.length) && phoneNumberRegExp.test(number);
    return unless(isFine, 'mobileErrorMessage');
  },
  postalCode: (text, { showPostalCodeField, isPostalCodeMandtoryField, postalCodeRegEx }) => {
    const isFine = text.trim() ? (postalCodeRegEx?.test(text) ?? true) : !isPostalCodeMandtoryField;
    return unless(isFine || !showPostalCodeField, 'postalcodeErrorMessage');
  },
  email: (text, { showNonEditableEmailField = false, isEmailMandatoryField }) => {
    const isFine = text.trim() ? emailRegex.test(text) : !isEmailMandatoryField;
    return unless(isFine || showNonEditableEmailField, 'invalidEmailErrMsg');
  },
};

/**
 * The expressions judge what is typed: what is stored already can always be saved with the rest. Some people
 * have one name.
 */
export const mistakeIn = (field: FieldName, text: string, stored: Details, rules: FormRules) =>
  text === stored[field] && (text || field === 'lastName') ? undefined : checks[field](text, rules);

/** The first thing that stands in the way of saving. */
export function firstMistake(
  details: Details,
  stored: Details,
  rules: FormRules,
): Messages | undefined {
  const fields = rules.addAdditionalAttribute ? Object.keys(checks) : ['mobileNumber'];
  for (const field of fields as FieldName[]) {
    const message = mistakeIn(field, details[field], stored, rules);
    if (message) return { [field]: message };
  }
  return undefined;
}

export function isSaveDisabled(messages: Messages, hasBirthDate: boolean, rules: FormRules) {
  const lacksDate = Boolean(rules.showDOBField && rules.isDOBMandatoryField && !hasBirthDate);
  if (messages.mobileNumber) return true;
  if (!rules.isPhoneNumberValidationEnabled)
    return lacksDate && Boolean(rules.addAdditionalAttribute);
  return lacksDate || Object.values(messages).some(Boolean);
}

/**
 * "A1B2C3" becomes "A1B 2C3" where postal codes are written in threes. Japanese keyboards have hyphens of
 * their own.
 */
export function groupPostalCode(typed: string, { formatPostalCode, joinChar = '' }: FormRules) {
  const text = typed.replace(/[\p{Pd}\u2212ー]/u, '-');
  if (!formatPostalCode || text.length <= 3 || text.includes(joinChar)) return text;
  return (text.match(/.{1,3}/g) ?? []).join(joinChar);
}
