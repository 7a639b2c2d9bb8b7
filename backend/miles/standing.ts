/*
 * Turns an account's entries into its current year, its stage and its rank among all accounts.
 * Nothing is kept, so each call reads the entries and the clock afresh.
 */
import type { FastifyInstance } from 'fastify';

import type { StageAndMiles } from '@/records/miles';

import { type Account, allAccounts, entriesOf, type Entry } from './accounts';

/**
 * Must rise from a first threshold of 0, because stageOf counts the thresholds reached and uses
 * the count as an index.
 */
export const stages = [
  { code: 'regular', name: 'レギュラー', lower: 0 },
  { code: 'bronze', name: 'ブロンズ', lower: 300 },
  { code: 'silver', name: 'シルバー', lower: 1000 },
  { code: 'gold', name: 'ゴールド', lower: 7000 },
  { code: 'platinum', name: 'プラチナ', lower: 10_000 },
];

const HOUR = 60 * 60 * 1000;
const YEAR = 365 * 24 * HOUR;

/** "20250315", in Tokyo. */
export const dayOf = (at: number) =>
  new Date(at + 9 * HOUR).toISOString().slice(0, 10).replaceAll('-', '');
/**
 * Months follow Tokyo too: 16:00 UTC on 31 March 2025 belongs to "202504".
 */
export const monthOf = (at: number) => dayOf(at).slice(0, 6);

export const sumOf = (entries: Entry[]) => entries.reduce((sum, { mile }) => sum + mile, 0);

/** Miles count for the stage until the account's present year ends. */
export function periodOf({ openedAt }: Account) {
  // Years have 365 days and run from the opening, not from January. An account opened 912 days ago
  // is in its third year, which began 182 days ago.
  const start = openedAt + Math.floor((Date.now() - openedAt) / YEAR) * YEAR;
  return { start, end: start + YEAR - 1 };
}

export function stageOf(server: FastifyInstance, account: Account): StageAndMiles {
  const { start } = periodOf(account);
  const miles = sumOf(entriesOf(server, account).filter(({ at }) => at >= start));
  // With 1210 miles three thresholds are reached, so the stage is silver and the next is gold. At
  // platinum the next stage is undefined.
  const reached = stages.filter(({ lower }) => lower <= miles).length;
  return { stage: stages[reached - 1], next_stage: stages[reached], current_mile: miles };
}

/** For one month, or for all time. Equal miles share a rank, and without miles there is none. */
export function rankingOf(server: FastifyInstance, month?: string) {
  const rows = allAccounts(server)
    .map((account) => ({
      value: account.user.MilesMemberId.slice(-4),
      mile: sumOf(entriesOf(server, account).filter(({ at }) => !month || monthOf(at) === month)),
    }))
    .filter(({ mile }) => mile > 0)
    .sort((one, other) => other.mile - one.mile);
  // The first row with equal miles sets the rank: 500, 300, 300 and 100 miles give 1, 2, 2 and 4.
  return rows.map((row) => ({ ...row, rank: rows.findIndex(({ mile }) => mile === row.mile) + 1 }));
}

/**
 * A list of the member's own row, or an empty one for a member without miles in that time.
 */
export const ownRank = (server: FastifyInstance, { user }: Account, month?: string) =>
  rankingOf(server, month).filter(({ value }) => user.MilesMemberId.endsWith(value));
