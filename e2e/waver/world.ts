import type { FastifyInstance } from 'fastify';

import { storeTime } from '../../backend/availability/clock';
import { type KeptBasket, newBaskets, nowInSeconds, shelfFor } from '../../backend/baskets/kept';
import { addLine, newLine, utensilOf } from '../../backend/baskets/lines';
import { isBag, isCharity } from '../../backend/baskets/packing';
import { type MenuChanges, newMenuChanges } from '../../backend/catalogue/changes';
import { type Fault, newFaults } from '../../backend/control/faults';
import { switches } from '../../backend/control/switches';
import { findGiftCard } from '../../backend/giftCards/ledger';
import type { TenantCode } from '../../backend/shared/tenants';
import { bookSlot } from '../../backend/stores/slots';
import { sameClock, setClock } from '../clock';
import type { Visit } from '../harness';
import { approveLate, mayApproveLate } from '../journeys/bank';
import type { Screen } from '../journeys/screen';
import type { Phone } from '../phone/phone';
import { passTime, turn } from '../steps/pause';
import { TIME_PAGE } from './order';

export type { KeptBasket };

/**
 * What changes behind a customer's back while they look at their order. A new one is a line: what
 * happens, how often, and what it needs.
 */
export interface Turn {
  name: string;
  weight: number;
  /** The page on which they are, unless it leads to paying. */
  at?: string;
  isDue?: (basket: KeptBasket, server: FastifyInstance) => boolean;
  does: (basket: KeptBasket, visit: Visit) => unknown;
  /** The order may cost less afterwards, for which nobody is asked again. */
  lowers?: boolean;
  /** It does, even if prices rise as well. */
  addsCode?: boolean;
  /** The order holds more than the cart has shown. */
  adds?: boolean;
  /** The customer is signed out, and finds the food still in the cart. */
  signsOut?: boolean;
  needs?: 'addInitScript';
}

const GIFT_CARD = '6000000000000001';
const LITTLE = 1000;

/** Here somebody is about to press a button that leads to paying. */
const LEADS_TO_PAYING = /^\/(cart|Checkout)$/;

export const isAt = ({ path }: Screen, { at }: Pick<Turn, 'at'>) =>
  at ? at === path : LEADS_TO_PAYING.test(path);

export const basketInHand = (server: FastifyInstance) =>
  [...server.memory.of(newBaskets).values()].at(-1);

function changeMenu(server: FastifyInstance, change: (changes: MenuChanges) => unknown) {
  const changes = server.memory.of(newMenuChanges);
  change(changes);
  changes.modifiedAt = Math.max(nowInSeconds(), changes.modifiedAt + 1);
}

export const isSoldOut = (server: FastifyInstance, dish: string): boolean =>
  server.memory.of(newMenuChanges).soldOut.has(dish);

export const foodOf = (basket: KeptBasket): string[] =>
  basket.lines
    .filter(
      (line) => !isBag(basket, line) && !isCharity(basket, line) && !utensilOf(line.unit.item.name),
    )
    .map(({ itemId }) => itemId);

/** All that somebody has chosen costs more. */
export const raisePrices = (server: FastifyInstance) =>
  changeMenu(server, ({ dearer }) =>
    [...server.memory.of(newBaskets).values()].flatMap(foodOf).forEach((id) => dearer.add(id)),
  );

/** Half of the customers find a service down when their basket is forgotten. From 0 up to 1: which one. */
export const newOutage = () => ({ which: undefined as number | undefined });
export const OUTAGE = 'a service is down once the basket is forgotten';

/** What a new basket needs to be like the old one: its codes, its donation, each of its dishes. */
function needsOf(basket: KeptBasket): Fault[] {
  const { coupons, cards, donation } = basket;
  const dishes = foodOf(basket);
  // Nobody can order if their only dish cannot be had, so that comes back soon.
  const times = dishes.length > 1 ? Infinity : 2;
  return [
    ...[...coupons, ...cards].map((about) => ({ match: '/coupons', about, times: Infinity })),
    ...(donation > 0 ? [{ match: '/addlumen-total-updated', times: Infinity }] : []),
    ...dishes.slice(-1).map((about) => ({ match: '/line-items', about, times })),
  ];
}

