import { days } from '@/config/appConstants/storeHours';
import type { StoreRecord } from '@/records/store';
import { translate } from '@/utils/language/translation';
import { getAddress } from '@/utils/places/addressTexts';
import { DayJsUtil } from '@/utils/time/dateTime';

import { isClosedAllDay } from './rules/hours';
import type { StatusText } from './rules/openState';

/** "930" as "09:30", and midnight for nothing at all. */
export function convertTime(time: string): string {
  if (!time) return '00:00';
  if (time.length > 4) return time;
  const digits = time.replace(':', '').padStart(4, '0');
  return `${digits.slice(0, 2)}:${digits.slice(2)}`;
}

/** A time as the country writes it: "22:00" or "10:00PM". */
const getCloseHourTime = (time: string, is24h?: boolean, format = 'h:mmA'): string =>
  time && !is24h ? DayJsUtil.format({ time, timeFormat: 'HH:mm', outPutFormat: format }) : time;

export const weekdayName = (day: string): string => translate(day.toLowerCase());

/** Texts that have a place for the time; the others are followed by it. */
const WITH_PLACE = ['open', 'openTomorrow'];
const WITHOUT_TIME = ['open24Hr', 'deliveryIsCurrentlyUnavailable', 'technicalError'];

/** What the customer reads of a store's status. */
export function writeStatusText({ key, time, weekday }: StatusText, is24h?: boolean): string {
  if (WITHOUT_TIME.includes(key)) return translate(key);
  if (!time) return translate('openWithoutTime');
  const clock = getCloseHourTime(time, is24h);
  if (WITH_PLACE.includes(key)) return translate(key, { time: clock });
  const day = weekday === undefined ? '' : `${weekdayName(days[weekday])} `;
  return `${translate(key)} ${day}${clock}`;
}

const isOpenAllDay = (from: string, to: string) =>
  from === '00:00' && ['23:59', '24:00'].includes(to);

/** The hours of one day. */
export function timingSetup(start: string, end: string, is24h?: boolean): string {
  if (isClosedAllDay(start, end)) return translate('closed');
  if (isOpenAllDay(convertTime(start), convertTime(end))) return translate('open24Hr');
  return [start, end]
    .map((time) => getCloseHourTime(convertTime(time), is24h, 'h:mm a'))
    .join(' - ');
}

interface CardOptions {
  /** Unit of distances; any but "km" means miles. */
  unit: string;
  /** Metres in one unit. */
  divisor: number;
  /** Prefer the address in this language. */
  language?: string;
}

const MILES = 0.625;

/** As one tells it to somebody in the same country. */
const localAddress = (address: Parameters<typeof getAddress>[0]) =>
  getAddress({ ...address, country: undefined })
    .replace(/,(?=\S)/g, ', ')
    .replace(/\.$/, '');

/** Distance and address as a store's card shows them. */
export function initializeStoreCardValues(
  { distance, addresses = [] }: StoreRecord,
  { unit, divisor, language }: CardOptions,
) {
  const localised = language && addresses.find(({ lang }) => lang === language);
  const distanceValue =
    typeof distance === 'number'
      ? `${((distance * (unit === 'km' ? 1 : MILES)) / divisor).toFixed(1)} ${unit}`
      : (distance?.distance?.text ?? '');
  return { distanceValue, storeAddress: localAddress((localised || addresses[0])?.address) };
}
