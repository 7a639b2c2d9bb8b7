/*
 * Shows the form for the member's personal details, with the market's rules deciding which fields
 * appear, which are mandatory and which are locked. The values, the checks and the saving live in
 * usePersonalInfo; this component connects them to the inputs. The date of birth is different: the
 * parent owns it and its picker, and the form just shows the day and asks for the picker. A link
 * can also name a field, which then gets the focus.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { VynTextInputMask } from '@/components/inputs/VynTextInputMask';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import type { CalendarDay } from '@/platform/datePicker/types';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { FormButtons } from '../components/parts';
import type { FieldName } from '../rules/personalInfo';
import { birthDateText } from '../texts';
import { FieldFrame, FieldValue, WithHint } from './fields';
import { usePersonalInfo } from './usePersonalInfo';
import type { FormProps } from './useSettings';

/**
 * What the form does not use for itself is gathered into one object and handed on to
 * usePersonalInfo, so a property added to FormProps reaches that hook without a change here.
 */
interface Props extends FormProps {
  birthDate?: CalendarDay;
  showPicker: () => void;
  /** The field that a link names. */
  focus?: { field: string };
}

export function PersonalInfoForm({ birthDate, showPicker, focus, ...screen }: Props) {
  const form = usePersonalInfo(screen, birthDate);
  const { rules, details, messages, failure } = form;
  // A date that is picked now can be picked again until it is saved.
  const [isDateLocked] = useState(Boolean(rules.showNonEditableDOBField && birthDate));
  const firstName = useRef<TextInput>(null);
  const lastName = useRef<TextInput>(null);
  const mobileNumber = useRef<TextInput>(null);
  const postalCode = useRef<TextInput>(null);

  // An effect event sees the latest birthDate and showPicker without being a dependency. As an
  // ordinary dependency, picking a date would run the effect again and move the focus back.
  const goTo = useEffectEvent((field: string) => {
    // The name comes from a link, so it may be anything. A Map knows just these four entries,
    // where a plain object would also answer to inherited names such as "constructor". An unknown
    // name does nothing, and neither does a field that is not on the screen, whose ref is null.
    const inputs = new Map(Object.entries({ firstName, lastName, mobileNumber, postalCode }));
    inputs.get(field)?.current?.focus();
    // The date has no text input to focus, so its picker opens instead, unless there is a date
    // already.
    if (field === 'dateOfBirth' && !birthDate) showPicker();
  });
  useEffect(() => {
    // Runs for each new focus object, so a second link to the same field moves the focus again.
    if (focus) goTo(focus.field);
  }, [focus]);

  // The messages are keys of texts. A field without one gives a falsy value, which the inputs take
  // as no error.
  const errorOf = (field: FieldName) => messages[field] && translate(messages[field]);
  // Builds the properties that the plain text fields share. With saysError false the field is
  // never marked as wrong: both names pass their mandatory flag for it, so an optional name shows
  // no error.
  const input = (field: FieldName, labelKey: string, isMandatory = false, saysError = true) => ({
    value: details[field],
    placeHolderText: translate(labelKey),
    showMandatory: isMandatory,
    errorFlag: saysError && Boolean(messages[field]),
    errorMessage: errorOf(field),
    updateValue: field !== 'postalCode',
    onChangeText: (text: string) => form.change(field, text),
    // The check waits until the member leaves the field, so a half-typed value is not called wrong
    // at the first letter.
    onBlur: () => form.check(field),
  });
  const { isFirstNameMandatoryField: needsFirst, isLastNameMandatoryField: needsLast } = rules;
  // Serves as the placeholder while the number is empty and as the caption once there are digits,
  // so it is not shown twice. The number input also differs from the others in handing the form
  // its second argument, the digits, and not the masked text.
  const numberLabel = translate('mobileNumberWithAstrick');

  return (
    <View style={styles.form}>
      <SectionHeading title={translate('personalInfo')} />
      {failure === 'refused' && (
        <InlineAlertComponent type="error" message={translate('existingUserErrorMsg')} />
      )}
      <TextInputWithRightImageComponent
        {...input('firstName', 'firstNameLabel', needsFirst, needsFirst)}
        maxLength={rules.nameCharacterLimit}
        autoComplete="given-name"
        inputref={firstName}
        testID="firstNameLabel"
      />
      <TextInputWithRightImageComponent
        {...input('lastName', 'lastNameLabel', needsLast, needsLast)}
        maxLength={rules.nameCharacterLimit}
        autoComplete="family-name"
        inputref={lastName}
        testID="lastName"
      />
      {!rules.showNonEditableEmailField && (
        <WithHint hintKey={rules.showEmailTooltip ? 'emailToolTipMessage' : undefined}>
          <TextInputWithRightImageComponent
            {...input('email', 'optionalEmailAddress', rules.isEmailMandatoryField)}
            maxLength={rules.emailCharacterLimit}
            keyboardType="email-address"
            autoComplete="email"
            testID="emailId"
          />
        </WithHint>
      )}
      {rules.showNonEditableEmailField && details.email !== '' && (
        <FieldFrame caption={`${translate('optionalEmailAddress')}*`} isLocked>
          <FieldValue text={details.email} />
        </FieldFrame>
      )}
      <WithHint hintKey={rules.showToolTip ? 'mobileToolTipMessage' : undefined}>
        <FieldFrame caption={details.mobileNumber && numberLabel} error={errorOf('mobileNumber')}>
          <VynTextInputMask
            mask={rules.phoneNumberMask}
            isPhone
            value={details.mobileNumber}
            placeHolderText={numberLabel}
            placeholderTextColor={messages.mobileNumber && colors.RED_ORANGE}
            inputStyle={Boolean(messages.mobileNumber) && styles.wrong}
            keyboardType="number-pad"
            autoCompleteType="tel"
            returnKeyType="done"
            inputref={mobileNumber}
            onChangeText={(_, digits) => form.change('mobileNumber', digits)}
            onFocus={() => form.check('mobileNumber')}
            onBlur={() => form.check('mobileNumber')}
          />
        </FieldFrame>
      </WithHint>
      {rules.showPostalCodeField && (
        <TextInputWithRightImageComponent
          {...input('postalCode', 'postcode', rules.isPostalCodeMandtoryField)}
          maxLength={rules.postalCodeLength}
          autoComplete="postal-code"
          inputref={postalCode}
          testID="postalCode"
        />
      )}
      {rules.showDOBField && (
        <WithHint hintKey="dobToolTipMessage">
          <FieldFrame caption={birthDate ? translate('dateOfBirth') : ''} isLocked={isDateLocked}>
            <FieldValue
              text={birthDateText(birthDate)}
              placeholder={`${translate('dateOfBirth')}${rules.isDOBMandatoryField ? '*' : ''}`}
              onPress={isDateLocked ? undefined : showPicker}
            />
          </FieldFrame>
        </WithHint>
      )}
      {failure === 'failed' && (
        <InlineAlertComponent type="error" message={translate('notSaved')} />
      )}
      <FormButtons
        onCancel={screen.cancelPersonalInfo}
        onSave={form.submit}
        isSaveDisabled={form.isDisabled}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 12 }, wrong: { color: colors.RED_ORANGE } });
