/*
 * Works out the figures of the rewards dashboard from texts: the days left, the progress through
 * missions and a countdown. Texts that can't be read give undefined days or zeros, not NaN.
 */
import dayjs from 'dayjs';

import type { ContentCard } from '@/platform/marketing';
import { momentOf } from '@/utils/time/parseDate';

import { isTrue } from './cards';
import { daysUntil } from './days';

export function calculateDaysRemaining(expiry: string | undefined, now: number) {
  const end = momentOf(expiry);
  if (Number.isNaN(end)) return undefined;
  // Whole calendar days are compared, not hours: at noon, a period that ended at 8 this morning
  // still gives 0.
  const days = daysUntil(dayjs(end), now);
  return days < 0 ? 'Expired' : days;
}

const integerOf = (text = ''): number => parseInt(text, 10) || 0;

export function progressOf(card?: ContentCard) {
  const total = integerOf(card?.extras?.total_missions);
  const completed = integerOf(card?.extras?.missions_completed);
  return {
    total,
    completed,
    share: total > 0 ? Math.min(completed / total, 1) : 0,
    remaining: Math.max(total - completed, 0),
    isComplete: total > 0 && completed === total,
    isClaimed: isTrue(card?.extras?.reward_claimed),
  };
}

/** Days, hours and minutes until a moment, with two digits at least; zeros once it has passed. */
export function countdownTo(target: string | undefined, now: number): string[] {
  // `|| 0` catches the NaN of an unreadable target. For 3064 minutes the steps give 51 hours, then
  // "02", "03" and "04".
  const minutes = Math.floor(Math.max(momentOf(target) - now || 0, 0) / 60_000);
  const hours = Math.floor(minutes / 60);
  return [Math.floor(hours / 24), hours % 24, minutes % 60].map((value) =>
    String(value).padStart(2, '0'),
  );
}
