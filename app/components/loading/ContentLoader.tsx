/*
 * Builds placeholders for content that is still loading, as groups of text bars or as large cards.
 * Both loaders repeat `PlaceholderShapes` `loaderCount` times and differ in the blocks and sizes
 * they hand to it.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import { scaledWidth } from '@/theme/scale';

import { type Block, PlaceholderShapes, type PlaceholderShapesProps } from './PlaceholderShapes';

interface BarProps {
  /** At least 3. */
  barCount?: number;
  /** At least 130. */
  barHeight?: number;
  foregroundColor?: string;
}

const FIRST_BAR: Block = { x: 0, y: 10, radius: 3, width: '60%', height: 10 };

function ContentLoaderBar({
  barCount = 3,
  barHeight = 130,
  foregroundColor = colors.WHITISH_GRAY_OPACITY,
}: BarProps) {
  // The first bar is drawn apart, hence the minus one. Three bars put the further ones at 35 and
  // 60. A sixth would start at 135, below the default height of 130, so more than five bars need a
  // larger `barHeight`.
  const furtherBars = Array.from({ length: Math.max(barCount, 3) - 1 }, (_, index): Block => ({
    x: 0,
    y: 35 + 25 * index,
    radius: 4,
    width: '85%',
    height: 10,
  }));
  return (
    <PlaceholderShapes
      height={Math.max(barHeight, 130)}
      foregroundColor={foregroundColor}
      blocks={[FIRST_BAR, ...furtherBars]}
      blockTestID="cl-rect-test-id"
    />
  );
}

/** Grey bars in the place of texts that are still on their way. */
export function ContentLoader({ loaderCount = 3, ...bars }: BarProps & { loaderCount?: number }) {
  return (
    <View style={styles.groups}>
      {Array.from({ length: loaderCount }, (_, index) => (
        <ContentLoaderBar key={index} {...bars} />
      ))}
    </View>
  );
}

/**
 * Measured in units of the view box, which is 400 by 430; the 30 left over form the gap under each
 * card.
 */
const CARD: Block = { x: 0, y: 0, radius: 2, width: 400, height: 400 };

/** Grey squares in the place of cards. Further properties go to each of them. */
export function CardLoader({
  loaderCount = 3,
  ...rest
}: Partial<PlaceholderShapesProps> & { loaderCount?: number }) {
  // `rest` is spread last, so a caller can replace any of the defaults, `blocks` and `testID`
  // included.
  return (
    <View>
      {Array.from({ length: loaderCount }, (_, index) => (
        <PlaceholderShapes
          key={index}
          speed={2}
          width="85%"
          height={430}
          viewBox="0 0 400 430"
          testID={`ContentLoaderCard-${index}`}
          blocks={[CARD]}
          {...rest}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { flexGrow: 1, marginTop: scaledWidth(30), marginLeft: scaledWidth(20) },
});
