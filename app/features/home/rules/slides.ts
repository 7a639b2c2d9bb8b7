/*
 * Picks the marketing slides to show and keeps their given order. `chooseSlides` passes over other
 * content types and slides outside their dates or weekdays, then adds as many copies as
 * `timesMatched` returns, where 0 leaves the slide out.
 */
import type { Slide, SlideFields } from '@/records/homePage';
import { momentOf } from '@/utils/time/parseDate';

interface Audience {
  storeId: string;
  storeGroups: { id: string }[];
  orderType: string;
  /** On the phone's clock, whose weekday counts. */
  now: Date;
}

const MINUTE = 60_000;
const MOST_TILES = 3;
const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

/** A slide is shown to the end of the minute that `endDate` names. */
function isRunning({ startDate = '', endDate = '', applicableDays }: SlideFields, now: Date) {
  const minuteOf = (time: number) => Math.floor(time / MINUTE);
  return (
    now.getTime() > momentOf(startDate) &&
    minuteOf(now.getTime()) <= minuteOf(momentOf(endDate)) &&
    (!applicableDays?.length || applicableDays.includes(WEEKDAYS[now.getDay()]))
  );
}

/**
 * A missing list counts as 1, but an empty or unmatched one as 0, since `??` lets 0 through. One
 * matching order type and two matching store entries give 1 × 2 = 2 copies.
 */
function timesMatched(slide: SlideFields, { storeId, storeGroups, orderType }: Audience): number {
  const types = slide.disposition?.filter((type) => type === orderType);
  const stores = slide.includeTheseStoresOnly?.filter(
    ({ fields }) =>
      fields &&
      (fields.storeId === storeId || storeGroups.some(({ id }) => id === fields.storeGroupId)),
  );
  return (types?.length ?? 1) * (stores?.length ?? 1);
}

/** The slides for this customer at this moment, each as often as it matches. */
export function chooseSlides(slides: Slide[] = [], audience: Audience, isGrid = false) {
  const chosen: SlideFields[] = [];
  for (const { sys, fields } of slides) {
    if (sys?.contentType?.sys?.id !== 'marketingHero') continue;
    if (!fields || !isRunning(fields, audience.now)) continue;
    const isForAll = !fields.disposition && !fields.includeTheseStoresOnly;
    // A slide for all matches exactly once, so this check before adding keeps such slides from
    // passing three. Restricted slides use up places too, but are not held back.
    if (isGrid && isForAll && chosen.length >= MOST_TILES) continue;
    chosen.push(...Array<SlideFields>(timesMatched(fields, audience)).fill(fields));
  }
  return chosen;
}

export const getCarouselAccessibilityLabel = (slide: SlideFields): string =>
  [slide.headline, slide.subHeadline].filter(Boolean).join(' ') || (slide.title ?? '');
