import { days } from '@/config/appConstants/storeHours';
import type { StoreRecord } from '@/records/store';
import { translate } from '@/utils/language/translation';
import { getAddress } from '@/utils/places/addressTexts';
import { type Format, writeClock, writeHours } from '@/utils/time/written';

import { isClosedAllDay } from './rules/hours';
import type { StatusText } from './rules/openState';

export const weekdayName = (day: string): string => translate(day.toLowerCase());

/** Texts that have a place for the time; the others are followed by it. */
const WITH_PLACE = ['open', 'openTomorrow'];
const WITHOUT_TIME = ['open24Hr', 'deliveryIsCurrentlyUnavailable', 'technicalError'];

/** What the customer reads of a store's status. */
export function writeStatusText({ key, time, weekday }: StatusText): string {
  if (WITHOUT_TIME.includes(key)) return translate(key);
  if (!time) return translate('openWithoutTime');
  const clock = writeClock(time, 'statusTime');
  if (WITH_PLACE.includes(key)) return translate(key, { time: clock });
  const day = weekday === undefined ? '' : `${weekdayName(days[weekday])} `;
  return `${translate(key)} ${day}${clock}`;
}

/** The hours of one day. */
export const timingSetup = (start: string, end: string, format: Format = 'weekTime'): string =>
  isClosedAllDay(start, end)
    ? translate('closed')
    : writeHours([start || '00:00', end || '00:00'], ' - ', format);

interface CardOptions {
  /** Unit of distances; any but "km" means miles. */
  unit: string;
  /** Metres in one unit. */
  divisor: number;
  /** Prefer the address in this language. */
  language?: string;
}

const MILES = 0.625;

/** Without the country: the customer is in it. */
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
