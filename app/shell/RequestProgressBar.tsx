import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { deviceWidth } from '@/theme/window';
import AppUtils from '@/utils/AppUtils';
import { translate } from '@/utils/language/translation';

const SWEEP_MILLIS = 1200;
const SWEEP = 0.4 * deviceWidth;

/** The thin bar over every screen while the app waits for an answer. */
export function RequestProgressBar() {
  const { top } = useSafeAreaInsets();
  return (
    // Below the clock, whose height differs from phone to phone.
    <View
      style={[appStyles.progressBarContainer, { top }]}
      pointerEvents="none"
      // It belongs to no page, and comes too often to be read out.
      role="status"
      aria-live="off"
    >
      {AppUtils.isLowMemoryDevice ? <View style={appStyles.progressBarActive} /> : <SweepingBar />}
    </View>
  );
}

function SweepingBar() {
  const [position] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(position, {
        toValue: 1,
        duration: SWEEP_MILLIS,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      }),
    );
    sweep.start();
    return () => sweep.stop();
  }, [position]);

  // In points: phones do not animate percentages.
  const translateX = position.interpolate({
    inputRange: [0, 1],
    outputRange: [-SWEEP, deviceWidth],
  });
  return (
    <View style={styles.track} role="progressbar" aria-label={translate('loading')}>
      <Animated.View style={[styles.sweep, { transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 5, overflow: 'hidden' },
  sweep: { width: SWEEP, height: 5, borderRadius: 2.5, backgroundColor: colors.RED_ORANGE },
});
