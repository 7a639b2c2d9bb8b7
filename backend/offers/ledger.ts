import type { FastifyInstance } from 'fastify';

import type { TenantCode } from '../shared/tenants';
import { deals, type Deal } from './deals';

/** What the offers remember of one customer. */
export interface Account {
  /** How often a deal was used in paid orders, by its code. */
  uses: Record<string, number>;
  /** Codes of deals and counter coupons that marketing has granted. */
  granted: Set<string>;
  /** When a counter coupon was put to use, in epoch milliseconds. */
  usedAt: Map<string, number>;
  /** The hub's cards that were redeemed. */
  redeemedCards: Set<string>;
}

const newAccounts = () => new Map<string, Account>();

export function accountOf(server: FastifyInstance, customerId: string): Account {
  const accounts = server.memory.of(newAccounts);
  const account = accounts.get(customerId) ?? {
    uses: {},
    granted: new Set(),
    usedAt: new Map(),
    redeemedCards: new Set(),
  };
  accounts.set(customerId, account);
  return account;
}

export const usesOf = ({ code, uses }: Deal, account?: Account) =>
  (uses?.used ?? 0) + (account?.uses[code] ?? 0);

export const isSpent = (deal: Deal, account: Account) =>
  usesOf(deal, account) >= (deal.uses?.max ?? Infinity);

export const isWithheld = ({ code, needsGrant }: Deal, account: Account) =>
  Boolean(needsGrant) && !account.granted.has(code);

/** The deals that a customer can still use. */
export const dealsOpenTo = (account: Account, tenantCode: TenantCode, isMember: boolean) =>
  deals.filter(
    (deal) =>
      (deal.only?.includes(tenantCode) ?? true) &&
      (isMember || !(deal.isReward || deal.isForEmployees)) &&
      !isWithheld(deal, account) &&
      !isSpent(deal, account),
  );

export function countUses(server: FastifyInstance, customerId: string, codes: string[]): void {
  const { uses } = accountOf(server, customerId);
  for (const code of codes) uses[code] = (uses[code] ?? 0) + 1;
}
