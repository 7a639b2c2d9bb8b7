import type { Stop } from '@/features/cart';
import { translate } from '@/utils/language/translation';

export type { Stop };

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
