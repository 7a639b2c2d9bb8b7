/*
 * Holds the state of the rewards programme and the rules for changing it. One book per server
 * memory keeps the programmes by customer and the grants of everybody in a single list; bookOf
 * fills it with samples on first use. Programmes and grants are handed out as live objects, so
 * callers change the book by writing to them. Paid orders enter through countOrder, which advances
 * the missions and spends coupons.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import type { Order } from '@/records/order';

import { texts } from '../cms/authoring';
import { findByEmail, newMembers } from '../identity/members';
import type { Deal } from '../offers/deals';

export const DAY_MILLIS = 86_400_000;
export const MISSIONS = 3;

/** A coupon that belongs to one member. Baskets that hold it see what becomes of it. */
export interface Grant extends Deal {
  /**
   * The first two kinds count as vouchers, which may be donated or sent; the other two are deals.
   */
  kind: 'Vouchers' | 'Special-Missions' | 'Exclusive-Deals' | 'Deals';
  ownerId: string;
  /** Epoch milliseconds. */
  startsAt: number;
  isUsed: boolean;
}

/** One member's place in the programme. Cards, look-up and claim are computed from it. */
export interface Programme {
  startedAt: number;
  endsAt: number;
  /**
   * From 0 to MISSIONS; completeMission keeps it from going higher.
   */
  completed: number;
  isRevealed: boolean;
  isClaimed: boolean;
  /**
   * Goes from open to completed when the bonus is awarded, then to seen once the member has
   * followed it up. Only a new period opens it again.
   */
  special: 'open' | 'completed' | 'seen';
}

/**
 * A period spans 30 days, of which daysLeft remain: newPeriod(1, 12) began 18 days ago, ends in 12
 * and has one mission done.
 */
export const newPeriod = (completed = 0, daysLeft = 30): Programme => ({
  startedAt: Date.now() - (30 - daysLeft) * DAY_MILLIS,
  endsAt: Date.now() + daysLeft * DAY_MILLIS,
  completed,
  isRevealed: false,
  isClaimed: false,
  special: 'open',
});

type Terms = Partial<Grant> & Pick<Grant, 'kind' | 'endsInDays'>;

/**
 * Terms are spread last and override the defaults, so a grant without percentOff is free at 100.
 * The title looks at the terms alone: 30 gives "30% off chicken plate", none gives "Free fries".
 */
const grantOf = (ownerId: string, code: string, dish: string, terms: Terms): Grant => ({
  code,
  ownerId,
  title: texts(
    `${terms.percentOff ? `${terms.percentOff}% off` : 'Free'} ${dish.replaceAll('-', ' ')}`,
  ),
  description: texts('For you as a member of Vyn Rewards.'),
  picture: 'rewards',
  items: [dish],
  percentOff: 100,
  limits: { maxQuantity: 1 },
  isReward: true,
  startsAt: Date.now(),
  isUsed: false,
  ...terms,
});

/**
 * Date carries a negative month into the year before: four months back from February is October.
 */
function monthsAgo(months: number, day = 15): number {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth() - months, day).getTime();
}

// prettier-ignore
const samples = (): [code: string, dish: string, Terms][] => [
  ['V-FRESH', 'fries', { kind: 'Vouchers', startsAt: monthsAgo(1), endsInDays: 30 }],
  ['V-GIFTED', 'iced-tea', { kind: 'Vouchers', startsAt: monthsAgo(1, 5), endsInDays: 20 }],
  ['V-SOON', 'soft-serve', { kind: 'Vouchers', startsAt: monthsAgo(2), endsInDays: 3 }],
  ['V-USED', 'green-salad', { kind: 'Vouchers', startsAt: monthsAgo(3), endsInDays: 5, isUsed: true }],
  ['V-ENDED', 'garden-wrap', { kind: 'Vouchers', startsAt: monthsAgo(4), endsInDays: -20 }],
  ['V-BONUS', 'soft-serve', { kind: 'Special-Missions', endsInDays: 14 }],
  ['D-PLATE', 'chicken-plate', { kind: 'Exclusive-Deals', endsInDays: 9, percentOff: 30 }],
  ['D-SANDWICH', 'crispy-sandwich', { kind: 'Exclusive-Deals', endsInDays: 12, percentOff: 40, isUsed: true }],
  ['D-BURGER', 'classic-burger', { kind: 'Deals', endsInDays: 6, percentOff: 25 }],
  ['D-SALAD', 'green-salad', { kind: 'Deals', endsInDays: 15, percentOff: 20 }],
  ['D-WRAP', 'garden-wrap', { kind: 'Deals', endsInDays: -1, percentOff: 20 }],
];

