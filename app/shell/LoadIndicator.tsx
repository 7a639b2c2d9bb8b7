/*
 * Draws a launch picture, a greeting and a bar whose fill is timed by this component, not by real
 * loading. One effect raises `progress` tick by tick, the other moves the animated bar to it and
 * hides the screen after the bar is full. The store flag only sets the pace: while it is true the
 * bar climbs in steps, otherwise it jumps to the end at the next tick. Once hidden, it stays
 * hidden until it is mounted anew.
 */
import { useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { VynImage } from '@/components/pictures/VynImage';
import { replayPrivacy } from '@/components/sessionReplay';
import type { RootState } from '@/store/types';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';

import { LaunchPicture } from './LaunchPicture';
import { startUpText } from './startUp/builtInTexts';

/**
 * From 0 to 100 in steps of 5 takes 20 ticks of 10 ms, so a stepped fill lasts at least 200 ms,
 * and the 500 ms linger comes on top.
 */
const TICK_MILLIS = 10;
const STEP = 5;
const FULL = 100;
const LINGER_MILLIS = 500;

/** The brand's greeting with a bar that fills, shown while the first screen is put together. */
export function LoadIndicator() {
  const isSplashWanted = useSelector(
    (state: RootState) => state.splashLoaderReducer.showSplashScreen,
  );
  const [progress, setProgress] = useState(0);
  const [isShown, setShown] = useState(true);
  // The initializer runs once, so one animated value survives the renders; a new one each time
  // would start the bar at zero again.
  const [bar] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // Ends the chain of timers. A flag that turns true after this point does not start the bar
    // again.
    if (progress >= FULL) return;
    const timer = setTimeout(
      () => setProgress(isSplashWanted ? Math.min(progress + STEP, FULL) : FULL),
      TICK_MILLIS,
    );
    // A change of the flag in mid-tick drops the waiting timer, so the old pace cannot overwrite
    // the new one.
    return () => clearTimeout(timer);
  }, [progress, isSplashWanted]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    // The native driver cannot animate a width, so this runs in JavaScript.
    Animated.timing(bar, {
      toValue: progress,
      duration: TICK_MILLIS,
      useNativeDriver: false,
    }).start(({ finished }) => {
      // `finished` is false when the next step interrupts this animation; only the completed move
      // to 100 may start the linger.
      if (finished && progress >= FULL) timer = setTimeout(() => setShown(false), LINGER_MILLIS);
    });
    return () => clearTimeout(timer);
  }, [bar, progress]);

  // Stands after the hooks, which must run in the same order in each render.
  if (!isShown) return null;
  const width = bar.interpolate({
    inputRange: [0, FULL],
    outputRange: ['0%', '100%'],
    extrapolate: 'clamp',
  });
  return (
    <ScrollView
      contentContainerStyle={styles.fill}
      bounces={false}
      overScrollMode="never"
      {...replayPrivacy('fs-mask')}
    >
      <View style={styles.screen}>
        <LaunchPicture />
        <View style={styles.progress}>
          <VynImage
            source={Images.progressLoading}
            isSvgImage
            svgWidth={scaledWidth(295)}
            svgHeight={scaledHeight(13)}
            style={styles.outline}
          />
          <View style={styles.track}>
            <Animated.View style={[styles.bar, { width }]} />
          </View>
          <Text style={[appStyles.h5, fontFamily(), styles.greeting]}>
            {startUpText('splahScreenGreeting')}
          </Text>
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  screen: { flex: 1, alignItems: 'center' },
  progress: { position: 'absolute', top: scaledHeight(500), alignItems: 'center' },
  outline: { position: 'absolute', top: 0 },
  track: {
    width: scaledWidth(295),
    height: scaledHeight(11),
    borderRadius: 10,
    overflow: 'hidden',
  },
  bar: { height: '100%', borderRadius: 10, backgroundColor: colors.RED },
  greeting: {
    marginTop: scaledHeight(45),
    maxWidth: 280,
    color: colors.WHITE,
    textAlign: 'center',
  },
});
