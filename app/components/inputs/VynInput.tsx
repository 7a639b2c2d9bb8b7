/*
 * Draws an underlined line of text with an optional button at its end. `useShownText` turns the
 * caller's `value` and `onChangeText` into the text to draw and the handler for typing, and both
 * are set after the caller's props so that they win. The placeholder and the button go by `value`
 * instead, so they change only when the caller passes the text back.
 */
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';

import { colors } from '@/theme/colors';
import { scaledHeight } from '@/theme/scale';

import type { PictureSource } from '../pictures/imageSource';
import { FieldButton } from './FieldButton';
import { StandardField, type StandardFieldProps } from './StandardField';
import { useShownText } from './useShownText';

/**
 * A `keyboardType` given here has no effect, because `type` is set after it.
 */
interface Props extends StandardFieldProps, Pick<TextInputProps, 'multiline'> {
  /** The keyboard. */
  type?: KeyboardTypeOptions;
  /** Shows an icon while `value` is filled. It only calls back: the caller empties `value`. */
  showClearIcon?: boolean;
  /**
   * Without a picture `FieldButton` draws nothing, even with `showClearIcon`.
   */
  imageSourceCrossIcon?: PictureSource;
  isSvgImage?: boolean;
  onCloseCrossIcon?: () => void;
  /**
   * Laid over the button's own style, which asks for at least 44 by 44.
   */
  clearAddressStyle?: StyleProp<ViewStyle>;
}

/** The standard text field. Labels and messages around it are its caller's. */
export function VynInput({
  updateValue = true,
  type = 'default',
  showClearIcon = true,
  imageSourceCrossIcon,
  isSvgImage,
  onCloseCrossIcon,
  clearAddressStyle,
  testID = 'txt-textInput',
  ...field
}: Props) {
  const [text, changeText] = useShownText(field.value, updateValue, field.onChangeText);
  return (
    <View style={[styles.box, field.propInputStyle]}>
      <StandardField
        {...field}
        text={text}
        onChangeText={changeText}
        keyboardType={type}
        testID={testID}
      />
      {showClearIcon && Boolean(field.value) && (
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

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: scaledHeight(70),
    borderBottomWidth: 1,
    borderBottomColor: colors.MEDIUM_DARK_GRAY,
  },
});
