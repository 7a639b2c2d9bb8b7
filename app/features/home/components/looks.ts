import { StyleSheet } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import {
  BrandSansRegular,
  fontFamily,
  newBody1MD,
  newHeadingMD,
  newHeadingSM,
} from '@/theme/fonts';

export const MARGIN = 16;
export const RADIUS = 12;

export const looks = StyleSheet.create({
  left: { color: colors.BRAND_BLACK, textAlign: 'left' },
  quiet: { color: colors.DARK_GRAY },
  light: { color: colors.WHITE },
  centred: { textAlign: 'center' },
  shrinks: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  block: { gap: 12, padding: MARGIN },
  card: { margin: MARGIN, borderRadius: RADIUS, overflow: 'hidden' },
  cardBody: { gap: 8, padding: 20 },
  /** As wide as its text. */
  button: { alignSelf: 'flex-start', width: 'auto', marginTop: 8, paddingHorizontal: 24 },
  pressed: { opacity: 0.8 },
  eyebrow: { fontSize: 14, lineHeight: 20, letterSpacing: 1, textTransform: 'uppercase' },
});

/* Functions, because the faces follow the country and the language. */
export const texts = {
  title: () => [appStyles.h3, fontFamily(), newHeadingMD, looks.left],
  heading: () => [appStyles.h5, fontFamily(), newHeadingSM, looks.left],
  eyebrow: () => [appStyles.h6, fontFamily(), looks.left, looks.eyebrow],
  body: () => [appStyles.body_medium_r, BrandSansRegular(), newBody1MD, looks.left],
};

export function getBackgroundTextColor(background?: string, textColor?: string): string {
  if (background === 'Dark' || !textColor || textColor === 'Black') return colors.BLACK;
  return textColor === 'Red' ? colors.RED : colors.WHITE;
}
