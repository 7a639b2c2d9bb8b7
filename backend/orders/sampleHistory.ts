/*
 * Turns short descriptions of past purchases into kept orders, giving a sample member a history
 * and a sample guest one order that can be looked up. Each description goes through `keepPast`,
 * which builds a basket, has `linesOf` fill it, prices it and passes the resulting facts to
 * `keepOrder`. Both exported functions first ask `isFirstTime`, which notes in the server's memory
 * who has been served, so a repeated call adds nothing.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import type { ModifierGroup } from '@/records/menu';

import { type KeptBasket, type KeptLine, nowInSeconds, shelfFor } from '../baskets/kept';
import { unitOf } from '../baskets/lines';
import { priceBasket } from '../baskets/pricing';
import type { Shelf } from '../catalogue/lookup';
import { texts, type Texts } from '../cms/authoring';
import { customerOf } from '../customers/records';
import { newMembers, sampleEmail } from '../identity/members';
import { type TenantCode, tenantRecord } from '../shared/tenants';
import { shopsOf } from '../stores/stores';
import { keepOrder, type KeptOrder } from './book';
import type { Fate } from './fates';
import { customerFacts, factsFrom, type NewFacts } from './fromBasket';
import { addressNear } from './sample';

interface Past {
  daysAgo: number;
  /** Ids of items. An id that is listed twice was ordered twice. */
  items: string[];
  service?: string;
  /** The store's position in the list of the country's stores. */
  shop?: number;
  fate?: Fate;
  isCustomised?: boolean;
  /** The first item costs more today than it did then. */
  wasCheaper?: boolean;
  coupon?: string;
  /**
   * Counts only for the tenant "ca"; `keepPast` takes 0 elsewhere.
   */
  tip?: number;
  /**
   * Takes effect only for the tenant "jp".
   */
  isRefundedToGiftCard?: boolean;
  /** As people of the country would call it. */
  favourite?: Texts;
}

const DAY = 86_400;
/**
 * A position counted from zero, so the sixth store that `shopsOf` returns, not a store id.
 */
const CLOSED_SHOP = 5;
const lunch = ['classic-burger', 'fries', 'cola'];
const usual = [lunch, ['garden-wrap', 'iced-tea'], ['green-salad', 'soft-serve', 'soft-serve']];

/**
 * Newest first. `seedMemberOrders` walks it backwards, so new entries belong at the place that
 * fits their age.
 */
const memberOrders: Past[] = [
  { daysAgo: 2, items: ['I-120-2', 'I-121-1', 'cola-large', 'cola-large'], isCustomised: true },
  { daysAgo: 4, items: lunch, service: 'delivery', tip: 200 },
  { daysAgo: 7, items: ['classic-burger', 'choc-sundae'] },
  { daysAgo: 11, items: ['garden-wrap', 'fries'], wasCheaper: true },
  { daysAgo: 15, items: lunch, shop: CLOSED_SHOP },
  {
    daysAgo: 19,
    items: [...lunch, 'ketchup', 'ketchup', 'napkins', 'no-forks', 'carry-bag', 'add-lumen'],
    favourite: texts('My Usual', 'Ma commande habituelle', 'いつもの', 'เมนูประจำ'),
  },
  { daysAgo: 24, items: ['garden-wrap'], fate: 'refunded', isRefundedToGiftCard: true },
  { daysAgo: 30, items: ['trial-burger', 'cola'], service: 'dine-in' },
  { daysAgo: 37, items: ['classic-burger', 'custard'] },
  { daysAgo: 44, items: lunch, service: 'delivery', shop: CLOSED_SHOP },
  {
    daysAgo: 52,
    items: Array(4).fill('sharing-platter'),
    service: 'catering',
    favourite: texts('Office Party', 'Fête au bureau', '会社のパーティー', 'ปาร์ตี้ออฟฟิศ'),
  },
  { daysAgo: 60, items: lunch, fate: 'cancelled' },
  { daysAgo: 68, items: lunch, fate: 'till-refused' },
  { daysAgo: 76, items: ['sharing-platter', 'cola'], service: 'event' },
  { daysAgo: 85, items: ['sharing-platter', ...lunch], coupon: 'PICKUP20' },
  { daysAgo: 95, items: lunch, service: 'delivery', fate: 'refunded' },
  // The last of these is older than a history reaches.
  ...[110, 130, 155, 180, 205, 230, 255, 280, 300, 320, 400].map((daysAgo, place) => ({
    daysAgo,
    items: usual[place % usual.length],
    service: place % 2 ? 'delivery' : 'pickup',
  })),
];

