import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { Basket } from '@/records/basket';

import { roundAmount } from '../baskets/terms';
import type { NewFacts } from '../orders/fromBasket';
import { tenantOf } from '../shared/tenants';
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

/** What an order costs in the manner of the country's services. */
export function asOrdered(request: FastifyRequest, facts: NewFacts): NewFacts {
  const manner = turnOf(request, rivals);
  const amount = roundAmount(tenantOf(request), FEW_CENTS);
  return manner && facts.total > amount ? { ...facts, ...costs[manner](facts, amount) } : facts;
}

/** The validation of a basket says a cent more than its reads. */
export const validateDearer = (server: FastifyInstance): void =>
  changeAnswers(server, /\/baskets\/validated$/, (answer, request) =>
    turnOf(request, rivals) === 'dearerValidations'
      ? { ...(answer as Basket), total: (answer as Basket).total + 1 }
      : answer,
  );
