import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { deviceWidth } from '@/theme/window';

interface Props {
  slides: ReactNode[];
  activeSlide: number;
  /** Without it only the caller moves the slides. */
  onSwipe?: (index: number) => void;
}

/** Slides as wide as the app, one in view. */
export function SlideCarousel({ slides, activeSlide, onSwipe }: Props) {
  const carouselRef = useRef<ScrollView>(null);
  useEffect(() => {
    carouselRef.current?.scrollTo({ x: activeSlide * deviceWidth, animated: false });
  }, [activeSlide]);

  return (
    <ScrollView
      ref={carouselRef}
      horizontal
      pagingEnabled
      scrollEnabled={Boolean(onSwipe)}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      // Browsers have no event for the end of a swipe: a slide counts as reached when it is almost there.
      onScroll={({ nativeEvent }) => {
        const place = nativeEvent.contentOffset.x / deviceWidth;
        if (Math.abs(place - Math.round(place)) < 0.02) onSwipe?.(Math.round(place));
      }}
      style={styles.carousel}
    >
      {slides.map((slide, index) => (
        <View key={index} style={styles.slide} {...(index !== activeSlide && hiddenFromReaders)}>
          {slide}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  carousel: { flexGrow: 0, flexShrink: 0 },
  slide: { width: deviceWidth },
});