const newBook = () => ({
  isSeeded: false,
  /** Of those who have joined, by customer id. */
  programmes: new Map<string, Programme>(),
  grants: [] as Grant[],
});

/** The first sample member is in mid-period; the second has joined and holds nothing. */
export function bookOf(server: FastifyInstance) {
  const book = server.memory.of(newBook);
  if (book.isSeeded) return book;
  // Set before the samples go in, so they are added once; later calls return the book as it has
  // become.
  book.isSeeded = true;
  const [first, second] = ['za@example.com', 'za2@example.com'].map((email) =>
    findByEmail(server.memory.of(newMembers), 'za', email),
  );
  // A sample member who is not found is skipped, and the book then starts without that programme
  // and its grants.
  if (first) {
    book.programmes.set(first.id, newPeriod(1, 12));
    book.grants.push(...samples().map((sample) => grantOf(first.id, ...sample)));
  }
  if (second) book.programmes.set(second.id, newPeriod());
  return book;
}

/**
 * Undefined means that the customer has not joined.
 */
export const programmeOf = (server: FastifyInstance, customerId: string) =>
  bookOf(server).programmes.get(customerId);

/**
 * The array is new but the grants in it are those of the book, so setting isUsed or ownerId on one
 * lasts.
 */
export const grantsOf = (server: FastifyInstance, customerId: string): Grant[] =>
  bookOf(server).grants.filter(({ ownerId }) => ownerId === customerId);

/**
 * Zero days left is still open; D-WRAP with -1 has ended.
 */
export const isOpenTo = (grant: Grant, customerId: string): boolean =>
  grant.ownerId === customerId && !grant.isUsed && grant.endsInDays >= 0;

export const isVoucher = ({ kind }: Grant) => kind === 'Vouchers' || kind === 'Special-Missions';

export const hasEnded = ({ endsAt }: Programme) => endsAt < Date.now();

export function award(server: FastifyInstance, ownerId: string, kind: Grant['kind']): void {
  const code = `V-${randomUUID().slice(0, 8).toUpperCase()}`;
  const dish = kind === 'Vouchers' ? 'classic-burger' : 'soft-serve';
  // Goes through bookOf, so the samples are in place before the first award is added.
  bookOf(server).grants.push(grantOf(ownerId, code, dish, { kind, endsInDays: 30 }));
}

export function completeMission(programme: Programme): void {
  // An order after the end of the period counts for nothing, and a fourth order leaves the count
  // at 3.
  if (!hasEnded(programme)) programme.completed = Math.min(programme.completed + 1, MISSIONS);
}

/** A paid order completes a mission and spends the member's coupons that it used. */
export function countOrder(
  server: FastifyInstance,
  { customer, discountLines = [] }: Pick<Order, 'customer' | 'discountLines'>,
): void {
  // Call this once per paid order, since each call counts a mission.
  const programme = programmeOf(server, customer?.id ?? '');
  if (programme) completeMission(programme);
  // A line that was refused or invalidated leaves its coupon unspent.
  const applied = discountLines.filter(({ status }) => status?.name === 'Applied');
  // Runs for customers without a programme too, because a voucher can be sent to somebody who has
  // not joined.
  for (const grant of grantsOf(server, customer?.id ?? '')) {
    if (applied.some(({ couponCode }) => couponCode === grant.code)) grant.isUsed = true;
  }
}
