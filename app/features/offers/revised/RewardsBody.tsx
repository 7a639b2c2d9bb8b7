/*
 * Lays out the rewards page as one scroll view and keeps its tabs and modules in step. Each module
 * reports its height on layout; the scroll hook turns a pressed tab into a scroll position with
 * these heights, and a scroll position back into the tab to underline. Labels, heights and tabs
 * share the module's index, so none of them may be filtered on its own.
 */
import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';

import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import { FlexibleSingleComponent } from '@/content/flexible/FlexibleSingleComponent';
import { isPromotionListModule } from '@/content/flexible/isPromotionListModule';
import type { PageModule } from '@/domain/flexibleContent/models';
import { colors } from '@/theme/colors';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { getOffsetByIndex, sectionAt } from '../rules/sections';
import { SectionNavigation } from './SectionNavigation';

/**
 * The header's style and both scroll calculations use this value. If the header got another
 * height, tabs would switch at the wrong place.
 */
const HEADER_HEIGHT = scaledHeight(80);
/** A pressed tab stays underlined for this time, and as long as the list is still scrolling to it. */
const TAP_MILLIS = 500;
/**
 * Must stay longer than the pause between two scroll events, or the hold could end in the middle
 * of the movement.
 */
const STILL_MOVING_MILLIS = 150;
/** Scrolls a little beyond a section's start, so that this section counts as the current one. */
const INTO_SECTION = 5;

/**
 * The index is only compared with 0: a private promotion list gets the page's own title when it
 * comes first. A module without a title gets an empty label and therefore no tab.
 */
const labelOf = (module: PageModule, index: number) =>
  index === 0 && isPromotionListModule(module) && module.promoType === 'Private'
    ? translate('RewardsPageTitle')
    : (module.title ?? '');

/** Measures the sections, so that tabs and list follow each other. */
function useScrollNavigation(labels: string[], first: number) {
  const list = useRef<ScrollView>(null);
  // A ref, since a new height need not draw anything. Entries are missing until their module is
  // laid out.
  const heights = useRef<number[]>([]);
  const heldUntil = useRef(0);
  // Stays undefined until a press or a scroll, so that the underlined tab follows first while
  // modules are still arriving.
  const [reached, setReached] = useState<number>();

  function updateModuleHeightsArray(index: number, height: number) {
    heights.current[index] = height;
  }
  function triggerScrollToCallback(index: number) {
    // Without this hold, the sections passed on the way would each be underlined in turn.
    heldUntil.current = Date.now() + TAP_MILLIS;
    setReached(index);
    // The height of the tabs is left out on purpose: they stick to the top, so the section starts
    // right below them. With heights 100 and 300, index 1 scrolls to HEADER_HEIGHT + 105.
    list.current?.scrollTo({
      y: Math.round(HEADER_HEIGHT + getOffsetByIndex(index, heights.current) + INTO_SECTION),
    });
  }
  function onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (Date.now() < heldUntil.current) {
      // A press at 0 ms holds until 500. An event at 100 leaves that as it is, one at 480 moves it
      // to 630, and the hold ends once events stay away.
      heldUntil.current = Math.max(heldUntil.current, Date.now() + STILL_MOVING_MILLIS);
      return;
    }
    const index = sectionAt(contentOffset.y - HEADER_HEIGHT, heights.current, labels.length);
    // No section is found while a height on the way is unknown, and one without a label has no
    // tab. In both cases the last underlined tab stays.
    if (index !== undefined && labels[index]) setReached(index);
  }
  return {
    list,
    underlinedIndex: reached ?? first,
    updateModuleHeightsArray,
    triggerScrollToCallback,
    onScroll,
  };
}

/**
 * The page's header, tabs and modules. The header scrolls away with the modules: if it shrank above
 * them instead, the cards would move while somebody presses one.
 */
export function RewardsBody({ modules }: { modules: PageModule[] }) {
  const labels = modules.map(labelOf);
  // Gives -1 if no promotion list has a label; the call below then starts at 0.
  const first = modules.findIndex(
    (module, index) => isPromotionListModule(module) && labels[index],
  );
  const { list, underlinedIndex, updateModuleHeightsArray, triggerScrollToCallback, onScroll } =
    useScrollNavigation(labels, Math.max(first, 0));

  // The sticky index 1 means the second child, so the tabs must stay right after the header.
  return (
    <ScrollView
      ref={list}
      onScroll={onScroll}
      scrollEventThrottle={16}
      stickyHeaderIndices={[1]}
      style={styles.body}
      testID="reward-flatlist"
    >
      <View style={styles.header} testID="CustomHeader">
        <BrandMark />
        <Txt look="title" aria-level={2}>
          {translate('dealsRewards')}
        </Txt>
      </View>
      <View>
        <SectionNavigation
          labels={labels}
          underlinedIndex={underlinedIndex}
          onPress={triggerScrollToCallback}
        />
      </View>
      {modules.map((module, index) => (
        <View
          key={`item-${index}`}
          onLayout={({ nativeEvent }) => updateModuleHeightsArray(index, nativeEvent.layout.height)}
          testID={`section-${index}`}
        >
          <FlexibleSingleComponent module={module} index={index} />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: colors.BRAND_BLACK },
  header: {
    backgroundColor: colors.WARM_GRAY,
    height: HEADER_HEIGHT,
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
});
