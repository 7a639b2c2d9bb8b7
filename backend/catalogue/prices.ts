import type { TenantCode } from '../shared/tenants';

interface Market {
  /** What an Australian cent is worth here, in minor units. */
  rate: number;
  /** Prices end as customers are used to: so much below a multiple of `step`. */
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

/** The price nearest to an amount that would stand on a menu; nothing costs nothing. */
export function menuPrice(tenantCode: TenantCode, amount: number): number {
  const { step, below } = markets[tenantCode];
  return amount === 0 ? 0 : Math.max(1, Math.round(amount / step)) * step - below;
}

/** An Australian price in another country's minor units. */
export const priceIn = (tenantCode: TenantCode, cents: number): number =>
  menuPrice(tenantCode, cents * markets[tenantCode].rate);
