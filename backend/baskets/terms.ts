import { priceIn } from '../catalogue/prices';
import { tenantRecord, type TenantCode } from '../shared/tenants';
import type { Shop } from '../stores/stores';

/** An Australian amount as a round one in the country's money. */
export function roundAmount(tenantCode: TenantCode, cents: number): number {
  const unit = tenantRecord(tenantCode).currencyConversionFactor ?? 1;
  return Math.ceil(priceIn(tenantCode, cents) / unit) * unit;
}

export const orderLimitsOf = ({ tenantCode }: Shop, service: string) => ({
  minOrderAmount: roundAmount(tenantCode, service === 'delivery' ? 800 : 200),
  maxOrderAmount: roundAmount(tenantCode, service === 'event' ? 300_000 : 50_000),
});

/** What a store packs with the food. At the stores numbered 108 customers have no choice. */
export const packingOf = ({ tenantCode, id }: Shop) => ({
  ...(tenantCode === 'ca' && { isPaperBag: true, isMandatoryPaperBag: id === 'CA108' }),
  ...(tenantCode === 'jp' && { isUtensilsAvailable: true, isUtensilsMandatory: id === 'JP108' }),
});
