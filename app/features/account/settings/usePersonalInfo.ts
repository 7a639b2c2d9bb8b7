/*
 * Keeps what is typed into the personal details form and the message for each field. Changes and
 * checks of one field both end in `keep`, which stores text and message; submitting checks the
 * whole form and then either shows the mistakes or calls `save`. The stored profile is the
 * reference for these checks. The birth date is not kept here but passed through to the save.
 */
import { useState } from 'react';

import type { CalendarDay } from '@/platform/datePicker/types';
import { useTenant } from '@/store/tenant';

import {
  detailsOf,
  type FieldName,
  firstMistake,
  groupPostalCode,
  isSaveDisabled,
  type Messages,
  mistakeIn,
  withoutSpaces,
} from '../rules/personalInfo';
import type { SaveFailure } from './saveProfile';
import type { FormProps } from './useSettings';

/**
 * Gathers tenant options from several places into one flat object for the rule functions. The
 * named entries come after the spread, so they win over an account setting of the same name. The
 * phone number has one permitted length, or two if the checkout option adds the second.
 */
function useFormRules() {
  const { componentOptions, firstNameRegex, nameRegexAU } = useTenant();
  const { app, checkout, accountSettings, web } = componentOptions;
  return {
    ...app.accountSettings,
    firstNameRegex,
    nameRegexAU,
    phoneNumberLengths: [
      checkout.phoneNumberLength,
      ...(checkout.accountPhoneNumberLimtCheck ? [checkout.phoneNumberLengthWith10] : []),
    ],
    phoneNumberRegExp: checkout.phoneNumberRegExp,
    phoneNumberMask: accountSettings.phoneNumberMask,
    nameCharacterLimit: checkout.nameCharacterLimit,
    emailCharacterLimit: checkout.emailCharacterLimit,
    removeInputSpaces: web.accountPage.removeInputSpaces,
  };
}

export function usePersonalInfo(
  { basic, save, isSaving, noteTyped }: FormProps,
  birthDate?: CalendarDay,
) {
  const rules = useFormRules();
  const stored = detailsOf(basic);
  // The stored details count only on the first render. If the profile changes later, `stored`
  // follows it but the typed text stays.
  const [details, setDetails] = useState(stored);
  const [found, setFound] = useState<Messages>({});
  const [failure, setFailure] = useState<SaveFailure>();
  // A refusal is shown at the mobile number. It is laid over `found` and not written into it, so
  // clearing `failure` is enough to remove it.
  const messages =
    failure === 'refused' ? { ...found, mobileNumber: 'existingPhoneNumberErrorMsg' } : found;

  function keep(field: FieldName, text: string, isChecked: boolean) {
    setDetails((now) => ({ ...now, [field]: text }));
    // Without a check the field's old message is cleared, so it does not stay beside a text that
    // has changed.
    const message = isChecked ? mistakeIn(field, text, stored, rules) : undefined;
    setFound((now) => ({ ...now, [field]: message }));
  }

  function change(field: FieldName, typed: string) {
    const isNumber = field === 'mobileNumber';
    const text = field === 'postalCode' ? groupPostalCode(typed, rules) : typed.trim();
    keep(field, text, isNumber && !rules.hidePhoneNumberErrorMessageOnChange);
    noteTyped();
    // The refusal concerned the number that was sent, so it no longer applies to an edited one.
    if (isNumber) setFailure(undefined);
  }

  function check(field: FieldName) {
    const isName = field === 'firstName' || field === 'lastName';
    // A stored name that contains spaces keeps them as long as it has not been edited.
    const losesSpaces = rules.removeInputSpaces && isName && details[field] !== stored[field];
    keep(field, losesSpaces ? withoutSpaces(details[field]) : details[field], true);
  }

  function submit() {
    const mistake = firstMistake(details, stored, rules);
    setFailure(undefined);
    if (mistake) setFound({ ...found, ...mistake });
    else save({ details, birthDate }, setFailure);
  }

  // Takes `messages` and not `found`, so that a refused number is taken into account too.
  const isDisabled = isSaving || isSaveDisabled(messages, birthDate !== undefined, rules);
  return { rules, details, messages, failure, change, check, submit, isDisabled };
}
