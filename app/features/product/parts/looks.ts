import { StyleSheet } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import {
  brandSansMedium,
  BrandSansRegular,
  fontFamily,
  fontFamilyBody,
  newBody1MD,
  newBody1MDBold,
  newBody1SM,
  newBody1SMBold,
  newHeadingSM,
} from '@/theme/fonts';

/** The room at the sides of the product screens. */
export const MARGIN = 20;

export const looks = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  lineBelow: { borderBottomWidth: 1, borderBottomColor: colors.LIGHT_GRAY },
  lineAbove: { borderTopWidth: 1, borderTopColor: colors.LIGHT_GRAY },
  black: { color: colors.BLACK, textAlign: 'left' },
  grey: { color: colors.DARK_GRAY, textAlign: 'left' },
  red: { color: colors.RED },
  white: { color: colors.WHITE },
  centred: { textAlign: 'center' },
});

/** The few kinds of text on the product screens. Their faces follow the language. */
export const texts = {
  heading: () => [appStyles.h5, fontFamily(), newHeadingSM, looks.black],
  strong: () => [appStyles.body_medium_r, fontFamilyBody(), newBody1MDBold, looks.black],
  body: () => [appStyles.body_medium_r, BrandSansRegular(), newBody1MD, looks.black],
  label: () => [appStyles.body_regular_m, brandSansMedium(), newBody1SMBold, looks.black],
  quiet: () => [appStyles.body_regular_m, BrandSansRegular(), newBody1SM, looks.grey],
};
