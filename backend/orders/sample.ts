/*
 * Makes a paid order without a checkout, for a member or a guest, at any step of its life. A small
 * basket is built from the store's own menu, turned into facts as a real one would be, kept, and
 * paid through `markPaid`. Only then are the step, the fate and the hold applied, because payment
 * clears the fate and starts a new clock.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import type { Basket, BasketLine } from '@/records/basket';

import { menuOf } from '../catalogue/menu';
import { customerOf } from '../customers/records';
import { findByEmail, newMembers, sampleEmail } from '../identity/members';
import { Refusal } from '../shared/errors';
import { type TenantCode, tenantRecord } from '../shared/tenants';
import { findShop, type Shop } from '../stores/stores';
import { keepOrder, type KeptOrder } from './book';
import { withHold } from './clock';
import type { Fate } from './fates';
import { customerFacts, factsFrom } from './fromBasket';
import { markPaid } from './payment';
import { goToStep, meetFate } from './steering';

/** An order that is created without a checkout. */
export interface SampleOrder {
  tenantCode: TenantCode;
  service?: string;
  /** The country's sample member unless given; an id that no member has is a guest's. */
  customerId?: string;
  /** The store that never closes unless given. */
  storeId?: string;
  paymentType?: string;
  collectionPoint?: string;
  /** Schedules the order this far ahead. */
  inMinutes?: number;
  /** The order says that the store closes this soon. */
  closesInMinutes?: number;
  /** The name of a step of its life, such as "placed" or "outForDelivery". */
  step?: string;
  fate?: Fate;
  isHeld?: boolean;
}

/**
 * Guests share these contact details and differ only by id.
 */
const GUEST = {
  firstName: 'Sam',
  lastName: 'Lee',
  email: 'guest@example.com',
  phoneNumber: '0812345678',
};

/**
 * Takes the first item of the first product in up to two categories, once and twice. At prices of
 * 500 and 700 the lines come to 500 and 1400.
 */
function sampleLines({ tenantCode }: Shop): BasketLine[] {
  const categories = menuOf({ tenantCode, origin: '' }, '').categories[0].categories ?? [];
  return categories
    .flatMap(
      ({ id, products }) => products?.[0]?.items.slice(0, 1).map((item) => ({ id, item })) ?? [],
    )
    .slice(0, 2)
    .map(({ id: categoryId, item: { id, name = '', dname, availability } }, place) => {
      const unitPrice = availability?.[0]?.price ?? 0;
      const quantity = place + 1;
      const item = { id, name, dname, unitPrice, categoryId };
      return { id: randomUUID(), quantity, unitPrice, amount: unitPrice * quantity, item };
    });
}

/** A home within the store's reach. */
export function addressNear({ record }: Shop): Basket['deliveryAddress'] {
  // The shift of 0.012 degrees of latitude is roughly 1.3 kilometres. A store without an address
  // yields undefined.
  const { latitude = 0, longitude = 0 } = record.location ?? {};
  const address = record.addresses?.[0].address;
  return (
    address && {
      ...address,
      addressLines: ['', '12 Garden Lane'],
      location: { latitude: Number(latitude) + 0.012, longitude: Number(longitude) + 0.009 },
    }
  );
}

function sampleBasket(shop: Shop, { service = 'pickup', inMinutes }: SampleOrder): Basket {
  const foodLines = sampleLines(shop);
  const total = foodLines.reduce((sum, { amount = 0 }) => sum + amount, 0);
  // Zero or no minutes means an order for now, with 0 as its time; 30 gives now plus 1800 seconds.
  const futureDateTime = inMinutes ? Math.floor(Date.now() / 1000) + inMinutes * 60 : 0;
  return {
    id: randomUUID(),
    service,
    channel: 'app',
    store: { storeId: shop.id },
    requestedDateTime: { isForNow: !inMinutes, futureDateTime },
    foodLines,
    subtotal: total,
    taxTotal: 0,
    total,
    ...(service === 'delivery' && {
      deliveryPartners: shop.plan.deliveryPartner,
      deliveryAddress: addressNear(shop),
    }),
  };
}

/**
 * Opens the store eight hours before now and closes it after the given minutes, in the store's
 * time zone. At 14:00 with 30 minutes the hours run from 06:00 to 14:30; at 23:50 the closing time
 * wraps to 00:20.
 */
function closingIn(minutes: number, timeZone?: string) {
  const clock = (ahead: number) =>
    new Date(Date.now() + ahead * 60_000).toLocaleTimeString('en-GB', { timeZone }).slice(0, 5);
  const hours = [{ day: 'EVERYDAY', availableHours: { from: clock(-480), to: clock(minutes) } }];
  return { operatingHours: hours, storeTradingHours: hours };
}

export function makeSampleOrder(
  server: FastifyInstance,
  origin: string,
  asked: SampleOrder,
): KeptOrder {
  const { tenantCode, storeId = `${tenantCode.toUpperCase()}101`, closesInMinutes } = asked;
  const shop = findShop(storeId);
  if (!shop) throw new Refusal(404, 'UNKNOWN_STORE', `There is no store ${storeId}`);

  const members = server.memory.of(newMembers);
  const id =
    asked.customerId ?? findByEmail(members, tenantCode, sampleEmail(tenantCode))?.id ?? '';
  // Goes by whether a member has the id, so any other id, including an empty one, makes a guest
  // order.
  const isGuest = !members.has(id);
  const language = tenantRecord(tenantCode).basic.defaultLanguage.key;
  const kept = keepOrder(
    server,
    { tenantCode, origin, isGuest },
    {
      ...factsFrom(sampleBasket(shop, asked), shop, language),
      customer: isGuest ? { ...GUEST, id } : customerFacts(customerOf(server, id)),
      collectionPoint: asked.collectionPoint ? { name: asked.collectionPoint } : undefined,
    },
  );
  const { store } = kept.facts;
  if (store && closesInMinutes) store.timings = closingIn(closesInMinutes, store.timeZoneIANA);

  // Has to come before the step and the fate: `reopen` inside it would wipe a fate set earlier, or
  // refuse the order if that fate was a cancellation.
  markPaid(server, kept.facts.id, {
    paymentType: asked.paymentType ?? 'credit-card',
    lastFour: '4242',
  });
  if (asked.step) goToStep(kept, asked.step);
  if (asked.fate) meetFate(kept, asked.fate);
  // Holds the clock that payment started; a hold set before `markPaid` would be lost with the old
  // clock.
  if (asked.isHeld) kept.clock = withHold(kept.clock, true);
  return kept;
}
