/*
 * Draws a horizontal bar of tabs and scrolls it whenever another tab becomes current. It holds no
 * selection itself: the parent passes underlinedIndex, and a press only reports its index through
 * onPress. The widths measured on layout give the scroll position.
 */
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';

import { getOffsetByIndex } from '../rules/sections';

interface Props {
  /** One for each section; an empty one has no tab. */
  labels: string[];
  underlinedIndex: number;
  /**
   * Receives the place in labels, counting the empty ones too, and not the place among the visible
   * tabs.
   */
  onPress: (index: number) => void;
}

/** The tabs of a page's sections. The current one comes to the start of the bar. */
export function SectionNavigation({ labels, underlinedIndex, onPress }: Props) {
  const bar = useRef<ScrollView>(null);
  // Sections without a tab leave gaps here, which count as no width.
  const widths = useRef<number[]>([]);
  // Runs on a change of index, not on a new measurement. Widths of 80 and 120 put index 2 at x =
  // 200, which leaves the row's padding of 16 before the tab.
  useEffect(() => {
    bar.current?.scrollTo({ x: Math.round(getOffsetByIndex(underlinedIndex, widths.current)) });
  }, [underlinedIndex]);

  return (
    <ScrollView
      ref={bar}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.row}
      testID="flexible-navigation-list"
    >
      {labels.map((label, index) => {
        const isCurrent = index === underlinedIndex;
        // Returning null instead of filtering first keeps index equal to the section's.
        return label === '' ? null : (
          <Pressable
            key={index}
            role="tab"
            aria-selected={isCurrent}
            onPress={() => onPress(index)}
            onLayout={({ nativeEvent }) => {
              widths.current[index] = nativeEvent.layout.width;
            }}
            style={[styles.tab, isCurrent && styles.underlined]}
          >
            <Txt look="strong" tone={isCurrent ? 'black' : 'grey'} numberOfLines={1}>
              {label}
            </Txt>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * Each tab has the 2 point border, transparent unless current, so underlining does not shift the
 * label.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: colors.WHITE },
  row: { minHeight: 50, paddingHorizontal: 16 },
  tab: {
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderBottomWidth: 2,
    borderColor: colors.TRANSPARENT,
  },
  underlined: { borderColor: colors.BLACK },
});
