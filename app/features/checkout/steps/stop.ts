import type { Stop } from '@/features/cart';
import { translate } from '@/utils/language/translation';

export type { Stop };

export const failed = (key = 'somethingWentWrong'): Stop => ({
  stop: 'failed',
  message: translate(key),
});

/** What the page itself says; the other stops have a sheet of their own. */
export const messageOfStop = (stop: Stop | undefined): string =>
  stop?.stop === 'failed' || stop?.stop === 'changed' || stop?.stop === 'refused'
    ? stop.message || translate('somethingWentWrong')
    : '';
