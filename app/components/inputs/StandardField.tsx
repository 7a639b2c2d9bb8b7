import type { Ref } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { colors } from '@/theme/colors';

import { Field } from './Field';
import type { Purpose } from './purpose';

/** What callers say of a field that asks for a plain text. */
export interface StandardFieldProps extends Pick<
  TextInputProps,
  | 'accessible'
  | 'importantForAccessibility'
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'keyboardType'
  | 'secureTextEntry'
  | 'selection'
  | 'onBlur'
  | 'testID'
> {
  value?: string | null;
  onChangeText?: (text: string) => void;
  /** Shows typed text at once, before the caller has passed it back through `value`. */
  updateValue?: boolean;
  autoComplete?: Purpose;
  placeHolderText?: string;
  errorFlag?: boolean;
  /** 0 sets no limit. */
  maxLength?: number;
  isDisabled?: boolean;
  inputref?: Ref<TextInput>;
  onFocusText?: TextInputProps['onFocus'];
  inputStyle?: StyleProp<TextStyle>;
  /** The style of the underlined box. */
  propInputStyle?: StyleProp<ViewStyle>;
  fsClass?: string;
}

interface Props extends StandardFieldProps, Pick<TextInputProps, 'multiline'> {
  /** The text that is shown, which may be newer than `value`. */
  text: string;
  /** Shown after the placeholder. */
  mark?: string;
  /** Id of the field's error text. */
  errorID?: string;
  /** Added before the caller's `inputStyle`, which wins. */
  style?: StyleProp<TextStyle>;
}

/** The line of text in `VynInput` and in the field of forms. */
export const StandardField = ({
  value,
  text,
  onChangeText,
  placeHolderText = '',
  mark = '',
  errorID,
  errorFlag = false,
  maxLength = 0,
  isDisabled = false,
  multiline,
  keyboardType,
  autoComplete,
  secureTextEntry,
  selection,
  inputref,
  onFocusText,
  onBlur,
  style,
  inputStyle,
  accessible = true,
  importantForAccessibility = 'yes',
  accessibilityLabel = '',
  accessibilityHint = '',
  fsClass,
  testID,
}: Props) => (
  <Field
    ref={inputref}
    value={text}
    onChangeText={onChangeText}
    placeholder={value ? '' : `${placeHolderText}${mark}`}
    name={placeHolderText}
    placeholderTextColor={errorFlag ? colors.RED_ORANGE : colors.LIGHT_GRAY_PLACEHOLDER}
    isInvalid={errorFlag}
    isRequired={mark !== ''}
    errorID={errorID}
    maxLength={maxLength || undefined}
    editable={!isDisabled}
    multiline={multiline}
    keyboardType={keyboardType}
    autoComplete={autoComplete}
    secureTextEntry={secureTextEntry}
    selection={selection}
    onFocus={onFocusText}
    onBlur={onBlur}
    style={[styles.field, style, inputStyle, errorFlag && styles.error]}
    accessible={accessible}
    importantForAccessibility={importantForAccessibility}
    accessibilityLabel={accessibilityLabel}
    accessibilityHint={accessibilityHint}
    fsClass={fsClass}
    testID={testID}
  />
);

const styles = StyleSheet.create({
  field: { flex: 1, minWidth: 0 },
  error: { color: colors.RED_ORANGE },
});
