import { type DimensionValue, StyleSheet, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';

import { colors } from '@/theme/colors';

import { hiddenFromReaders } from '../accessibility';
import { Shimmer } from './Shimmer';

export interface Block {
  x: number;
  y: number;
  radius: number;
  width: number | string;
  height: number;
}

export interface PlaceholderShapesProps {
  blocks: Block[];
  height: number;
  width?: DimensionValue;
  /** Scales the blocks to the drawn size; without it they are measured in points. */
  viewBox?: string;
  foregroundColor?: string;
  /** Seconds that the light takes to cross the window. */
  speed?: number;
  testID?: string;
  blockTestID?: string;
}

/** The shapes of a whole page or card that is on its way, with a light that wanders across them. */
export function PlaceholderShapes({
  blocks,
  height,
  width = '100%',
  viewBox,
  foregroundColor = colors.WHITISH_GRAY_OPACITY,
  speed = 1.2,
  testID,
  blockTestID,
}: PlaceholderShapesProps) {
  return (
    <View style={[styles.frame, { width, height }]} testID={testID} {...hiddenFromReaders}>
      <Svg width="100%" height="100%" viewBox={viewBox} preserveAspectRatio="xMinYMin">
        {blocks.map(({ radius, ...block }) => (
          <Rect
            key={block.y}
            {...block}
            rx={radius}
            ry={radius}
            fill={foregroundColor}
            testID={blockTestID}
          />
        ))}
      </Svg>
      <Shimmer seconds={speed} />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
