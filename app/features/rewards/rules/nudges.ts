/*
 * Picks the single nudge to show from the content cards and tells how much time it has left.
 * Candidates are first reduced to the newest card of each nudge type; then ended and claimed ones
 * drop out, and the active nudge or the best ranked one wins. The session state is only read here,
 * so the caller has to keep it up to date.
 */
import type { ContentCard } from '@/platform/marketing';
import { momentOf } from '@/utils/time/parseDate';

import { getCardTimestamp, getLatestCards } from './cards';

export interface NudgeSessionState {
  /** The nudge that is shown. It stays as long as it is valid, even if one of higher priority arrives. */
  activeNudgeId?: string;
  /** Missions whose nudge was tapped. */
  claimedMissions: string[];
}

const LOWEST_PRIORITY = 999;

export const filterNudgeCards = (cards: ContentCard[]): ContentCard[] =>
  getLatestCards(cards, (type) => type.startsWith('nudge_'));

function priorityOf({ extras }: ContentCard): number {
  const priority = parseInt(extras?.priority ?? '', 10);
  return Number.isNaN(priority) ? LOWEST_PRIORITY : priority;
}

/** The one nudge to show. */
export function evaluateNudges(
  candidates: ContentCard[],
  { activeNudgeId, claimedMissions }: NudgeSessionState,
  now: number,
): ContentCard | undefined {
  const open = candidates.filter(({ extras = {} }) => {
    // A nudge without a readable date compares as NaN, which is never below `now`, so it stays
    // open.
    const hasEnded = momentOf(extras.expiry_date || extras.month_end || extras.deadline) < now;
    return !hasEnded && !claimedMissions.includes(extras.mission_id);
  });
  // `filter` has made a new array, so sorting it leaves the caller's list as it was. A lower
  // number ranks higher, and among equals the newer card wins.
  return (
    open.find(({ id }) => id === activeNudgeId) ??
    open.sort(
      (one, other) =>
        priorityOf(one) - priorityOf(other) || getCardTimestamp(other) - getCardTimestamp(one),
    )[0]
  );
}

export function timeLeftOf({ extras = {} }: ContentCard, now: number) {
  const left = momentOf(extras.deadline || extras.expiry_date) - now;
  // Written as a negation so that NaN, from a missing date, also gives undefined.
  if (!(left > 0)) return undefined;
  const minutes = Math.floor(left / 60_000);
  return { hours: Math.floor(minutes / 60), minutes: minutes % 60 };
}
