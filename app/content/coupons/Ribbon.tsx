/*
 * Draws a ribbon from three pieces: a band with the text, an SVG that gives its right end a notch,
 * and a small dark triangle below the left edge as the fold. The pieces join only because they
 * share the constants below, so change sizes there. The parent must leave room on the left, where
 * the ribbon sticks out.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { dealText } from '@/domain/coupons/texts';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';

/**
 * Also the line height of the text, which centres its single line in the band.
 */
const HEIGHT = 22;
const NOTCH = 8;
const TAIL = 6;

interface Props {
  text: string;
  /** Red on white. */
  isInverted?: boolean;
  testID?: string;
}

/** A red band around the corner of a card, with a notched end and a fold below its left edge. */
export function Ribbon({ text, isInverted = false, testID = 'txtBannerText' }: Props) {
  // The notch is filled with `ground` too, so that band and notch look like one piece.
  const [ground, color] = isInverted ? [colors.WHITE, colors.RED] : [colors.RED, colors.WHITE];
  return (
    <View style={styles.ribbon} testID={testID}>
      <View style={[styles.band, appStyles.box_shadow, { backgroundColor: ground }]}>
        <Text style={[styles.text, fontFamily(), { color }]} numberOfLines={1}>
          {dealText(text)}
        </Text>
        <Svg width={NOTCH} height={HEIGHT} style={styles.notch}>
          <Path d={`M0 0H${NOTCH}L2 ${HEIGHT / 2}L${NOTCH} ${HEIGHT}H0Z`} fill={ground} />
        </Svg>
      </View>
      <Svg width={TAIL} height={TAIL}>
        <Path d={`M0 0H${TAIL}V${TAIL}Z`} fill={colors.PRIMARY_DARK} />
      </Svg>
    </View>
  );
}

/**
 * `left` is -6, which puts the fold outside the card and its upright side on the card's edge. The
 * notch sits at 1 - 8 = -7, overlapping the band by one so that no gap shows between them.
 */
const styles = StyleSheet.create({
  ribbon: { position: 'absolute', zIndex: 1, top: 10, left: -TAIL, maxWidth: '100%' },
  band: { height: HEIGHT, paddingLeft: TAIL + 6, paddingRight: 8 },
  text: {
    fontSize: 14,
    lineHeight: HEIGHT,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
  },
  notch: { position: 'absolute', top: 0, right: 1 - NOTCH },
});
