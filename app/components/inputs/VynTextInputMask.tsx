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
import { cursorAfter, maskText } from './mask';
import { nationalNumber } from './phoneNumber';
import { useCursor } from './useCursor';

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
  const shown = maskText(mask, value ?? '').formatted;
  const [cursor, moveCursor] = useCursor();

  function change(typed: string) {
    const { formatted, extracted } = maskText(mask, isPhone ? nationalNumber(typed) : typed);
    // Only a change within the text needs help: at the end, platforms keep the cursor themselves.
    const place = cursorAfter(shown, typed, formatted);
    if (formatted !== typed && place < formatted.length) moveCursor({ start: place, end: place });
    onChangeText?.(formatted, extracted);
  }

  return (
    <Field
      ref={inputref}
      value={shown}
      onChangeText={change}
      placeholder={placeHolderText}
      placeholderTextColor={placeholderTextColor || undefined}
      selection={cursor}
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
