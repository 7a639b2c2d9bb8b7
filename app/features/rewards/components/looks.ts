import type { TextStyle } from 'react-native';

import { colors } from '@/theme/colors';
import { BrandSansBold, BrandSansRegular, fontFamily } from '@/theme/fonts';

export const MARGIN = 16;

const style =
  (face: () => object, fontSize: number, lineHeight: number, more?: TextStyle) =>
  (): TextStyle => ({
    ...face(),
    fontSize,
    lineHeight,
    color: colors.BRAND_BLACK,
    ...more,
  });

const capitals = { textTransform: 'uppercase' } as const;

/** The programme's text styles. Functions, since the faces follow the language. */
export const text = {
  display: style(fontFamily, 32, 38, capitals),
  heading: style(fontFamily, 22, 28, capitals),
  title: style(fontFamily, 18, 24, capitals),
  strong: style(BrandSansBold, 14, 20),
  body: style(BrandSansRegular, 14, 20, { color: colors.DARK_GRAY }),
  small: style(BrandSansRegular, 12, 16, { color: colors.DARK_GRAY }),
  tag: style(BrandSansBold, 12, 16, { color: colors.RED }),
};

export const centred = { textAlign: 'center' } as const;
export const white = { color: colors.WHITE } as const;
