import type { Stop as CartStop } from '@/features/cart';
import { translate } from '@/utils/language/translation';

/** `findingOut`: a payment has ended, and the app does not know yet whether it was made. */
export type Stop = CartStop | { stop: 'findingOut' };

export const failed = (key = 'somethingWentWrong'): Stop => ({
  stop: 'failed',
  message: translate(key),
});

/** What the page itself says; the other stops have a sheet of their own. */
export function messageOfStop(stop: Stop | undefined): string {
  if (stop?.stop === 'changed') return `${stop.message} ${translate('orderNotPaidYet')}`;
  return stop?.stop === 'failed' || stop?.stop === 'refused'
    ? stop.message || translate('somethingWentWrong')
    : '';
}
