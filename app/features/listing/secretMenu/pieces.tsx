/*
 * Shared parts of the secret menu's animations: a hook that glides a number towards a target, and
 * two pictures fed by the CMS data in the store. The pictures are hidden from screen readers, as
 * they only decorate the texts. Both read the store themselves, so the banner and the countdown
 * pass no content to them.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { BannerVideo } from '@/components/pictures/BannerVideo';
import { VynImage } from '@/components/pictures/VynImage';
import { colors } from '@/theme/colors';

import { selectSecretMenuData, uriOf } from '../selectors';

/** A value that starts at 0 and moves to each new `toValue`. */
export function useGlide(toValue: number, duration: number): Animated.Value {
  // The initialiser runs once, so the same animated value lives through all renders and a new
  // target continues from where the value stands.
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver cannot animate layout properties, and callers use this value for heights.
    const glide = Animated.timing(value, { toValue, duration, useNativeDriver: false });
    glide.start();
    // Stops the running glide before the next one starts, and also on unmounting.
    return () => glide.stop();
  }, [value, toValue, duration]);
  return value;
}

/** Marketing's picture or video behind the texts. */
export function Backdrop() {
  const { bannerBackgroundType, bannerImage, bannerVideo } =
    useSelector(selectSecretMenuData) ?? {};
  // Used only when the type is not 'video'. The pattern below wants the extension at the very end
  // and in lower case; otherwise no picture is drawn and the parent's background colour shows.
  const uri = uriOf(bannerImage);
  return (
    <View style={StyleSheet.absoluteFill} {...hiddenFromReaders}>
      {bannerBackgroundType === 'video' ? (
        <>
          <BannerVideo
            source={uriOf(bannerVideo?.fields?.mp4File)}
            videoContainerStyle={styles.whole}
            paused={false}
            repeat
            disablePlayPause
          />
          <View style={[StyleSheet.absoluteFill, styles.shade]} />
        </>
      ) : (
        /\.(svg|gif|png|jpg)$/.test(uri) && (
          <VynImage source={{ uri }} resizeMode="cover" style={styles.whole} />
        )
      )}
    </View>
  );
}

/**
 * Draws nothing, and takes no space, where the CMS names no icon.
 */
export function Locker({ size }: { size: number }) {
  const uri = uriOf(useSelector(selectSecretMenuData)?.bannerLockerIcon?.fields?.mobileImage);
  const style = { width: size, height: size };
  return uri ? <VynImage source={{ uri }} style={style} {...hiddenFromReaders} /> : null;
}

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%' },
  // White words must be readable over any frame of a film.
  shade: { backgroundColor: colors.BRAND_BLACK, opacity: 0.65 },
});
