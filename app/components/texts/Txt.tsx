import { StyleSheet, Text, type TextProps } from 'react-native';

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
  newBody1XS,
  newButtonTextStyle,
  newHeadingMD,
  newHeadingSM,
} from '@/theme/fonts';
import { isEnlarged } from '@/theme/scale';

import { replayPrivacy } from '../sessionReplay';

/** The largest first. They are functions, since the faces follow the language. */
export const looks = {
  title: () => [appStyles.h3, fontFamily(), newHeadingMD, isEnlarged && styles.enlarged],
  heading: () => [appStyles.h5, fontFamily(), newHeadingSM],
  /** What stands on a button, and the amounts beside it. */
  button: () => [appStyles.h6, fontFamily(), newButtonTextStyle],
  strong: () => [appStyles.body_medium_r, fontFamilyBody(), newBody1MDBold],
  /** What a dish or a choice is called: `strong` in the new brand's look, `firm` in the others. */
  name: () => [appStyles.body_medium_r, brandSansMedium(), newBody1MDBold],
  /** Between `strong` and `body`, where the country's faces have such a step. */
  firm: () => [appStyles.body_medium_r, brandSansMedium(), newBody1MD],
  body: () => [appStyles.body_medium_r, BrandSansRegular(), newBody1MD],
  label: () => [appStyles.body_regular_m, styles.closer, brandSansMedium(), newBody1SMBold],
  detail: () => [appStyles.body_regular_m, styles.closer, BrandSansRegular(), newBody1SM],
  /** As small as `small`, but in the new brand's look as large as `detail`. */
  note: () => [appStyles.body_small_r, BrandSansRegular(), newBody1SM],
  small: () => [appStyles.body_small_r, BrandSansRegular(), newBody1XS, styles.small],
};

export const tones = {
  black: colors.BRAND_BLACK,
  grey: colors.DARK_GRAY,
  red: colors.RED,
  green: colors.SAFE_GREEN,
  white: colors.WHITE,
};

export type Look = keyof typeof looks;
export type Tone = keyof typeof tones;

interface Props extends TextProps {
  look?: Look;
  tone?: Tone;
  isCentred?: boolean;
  /** A name, number or address: the session recorder must not keep it. */
  isPersonal?: boolean;
}

/** A text that only looks like a heading says `role="none"`. */
const headings: { [look in Look]?: object } = {
  title: { role: 'heading', 'aria-level': 1 },
  heading: { role: 'heading', 'aria-level': 2 },
};

/** A text on a screen. Without words it takes no room. */
export function Txt(props: Props) {
  const { look = 'body', tone = 'black', isCentred, isPersonal, style, ...text } = props;
  if (!text.children && text.children !== 0) return null;
  return (
    <Text
      style={[
        looks[look](),
        { color: tones[tone], textAlign: isCentred ? 'center' : 'left' },
        style,
      ]}
      {...(!text.role && headings[look])}
      {...(isPersonal && replayPrivacy('fs-mask'))}
      {...text}
    />
  );
}

const styles = StyleSheet.create({
  closer: { lineHeight: 22 },
  small: { lineHeight: 18 },
  // Its longest words must fit into the page.
  enlarged: { fontSize: 21, lineHeight: 26, letterSpacing: 0 },
});
