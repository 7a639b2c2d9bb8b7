import { days } from '@/config/appConstants/storeHours';
import type { Availability } from '@/records/menu';

import { selectedStoreZone, tenantOption } from '../sharedState';
import { DayJsUtil } from '../time/dateTime';
import { getKeyValue, getPriceWithoutTaxKeyValue, type PropertySource } from './itemProperties';

/** What a modifier of a basket or an order carries besides its id. */
interface PricedModifier {
  id?: string;
  quantity?: number;
  unitPrice?: number;
  customProperties?: PropertySource;
}

interface PricedModifierGroup {
  id?: string;
  modifiers?: PricedModifier[];
}

type Amount = number | string | null | undefined;

const PRICE_WITHOUT_TAX = 'pricewithouttax';

const formatters = new Map<string, Intl.NumberFormat>();

function formatterOf(locale: string, currency: string): Intl.NumberFormat {
  const key = `${locale} ${currency}`;
  let formatter = formatters.get(key);
  if (!formatter) {
    formatter = new Intl.NumberFormat(locale || undefined, { style: 'currency', currency });
    formatters.set(key, formatter);
  }
  return formatter;
}

/** An amount in minor units as customers read it, without any blank; no text for no amount. */
export function currencyFormat(
  amount: Amount,
  locale: string,
  currency = 'CAD',
  conversionFactor = 100,
  isRounded = false,
): string {
  if (amount === null || amount === undefined) return '';
  const value = currencyFormatWithoutSymbol(amount, conversionFactor, isRounded);
  return Number.isNaN(value) ? '' : formatterOf(locale, currency).format(value).replace(/\s/g, '');
}

export function currencyFormatWithoutSymbol(
  amount: Amount,
  conversionFactor = 100,
  isRounded = false,
): number {
  const value = Number(amount) / conversionFactor;
  return isRounded ? Math.round(value) : value;
}

const priceOf = (entry?: Availability): number => entry?.promoPrice || entry?.price || 0;

/**
 * The price at this moment on the store's clock. The first entry is the ordinary price; an entry
 * whose day and hours apply replaces it where it is higher.
 */
export function getLatestPrice(entries: Availability[] | null = []): number {
  let current = priceOf(entries?.[0]);
  if (!entries || entries.length < 2) return current;

  const storeTime = DayJsUtil.tz(undefined, selectedStoreZone());
  const clock = storeTime.format(tenantOption('itemAvailabilityTime', 'HHmm'));
  const now = Number(clock.replace(/\D/g, ''));
  // From the number of the day: names follow the app's language.
  const weekday = days[storeTime.day()];

  for (const entry of entries) {
    const candidate = priceOf(entry);
    const start = parseInt(entry.availableHours?.startTime?.time ?? '', 10);
    const end = parseInt(entry.availableHours?.endTime?.time ?? '', 10);
    const day = entry.dayOfWeek?.day?.toUpperCase();
    const applies = isCurrentTimeBetweenStartAndEndTime(now, start, end, candidate, current);
    if (day === 'EVERYDAY') {
      current = getPriceForEverydayAvailability(start, end, applies, now, candidate, current);
    } else if (day === weekday && applies) {
      current = candidate;
    }
  }
  return current;
}

export function isCurrentTimeBetweenStartAndEndTime(
  now: number,
  start: number,
  end: number,
  candidate: number,
  current: number,
): boolean {
  return start <= now && now <= end && candidate > current;
}

/** Windows of every day may run past midnight. */
export function getPriceForEverydayAvailability(
  start: number,
  end: number,
  isInWindow: boolean,
  now: number,
  candidate: number,
  current: number,
): number {
  const appliesOvernight = start > end && (now >= start || now <= end) && candidate > current;
  return (start < end && isInWindow) || appliesOvernight ? candidate : current;
}

/**
 * The price to show, a whole number: where the tenant shows prices before tax, the item's own
 * property; else, or where the item lacks it, the price that applies now.
 */
export function getPriceWithoutTax(
  usesProperties: boolean | undefined,
  properties: PropertySource,
  price: Amount | Availability[],
  isKeyValueList = false,
): number | undefined {
  const readers = [getPriceWithoutTaxKeyValue, getKeyValue];
  const [first, second] = isKeyValueList ? readers.reverse() : readers;
  const own = usesProperties
    ? wholeNumber(first(properties, PRICE_WITHOUT_TAX) ?? second(properties, PRICE_WITHOUT_TAX))
    : undefined;
  if (own !== undefined) return own;
  if (!Array.isArray(price)) return wholeNumber(price);
  return price.length > 0 ? wholeNumber(getLatestPrice(price)) : undefined;
}

/** The sum of the first modifiers' prices before tax. */
export function getModifierPriceWithoutTax(groups: PricedModifierGroup[] | null = []): number {
  return sum((groups ?? []).map(({ modifiers }) => modifierPriceWithoutTax(modifiers?.[0])));
}

export function getModifierPriceFromCustomProperties(
  records: { modifiersDetails?: PricedModifier[] }[] | null = [],
): number {
  return sum(
    (records ?? []).map(({ modifiersDetails }) => modifierPriceWithoutTax(modifiersDetails?.[0])),
  );
}

/** The modifier groups of a line as an update request carries them. */
export function getModifierData(groups: PricedModifierGroup[] | null = []) {
  return (groups ?? []).map(({ id, modifiers }) => ({
    id,
    modifiers: (modifiers ?? []).map((modifier) => ({
      id: modifier.id,
      quantity: modifier.quantity,
      price: modifier.unitPrice,
      priceWithoutTax: ownPriceWithoutTax(modifier),
    })),
    isUpdated: false,
  }));
}

/** Basket lines hold a modifier's properties as a record, menu and order lines as a list. */
function ownPriceWithoutTax(modifier?: PricedModifier): number | string | undefined {
  const properties = modifier?.customProperties;
  return Array.isArray(properties)
    ? getKeyValue(properties, PRICE_WITHOUT_TAX)
    : (properties as Record<string, string> | undefined)?.[PRICE_WITHOUT_TAX];
}

const modifierPriceWithoutTax = (modifier?: PricedModifier): number =>
  wholeNumber(ownPriceWithoutTax(modifier)) ?? 0;

export const sum = (values: number[]): number => values.reduce((total, value) => total + value, 0);

function wholeNumber(value: unknown): number | undefined {
  const number = parseInt(String(value), 10);
  return Number.isNaN(number) ? undefined : number;
}
