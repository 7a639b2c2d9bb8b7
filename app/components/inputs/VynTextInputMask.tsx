import type { Ref } from 'react';
import type {
  KeyboardTypeOptions,
  ReturnKeyTypeOptions,
  StyleProp,
  TextInput,
  TextInputProps,
  TextStyle,
} from 'react-native';

import { Field } from './Field';
import { useMask } from './useMask';

interface Props extends Pick<
  TextInputProps,
  'secureTextEntry' | 'contextMenuHidden' | 'editable' | 'onFocus' | 'onBlur' | 'accessibilityHint'
> {
  /** "[000]-[0000]"; without one the text stays as it is. */
  mask: string | undefined;
  /** For phone numbers: one typed with the country's code is changed to the national form. */
  isPhone?: boolean;
  value?: string | null;
  onChangeText?: (formatted: string, extracted: string) => void;
  placeHolderText?: string;
  placeholderTextColor?: string;
  inputStyle?: StyleProp<TextStyle>;
  keyboardType?: KeyboardTypeOptions;
  returnKeyType?: ReturnKeyTypeOptions | '';
  inputref?: Ref<TextInput>;
  /** Numbers of cards and phones are left out of session recordings, not only masked. */
  fsClass?: string;
  /** Let the phone guess what fills the field in, where `autoCompleteType` names nothing. */
  autoComplete?: boolean;
  autoCompleteType?: TextInputProps['autoComplete'];
  /** Not read: the mask bounds the text. */
  maxLength?: number;
  /** Not read. */
  testID?: string;
  /** Not read. */
  accessibilityLabel?: string;
}

/** A field for numbers that are written in groups. */
export function VynTextInputMask({
  mask,
  isPhone = false,
  value,
  onChangeText,
  placeHolderText = '',
  placeholderTextColor,
  inputStyle,
  keyboardType = 'numeric',
  secureTextEntry = false,
  contextMenuHidden = false,
  returnKeyType,
  editable,
  onFocus,
  onBlur,
  inputref,
  accessibilityHint = '',
  fsClass = 'fs-exclude',
  autoComplete = false,
  autoCompleteType = 'off',
}: Props) {
  const masked = useMask({ mask, isPhone, value, onChangeText });
  return (
    <Field
      ref={inputref}
      {...masked}
      placeholder={placeHolderText}
      placeholderTextColor={placeholderTextColor || undefined}
      keyboardType={keyboardType}
      secureTextEntry={secureTextEntry}
      contextMenuHidden={contextMenuHidden}
      returnKeyType={returnKeyType || undefined}
      editable={editable}
      onFocus={onFocus}
      onBlur={onBlur}
      style={inputStyle}
      accessibilityHint={accessibilityHint}
      fsClass={fsClass}
      autoComplete={autoComplete && autoCompleteType === 'off' ? undefined : autoCompleteType}
    />
  );
}
