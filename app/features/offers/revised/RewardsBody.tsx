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

const HEADER_HEIGHT = scaledHeight(80);
/** A pressed tab keeps its line so long, and for as long as the list is still on its way. */
const TAP_MILLIS = 500;
const STILL_MOVING_MILLIS = 150;
/** So that the position lies inside the section. */
const INTO_SECTION = 5;

const labelOf = (module: PageModule, index: number) =>
  index === 0 && isPromotionListModule(module) && module.promoType === 'Private'
    ? translate('RewardsPageTitle')
    : (module.title ?? '');

/** Measures the sections, so that tabs and list follow each other. */
function useScrollNavigation(labels: string[], first: number) {
  const list = useRef<ScrollView>(null);
  const heights = useRef<number[]>([]);
  const heldUntil = useRef(0);
  const [reached, setReached] = useState<number>();

  function updateModuleHeightsArray(index: number, height: number) {
    heights.current[index] = height;
  }
  function triggerScrollToCallback(index: number) {
    heldUntil.current = Date.now() + TAP_MILLIS;
    setReached(index);
    list.current?.scrollTo({
      y: Math.round(HEADER_HEIGHT + getOffsetByIndex(index, heights.current) + INTO_SECTION),
    });
  }
  function onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (Date.now() < heldUntil.current) {
      heldUntil.current = Math.max(heldUntil.current, Date.now() + STILL_MOVING_MILLIS);
      return;
    }
    const index = sectionAt(contentOffset.y - HEADER_HEIGHT, heights.current, labels.length);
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
 * The page's modules, below their tabs and a header that gives way. The header scrolls with them:
 * one that shrank above the list would move the cards a moment later, from under a finger.
 */
export function RewardsBody({ modules }: { modules: PageModule[] }) {
  const labels = modules.map(labelOf);
  const first = modules.findIndex(
    (module, index) => isPromotionListModule(module) && labels[index],
  );
  const { list, underlinedIndex, updateModuleHeightsArray, triggerScrollToCallback, onScroll } =
    useScrollNavigation(labels, Math.max(first, 0));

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