/** Where a choice is required, takes an option with inner options. Elsewhere changes one thing. */
const customised = (groups: ModifierGroup[] = [], shelf: Shelf): object[] =>
  groups.flatMap(({ id, min, max, modifiers }) => {
    const offered = modifiers.filter(
      (option) => !option.isHidden && !shelf.option(option).isSoldOut,
    );
    const defaults = offered.filter(({ isDefault }) => isDefault);
    // The inner groups must each have an option in stock, or the choice could not be completed.
    // The length check matters because `every` is also true for an empty list.
    const nested = offered.findLast(
      ({ modgrps }) =>
        modgrps?.length &&
        modgrps.every((inner) => inner.modifiers.some((option) => !shelf.option(option).isSoldOut)),
    );
    // A required group is left out unless it takes at most one option and a nested one is on
    // offer: min 1 and max 1 can go on, min 1 and max 2 cannot.
    if (min > 0 && (max !== 1 || !nested)) return [];
    // With defaults A and B, A is dropped and B stays. A single default leaves an empty list,
    // which still goes out as a group without modifiers. Without defaults, the first offered
    // option is added.
    const changed = defaults.length > 0 ? defaults.slice(1) : offered.slice(0, 1);
    const chosen = min > 0 && nested ? [nested] : changed;
    return {
      id,
      modifiers: chosen.map((option) => ({
        id: option.id,
        modGrps: customised(option.modgrps, shelf),
      })),
    };
  });

/**
 * Makes one line per distinct id, in order of first appearance: "cola-large" listed twice becomes
 * one line with quantity 2.
 */
function linesOf(basket: KeptBasket, shelf: Shelf, past: Past): KeptLine[] {
  return [...new Set(past.items)].flatMap((id, place) => {
    const quantity = past.items.filter((other) => other === id).length;
    const modGrps = past.isCustomised ? customised(shelf.find(id)?.item.modgrps, shelf) : [];
    // Items that are sold out today were available then.
    const { unit } = unitOf(basket, { Id: id, quantity, modGrps }, shelf);
    // An id that yields no unit is dropped, so an order may have fewer lines than its description
    // has items.
    if (!unit) return [];
    // `place` counts distinct ids before any are dropped. If the first id has no unit, no line
    // becomes cheaper.
    if (past.wasCheaper && place === 0) {
      // Takes off a tenth and rounds to a whole number: 650 becomes 585. A missing price becomes
      // 0.
      const then = (price = 0) => Math.round(price * 0.9);
      // Must come before the next two statements, which copy the reduced prices into the item so
      // that both agree.
      Object.assign(unit, { unitPrice: then(unit.unitPrice), net: then(unit.net) });
      unit.item.basePrice = unit.unitPrice;
      unit.item.customProperties = [{ key: 'pricewithouttax', value: String(unit.net) }];
    }
    // With an empty request, pricing leaves the unit unchanged.
    return { id: randomUUID(), itemId: id, quantity, asked: { Id: '', quantity }, unit };
  });
}

