import { LOC_GUEST, LOC_MEMBER } from '@/config/appConstants';
import type { BasketItem, BasketLine } from '@/records/basket';
import type { KeyValue } from '@/records/shared';
import { getCustomProperties } from '@/utils/ordering/itemProperties';
import { currencyFormatWithoutSymbol } from '@/utils/ordering/prices';

/* What the events of the basket and of the purchase read alike. */

type Amount = number | string | null | undefined;

/** Events tell money in major units, unrounded. */
export const inMajorUnits = (amount: Amount, factor = 1): number =>
  currencyFormatWithoutSymbol(amount || 0, factor);

/** Some basket lines hold a modifier's properties as a record. */
type Properties = KeyValue[] | Record<string, string>;

function numberOf(properties: Properties | undefined, key: string): number {
  const value = Array.isArray(properties)
    ? getCustomProperties(properties, key)
    : properties?.[key];
  return Number(value) || 0;
}

/** In minor units. */
export const priceWithoutTax = (item?: BasketItem): number =>
  numberOf(item?.customProperties, 'pricewithouttax');

/** A unit's price in minor units, with the modifiers that the customer has added. */
export function calculateCustomizedPrice(
  item: BasketItem | undefined,
  conversionFactor: number,
  basePrice: number,
): number {
  if (!item?.custom) return basePrice;
  const added = (item.modGrps ?? [])
    .flatMap(({ modifiers }) => modifiers ?? [])
    .filter(({ custom }) => custom);
  return added.reduce(
    (sum, { customProperties, quantity }) =>
      sum + numberOf(customProperties, 'price') * conversionFactor * (quantity || 1),
    priceWithoutTax(item),
  );
}

/** The place of the first line with the same item. */
export const firstLineOf = (lines: BasketLine[], itemId?: string): number =>
  lines.findIndex(({ item }) => item?.id === itemId);

export const userType = (isMember: boolean): string => (isMember ? LOC_MEMBER : LOC_GUEST);
