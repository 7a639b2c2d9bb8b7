import {
  type ReactNode,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import { deviceWidth } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

interface Props {
  count: number;
  /** A copy stands beyond either end, so that the last page leads on to the first. */
  drawPage: (index: number, isCopy: boolean) => ReactNode;
  active: number;
  onSettle: (index: number) => void;
  loops: boolean;
  /** How long a page stays; without it the pages do not turn by themselves. */
  playMillis?: number;
  hasDarkDots: boolean;
}

/** Browsers do not say when a swipe has come to rest. */
const REST_MILLIS = 120;

/** Pages side by side that turn by themselves, by a swipe or by their dots. It starts at the first. */
export function Pager({ count, drawPage, active, onSettle, playMillis, ...props }: Props) {
  const view = useRef<ScrollView>(null);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isMoving, setIsMoving] = useState(false);
  // The page in front comes first; those out of sight follow without holding it up.
  const drawsAll = useDeferredValue(true, false);
  const copies = props.loops && count > 1 ? 1 : 0;
  const indexAt = (place: number) => (place - copies + count) % count;
  const show = (index: number, animated = true) =>
    view.current?.scrollTo({ x: (index + copies) * deviceWidth, animated });

  // A browser tells the content's size some frames late, and would show the last page's copy till then.
  const begin = useEffectEvent(() => show(active, false));
  useLayoutEffect(() => {
    begin();
  }, []);

  function follow(x: number) {
    setIsMoving(true);
    clearTimeout(resting.current);
    resting.current = setTimeout(() => {
      const place = Math.round(x / deviceWidth);
      // A finger holds it between two pages.
      if (Math.abs(x - place * deviceWidth) > 2) return;
      if (indexAt(place) !== place - copies) show(indexAt(place), false);
      setIsMoving(false);
      onSettle(indexAt(place));
    }, REST_MILLIS);
  }
  useEffect(() => () => clearTimeout(resting.current), []);

  const turn = useEffectEvent(() => show(copies ? active + 1 : (active + 1) % count));
  useEffect(() => {
    if (!playMillis || isMoving || count < 2) return;
    const timer = setTimeout(() => turn(), playMillis);
    return () => clearTimeout(timer);
  }, [playMillis, isMoving, active, count]);

  const ink = props.hasDarkDots ? colors.BRAND_BLACK : colors.WHITE;
  return (
    <View testID="carousel">
      <ScrollView
        ref={view}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        // Also after a browser has hidden the page, and with that forgotten its place.
        onContentSizeChange={(width) => width > 0 && show(active, false)}
      >
        {Array.from({ length: count + 2 * copies }, (_, place) => (
          <View key={place} style={styles.page} aria-hidden={place - copies !== active}>
            {(drawsAll || place - copies === active) &&
              drawPage(indexAt(place), indexAt(place) !== place - copies)}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {Array.from({ length: count > 1 ? count : 0 }, (_, index) => (
          <Pressable
            key={index}
            onPress={() => show(index)}
            role="button"
            accessibilityLabel={translate('slideOf', { number: index + 1, total: count })}
            aria-current={index === active}
            style={styles.reach}
            testID="btn-carouselDot"
          >
            <View
              style={[styles.dot, { backgroundColor: ink }, index === active && styles.active]}
            />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: deviceWidth },
  dots: { position: 'absolute', left: 12, bottom: 0, flexDirection: 'row' },
  reach: { width: 24, height: 36, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, opacity: 0.4 },
  active: { width: 18, opacity: 1 },
});
