/*
 * Slides a band of light across its parent for as long as it is mounted, with the movement on the
 * native side. One value runs linearly from 0 to 1 per crossing and is turned into a horizontal
 * shift.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { deviceWidth } from '@/theme/fonts';

import { shimmerBand } from './shimmerBand';

/** A soft light that crosses its parent again and again. */
export function Shimmer({ seconds }: { seconds: number }) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const wander = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: seconds * 1000,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    wander.start();
    return () => wander.stop();
  }, [progress, seconds]);

  // With a deviceWidth of 400 the band travels from -160, just outside the left edge, to 400.
  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [-shimmerBand.width, deviceWidth],
  });
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { width: shimmerBand.width, transform: [{ translateX }] }]}
    >
      <LinearGradient {...shimmerBand.gradient} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}