function keepPast(
  server: FastifyInstance,
  given: Pick<KeptOrder, 'tenantCode' | 'origin' | 'isGuest'>,
  customer: NewFacts['customer'],
  past: Past,
): KeptOrder {
  const { tenantCode, origin } = given;
  const { service = 'pickup', fate } = past;
  const shop = shopsOf(tenantCode)[past.shop ?? 0];
  const language = tenantRecord(tenantCode).basic.defaultLanguage.key;
  const basket: KeptBasket = {
    id: randomUUID(),
    tenantCode,
    origin,
    language,
    customerId: customer?.id ?? '',
    isMember: !given.isGuest,
    shop,
    service,
    requestedDateTime: { isForNow: true, futureDateTime: 0 },
    deliveryAddress: (service === 'delivery' && addressNear(shop)) || null,
    lines: [],
    coupons: past.coupon ? [past.coupon] : [],
    cards: [],
    donation: 0,
  };
  // The lines come last because the shelf and the units are worked out from the basket, and
  // pricing below needs them in place.
  basket.lines = linesOf(basket, shelfFor(server, basket), past);

  const facts = factsFrom(priceBasket(server, basket), shop, language);
  const orderedAt = nowInSeconds() - past.daysAgo * DAY;
  const tip = (tenantCode === 'ca' && past.tip) || 0;
  // Replaces the total from pricing and is also the tender's amount, so that what was paid matches
  // what was owed, tip included.
  const total = facts.total + tip;
  // Money that was taken would be paid back, and the order would say "refunded".
  const card = tenantCode === 'jp' ? 'dgft-credit-card' : 'credit-card';
  const paymentType = fate === 'cancelled' ? 'pay-by-cash' : card;
  const kept = keepOrder(server, given, {
    ...facts,
    customer,
    orderingDateTime: orderedAt,
    fulfillmentDateTime: orderedAt + 20 * 60,
    collectionPoint: service === 'pickup' ? { name: 'in-store' } : undefined,
    driverTippingCharge: tip,
    total,
    tenders: [{ type: paymentType, amount: total }],
    paymentReferences: [{ paymentType, lastFour: '4242', transactionId: randomUUID() }],
    ...(past.isRefundedToGiftCard &&
      tenantCode === 'jp' && {
        refundReferences: [{ refundType: 'Gift Card Refund', refundStatus: 'refund-success' }],
      }),
  });
  // `since` is in milliseconds, while `orderedAt` is in seconds. The clock starts when the order
  // was placed, not when it is seeded.
  const clock = { since: orderedAt * 1000, age: 0, pace: 1, isHeld: false };
  // `checkedInAt` is an age on this clock, as in `checkIn`, not a date.
  return Object.assign(kept, {
    payment: 'paid',
    clock,
    fate,
    checkedInAt: service === 'pickup' ? 900 : undefined,
  });
}

/**
 * Holds customer ids for members and tenant codes for guests, side by side.
 */
const newSeeded = () => new Set<string>();

/**
 * Asking also marks the name: the first call answers true, later ones false.
 */
function isFirstTime(server: FastifyInstance, name: string): boolean {
  const seeded = server.memory.of(newSeeded);
  return !seeded.has(name) && Boolean(seeded.add(name));
}

/** Gives a country's sample member a year of finished orders, once, and answers with the favourite ones. */
export function seedMemberOrders(server: FastifyInstance, customerId: string, origin: string) {
  const member = server.memory.of(newMembers).get(customerId);
  // `isFirstTime` stands last because it marks the id; asked earlier, it would also mark members
  // who get no orders.
  if (
    !member ||
    member.email !== sampleEmail(member.tenantCode) ||
    !isFirstTime(server, customerId)
  )
    return [];
  const customer = customerFacts(customerOf(server, customerId));
  const given = { tenantCode: member.tenantCode, origin, isGuest: false };
  const language = tenantRecord(member.tenantCode).basic.defaultLanguage.key;
  // Keeps the oldest order first. The copy matters, since the same list serves every country. All
  // orders are kept, but only those with a favourite name are returned.
  return memberOrders.toReversed().flatMap((past) => {
    const kept = keepPast(server, given, customer, past);
    return past.favourite ? { kept, name: past.favourite.in(language) } : [];
  });
}

/** The three facts by which each country's sample guest order is found. */
export const guestOrderFacts = {
  phoneNumber: '9876543210',
  number: '30001',
  email: 'sam.lee@example.com',
};

export function seedGuestOrder(server: FastifyInstance, tenantCode: TenantCode, origin: string) {
  if (!isFirstTime(server, tenantCode)) return;
  const { phoneNumber, number, email } = guestOrderFacts;
  const guest = { id: randomUUID(), firstName: 'Sam', lastName: 'Lee', email, phoneNumber };
  const { facts } = keepPast(server, { tenantCode, origin, isGuest: true }, guest, {
    daysAgo: 3,
    items: lunch,
    service: 'delivery',
  });
  // The phone number and email came in with the guest, but the number has to be written over the
  // order's own afterwards, so that "30001" finds it.
  Object.assign(facts, {
    referenceNumber: number,
    orderTrackingNo: number,
    posOrderId: `P${number}`,
  });
}
