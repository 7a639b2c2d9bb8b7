import { useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';

/** Moves a bar along a track as a row is scrolled; its length is the part of the row in view. */
export function useScrollIndicator() {
  const [offset] = useState(() => new Animated.Value(0));
  const [content, setContent] = useState(0);
  const [view, setView] = useState(0);
  const [track, setTrack] = useState(0);

  const hidden = Math.max(content - view, 1);
  const bar = content > 0 ? track * Math.min(view / content, 1) : 0;
  const translateX = offset.interpolate({
    inputRange: [0, hidden],
    outputRange: [0, track - bar],
    extrapolate: 'clamp',
  });
  const widthInto =
    (set: (width: number) => void) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      set(nativeEvent.layout.width);

  return {
    onContentSizeChange: setContent,
    onLayout: widthInto(setView),
    onWrapperLayout: widthInto(setTrack),
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
      useNativeDriver: false,
    }),
    scrollIndicatorStyle: { width: bar, transform: [{ translateX }] },
  };
}
