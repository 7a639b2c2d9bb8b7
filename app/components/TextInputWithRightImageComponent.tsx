/*
 * Draws a labelled, underlined text field with an optional icon button and an error line.
 * `useShownText` supplies the text on display, and that text decides whether the caption above is
 * drawn, while the caller's `value` decides about the placeholder. The error state colours the
 * text and placeholder and, given a message, adds the line below.
 */
import type { Ref } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular, fontFamily } from '@/theme/fonts';
import { scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/translation';

import type { PictureSource } from './imageSource';
import { ErrorLine } from './inputs/ErrorLine';
import { Field } from './inputs/Field';
import { FieldButton } from './inputs/FieldButton';
import { useShownText } from './inputs/useShownText';

/**
 * The picked properties are handed on to the field as they are. Unless told otherwise, the field
 * is accessible and important for accessibility.
 */
interface Props extends Pick<
  TextInputProps,
  | 'accessible'
  | 'importantForAccessibility'
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'onBlur'
  | 'testID'
> {
  /**
   * Null, undefined and an empty text alike bring up the placeholder.
   */
  value?: string | null;
  onChangeText?: (text: string) => void;
  /** Show typed text before the caller hands it back through `value`. */
  updateValue?: boolean;
  /** Stands in the empty field and above the filled one. */
  placeHolderText?: string;
  /**
   * Adds a star to the placeholder and the caption, so `Email` reads `Email*`. It is on by default
   * and checks nothing: the caller must validate.
   */
  showMandatory?: boolean;
  /**
   * Turns text and placeholder red and marks the field as invalid, even without a message.
   */
  errorFlag?: boolean;
  /** Shown only with `errorFlag`, which may also stand alone. */
  errorMessage?: string;
  /**
   * Appears within the error line, so it needs both the flag and a message.
   */
  errorImage?: PictureSource;
  /** 0 sets no limit. */
  maxLength?: number;
  /**
   * Stops editing and greys the underline. It does not touch the right icon, which can still be
   * pressed if `isEnabled` is set.
   */
  isDisabled?: boolean;
  /** Shows the right icon. */
  isEnabled?: boolean;
  /**
   * Has no effect without `isEnabled`; the same goes for `isSvgImage` and `onPressRightIcon`.
   */
  imageSource?: PictureSource;
  isSvgImage?: boolean;
  onPressRightIcon?: () => void;
  inputref?: Ref<TextInput>;
  onFocusText?: TextInputProps['onFocus'];
  /**
   * Comes after the field's own styles but before the error style, so a colour given here gives
   * way to the error red.
   */
  inputStyle?: StyleProp<TextStyle>;
  /** The style of the underlined box. */
  propInputStyle?: StyleProp<ViewStyle>;
  fsClass?: string;
  /**
   * The caption exists only while the field has text, so a test finds nothing by this id in an
   * empty field.
   */
  captionTestID?: string;
}

/**
 * The field of every form: its name moves above it once it is filled, its error stands under it.
 * `VynInput` is for places that draw a name and an error of their own.
 */
export function TextInputWithRightImageComponent({
  value,
  onChangeText,
  updateValue = false,
  placeHolderText = '',
  showMandatory = true,
  errorFlag = false,
  errorMessage = '',
  errorImage,
  maxLength = 0,
  isDisabled = false,
  isEnabled = false,
  imageSource,
  isSvgImage = false,
  onPressRightIcon,
  inputref,
  onFocusText,
  onBlur,
  inputStyle,
  propInputStyle,
  accessible = true,
  importantForAccessibility = 'yes',
  accessibilityLabel = '',
  accessibilityHint = '',
  fsClass,
  testID,
  captionTestID,
}: Props) {
  // The caption is compared with an empty string, so `text` has to be '' for an empty field; null
  // would draw a caption over it. With `updateValue`, `text` may run ahead of `value`: the caption
  // then appears at the first letter, before the caller has answered.
  const [text, changeText] = useShownText(value, updateValue, onChangeText);
  const mark = showMandatory ? '*' : '';
  return (
    <View>
      <View style={styles.caption}>
        {text !== '' && (
          <>
            <Text
              style={[appStyles.body_small_r, BrandSansRegular(), styles.captionText]}
              testID={captionTestID}
            >
              {placeHolderText}
            </Text>
            {showMandatory && <Text style={styles.mark}>{mark}</Text>}
          </>
        )}
      </View>
      <View style={[styles.box, isDisabled && styles.readOnly, propInputStyle]}>
        <Field
          ref={inputref}
          value={text}
          onChangeText={changeText}
          placeholder={value ? '' : `${placeHolderText}${mark}`}
          name={placeHolderText}
          placeholderTextColor={errorFlag ? colors.RED_ORANGE : colors.BRAND_BLACK}
          isInvalid={errorFlag}
          maxLength={maxLength || undefined}
          editable={!isDisabled}
          onFocus={onFocusText}
          onBlur={onBlur}
          style={[
            text !== '' && fontFamily(),
            styles.field,
            isEnabled && styles.besideIcon,
            appStyles.body_large_m,
            inputStyle,
            errorFlag && styles.error,
          ]}
          accessible={accessible}
          importantForAccessibility={importantForAccessibility}
          accessibilityLabel={accessibilityLabel}
          accessibilityHint={accessibilityHint}
          fsClass={fsClass}
          testID={testID}
        />
        {isEnabled && (
          <FieldButton
            source={imageSource}
            isSvgImage={isSvgImage}
            size={scaledWidth(15)}
            onPress={onPressRightIcon}
          />
        )}
      </View>
      {errorFlag && errorMessage !== '' && (
        <ErrorLine
          message={errorMessage}
          image={errorImage}
          textStyle={[BrandSansRegular(), appStyles.body_regular_r, styles.errorText]}
          accessibilityLabel={`${translate('error')} ${errorMessage}`}
        />
      )}
    </View>
  );
}

export default TextInputWithRightImageComponent;

/**
 * In the style lists above a later entry wins: `besideIcon` narrows the field from 100% to 90% to
 * make room for the button, and `readOnly` replaces the black underline of `box`.
 */
const styles = StyleSheet.create({
  // Keeps its room, so that the field stays in its place when the first letter is typed.
  caption: { flexDirection: 'row', minHeight: 22 },
  captionText: { color: colors.DARK_GRAY },
  mark: { fontSize: 12, lineHeight: 22, color: colors.DARK_GRAY },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    borderBottomWidth: scaledWidth(1),
    borderBottomColor: colors.BLACK,
  },
  readOnly: { borderBottomColor: colors.INACTIVE_GRAY },
  field: { width: '100%', marginTop: 2 },
  besideIcon: { width: '90%', flexShrink: 1 },
  error: { color: colors.RED_ORANGE },
  errorText: { textAlign: 'left', color: colors.RED_ORANGE },
});
