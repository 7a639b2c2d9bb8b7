import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';

interface Props {
  /** Red fills the ribbon; any other colour gets a red outline and red letters. */
  color?: string;
  value?: string;
  /** Anything but an empty text puts a tick before the words. */
  icon?: string;
}

const HEIGHT = Math.round(scaledHeight(30));
const TAIL = scaledWidth(12.5);
const FOLD = scaledWidth(12);
const OUTLINE = 1.25;
const EDGE = OUTLINE / 2;

/** A ribbon with a notched end, which folds around the left edge of its card. */
function VynDealBadge({ color = colors.RED, value = '', icon = '' }: Props) {
  const ink = color === colors.RED ? colors.WHITE : colors.RED;
  return (
    <View>
      <View style={styles.ribbon}>
        <View style={[styles.band, { backgroundColor: color }]}>
          {icon !== '' && (
            <VynImage
              source={Images.tickBox}
              svgWidth={scaledWidth(14)}
              svgHeight={scaledWidth(14)}
              {...hiddenFromReaders}
            />
          )}
          <Text style={[styles.text, fontFamily(), { color: ink }]} numberOfLines={1}>
            {value}
          </Text>
        </View>
        <Svg width={TAIL} height={HEIGHT} style={styles.tail}>
          <Path
            d={`M0 ${EDGE}H${TAIL - OUTLINE}L1 ${HEIGHT / 2}L${TAIL - OUTLINE} ${HEIGHT - EDGE}H0`}
            fill={color}
            stroke={colors.RED}
            strokeWidth={OUTLINE}
          />
        </Svg>
      </View>
      <Svg width={FOLD} height={FOLD}>
        <Path d={`M0 0H${FOLD}V${FOLD}Z`} fill={colors.PRIMARY_DARK} />
      </Svg>
    </View>
  );
}

/** The ribbon at the top left of the card around it; nothing without a text. */
export const getBadgeView = (badgeText?: string, color?: string) =>
  badgeText ? (
    <View style={styles.badgeContainer}>
      <VynDealBadge value={badgeText} color={color} />
    </View>
  ) : null;

const styles = StyleSheet.create({
  badgeContainer: {
    position: 'absolute',
    top: scaledHeight(10),
    left: -FOLD,
    zIndex: 2,
    maxWidth: '90%',
    pointerEvents: 'none',
  },
  ribbon: { flexDirection: 'row' },
  band: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: HEIGHT,
    paddingLeft: FOLD,
    paddingRight: 6,
    borderWidth: OUTLINE,
    borderRightWidth: 0,
    borderColor: colors.RED,
  },
  tail: { marginLeft: -0.5 },
  text: { flexShrink: 1, fontSize: 14, letterSpacing: 0.5, textTransform: 'uppercase' },
});
