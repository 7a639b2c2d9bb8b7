import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { findSection, productsOf, type Section } from '../rules/sections';
import { logImpression } from '../steps/impressions';

/** A place in the menu; without a category, its top. */
export interface ScrollWish {
  /** Address or name. */
  category?: string;
  /** The `mdmId` of a product in it. */
  productId?: string | number;
}

/** What is measured: the list's window, what stands above the menu, each section and each row. */
export const parts = {
  window: 'window',
  head: 'head',
  section: ({ id }: Section) => `section ${id}`,
  title: ({ id }: Section) => `title ${id}`,
  row: ({ id }: Section, index: number) => `row ${id} ${index}`,
};

/** For so long the list holds on to a wish, while what stands above finds its height. */
const SETTLE_MILLIS = 400;
const REST_MILLIS = 250;
/** A title that is this near the top has the tab already. */
const REACH = 48;

type Heights = Map<string, number>;

/** Where each section starts. Heights are measured, since languages, type sizes and offers differ. */
function topsOf(sections: Section[], heights: Heights): number[] {
  let top = heights.get(parts.head) ?? 0;
  return sections.map((section) => {
    const start = top;
    top += heights.get(parts.section(section)) ?? NaN;
    return start;
  });
}

function rowsOf(sections: Section[], heights: Heights) {
  const tops = topsOf(sections, heights);
  return sections.flatMap((section, place) => {
    let top = tops[place] + (heights.get(parts.title(section)) ?? 0);
    return productsOf(section).map((product, index) => {
      const height = heights.get(parts.row(section, index)) ?? NaN;
      top += height;
      return { section, product, top: top - height, middle: top - height / 2 };
    });
  });
}

/** Not a number while something above is unmeasured. */
function offsetOf({ category, productId }: ScrollWish, sections: Section[], heights: Heights) {
  if (!category) return 0;
  const section = findSection(sections, category);
  if (!section) return undefined;
  const row = rowsOf(sections, heights).find(
    (one) => one.section === section && productId && one.product.mdmId === productId,
  );
  return row?.top ?? topsOf(sections, heights)[sections.indexOf(section)];
}

/** Keeps the list, its tab and the report of seen dishes in step. It moves only for a new wish. */
export function useListPosition(sections: Section[], wish?: ScrollWish, onFulfilled?: () => void) {
  const list = useRef<ScrollView>(null);
  const [heights] = useState<Heights>(() => new Map());
  const [layouts, setLayouts] = useState(0);
  const [windowHeight, setWindowHeight] = useState(0);
  const [activeIndex, setActiveIndex] = useState(0);
  const [isFarDown, setIsFarDown] = useState(false);
  const offset = useRef({ now: 0, reported: -1 });
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  function reportWhenAtRest() {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      const { now, reported } = offset.current;
      const bottom = now + (heights.get(parts.window) ?? 0);
      for (const { section, product, middle } of rowsOf(sections, heights)) {
        if (middle >= now && middle <= bottom)
          logImpression(product, section.title, now > reported);
      }
      offset.current.reported = now;
    }, REST_MILLIS);
  }
  const onLaidOut = useEffectEvent(reportWhenAtRest);
  useEffect(() => {
    onLaidOut();
    return () => clearTimeout(rest.current);
  }, [layouts]);

  const fulfil = useEffectEvent(() => onFulfilled?.());
  useEffect(() => {
    if (!wish) return;
    const y = offsetOf(wish, sections, heights);
    if (Number.isNaN(y)) return;
    if (y !== undefined) list.current?.scrollTo({ y, animated: false });
    const timer = setTimeout(() => fulfil(), SETTLE_MILLIS);
    return () => clearTimeout(timer);
  }, [wish, sections, heights, layouts]);

  const [measure] = useState(() => (part: string) => (event: LayoutChangeEvent) => {
    const { width, height } = event.nativeEvent.layout;
    // A browser gives no size to a page that lies under another.
    if (width === 0 || heights.get(part) === height) return;
    heights.set(part, height);
    if (part === parts.window) setWindowHeight(height);
    setLayouts((count) => count + 1);
  });

  function follow(y: number) {
    offset.current.now = y;
    const passed = topsOf(sections, heights).filter((top) => top <= y + REACH);
    setActiveIndex(Math.max(passed.length - 1, 0));
    setIsFarDown(y > windowHeight);
    reportWhenAtRest();
  }

  return { list, measure, follow, activeIndex, isFarDown, windowHeight };
}

export type Measure = ReturnType<typeof useListPosition>['measure'];
