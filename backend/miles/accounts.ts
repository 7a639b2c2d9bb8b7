/*
 * Keeps the mileage accounts in the server's memory and works out the dated miles of each. Lookups
 * and openings go through allAccounts, which fills the list on first use with the sample member
 * and the rivals, so no caller meets an unfilled list. Requests reach an account through
 * ownAccount, which goes by the customer in the token. Only granted miles are stored; those of
 * orders are computed at each read, so a change to an order shows in the next reply.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { MilesUser } from '@/records/miles';

import { customerOf } from '../customers/records';
import { findByEmail, newMembers, sampleEmail } from '../identity/members';
import { callerOf } from '../identity/tokens';
import { ordersOfCustomer } from '../orders/book';
import { Refusal } from '../shared/errors';

export interface Entry {
  /** Epoch milliseconds. */
  at: number;
  rule: string;
  mile: number;
}

export interface Account {
  customerId: string;
  user: Required<MilesUser>;
  openedAt: number;
  /** Miles that were granted in addition to those of orders. */
  granted: Entry[];
}

const DAY = 24 * 60 * 60 * 1000;
const YEN_A_MILE = 10;
const RIVALS = 60;
/**
 * The order matters: entriesOf takes the text at index 1 for orders.
 */
const RULES = ['店舗でのお買い上げ', 'ネット注文', '雨の日ボーナス', '新メニューのお試し'];

/** By number. The last one is linked to another member. */
export const prepaidCards = new Map([
  ['8000000000000001', { pin: '1234', balance: 3500, isExpired: false }],
  ['8000000000000002', { pin: '1234', balance: 0, isExpired: false }],
  ['8000000000000003', { pin: '1234', balance: 800, isExpired: true }],
  ['8000000000000004', { pin: '1234', balance: 1200, isExpired: false }],
]);

/**
 * The place makes the member number: place 0 gives 410250001, and the first account opened after
 * the 61 seeded ones gets 410250062. Rankings identify members by the last four digits, which stay
 * distinct for the first 10,000 places.
 */
const newAccount = (customerId: string, place: number, openedAt: number): Account => ({
  customerId,
  openedAt,
  granted: [],
  user: {
    MilesUUID: randomUUID(),
    MilesMemberId: String(410_250_001 + place),
    ...{ VYN_Card: '', VYN_PIN: '', PontaId: '', RakutenId: '' },
  },
});

/** An account in the middle of its third year, with an entry every ten days of the last two. */
function regularAccount(customerId: string, place: number, appetite: number, now: number) {
  // 912 days are two years of 365 days and 182 more, so the present year began 182 days before the
  // seeding and holds 19 of the 73 entries. With an appetite of 50 the newest entries bring 50, 55
  // and 60 miles.
  const account = newAccount(customerId, place, now - 912 * DAY);
  account.granted = Array.from({ length: 73 }, (_, index) => ({
    at: now - index * 10 * DAY,
    rule: RULES[index % RULES.length],
    mile: appetite + ((index * appetite) % 7) * 5,
  }));
  return account;
}

const sampleMemberId = (server: FastifyInstance): string =>
  findByEmail(server.memory.of(newMembers), 'jp', sampleEmail('jp'))?.id ?? '';

const newAccounts = (): Account[] => [];

export function allAccounts(server: FastifyInstance): Account[] {
  const accounts = server.memory.of(newAccounts);
  // Seeding happens once. The array is the stored one, and openAccount appends to it.
  if (accounts.length > 0) return accounts;
  const now = Date.now();
  accounts.push(regularAccount(sampleMemberId(server), 0, 50, now));
  for (let place = 1; place <= RIVALS; place++) {
    // The fourth and the fifth are tied.
    const appetite = place === 5 ? 160 : Math.round(800 / (place + 1));
    accounts.push(regularAccount(`rival-${place}`, place, appetite, now));
  }
  // Index 1 is 'rival-1', because the sample member was pushed first. The card passes the PIN
  // check, but linking it fails for everybody else.
  Object.assign(accounts[1].user, { VYN_Card: '8000000000000004', VYN_PIN: '1234' });
  return accounts;
}

const findAccount = (server: FastifyInstance, customerId: string) =>
  allAccounts(server).find((account) => account.customerId === customerId);

export function openAccount(server: FastifyInstance, customerId: string): void {
  // A second opening changes nothing, so the uuid and the linked cards survive a repeated call.
  if (findAccount(server, customerId)) return;
  const accounts = allAccounts(server);
  // The length is the next free place as long as accounts are never removed.
  const account = newAccount(customerId, accounts.length, Date.now());
  accounts.push(account);
  const { basic } = customerOf(server, customerId);
  const membership = { key: 'MembershipId', value: account.user.MilesMemberId };
  // The member number is also added to the customer's record, after the properties that are
  // already there.
  basic.additionalProperties = [...(basic.additionalProperties ?? []), membership];
}

/** The caller's account. A uuid in the call must be theirs. */
export function ownAccount(request: FastifyRequest, uuid?: string): Account {
  const account = findAccount(request.server, callerOf(request).customerId);
  if (!account) throw new Refusal(404, 'UNKNOWN_USER', 'User not found', { success: false });
  // Without a uuid the token alone decides. A caller with no account gets the 404 above, even when
  // the uuid is somebody else's.
  if (uuid !== undefined && uuid !== account.user.MilesUUID) {
    throw new Refusal(403, 'NOT_YOURS', 'These miles belong to another member');
  }
  return account;
}

export const paidOrdersOf = (server: FastifyInstance, customerId: string) =>
  ordersOfCustomer(server, customerId).filter(
    ({ tenantCode, payment, fate }) => tenantCode === 'jp' && payment === 'paid' && !fate,
  );

/** Stage, totals, ranks and history are all computed from this list. Newest first. */
export function entriesOf(server: FastifyInstance, { customerId, granted }: Account): Entry[] {
  // Order times are in seconds and entries in milliseconds. Each order is rounded down by itself:
  // a total of 1259 yen earns 125 miles.
  const earned = paidOrdersOf(server, customerId).map(({ facts }) => ({
    at: facts.orderingDateTime * 1000,
    rule: RULES[1],
    mile: Math.floor((facts.total ?? 0) / YEN_A_MILE),
  }));
  // The spread makes a new array, so sorting leaves the account's own list of grants as it was.
  return [...granted, ...earned].sort((one, other) => other.at - one.at);
}
