import type { TenantCode } from '../shared/tenants';

interface Market {
  /** What an Australian cent is worth here, in minor units. */
  rate: number;
  /** Prices end in the way that customers expect: `below` a multiple of `step`. */
  step: number;
  below: number;
}

const markets: Record<TenantCode, Market> = {
  au: { rate: 1, step: 50, below: 5 },
  ca: { rate: 0.9, step: 50, below: 1 },
  za: { rate: 6.5, step: 500, below: 10 },
  in: { rate: 18, step: 1000, below: 100 },
  th: { rate: 13, step: 1000, below: 100 },
  jp: { rate: 0.62, step: 10, below: 0 },
};

/** The menu price that is nearest to an amount. 0 stays 0. */
export function menuPrice(tenantCode: TenantCode, amount: number): number {
  const { step, below } = markets[tenantCode];
  return amount === 0 ? 0 : Math.max(1, Math.round(amount / step)) * step - below;
}

/** An Australian price in another country's minor units. */
export const priceIn = (tenantCode: TenantCode, cents: number): number =>
  menuPrice(tenantCode, cents * markets[tenantCode].rate);

/** For what is added to a dish or an order: such amounts are round. */
export function roundPriceIn(tenantCode: TenantCode, cents: number): number {
  const { rate, step } = markets[tenantCode];
  const coin = step / 2;
  return Math.ceil((cents * rate) / coin) * coin;
}

/** India's menu names prices before tax; all others include it, or leave it to the basket. */
const TAX_ON_TOP: Partial<Record<TenantCode, number>> = { in: 0.05 };

export const showsPricesBeforeTax = (tenantCode: TenantCode): boolean => tenantCode in TAX_ON_TOP;

export const withTax = (tenantCode: TenantCode, amount: number): number =>
  Math.round(amount * (1 + (TAX_ON_TOP[tenantCode] ?? 0)));

/** The second and the eighth store of each country are dearer. */
export const storeFactor = (catalogName = ''): number =>
  /-[A-Z]{2}10[28](-event)?$/.test(catalogName) ? 1.1 : 1;
