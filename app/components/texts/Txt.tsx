import { StyleSheet, Text, type TextProps } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import {
  brandSansMedium,
  BrandSansRegular,
  fontFamily,
  newBody1MD,
  newBody1MDBold,
  newBody1SM,
  newBody1SMBold,
  newBody1XS,
  newButtonTextStyle,
  newHeadingMD,
  newHeadingSM,
} from '@/theme/fonts';

import { replayPrivacy } from '../sessionReplay';

/** The largest first. They are functions, since the faces follow the language. */
export const looks = {
  title: () => [appStyles.h3, fontFamily(), newHeadingMD],
  heading: () => [appStyles.h5, fontFamily(), newHeadingSM],
  /** What stands on a button, and the amounts beside it. */
  button: () => [appStyles.h6, fontFamily(), newButtonTextStyle],
  strong: () => [appStyles.body_medium_r, brandSansMedium(), newBody1MDBold, styles.strong],
  body: () => [appStyles.body_medium_r, BrandSansRegular(), newBody1MD],
  label: () => [appStyles.body_regular_m, brandSansMedium(), newBody1SMBold],
  detail: () => [appStyles.body_regular_m, BrandSansRegular(), newBody1SM],
  small: () => [appStyles.body_small_r, BrandSansRegular(), newBody1XS],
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

const headings: { [look in Look]?: object } = {
  title: { role: 'heading', 'aria-level': 1 },
  heading: { role: 'heading', 'aria-level': 2 },
};

/** A text on a screen. Without words it takes no room. */
export function Txt(props: Props) {
  const { look = 'body', tone = 'black', isCentred, isPersonal, style, ...text } = props;
  if (!text.children) return null;
  return (
    <Text
      style={[
        looks[look](),
        { color: tones[tone], textAlign: isCentred ? 'center' : 'left' },
        style,
      ]}
      {...headings[look]}
      {...(isPersonal && replayPrivacy('fs-mask'))}
      {...text}
    />
  );
}

const styles = StyleSheet.create({ strong: { fontWeight: '600' } });
