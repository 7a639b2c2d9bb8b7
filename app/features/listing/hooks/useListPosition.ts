import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type ScrollView,
  useWindowDimensions,
  type View,
} from 'react-native';

import {
  type Heights,
  parts,
  placeAt,
  placeOf,
  type Row,
  rowsAround,
  type ScrollWish,
  topsOf,
} from '../rules/rows';
import { logImpression } from '../steps/impressions';

/** The wished row is kept in place until no measured height has changed for this time. */
const SETTLE_MILLIS = 400;
const REST_MILLIS = 250;
/** A section's tab becomes the current one when its title is this near to the top. */
const REACH = 48;

function useHeights() {
  const [heights, setHeights] = useState<Heights>({});
  const measure = (part: string, isDish?: boolean) => (event: LayoutChangeEvent) => {
    const { width, height } = event.nativeEvent.layout;
    // A browser gives no size to a page that lies under another.
    if (width === 0) return;
    setHeights((known) =>
      known[part] === height
        ? known
        : { ...(isDish && { [parts.anyDish]: height }), ...known, [part]: height },
    );
  };
  return [heights, measure] as const;
}

/**
 * Decides by the list's position which rows are drawn, which tab is the current one and which dishes
 * are reported as seen. The list scrolls by itself only for a new wish.
 */
export function useListPosition(rows: Row[], wish?: ScrollWish, onFulfilled?: () => void) {
  const list = useRef<ScrollView>(null);
  const wishedView = useRef<View>(null);
  const [heights, measure] = useHeights();
  const [topPlace, setTopPlace] = useState(0);
  const [isFarDown, setIsFarDown] = useState(false);
  const offset = useRef<{ now: number; reported: number; landed?: number }>({
    now: 0,
    reported: -1,
  });
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  const screen = useWindowDimensions();
  const windowHeight = heights[parts.window] ?? screen.height / 2;
  const tops = topsOf(rows, heights);
  const wishedPlace = wish ? (wish.category ? placeOf(wish, rows) : 0) : -1;
  const wishedRow = wish?.category ? rows[wishedPlace] : undefined;
  const places = [Math.min(topPlace, rows.length - 1), wishedPlace].filter((place) => place >= 0);
  const { drawn, lastGap } = rowsAround(places, rows, tops, windowHeight);
  // Before that the room below the last title is a guess, and a jump to it could end too early.
  const isMeasured = parts.window in heights && drawn.every(({ row }) => row.key in heights);

  function reportSeen() {
    const { now, reported } = offset.current;
    rows.forEach(({ product, section }, place) => {
      const middle = (tops[place] + tops[place + 1]) / 2;
      if (product && middle >= now && middle <= now + windowHeight)
        logImpression(product, section.title, now > reported);
    });
    offset.current.reported = now;
  }

  function standAt(y: number) {
    offset.current.now = y;
    setTopPlace(placeAt(tops, y + REACH));
    setIsFarDown(y > windowHeight);
    clearTimeout(rest.current);
    rest.current = setTimeout(reportSeen, REST_MILLIS);
  }
  const standAgain = useEffectEvent(() => standAt(offset.current.now));
  useEffect(() => {
    standAgain();
    return () => clearTimeout(rest.current);
  }, [rows, heights]);

  const land = useEffectEvent((y: number) => {
    if (y === offset.current.landed) return;
    offset.current.landed = y;
    list.current?.scrollTo({ y, animated: false });
    standAt(y);
  });
  const fulfil = useEffectEvent(() => onFulfilled?.());
  useEffect(() => {
    offset.current.landed = undefined;
  }, [wish]);
  useEffect(() => {
    if (!wish || !isMeasured) return;
    let isWanted = true;
    // Measured, not computed: the heights of the rows above it are partly guessed.
    if (wish.category) wishedView.current?.measure((_x, y) => isWanted && land(y));
    else land(0);
    const timer = setTimeout(() => fulfil(), SETTLE_MILLIS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [wish, rows, heights, isMeasured]);

  function follow({ contentOffset: { y }, layoutMeasurement }: NativeScrollEvent) {
    if (layoutMeasurement.height === 0) return;
    const { landed } = offset.current;
    // The customer has scrolled on: the wish ends, so that the list does not jump back.
    if (wish && landed !== undefined && Math.abs(y - landed) > 1) onFulfilled?.();
    standAt(y);
  }

  const lastTitle = rows.findLastIndex(({ product }) => !product);
  const lastSectionHeight = lastTitle < 0 ? Infinity : tops[rows.length] - tops[lastTitle];

  return {
    list,
    measure,
    follow,
    isFarDown,
    activeSection: rows[places[places.length - 1]]?.section as Row['section'] | undefined,
    rowsProps: { drawn, measure, wishedRow, wishedView },
    /** Leaves enough room at the end for the last title, too, to be scrolled up to the tabs. */
    footStyle: { marginTop: lastGap, minHeight: Math.max(windowHeight - lastSectionHeight, 0) },
  };
}

export type RowsProps = ReturnType<typeof useListPosition>['rowsProps'];