export function forgetBaskets({ memory }: FastifyInstance): void {
  const baskets = memory.of(newBaskets);
  const { which } = memory.of(newOutage);
  const needs = [...baskets.values()].slice(-1).flatMap(needsOf);
  if (which !== undefined && needs.length > 0)
    memory.of(newFaults).push({ ...needs[Math.floor(which * needs.length)], status: 503 });
  baskets.clear();
}

/** In all baskets together. */
export const dishesIn = (server: FastifyInstance): number =>
  [...server.memory.of(newBaskets).values()]
    .flatMap((basket) => basket.lines.filter(({ itemId }) => foodOf(basket).includes(itemId)))
    .reduce((sum, { quantity }) => sum + quantity, 0);

/** Dishes of which some are served only now, and one costs more in the evening. */
export const cravings = ['lamb-plate', 'toastie', 'night-noodles', 'croissant', 'garden-wrap'];

const craved = (basket: KeptBasket, server: FastifyInstance) => {
  const shelf = shelfFor(server, basket);
  const held = basket.lines.map(({ itemId }) => itemId);
  return cravings.find((id) => !held.includes(id) && shelf.find(id)?.state === 'available');
};

const MENUS_CHANGE = ['0500', '1030', '1130', '1700'];
/** Longer than that nobody stands at a checkout, and their sign-in would be over. */
const MOST_MINUTES = 3 * 60;

/** Minutes until the stores go over to the next menu. */
function untilNextMenu({ tenantCode }: KeptBasket): number {
  const now = storeTime(nowInSeconds(), tenantCode);
  const minutes = MENUS_CHANGE.map(
    (time) =>
      Number(time.slice(0, 2)) * 60 + Number(time.slice(2)) - now.hour() * 60 - now.minute(),
  );
  return Math.min(...minutes.filter((left) => left > 0), Infinity);
}

const TWO_MONTHS = 60 * 24 * 60 * 60_000;

/**
 * The app comes back from the background when no token is valid any more. Only the app's own clock tells
 * it so, and goes right again at once, because the stores' hours and the order's time depend on it too.
 */
async function returnTooLate({ page }: Visit) {
  const now = Date.now();
  setClock(now + TWO_MONTHS);
  const later = sameClock();
  setClock(now);
  const { comeBackAt } = page as unknown as Partial<Phone>;
  if (comeBackAt) return comeBackAt(later, sameClock());
  return page.evaluate(`${turn('hidden')} ${later} ${turn('visible')} ${sameClock()}`);
}

/** The next call of this name is carried out, and its answer lost. */
const losing = (match: string, only?: TenantCode): Pick<Turn, 'isDue' | 'does'> => ({
  isDue: ({ tenantCode }, server) =>
    (only ?? tenantCode) === tenantCode &&
    !server.memory.of(newFaults).some((fault) => fault.match === match),
  does: (_, { server }) => server.memory.of(newFaults).push({ match, loseAnswer: true }),
});

export const SOLD_OUT = 'a dish sells out';

/** The bank approves the payment during which the app has ended. This can happen at every page. */
export const approval: Turn = {
  name: 'the bank approves',
  weight: 0,
  isDue: (_, server) => mayApproveLate(server),
  does: (_, visit) => approveLate(visit),
};

