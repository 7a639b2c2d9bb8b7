/*
 * Renders a text field whose label rests inside it while empty and moves above it on focus or once
 * there is text. The caller owns the text; the only state here is whether the label is raised.
 * Focus raises it, a value from outside raises it during render, and blur sets it by whether text
 * is present.
 */
import { useState } from 'react';
import {
  Keyboard,
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { Field } from '@/components/inputs/Field';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { scaledHeight } from '@/theme/scale';

interface Props {
  /**
   * Null, undefined and an empty text all count as empty; a single space counts as filled.
   */
  value?: string | null;
  onChangeText?: (text: string) => void;
  /** The label: in the empty field at rest, above it otherwise. */
  placeholder?: string;
  placeHolderTextColor?: string;
  maxCharacters?: number;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A field for free texts whose label makes room for what is typed. */
export default function TextInputWithFloatingLabel({
  value,
  onChangeText,
  placeholder = '',
  placeHolderTextColor = '#ffffff',
  maxCharacters = 255,
  textStyle,
  containerStyle,
}: Props) {
  const isFilled = Boolean(value);
  // Starts raised for a field that opens with text, so the label does not jump after the first
  // render.
  const [isRaised, setRaised] = useState(isFilled);
  // Setting state during render makes React render again at once, before the text could show under
  // a lowered label. The check on `isRaised` ends this after one round. It only ever raises:
  // emptying the field while typing leaves the label up until blur.
  if (isFilled && !isRaised) setRaised(true);

  return (
    <View style={[styles.box, containerStyle]}>
      <Text
        style={[
          styles.label,
          BrandSansRegular(),
          { top: isRaised ? 0 : LOWERED, color: placeHolderTextColor },
        ]}
        testID="txt-selectPlaceholder"
      >
        {placeholder}
      </Text>
      <Field
        value={value}
        onChangeText={onChangeText}
        maxLength={maxCharacters}
        autoCorrect
        returnKeyType="done"
        onSubmitEditing={Keyboard.dismiss}
        onFocus={() => setRaised(true)}
        onBlur={() => setRaised(isFilled)}
        style={[textStyle, styles.field]}
        name={placeholder}
        testID="txt-additionalFields"
      />
    </View>
  );
}

/**
 * Distance of the resting label from the top of the box; raised, it is 0.
 */
const LOWERED = Platform.select({ ios: 35, default: 25 });

const styles = StyleSheet.create({
  box: {
    marginTop: scaledHeight(20),
    paddingTop: scaledHeight(18),
    borderBottomWidth: 1,
    borderBottomColor: colors.BRAND_BLACK,
  },
  // A tap on the label is meant for the field under it.
  label: { position: 'absolute', left: 0, fontSize: 16, lineHeight: 22, pointerEvents: 'none' },
  field: { height: scaledHeight(50) },
});
