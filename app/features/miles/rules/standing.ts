import { PLATINUM } from '@/config/appConstants';
import type { RankingEntry, StageAndMiles } from '@/records/miles';
import { capitalizeFirstChar } from '@/utils/language/texts';

export const stageKeyOf = ({ stage }: StageAndMiles): string =>
  stage?.code?.toLowerCase() || 'regular';

export function stageTitleOf({ stage }: StageAndMiles): string {
  const name = stage?.name ?? '';
  return capitalizeFirstChar(name);
}

/** How far it is to the next stage. Where none is known, the meter is empty and no miles are named. */
export function progressOf(standing: StageAndMiles) {
  const { current_mile: miles = 0, next_stage: next } = standing;
  if (stageKeyOf(standing) === PLATINUM) return { isTop: true, percent: 100 };
  if (!next?.lower) return { isTop: false, percent: 0 };
  const percent = Math.min(Math.max((miles / next.lower) * 100, 0), 100);
  return { isTop: false, percent, needed: next.lower - miles };
}

/** In English, whatever the customer's language. */
export function getOrdinal(rank: number | string): string {
  const lastTwo = Number(rank) % 100;
  const isTeen = lastTwo >= 11 && lastTwo <= 13;
  return `${rank}${(!isTeen && ['th', 'st', 'nd', 'rd'][lastTwo % 10]) || 'th'}`;
}

export function withoutRepeats(entries: RankingEntry[] = []): RankingEntry[] {
  const keys = entries.map(({ rank, value }) => `${rank}-${String(value)}`);
  return entries.filter((_, index) => keys.indexOf(keys[index]) === index);
}
