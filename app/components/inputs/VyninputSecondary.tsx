/*
 * Draws an underlined row with an optional currency sign and picture before the text field, a
 * clear button after it, and an error line below the row. It holds no state of its own: the text,
 * the error and what happens on clearing are the caller's. `errorFlag` reaches several places at
 * once, namely the placeholder's colour, the field's invalid mark, the clear button and the error
 * line. One generated id ties the field to its error line.
 */
import { type Ref, useId } from 'react';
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

import { autoCapitalizeType } from '@/config/appConstants';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';

import { hiddenFromReaders } from '../accessibility';
import type { PictureSource } from '../pictures/imageSource';
import { VynImage } from '../pictures/VynImage';
import { Txt } from '../texts/Txt';
import { ErrorLine } from './ErrorLine';
import { Field } from './Field';
import { FieldButton } from './FieldButton';

interface Props extends Pick<TextInputProps, 'accessibilityLabel' | 'testID'> {
  value?: string | null;
  onChangeText?: (text: string) => void;
  /**
   * Also given to the field as its `name`, and that stays when a filled field no longer gets a
   * placeholder.
   */
  placeHolderText?: string;
  /**
   * Gives way to red while `errorFlag` is set.
   */
  placeHolderColor?: string;
  /**
   * Brings up the clear button even in an empty field, provided that the field is editable and
   * `showClearIcon` is on.
   */
  errorFlag?: boolean;
  /**
   * Has no effect without `errorFlag`, since the error line is not drawn then.
   */
  errorMessage?: string;
  /** Takes the place of the red that error texts have. */
  errorTextStyle?: StyleProp<TextStyle>;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  capitalizeType?: keyof typeof autoCapitalizeType;
  /**
   * When false, the underline turns transparent and the clear button goes, whatever the value or
   * error.
   */
  editable?: boolean;
  /**
   * Shown with a space on either side, so "$" becomes " $ ". An empty text draws nothing at all.
   */
  currencySymbol?: string;
  currencySymbolStyle?: StyleProp<TextStyle>;
  /**
   * A picture in `imageSourceLeftIcon` does not appear until this is true.
   */
  showLeftIcon?: boolean;
  imageSourceLeftIcon?: PictureSource;
  imageLeftStyle?: StyleProp<ViewStyle>;
  showClearIcon?: boolean;
  imageSourceCrossIcon?: PictureSource;
  /** Holds for both pictures. */
  isSvgImage?: boolean;
  onCloseCrossIcon?: () => void;
  clearIconStyle?: StyleProp<ViewStyle>;
  inputref?: Ref<TextInput>;
  inputStyle?: StyleProp<TextStyle>;
  /** The style of the underlined box. */
  propInputStyle?: StyleProp<ViewStyle>;
}

/** A field for codes and amounts, with its error under it. */
export function VyninputSecondary({
  value,
  onChangeText,
  placeHolderText = '',
  placeHolderColor = colors.DARK_GRAY_OPAC70,
  errorFlag = false,
  errorMessage = '',
  errorTextStyle,
  maxLength = 500,
  keyboardType = 'default',
  capitalizeType = autoCapitalizeType.characters,
  editable = true,
  currencySymbol,
  currencySymbolStyle,
  showLeftIcon = false,
  imageSourceLeftIcon,
  imageLeftStyle,
  showClearIcon = true,
  imageSourceCrossIcon,
  isSvgImage = false,
  onCloseCrossIcon,
  clearIconStyle,
  inputref,
  inputStyle,
  propInputStyle,
  accessibilityLabel = '',
  testID = 'txt-inputSecondary',
}: Props) {
  // Unique for each mounted field, so two of them on one screen cannot point to each other's
  // error. The field and the `nativeID` of the error line must get the same id.
  const errorID = useId();
  return (
    <>
      <View
        style={[styles.box, propInputStyle, !editable && styles.withoutLine]}
        accessibilityLabel={accessibilityLabel || undefined}
      >
        {currencySymbol ? (
          <Txt look="detail" style={currencySymbolStyle}>
            {` ${currencySymbol} `}
          </Txt>
        ) : null}
        {showLeftIcon && (
          <VynImage
            source={imageSourceLeftIcon}
            isSvgImage={isSvgImage}
            style={imageLeftStyle}
            accessibilityRole="none"
            {...hiddenFromReaders}
          />
        )}
        <Field
          ref={inputref}
          value={value}
          onChangeText={onChangeText}
          placeholder={value ? '' : placeHolderText}
          name={placeHolderText}
          placeholderTextColor={errorFlag ? colors.RED_ORANGE : placeHolderColor}
          isInvalid={errorFlag}
          errorID={errorID}
          maxLength={maxLength}
          autoCapitalize={capitalizeType}
          keyboardType={keyboardType}
          editable={editable}
          style={[styles.field, appStyles.body_regular_m, inputStyle]}
          accessibilityLabel={accessibilityLabel}
          testID={testID}
        />
        {editable && showClearIcon && (Boolean(value) || errorFlag) && (
          <FieldButton
            source={imageSourceCrossIcon}
            isSvgImage={isSvgImage}
            onPress={onCloseCrossIcon}
            style={clearIconStyle}
          />
        )}
      </View>
      {errorFlag && (
        <ErrorLine
          message={errorMessage}
          nativeID={errorID}
          textStyle={[appStyles.body_small_r, errorTextStyle ?? styles.error, BrandSansRegular()]}
        />
      )}
    </>
  );
}

/**
 * `withoutLine` changes the border's colour and not its width, so the row keeps its height when
 * `editable` changes. It is applied after `propInputStyle`, so the line also vanishes where the
 * caller has coloured it.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.BRAND_BLACK,
  },
  withoutLine: { borderBottomColor: colors.TRANSPARENT },
  field: { flex: 1 },
  error: { color: colors.RED_ORANGE },
});
