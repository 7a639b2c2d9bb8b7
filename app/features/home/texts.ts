import { getCloseTime, getOpenTime } from '@/features/stores';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { translate } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';
import { DayJsUtil } from '@/utils/time/dateTime';

export const localisedText = (place: OrderPlace, orderType: string): string =>
  `${translate('yourNowLocalized')} ${place.formatted_address}\n` +
  `${translate('andYourOrderingFor')} ${getDisplayDispositionType(orderType, true)}`;

const clockText = (time: string, format: string) =>
  DayJsUtil.tz(`2000-01-01T${time}:00Z`, 'UTC').format(format);

/** "10 AM to 11:00 PM" */
export function openingHoursText({ summary }: StoreRecord): string {
  const hours = summary?.timings.operatingHours ?? [];
  const [from, to] = [getOpenTime(hours), getCloseTime(hours)];
  return `${clockText(from, 'h A')} ${translate('toMsg')} ${clockText(to, 'h:mm A')}`;
}
