/*
 * Draws grey blocks where the map and the lines of a store's page will stand, all placed from the
 * top by the height of the real map.
 */
import { View } from 'react-native';

import { type Block, PlaceholderShapes } from '@/components/loading/PlaceholderShapes';
import { colors } from '@/theme/colors';

import { MAP_HEIGHT } from './StoreMap';

/**
 * `y` counts from the lower edge of the map: `line(72, '80%')` starts 72 below it and is 16 high.
 */
const line = (y: number, width: string, height = 16): Block => ({
  x: 16,
  y: MAP_HEIGHT + y,
  radius: 4,
  width,
  height,
});

/**
 * The last line ends at 276 + 16 = 292 below the map, within the 320 that the skeleton adds to the
 * map's height. A block further down needs more height there.
 */
const blocks: Block[] = [
  { x: 0, y: 0, radius: 0, width: '100%', height: MAP_HEIGHT },
  line(28, '60%', 26),
  line(72, '80%'),
  line(104, '50%'),
  line(152, '70%', 18),
  line(200, '91%', 44),
  line(276, '45%'),
];

/** The shape of a store's page while it loads. */
export const StoreSkeleton = () => (
  <View style={{ flex: 1, backgroundColor: colors.WHITE }}>
    <PlaceholderShapes blocks={blocks} height={MAP_HEIGHT + 320} testID="skeleton-store" />
  </View>
);
