/*
 * Runs the whole unlocking animation from the shared unlock times, without any props or callbacks.
 * Time thresholds choose the digit and the direction, and two glides turn them into the curtain's
 * height and the texts' opacity. The store is changed elsewhere by timers that use the same times,
 * so both must go on reading them from one place.
 */
import { Animated, StyleSheet, Text, View } from 'react-native';

import { LiveText } from '@/components/messages/LiveText';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { useIsPast } from '../hooks/useIsPast';
import { Backdrop, Locker, useGlide } from './pieces';
import { unlockTimes } from './unlock';

/** A curtain that falls over the listing, counts down from three, and lifts again. */
export function UnlockCountdown() {
  const { countdown, curtainLifts, unlocked } = unlockTimes;
  const showCountdown = useIsPast(countdown);
  // The digit is 3 less one for each threshold passed: 3 from 500 ms, 2 from 1500 ms and 1 from
  // 2500 ms. Both thresholds stay passed, so the 1 remains while the texts fade out.
  const isAtTwo = useIsPast(countdown + 1000);
  const isAtOne = useIsPast(countdown + 2000);
  const isLifting = useIsPast(curtainLifts);
  // Falling and lifting each take 4500 - 3000 = 1500 ms. The lift starts at 3000 ms and is thus
  // complete at the moment set for the unlocking.
  const fall = useGlide(isLifting ? 0 : 1, unlocked - curtainLifts);
  // Fades in within 500 ms, but fades out over 1500 ms, in step with the lifting curtain.
  const opacity = useGlide(showCountdown && !isLifting ? 1 : 0, isLifting ? 1500 : 500);
  // The glide moves a plain number, which is mapped to percentages so that the curtain fits a
  // parent of any height.
  const height = fall.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });

  return (
    <View style={StyleSheet.absoluteFill}>
      <Animated.View style={[styles.curtain, { height }]}>
        <Backdrop />
        <Locker size={60} />
        <Animated.View style={[styles.texts, { opacity }]}>
          <Text style={[styles.caption, fontFamily()]} testID="txt-secretMenu">
            {translate('secretMenu')}
          </Text>
          <Text style={[styles.caption, fontFamily()]} testID="txt-unlocksIn">
            {translate('unlocksIn')}
          </Text>
          <View style={styles.circle}>
            <LiveText style={[styles.caption, fontFamily()]} testID="txt-secretMenuTimer">
              {String(3 - Number(isAtTwo) - Number(isAtOne))}
            </LiveText>
          </View>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  curtain: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    overflow: 'hidden',
    backgroundColor: colors.RED,
  },
  texts: { alignItems: 'center', paddingHorizontal: 32 },
  caption: {
    fontSize: 38,
    lineHeight: 48,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: colors.WHITE,
  },
  circle: {
    width: 64,
    height: 64,
    justifyContent: 'center',
    marginTop: 20,
    borderRadius: 32,
    borderWidth: 2,
    borderColor: colors.WHITE,
  },
});