export const turns: Turn[] = [
  // The store
  {
    name: 'prices rise',
    weight: 6,
    does: (basket, { server }) =>
      changeMenu(server, ({ dearer }) => foodOf(basket).forEach((id) => dearer.add(id))),
  },
  {
    name: 'prices fall',
    weight: 6,
    isDue: (_, server) => server.memory.of(newMenuChanges).dearer.size > 0,
    does: (_, { server }) => changeMenu(server, ({ dearer }) => dearer.clear()),
    lowers: true,
  },
  {
    name: SOLD_OUT,
    weight: 3,
    // Else somebody would find nothing to eat in the end.
    isDue: (_, server) => server.memory.of(newMenuChanges).soldOut.size === 0,
    does: (basket, { server }) =>
      changeMenu(server, ({ soldOut }) => soldOut.add(foodOf(basket).at(-1)!)),
  },
  {
    name: 'the slot fills up',
    weight: 8,
    isDue: ({ requestedDateTime }) => !requestedDateTime.isForNow,
    does: ({ shop, requestedDateTime }, { server }) => {
      switches['order-capacity'].set(server, true);
      for (let others = 0; others < 3; others += 1)
        bookSlot(server, shop, Number(requestedDateTime.futureDateTime));
    },
  },
  {
    name: 'the menu of the day ends',
    weight: 3,
    does: (_, { server }) =>
      changeMenu(server, (changes) => (changes.earlyEnd = { from: nowInSeconds(), minutes: -2 })),
  },
  {
    name: 'the clock passes a change of menus',
    weight: 6,
    isDue: (basket) => untilNextMenu(basket) < MOST_MINUTES,
    does: (basket, { page }) => passTime(page, untilNextMenu(basket) + 1),
    lowers: true,
    needs: 'addInitScript',
  },
  {
    name: 'the basket is forgotten',
    weight: 6,
    does: (_, { server }) => forgetBaskets(server),
  },

  // The same member on another phone
  {
    name: 'another phone adds a dish',
    weight: 8,
    isDue: (basket, server) => basket.isMember && craved(basket, server) !== undefined,
    does: (basket, { server }) => {
      const asked = { Id: craved(basket, server)!, quantity: 1 };
      addLine(basket, newLine(basket, asked, shelfFor(server, basket)));
    },
    adds: true,
  },
  {
    name: 'another phone adds a voucher',
    weight: 4,
    isDue: ({ isMember, coupons }) => isMember && coupons.length === 0,
    does: ({ coupons }) => coupons.push('STAFF-TABLE'),
    lowers: true,
    addsCode: true,
  },
  {
    name: 'the voucher goes',
    weight: 8,
    isDue: ({ coupons }) => coupons.length > 0,
    does: (basket) => (basket.coupons = []),
  },
  {
    name: 'another phone adds a gift card',
    weight: 8,
    isDue: ({ tenantCode, isMember, cards }) =>
      tenantCode === 'za' && isMember && cards.length === 0,
    does: ({ cards }) => cards.push(GIFT_CARD),
    lowers: true,
  },
  {
    name: 'the gift card is nearly spent elsewhere',
    weight: 4,
    isDue: ({ tenantCode, cards }, server) =>
      cards.includes(GIFT_CARD) && findGiftCard(server, tenantCode, GIFT_CARD)!.balance > LITTLE,
    does: ({ tenantCode }, { server }) =>
      (findGiftCard(server, tenantCode, GIFT_CARD)!.balance = LITTLE),
  },

  // The sign-in
  {
    name: 'the session ends while the app is away',
    weight: 8,
    // What has sold out does not go along into a guest's cart.
    isDue: ({ isMember }, server) =>
      isMember && server.memory.of(newMenuChanges).soldOut.size === 0,
    does: (_, visit) => returnTooLate(visit),
    signsOut: true,
    needs: 'addInitScript',
  },

  // The network
  {
    name: 'the next time is set without an answer',
    weight: 4,
    at: TIME_PAGE,
    ...losing('/order-ready-datetime-updated'),
  },
  {
    name: 'the next place is set without an answer',
    weight: 4,
    at: TIME_PAGE,
    ...losing('/store-disposition-updated'),
  },
  {
    name: 'the next order is checked without an answer',
    weight: 4,
    ...losing('/orders/order-validated'),
  },
  {
    // Tips are Canada's, and go along with the page for the card.
    name: 'the next tip is set without an answer',
    weight: 8,
    ...losing('GET /payment/true', 'ca'),
  },
];
