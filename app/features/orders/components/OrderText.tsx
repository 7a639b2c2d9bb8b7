/*
 * Draws text in one of a fixed set of looks and tones, and gives the two heading looks the role of
 * a heading for screen readers.
 */
import { StyleSheet, Text, type TextProps } from 'react-native';

import { replayPrivacy } from '@/components/sessionReplay';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import {
  brandSansMedium,
  BrandSansRegular,
  fontFamily,
  newBody1MD,
  newBody1MDBold,
  newBody1SM,
  newButtonTextStyle,
  newHeadingMD,
  newHeadingSM,
} from '@/theme/fonts';

/**
 * The entries are functions, so the font helpers are called at each draw and not once on loading.
 * Within a list, later styles override earlier ones.
 */
const looks = {
  headline: () => [appStyles.h3, fontFamily(), newHeadingMD],
  heading: () => [appStyles.h5, fontFamily(), newHeadingSM],
  button: () => [appStyles.h6, fontFamily(), newButtonTextStyle],
  strong: () => [appStyles.body_medium_r, brandSansMedium(), newBody1MDBold, styles.strong],
  body: () => [appStyles.body_medium_r, BrandSansRegular(), newBody1MD],
  small: () => [appStyles.body_small_r, BrandSansRegular(), newBody1SM],
};

const tones = {
  black: colors.BRAND_BLACK,
  grey: colors.DARK_GRAY,
  red: colors.RED,
  green: colors.SAFE_GREEN,
  white: colors.WHITE,
};

export type Tone = keyof typeof tones;

interface Props extends TextProps {
  look?: keyof typeof looks;
  tone?: Tone;
  isCentred?: boolean;
  /** A name, number or address: the session recorder must not keep it. */
  isPersonal?: boolean;
}

/** The few kinds of text that the pages of an order are written in. Without words it takes no room. */
export function OrderText(props: Props) {
  // The remaining props are spread last, so a caller's `role` replaces the derived one. `style` is
  // taken out to be merged after look and tone, where it can override both.
  const { look = 'body', tone = 'black', isCentred, isPersonal, style, ...text } = props;
  // An empty string or the number 0 also draws nothing.
  if (!text.children) return null;
  return (
    <Text
      style={[
        looks[look](),
        { color: tones[tone], textAlign: isCentred ? 'center' : 'left' },
        style,
      ]}
      role={look === 'headline' || look === 'heading' ? 'heading' : undefined}
      {...(isPersonal && replayPrivacy('fs-mask'))}
      {...text}
    />
  );
}

const styles = StyleSheet.create({ strong: { fontWeight: '600' } });
