/*
 * Draws progress that is measured by time, not by work done. A bar runs one animated value from 0
 * to 1 and turns it into a width; a row of steps puts such a bar, repeating every five seconds, in
 * the place of the current step and plain tracks in the others. When the current step moves on,
 * React swaps its bar for a plain track, and the unmounting stops the animation.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders } from '../accessibility';

interface Props {
  /** How long it takes to fill. */
  millis: number;
  /** It starts again when it is full. */
  repeats?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A bar that fills with the time alone. */
export function FillingBar({ millis, repeats = false, style }: Props) {
  const [share] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // A width is layout, which the native driver cannot animate, so the frames are computed in
    // JavaScript.
    const once = Animated.timing(share, {
      toValue: 1,
      duration: millis,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    const filling = repeats ? Animated.loop(once) : once;
    filling.start();
    return () => filling.stop();
  }, [share, millis, repeats]);

  // A sliver shows from the start; at half the time the bar stands at 4 + 0.5 × 96 = 52%.
  const width = share.interpolate({ inputRange: [0, 1], outputRange: ['4%', '100%'] });
  return (
    <View style={[styles.track, style]} {...hiddenFromReaders}>
      <Animated.View style={[styles.fill, { width }]} />
    </View>
  );
}

/** Steps side by side: those that are done, the one in progress, and those to come. */
export const StepBar = ({ steps, current }: { steps: number; current: number }) => (
  <View
    style={styles.steps}
    role="progressbar"
    aria-label={translate('progress')}
    aria-valuemin={0}
    aria-valuemax={steps}
    aria-valuenow={current}
  >
    {Array.from({ length: steps }, (_, step) =>
      step === current ? (
        <FillingBar key={step} millis={5000} repeats style={styles.step} />
      ) : (
        <View key={step} style={[styles.track, styles.step, step < current && styles.fill]} />
      ),
    )}
  </View>
);

const styles = StyleSheet.create({
  track: { height: 10, overflow: 'hidden', borderRadius: 5, backgroundColor: colors.INACTIVE_GRAY },
  fill: { height: 10, borderRadius: 5, backgroundColor: colors.RED },
  steps: { flexDirection: 'row', alignSelf: 'stretch', gap: 5 },
  step: { flex: 1 },
});
