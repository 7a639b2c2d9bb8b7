import type { PopupTimings } from '@/features/stores';
import { minutesOfClock } from '@/utils/time/clockTexts';

/** Minutes until the customer is told that the store closes soon; nothing if not today any more. */
export function minutesUntilPrompt(timings: PopupTimings): number | undefined {
  const now = minutesOfClock(timings.currentTimeStamp);
  const opens = minutesOfClock(timings.storeOpenTime);
  const warns = minutesOfClock(timings.storeClosingSoonModalTiming);
  if (!timings.showPopups || now === undefined || opens === undefined || warns === undefined) {
    return undefined;
  }
  return opens <= now && now <= warns ? warns - now : undefined;
}
