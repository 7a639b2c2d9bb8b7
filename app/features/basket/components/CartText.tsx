/*
 * Draws one text of the basket in one of five looks, each pairing a size with a typeface. The
 * styles are laid in order: look, colour, alignment, then the caller's `style`, and a later one
 * wins where two set the same property. The remaining props are spread last, so a caller's own
 * `role` replaces the one set here.
 */
import { StyleSheet, Text, type TextProps } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import {
  brandSansMedium,
  BrandSansRegular,
  fontFamily,
  newButtonTextStyle,
  newHeadingSM,
} from '@/theme/fonts';

interface Props extends TextProps {
  look?: 'heading' | 'button' | 'strong' | 'body' | 'small';
  /**
   * Takes the place of the look's colour; a colour inside `style` still wins over it.
   */
  color?: string;
  isCentred?: boolean;
}

/** The sizes in which the basket is written about. */
export function CartText({ look = 'body', color, isCentred, style, ...props }: Props) {
  // Built on each render, because the typefaces come from calls.
  const faces = {
    heading: [appStyles.h5, fontFamily(), newHeadingSM],
    button: [appStyles.h6, fontFamily(), newButtonTextStyle],
    strong: [styles.strong, brandSansMedium()],
    body: [styles.body, BrandSansRegular()],
    small: [styles.small, BrandSansRegular()],
  };
  // Without a `color`, heading, button and strong come out black, body and small dark grey.
  const isLoud = look !== 'body' && look !== 'small';
  return (
    <Text
      role={look === 'heading' ? 'heading' : undefined}
      style={[
        faces[look],
        { color: color ?? (isLoud ? colors.BRAND_BLACK : colors.DARK_GRAY) },
        isCentred ? styles.centred : styles.left,
        style,
      ]}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  strong: { fontSize: 16, lineHeight: 22 },
  body: { fontSize: 14, lineHeight: 21 },
  small: { fontSize: 12, lineHeight: 18 },
  left: { textAlign: 'left', flexShrink: 1 },
  centred: { textAlign: 'center' },
});
