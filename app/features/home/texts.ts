import { zeroTime } from '@/config/appConstants/storeHours';
import { getCloseTime, getOpenTime } from '@/features/stores';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { translate } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';
import { writeHours } from '@/utils/time/written';

export const localisedText = (place: OrderPlace, orderType: string): string =>
  `${translate('yourNowLocalized')} ${place.formatted_address}\n` +
  `${translate('andYourOrderingFor')} ${getDisplayDispositionType(orderType, true)}`;

export function openingHoursText({ summary }: StoreRecord): string {
  const all = summary?.timings.operatingHours ?? [];
  // What goes on past midnight may be written as a part of the next day.
  const begun = all.filter(({ availableHours }) => availableHours.from !== zeroTime);
  const hours = begun.length > 0 ? begun : all;
  const between = ` ${translate('toMsg')} `;
  return writeHours([getOpenTime(hours), getCloseTime(hours)], between, 'shortTime', 'fullTime');
}

/** Why an order is gone: nothing near the customer is open. */
export const closedStoresText = (hours: string): string =>
  translate('closedStoresHours', { message: translate('ToastStoreClosedMsg'), hours });
