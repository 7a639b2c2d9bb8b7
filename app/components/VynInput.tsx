/*
 * Draws one underlined row holding a text field and, while there is something to clear, an icon
 * button after it. The text on screen comes from `useShownText`, which takes the caller's `value`
 * and `onChangeText` and hands back the text and the change handler that go to `Field`. The
 * placeholder and the icon go by `value` itself, so they follow what the caller holds and not what
 * was just typed.
 */
import type { Ref } from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { scaledHeight } from '@/theme/scale';

import type { PictureSource } from './imageSource';
import { Field } from './inputs/Field';
import { FieldButton } from './inputs/FieldButton';
import { useShownText } from './inputs/useShownText';

interface Props extends Pick<
  TextInputProps,
  | 'accessible'
  | 'importantForAccessibility'
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'multiline'
  | 'onBlur'
  | 'testID'
> {
  /**
   * Null, undefined and an empty text count alike: the placeholder is passed on and the icon stays
   * away.
   */
  value?: string | null;
  onChangeText?: (text: string) => void;
  /** Show typed text before the caller hands it back through `value`. */
  updateValue?: boolean;
  /**
   * Also handed to `Field` as its `name`, which stays when a filled `value` empties the
   * placeholder.
   */
  placeHolderText?: string;
  /**
   * Turns text and placeholder red and marks the field invalid. It brings no message of its own.
   */
  errorFlag?: boolean;
  /** 0 sets no limit. */
  maxLength?: number;
  isDisabled?: boolean;
  /** The keyboard. */
  type?: KeyboardTypeOptions;
  inputref?: Ref<TextInput>;
  onFocusText?: TextInputProps['onFocus'];
  /** The icon shows while `value` is filled. It only calls back: emptying `value` is the caller's. */
  showClearIcon?: boolean;
  imageSourceCrossIcon?: PictureSource;
  isSvgImage?: boolean;
  onCloseCrossIcon?: () => void;
  clearAddressStyle?: StyleProp<ViewStyle>;
  /**
   * Laid over the standard body text, but under the error colour, so a colour given here gives way
   * while `errorFlag` is set.
   */
  inputStyle?: StyleProp<TextStyle>;
  /** The style of the underlined box. */
  propInputStyle?: StyleProp<ViewStyle>;
  fsClass?: string;
}

/** The standard text field. Labels and messages around it are its caller's. */
export function VynInput({
  value,
  onChangeText,
  updateValue = true,
  placeHolderText = '',
  errorFlag = false,
  maxLength = 0,
  isDisabled = false,
  multiline = false,
  type = 'default',
  inputref,
  onFocusText,
  onBlur,
  showClearIcon = true,
  imageSourceCrossIcon,
  isSvgImage,
  onCloseCrossIcon,
  clearAddressStyle,
  inputStyle,
  propInputStyle,
  accessible = true,
  importantForAccessibility = 'yes',
  accessibilityLabel = '',
  accessibilityHint = '',
  fsClass,
  testID = 'txt-textInput',
}: Props) {
  // `Field` must get this pair, not the raw props: `updateValue` has its effect only through it.
  const [text, changeText] = useShownText(value, updateValue, onChangeText);
  return (
    <View style={[styles.box, propInputStyle]}>
      <Field
        ref={inputref}
        value={text}
        onChangeText={changeText}
        placeholder={value ? '' : placeHolderText}
        name={placeHolderText}
        placeholderTextColor={errorFlag ? colors.RED_ORANGE : colors.BRAND_BLACK}
        isInvalid={errorFlag}
        maxLength={maxLength || undefined}
        editable={!isDisabled}
        multiline={multiline}
        keyboardType={type}
        onFocus={onFocusText}
        onBlur={onBlur}
        style={[styles.field, appStyles.body_large_m, inputStyle, errorFlag && styles.error]}
        accessible={accessible}
        importantForAccessibility={importantForAccessibility}
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        fsClass={fsClass}
        testID={testID}
      />
      {showClearIcon && Boolean(value) && (
        <FieldButton
          source={imageSourceCrossIcon}
          isSvgImage={isSvgImage}
          onPress={onCloseCrossIcon}
          style={clearAddressStyle}
        />
      )}
    </View>
  );
}

export default VynInput;

/**
 * `field` stretches over what the icon leaves free, so the text area widens when the icon goes.
 * `propInputStyle` is laid over `box` and can replace its height or line.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: scaledHeight(70),
    borderBottomWidth: 1,
    borderBottomColor: colors.BRAND_BLACK,
  },
  field: { flex: 1 },
  error: { color: colors.RED_ORANGE },
});
