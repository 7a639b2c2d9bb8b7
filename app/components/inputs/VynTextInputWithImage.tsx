/*
 * Draws a box with a picture at its left, a text field, and a button at its right that appears
 * while there is text to clear. It keeps no text of its own: typing goes through `Field` to
 * `changeText`, and the caller must pass the result back as `value`. That same `value` decides the
 * text's style and whether the button is there.
 */
import type { Ref } from 'react';
import {
  type ReturnKeyTypeOptions,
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
import { BrandSansRegular } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledWidth } from '@/theme/scale';

import { hiddenFromReaders } from '../accessibility';
import type { PictureSource } from '../pictures/imageSource';
import { VynImage } from '../pictures/VynImage';
import { Field, fieldBox } from './Field';
import { FieldButton } from './FieldButton';

interface Props extends Pick<
  TextInputProps,
  'accessibilityLabel' | 'testID' | 'onSubmitEditing' | 'autoFocus'
> {
  value?: string | null;
  /**
   * Gets the text after `Field` has straightened curly apostrophes; no keyboard type is passed on,
   * so digits are left as typed.
   */
  changeText?: (text: string) => void;
  placeHolderText?: string;
  placeHolderTextColor?: string;
  imageSource: PictureSource;
  /** Holds for the leading picture and the clear button's. */
  isSvgImage?: boolean;
  /**
   * Not enough by itself: the button also needs a `value` that isn't empty.
   */
  isAllowClearText?: boolean;
  /**
   * Only reports the press. The text stays until the caller empties `value`.
   */
  onClearText?: () => void;
  returnKeyLabel?: string;
  /**
   * An empty string counts as not set, and the platform's default key is used.
   */
  returnKeyType?: ReturnKeyTypeOptions | '';
  onTextInputFocus?: TextInputProps['onFocus'];
  onTextInputFocusLoss?: TextInputProps['onBlur'];
  inputref?: Ref<TextInput>;
  /**
   * Laid last over the box, so it wins over the shared styles.
   */
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  /** The text's style in a filled field. */
  textStyle?: StyleProp<TextStyle>;
}

/** A search field with a picture in front. */
export default function VynTextInputWithImage({
  value,
  changeText,
  placeHolderText = '',
  placeHolderTextColor = colors.DARK_GRAY,
  imageSource,
  isSvgImage = false,
  isAllowClearText = false,
  onClearText,
  returnKeyLabel,
  returnKeyType,
  onSubmitEditing,
  onTextInputFocus,
  onTextInputFocusLoss,
  inputref,
  autoFocus,
  containerStyle,
  imageStyle,
  inputContainerStyle,
  textStyle,
  accessibilityLabel = '',
  testID = 'txt-input',
}: Props) {
  // An empty label is left off the box, while the field then falls back to its placeholder as its
  // name, except on Android.
  return (
    <View
      style={[styles.box, appStyles.inputBoxStyle, containerStyle]}
      accessibilityLabel={accessibilityLabel || undefined}
      {...fieldBox}
    >
      <VynImage
        source={imageSource}
        isSvgImage={isSvgImage}
        svgWidth={ICON_SIZE}
        svgHeight={ICON_SIZE}
        style={[styles.image, imageStyle]}
        accessibilityRole="none"
        {...hiddenFromReaders}
      />
      <View style={[appStyles.inputFieldContainer, styles.inner, inputContainerStyle]}>
        <Field
          ref={inputref}
          autoFocus={autoFocus}
          value={value}
          onChangeText={changeText}
          placeholder={placeHolderText}
          placeholderTextColor={placeHolderTextColor}
          numberOfLines={1}
          returnKeyLabel={returnKeyLabel}
          returnKeyType={returnKeyType || undefined}
          onSubmitEditing={onSubmitEditing}
          onFocus={onTextInputFocus}
          onBlur={onTextInputFocusLoss}
          style={[
            appStyles.placeHolderTextStyle,
            BrandSansRegular(),
            styles.field,
            Boolean(value) && [styles.filled, textStyle],
          ]}
          accessibilityLabel={accessibilityLabel}
          testID={testID}
        />
      </View>
      {isAllowClearText && Boolean(value) && (
        <FieldButton
          source={Images.clearSearchText}
          isSvgImage={isSvgImage}
          size={ICON_SIZE}
          onPress={onClearText}
          style={styles.clear}
          testID="btn-clearText"
        />
      )}
    </View>
  );
}

/**
 * Shared by the leading picture and the clear button's, and part of the button's width below.
 */
const ICON_SIZE = 20;
/**
 * The gap between each picture and its edge of the box. The button is wider than its picture by
 * two of these: where `scaledWidth(15)` gives 15, it is 20 + 2 * 15 = 50 wide. Its right padding
 * and `FieldButton`'s alignment to the end then leave the picture 15 from the edge, and the rest
 * of the width still takes presses.
 */
const SIDE = scaledWidth(15);

/**
 * Both pictures are placed absolutely and take no room in the layout. The field itself adds only 4
 * at its left, so the room that keeps the text clear of the leading picture has to come from the
 * container styles.
 */
const styles = StyleSheet.create({
  // Whatever height a screen gives the field, its pictures and its text stay on one line.
  box: { justifyContent: 'center', borderBottomWidth: 1 },
  image: { position: 'absolute', left: SIDE },
  inner: { justifyContent: 'center' },
  field: { height: 44, paddingLeft: 4 },
  filled: { color: colors.BRAND_BLACK },
  clear: {
    position: 'absolute',
    right: 0,
    width: ICON_SIZE + 2 * SIDE,
    paddingRight: SIDE,
    zIndex: 1,
  },
});
