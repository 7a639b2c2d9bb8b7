import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';

const HEIGHT = 22;
const NOTCH = 8;
const TAIL = 6;

/** A red band around the corner of a card, with a notched end and a fold below its left edge. */
export const Ribbon = ({ text }: { text: string }) => (
  <View style={styles.ribbon} testID="txtBannerText">
    <View style={[styles.band, appStyles.box_shadow]}>
      <Text style={[styles.text, fontFamily()]} numberOfLines={1}>
        {text}
      </Text>
      <Svg width={NOTCH} height={HEIGHT} style={styles.notch}>
        <Path d={`M0 0H${NOTCH}L2 ${HEIGHT / 2}L${NOTCH} ${HEIGHT}H0Z`} fill={colors.RED} />
      </Svg>
    </View>
    <Svg width={TAIL} height={TAIL}>
      <Path d={`M0 0H${TAIL}V${TAIL}Z`} fill={colors.PRIMARY_DARK} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  ribbon: { position: 'absolute', zIndex: 1, top: 10, left: -TAIL, maxWidth: '100%' },
  band: { height: HEIGHT, paddingLeft: TAIL + 6, paddingRight: 8, backgroundColor: colors.RED },
  text: {
    fontSize: 14,
    lineHeight: HEIGHT,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: colors.WHITE,
  },
  notch: { position: 'absolute', top: 0, right: 1 - NOTCH },
});
