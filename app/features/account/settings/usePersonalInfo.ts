import { useState } from 'react';

import { useTenant } from '@/store/tenant';

import {
  checks,
  detailsOf,
  type FieldName,
  firstMistake,
  groupPostalCode,
  isSaveDisabled,
  type Messages,
  withoutSpaces,
} from '../rules/personalInfo';
import type { SaveFailure } from './saveProfile';
import type { FormProps } from './useSettings';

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

export function usePersonalInfo({ basic, save, isSaving }: FormProps, hasBirthDate: boolean) {
  const rules = useFormRules();
  const [details, setDetails] = useState(() => detailsOf(basic));
  const [found, setFound] = useState<Messages>({});
  const [failure, setFailure] = useState<SaveFailure>();
  const messages =
    failure === 'refused' ? { ...found, mobileNumber: 'existingPhoneNumberErrorMsg' } : found;

  function keep(field: FieldName, text: string, isChecked: boolean) {
    setDetails((now) => ({ ...now, [field]: text }));
    setFound((now) => ({ ...now, [field]: isChecked ? checks[field](text, rules) : undefined }));
  }

  function change(field: FieldName, typed: string) {
    const isNumber = field === 'mobileNumber';
    const text = field === 'postalCode' ? groupPostalCode(typed, rules) : typed.trim();
    keep(field, text, isNumber && !rules.hidePhoneNumberErrorMessageOnChange);
    if (isNumber) setFailure(undefined);
  }

  function check(field: FieldName) {
    const losesSpaces = rules.removeInputSpaces && (field === 'firstName' || field === 'lastName');
    keep(field, losesSpaces ? withoutSpaces(details[field]) : details[field], true);
  }

  function submit() {
    const mistake = firstMistake(details, rules);
    setFailure(undefined);
    if (mistake) setFound({ ...found, ...mistake });
    else save({ details }, setFailure);
  }

  const isDisabled = isSaving || isSaveDisabled(messages, hasBirthDate, rules);
  return { rules, details, messages, failure, change, check, submit, isDisabled };
}
