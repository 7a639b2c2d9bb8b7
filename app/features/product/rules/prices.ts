import type { TenantRecord } from '@/config/tenants';
import type { Availability } from '@/records/menu';
import type { KeyValue } from '@/records/shared';
import { currencyFormat, getPriceWithoutTax } from '@/utils/ordering/prices';
import { tenantOption } from '@/utils/sharedState';

import type { Group, Selection } from './selection';

export type Currency = Pick<
  TenantRecord,
  'currencyConversionFactor' | 'currencyFormat' | 'currencyShortName' | 'currencySymbol'
>;

/** What an item or option costs now, as the country shows prices: with or without tax. */
export const shownPriceOf = (record?: {
  availability?: Availability[];
  additionalProperties?: KeyValue[];
}): number =>
  getPriceWithoutTax(
    tenantOption('displayPriceWithoutTax', false),
    record?.additionalProperties,
    record?.availability ?? [],
    true,
  ) ?? 0;

/** An amount as customers read it. */
export const writeMoney = (amount: number, currency: Currency): string =>
  currencyFormat(
    amount,
    currency.currencyFormat,
    currency.currencyShortName,
    currency.currencyConversionFactor,
  );

export const priceOfGroup = ({ modifiers }: Group): number =>
  modifiers.reduce(
    (sum, { quantity, unitPrice, modgrps }) =>
      sum + quantity * (unitPrice + getModgrpsPrice(modgrps)),
    0,
  );

/** What the chosen options cost, at any depth. */
export const getModgrpsPrice = (groups: Selection = []): number =>
  groups.reduce((sum, group) => sum + priceOfGroup(group), 0);

/** One unit of the product. Its defaults are part of the start price, unless the country charges them. */
export function unitPriceOf(
  startPrice: number,
  selection: Selection,
  defaults: Selection,
  chargesDefaults: boolean,
): number {
  return (
    startPrice + getModgrpsPrice(selection) - (chargesDefaults ? 0 : getModgrpsPrice(defaults))
  );
}
