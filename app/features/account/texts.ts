/*
 * Turns days and months into display text; the month is shifted down by one, so 1 asks for the
 * name of month 0.
 */
import { type CalendarDay, noonOf } from '@/platform/datePicker/types';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

/**
 * Without a date the text is empty, not a placeholder.
 */
export const birthDateText = (date?: CalendarDay): string =>
  date
    ? DayJsUtil.dayjs(noonOf(date)).format(
        tenantOption('componentOptions.accountSettings.dobDateFormat', 'D MMMM YYYY'),
      )
    : '';

/** Counts from 1. */
export const monthText = (month: number): string => DayJsUtil.getMonthName(month - 1) ?? '';

export const dayText = (day: number): string => translate('dayOfMonth', { day });
