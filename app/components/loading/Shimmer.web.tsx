/*
 * Moves a band of light across its parent with CSS keyframes, so no timer or effect runs in React.
 * The component only sets how long one crossing takes; the stylesheet holds the path.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { deviceWidth } from '@/theme/fonts';

import { shimmerBand } from './shimmerBand';

/** A soft light that crosses its parent again and again, moved by the browser itself. */
export function Shimmer({ seconds }: { seconds: number }) {
  return (
    <View
      style={[
        StyleSheet.absoluteFill,
        styles.band,
        { animationDuration: `${seconds}s` } as ViewStyle,
      ]}
    >
      <LinearGradient {...shimmerBand.gradient} style={StyleSheet.absoluteFill} />
    </View>
  );
}

/**
 * The path needs no props, so instances share it; it covers shimmerBand.width plus deviceWidth.
 */
const styles = StyleSheet.create({
  band: {
    width: shimmerBand.width,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
    animationKeyframes: {
      '0%': { transform: `translateX(${-shimmerBand.width}px)` },
      '100%': { transform: `translateX(${deviceWidth}px)` },
    },
  } as ViewStyle,
});
