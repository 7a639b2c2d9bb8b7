/*
 * Gives `Txt` the button look in small, widely spaced type. The caller's `style` comes last in the
 * list and wins over these values, and the other props can replace even `look`.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { fontFamily } from '@/theme/fonts';

/** The short line above a title. */
export const Eyebrow = ({ style, ...rest }: ComponentProps<typeof Txt>) => (
  <Txt look="button" style={[fontFamily(), styles.eyebrow, style]} {...rest} />
);

const styles = StyleSheet.create({
  eyebrow: { fontSize: 14, lineHeight: 20, letterSpacing: 1 },
});
