/*
 * Draws a row of an optional icon and underlined words that reacts to a press. The props are split
 * in two: those about looks go to the text, while the rest go to the pressable around it.
 */
import type { ComponentProps } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { Drawing } from '@/theme/images';

import { Icon } from '../pictures/Icon';
import { Txt } from './Txt';

interface Props extends Pick<
  ComponentProps<typeof Txt>,
  'look' | 'tone' | 'isCentred' | 'isPersonal'
> {
  text: string;
  /** For screen readers, where the text alone does not say what is meant. */
  label?: string;
  icon?: Drawing;
  iconSize?: number;
  role?: 'button' | 'link';
  onPress: () => void;
  disabled?: boolean;
  /** Where it lies on its screen. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Underlined words that can be pressed. */
export function TextLink(props: Props) {
  // What is left in `press` after both steps is spread over the pressable last, so a given role
  // replaces the default "button".
  const { text, label, icon, iconSize = 20, style, ...others } = props;
  const { look = 'detail', tone, isCentred, isPersonal, ...press } = others;
  // Read without being taken out of `press`: the pressable needs it to refuse presses, and the
  // styles need it to fade the row and drop the underline.
  const { disabled } = press;
  return (
    <Pressable
      role="button"
      aria-label={label}
      style={({ pressed }) => [
        styles.link,
        isCentred && styles.centred,
        (pressed || disabled) && styles.faint,
        style,
      ]}
      {...press}
    >
      {icon && <Icon source={icon} size={iconSize} />}
      <Txt
        look={look}
        tone={tone}
        isCentred={isCentred}
        isPersonal={isPersonal}
        style={[styles.words, !disabled && styles.underlined]}
      >
        {text}
      </Txt>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, flexShrink: 1 },
  centred: { justifyContent: 'center' },
  faint: { opacity: 0.6 },
  words: { flexShrink: 1 },
  underlined: { textDecorationLine: 'underline' },
});
