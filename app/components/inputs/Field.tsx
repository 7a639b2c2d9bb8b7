import type { Ref } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { colors } from '@/theme/colors';
import { brandSansMedium, BrandSansRegular } from '@/theme/fonts';
import { withPlainDigits } from '@/utils/digits';
import { replaceCurlyQuoteFromString } from '@/utils/language/texts';

import { replayPrivacy } from '../sessionReplay';
import { fillingOf, type Purpose } from './purpose';

interface FieldProps extends Omit<TextInputProps, 'value' | 'autoComplete'> {
  /** Null and undefined count as an empty text. */
  value?: string | null;
  /** The caller finds something wrong with the value. */
  isInvalid?: boolean;
  /** Id of the field's error text, while there is one. */
  errorID?: string;
  isRequired?: boolean;
  autoComplete?: Purpose;
  fsClass?: string;
  /** What the field asks for, for readers, where its placeholder goes away once it is filled. */
  name?: string;
  ref?: Ref<TextInput>;
}

/**
 * The platform's text field with what all fields of the app have in common: no autocorrection, and
 * what is typed is darker and heavier than what is asked for, and stays out of session recordings.
 * Fields for numbers report them in plain digits, also from keyboards of other scripts, and all others the
 * apostrophe of "O'Neil", for which iPhones type a curly one.
 */
export function Field({
  value,
  isInvalid,
  errorID,
  isRequired,
  fsClass = 'fs-mask',
  name,
  autoComplete,
  accessibilityLabel,
  style,
  onChangeText,
  ...rest
}: FieldProps) {
  const isForNumbers = /num|pad/.test(rest.keyboardType ?? '') || autoComplete === 'postal-code';
  const plain = isForNumbers ? withPlainDigits : replaceCurlyQuoteFromString;
  return (
    <TextInput
      autoCorrect={false}
      underlineColorAndroid="transparent"
      selectionColor={colors.DARKER_GRAY}
      {...fillingOf(autoComplete)}
      {...rest}
      placeholderTextColor={rest.placeholderTextColor ?? colors.LIGHT_GRAY_PLACEHOLDER}
      value={value ?? ''}
      onChangeText={(text) => onChangeText?.(plain(text))}
      accessibilityLabel={accessibilityLabel || nameForReaders(name ?? rest.placeholder)}
      style={[
        styles.field,
        value ? brandSansMedium() : BrandSansRegular(),
        rest.editable === false && styles.readOnly,
        style,
      ]}
      {...(isInvalid && { 'aria-invalid': true, 'aria-describedby': errorID })}
      {...(isRequired && { 'aria-required': true })}
      {...replayPrivacy(fsClass)}
    />
  );
}

/** For the box around a field and its pictures, which then shows the focus in a browser. */
export const fieldBox = { dataSet: { fieldBox: true } };

/** Android reads a label in the place of what was typed, so there texts around the field must do. */
const nameForReaders = (name?: string) => (Platform.OS === 'android' ? undefined : name);

const styles = StyleSheet.create({
  field: {
    minHeight: 44,
    fontSize: 16,
    paddingVertical: 0,
    paddingHorizontal: 0,
    color: colors.BRAND_BLACK,
    // The page draws the focus (`public/index.html`); phones end a text that is too long by themselves.
    ...(Platform.OS === 'web' && ({ outlineStyle: 'none', textOverflow: 'ellipsis' } as object)),
  },
  readOnly: { color: colors.DARK_GRAY },
});
