import type { Stop as CartStop } from '@/features/cart';
import { translate } from '@/utils/language/translation';

/**
 * `findingOut`: a payment has ended, and the app does not know yet whether it was made. If it looks `aside`,
 * the customer goes on meanwhile.
 */
export type Stop =
  | CartStop
  | { stop: 'findingOut'; isAside?: boolean }
  /** The order costs more than the basket that it was made of. Who presses again agrees to that. */
  | { stop: 'dearer'; message: string };

export const failed = (key = 'somethingWentWrong'): Stop => ({
  stop: 'failed',
  message: translate(key),
});

/** What the page itself says; the other stops have a sheet of their own. */
export function messageOfStop(stop: Stop | undefined): string {
  if (stop?.stop === 'findingOut') return stop.isAside ? translate('paymentOutcomeAwaited') : '';
  if (stop?.stop === 'dearer') return `${stop.message} ${translate('orderNotPaidYet')}`;
  return stop?.stop === 'failed' || stop?.stop === 'refused'
    ? stop.message || translate('somethingWentWrong')
    : '';
}
