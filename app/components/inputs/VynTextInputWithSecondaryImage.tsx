/*
 * Draws an underlined row with a search picture, a text field and, while there is text that may be
 * edited, a button to clear it. The text comes from the caller through `value`, and edits go back
 * through `changeText`. The only state kept here is a short-lived cursor place, used on Android:
 * the field rests at the start of its text and jumps to the end on focus. Focus and blur are
 * passed on to the caller after the cursor has been moved.
 */
import type { Ref } from 'react';
import {
  type KeyboardTypeOptions,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

import { colors } from '@/theme/colors';
import { scaledHeight, scaledWidth } from '@/theme/scale';

import { hiddenFromReaders } from '../accessibility';
import { GestureOpacity } from '../buttons/touchables';
import type { PictureSource } from '../pictures/imageSource';
import { VynImage } from '../pictures/VynImage';
import { Field, fieldBox } from './Field';
import { FieldButton } from './FieldButton';
import type { Purpose } from './purpose';
import { useCursor } from './useCursor';

interface Props extends Pick<TextInputProps, 'accessibilityLabel' | 'accessibilityHint'> {
  /**
   * `null`, `undefined` and an empty text are treated alike: no clear button and no filled style.
   */
  value?: string | null;
  changeText?: (text: string) => void;
  placeHolderText?: string;
  imageSourceSearch: PictureSource;
  imageSourceCrossIcon: PictureSource;
  /** Holds for both pictures. */
  isSvgImage?: boolean;
  /**
   * Nothing here changes the text on a press of the cross, so the caller has to empty `value` in
   * this callback.
   */
  onCloseCrossIcon?: () => void;
  onFocus?: TextInputProps['onFocus'];
  onBlur?: TextInputProps['onBlur'];
  inputref?: Ref<TextInput>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The text's style in a filled field. */
  textStyle?: StyleProp<TextStyle>;
  keyboardType?: KeyboardTypeOptions;
  autoComplete?: Purpose;
  maxLengthInput?: number;
  /** For a field inside something that listens to gestures itself. */
  useFromGestureHandler?: boolean;
  editable?: boolean;
}

/** Android would show the end of a long text in a field without focus; the start says more. */
const isCursorPlaced = Platform.OS === 'android';

/** The search field for stores and addresses. */
export default function VynTextInputWithSecondaryImage({
  value,
  changeText,
  placeHolderText = '',
  imageSourceSearch,
  imageSourceCrossIcon,
  isSvgImage = false,
  onCloseCrossIcon,
  onFocus,
  onBlur,
  inputref,
  containerStyle,
  textStyle,
  accessibilityLabel = '',
  accessibilityHint = '',
  keyboardType = 'default',
  autoComplete,
  maxLengthInput = 1000,
  useFromGestureHandler = false,
  editable = true,
}: Props) {
  // Outside Android the selection stays `undefined`, which leaves the cursor to the platform. On
  // Android `useCursor` drops each place after one drawing, because a lasting `selection` would
  // hold the cursor there while the user types.
  const [selection, moveCursor] = useCursor(isCursorPlaced ? { start: 0 } : undefined);
  // Only the holder of the search picture depends on the flag; the clear button takes
  // `GestureOpacity` in both cases.
  const PictureHolder = useFromGestureHandler ? GestureOpacity : TouchableOpacity;
  return (
    <View
      style={[styles.box, containerStyle]}
      accessibilityLabel={accessibilityLabel || undefined}
      {...fieldBox}
    >
      <PictureHolder {...hiddenFromReaders} focusable={false} activeOpacity={1}>
        <VynImage
          source={imageSourceSearch}
          isSvgImage={isSvgImage}
          style={styles.picture}
          accessibilityRole="none"
          {...hiddenFromReaders}
        />
      </PictureHolder>
      <View style={styles.inner}>
        <Field
          ref={inputref}
          value={value}
          onChangeText={changeText}
          placeholder={placeHolderText}
          placeholderTextColor={colors.DARK_GRAY}
          numberOfLines={1}
          keyboardType={keyboardType}
          autoComplete={autoComplete}
          maxLength={maxLengthInput}
          editable={editable}
          selection={selection}
          onFocus={(event) => {
            // With "burger" the cursor goes to 6, behind the last letter. An empty field needs no
            // move, as its start is also its end.
            if (isCursorPlaced && value) moveCursor({ start: value.length });
            onFocus?.(event);
          }}
          onBlur={(event) => {
            // Back to the start, so that a long text shows its beginning again once the field has
            // lost focus.
            if (isCursorPlaced) moveCursor({ start: 0, end: 0 });
            onBlur?.(event);
          }}
          style={[styles.field, Boolean(value) && [styles.filled, textStyle]]}
          accessibilityLabel={accessibilityLabel}
          accessibilityHint={accessibilityHint}
          testID="inputfield"
        />
      </View>
      {editable && Boolean(value) && (
        <FieldButton
          source={imageSourceCrossIcon}
          isSvgImage={isSvgImage}
          onPress={onCloseCrossIcon}
          style={styles.clear}
          Touchable={GestureOpacity}
          testID="btn-clearSearch"
        />
      )}
    </View>
  );
}

/**
 * The order in the field's style array matters: `filled` comes after `field` and replaces its
 * grey, and the caller's `textStyle` comes last and wins over both.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: scaledHeight(70),
    borderBottomWidth: 1,
    borderBottomColor: colors.INACTIVE_GRAY,
    backgroundColor: colors.WHITE,
  },
  picture: { marginLeft: scaledWidth(18) },
  inner: { flex: 1, marginLeft: scaledWidth(10) },
  field: { fontSize: 14, color: colors.DARK_GRAY },
  filled: { color: colors.BRAND_BLACK },
  clear: { paddingLeft: scaledWidth(10), paddingRight: scaledWidth(15) },
});
