import type { TimeStop } from '@/features/basket';
import { translate } from '@/utils/language/translation';

/** Why an attempt ended with the customer still where they were. */
export type Stop =
  | TimeStop
  /** A menu of the day has ended. */
  | { stop: 'review' }
  /** An event has too little left of something in the basket. */
  | { stop: 'soldOut' }
  | { stop: 'failed'; message: string };

export const failed = (key = 'somethingWentWrong'): Stop => ({
  stop: 'failed',
  message: translate(key),
});
