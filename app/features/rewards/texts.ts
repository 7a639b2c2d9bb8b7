/*
 * Builds the wording for vouchers, dates and the invitation to friends from translations and
 * tenant options.
 */
import dayjs from 'dayjs';

import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';
import { write } from '@/utils/time/written';

import type { Voucher } from './rules/collection';
import { formatVoucherTitle } from './rules/voucherTexts';

/**
 * An empty name falls back to the general word too, not just a missing one.
 */
export const nameOf = ({ itemName }: Voucher): string => itemName || translate('rewardTxt');

export const titleOf = (voucher: Voucher): string =>
  formatVoucherTitle(nameOf(voucher), translate('free_Allcaps'), translate('voucher_Allcaps'));

/**
 * Counts from zero: 0 gives January, 11 December. The year is arbitrary, and the day defaults to
 * the first, which exists in every month.
 */
export const monthName = (monthIndex: number): string =>
  dayjs(new Date(2000, monthIndex)).format('MMMM');

/** `word` is "Ends" or "Expires". */
export const formatEndDateLabel = ({ end }: Voucher, word: string): string =>
  end ? `${word} ${write(dayjs.unix(end), 'voucherDate')}` : translate('rewardEndsSoon');

/** What a member tells friends about the programme. */
export function invitation() {
  // Only the first `*` is replaced, turning a wildcard host into one that can be opened.
  const url = tenantOption('deeplink.deepLinkUrl', '').replace('*', 'www');
  return {
    title: translate('shareRewardTitle'),
    message: `${translate('shareRewardMessage')}${url}`,
    url,
  };
}
