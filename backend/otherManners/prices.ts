import type { FastifyInstance } from 'fastify';

import type { Basket } from '@/records/basket';

import { roundAmount } from '../baskets/terms';
import type { NewFacts } from '../orders/fromBasket';
import { type TenantCode, tenantOf } from '../shared/tenants';
import { changeAnswers, turnOf } from './answers';

/* An order may cost more or less than its basket. What it costs is also what is charged. */

const FEW_CENTS = 50;

const costs = {
  /** By a rounding. */
  cheaperOrders: ({ total }: NewFacts) => ({ total: total - 1 }),
  /** What the validation of the basket has said. */
  dearerValidations: ({ total }: NewFacts) => ({ total: total + 1 }),
  /** By a discount that only orders have. */
  orderDiscounts: ({ total, discountTotal = 0, discountLines = [] }: NewFacts, amount: number) => ({
    total: total - amount,
    discountTotal: discountTotal + amount,
    discountLines: [
      ...discountLines,
      { status: { name: 'Applied' as const }, title: [{ value: 'App' }], amount },
    ],
  }),
  /** By a charge that only orders have. */
  surcharges: (
    { total, additionalChargeTotal = 0, additionalChargeLines = [] }: NewFacts,
    amount: number,
  ) => ({
    total: total + amount,
    additionalChargeTotal: additionalChargeTotal + amount,
    additionalChargeLines: [...additionalChargeLines, { chargeType: 'service-charge', amount }],
  }),
};

const rivals = Object.keys(costs) as (keyof typeof costs)[];

/** The order that a basket makes, at the price that it has in the country's manner. */
export function asOrdered(
  server: FastifyInstance,
  tenantCode: TenantCode,
  facts: NewFacts,
): NewFacts {
  const manner = turnOf(server, tenantCode, rivals);
  const amount = roundAmount(tenantCode, FEW_CENTS);
  return manner && facts.total > amount ? { ...facts, ...costs[manner](facts, amount) } : facts;
}

/** What a basket costs by its validation, which may say a cent more than its reads. */
export const validatedTotal = (server: FastifyInstance, tenantCode: TenantCode, total: number) =>
  turnOf(server, tenantCode, rivals) === 'dearerValidations' ? total + 1 : total;

export const validateDearer = (server: FastifyInstance): void =>
  changeAnswers(server, /\/baskets\/validated$/, (answer, request) => {
    const basket = answer as Basket;
    return { ...basket, total: validatedTotal(server, tenantOf(request), basket.total) };
  });
