/*
 * Answers which days, slots and products a store still has for a special event, and how many
 * orders it can take. A request's moment is first put on the clock of the store's country;
 * `eventDays` and `slotsOn` then narrow it to days of the event and slots still to come. The
 * numbers follow from product and slot alone, so orders never lower them, and the two routes that
 * answer by product look at neither the day nor the store.
 */
import type { FastifyInstance } from 'fastify';

import type { StoreAvailability, TimeslotSearch } from '@/records/event';

import { productIds } from '../catalogue/dishes';
import { newTenantSettings } from '../configuration/tenantSettings';
import { correlationHeaders, needsHeaders } from '../shared/requests';
import { findShop } from '../stores/stores';
import { distance, slotsOf, storeTime } from './clock';
import { capacityAt, stockAt, stockOf } from './stock';

interface CartCall {
  Body: {
    cart: { productId: string; quantity: number }[];
    dayOfPickup: number;
    storeId: string;
    availableHours?: { from: string; to: string } | '';
  };
}

interface StoreCall {
  Params: { storeId: string; moment: number };
}

const cartSchema = {
  type: 'object',
  required: ['cart', 'dayOfPickup', 'storeId'],
  additionalProperties: false,
  properties: {
    cart: {
      type: 'array',
      items: {
        type: 'object',
        required: ['productId', 'quantity'],
        properties: { productId: { type: 'string' }, quantity: { type: 'integer', minimum: 1 } },
      },
    },
    dayOfPickup: { type: 'integer' },
    storeId: { type: 'string', minLength: 1 },
    availableHours: {
      anyOf: [
        { type: 'string', const: '' },
        {
          type: 'object',
          required: ['from', 'to'],
          properties: { from: { type: 'string' }, to: { type: 'string' } },
        },
      ],
    },
  },
};

/**
 * Under Fastify's defaults this also turns the text in the path into the number that `storeTime`
 * needs.
 */
const storeSchema = { params: { type: 'object', properties: { moment: { type: 'integer' } } } };

/**
 * Today counts as the first, so the search ends 89 days from now even if the event runs longer.
 */
const DAYS_AHEAD = 90;
/** How much is left, day by day of the event. */
const levels = ['LOW', 'MEDIUM', 'HIGH', 'HIGH', 'MEDIUM', 'HIGH', 'HIGH'];

/** The app API's stock and order capacity for special events, whose orders are placed ahead. */
export async function availability(server: FastifyInstance) {
  // A `preHandler` runs after the schema check, so a malformed body is refused before the headers
  // are looked at.
  server.addHook('preHandler', needsHeaders(...correlationHeaders));
  // These calls name no country, but their store has one.
  const clock = (seconds: number, storeId: string) =>
    storeTime(seconds, findShop(storeId)?.tenantCode ?? server.settings.tenantCode);

  /** The event's days that are still to come at a store, "YYYYMMDD". */
  function eventDays(storeId: string): string[] {
    // The settings write the day first: "24-12-2026" becomes "20261224". Day and month need two
    // digits, as the days are compared as texts.
    const { eventstartdate, eventenddate } = server.memory.of(newTenantSettings);
    const [first, last] = [eventstartdate, eventenddate].map((date) =>
      String(date).split('-').reverse().join(''),
    );
    const today = clock(Date.now() / 1000, storeId);
    return Array.from({ length: DAYS_AHEAD }, (_, days) =>
      today.add(days, 'day').format('YYYYMMDD'),
    ).filter((day) => first <= day && day <= last);
  }

  /** The slots of a moment's day. There are none outside the event, and past ones are left out. */
  function slotsOn(storeId: string, moment: number, hours?: CartCall['Body']['availableHours']) {
    const day = clock(moment, storeId).format('YYYYMMDD');
    // Compared as text with day and slot joined, in the same twelve digits. At 18:30 the slot
    // "1830" is already gone, since it must be later than now.
    const now = clock(Date.now() / 1000, storeId).format('YYYYMMDDHHmm');
    return eventDays(storeId).includes(day)
      ? slotsOf(hours).filter((slot) => day + slot > now)
      : [];
  }

  // The level goes by the position among the days that remain, so the next one is LOW whichever
  // day of the event it is.
  server.get<StoreCall>(
    '/api/v1/inventory/special-event-store-availability/:storeId',
    async ({ params: { storeId } }): Promise<StoreAvailability> =>
      Object.fromEntries(
        eventDays(storeId).map((day, index) => [
          day,
          { availability: levels[index % levels.length] },
        ]),
      ),
  );

  server.post<CartCall>(
    '/api/v1/inventory/special-event-capacity/timeslots/search',
    { schema: { body: cartSchema } },
    async ({ body: { cart, dayOfPickup, storeId, availableHours } }): Promise<TimeslotSearch> => {
      const availableSlots = slotsOn(storeId, dayOfPickup, availableHours).map((timeSlot) => ({
        timeSlot,
        isOrderCapacityAvailable: capacityAt(timeSlot) > 0,
        requestedProductCount: cart.length,
        availableProductCount: cart.filter(
          ({ productId, quantity }) => stockAt(productId, timeSlot) >= quantity,
        ).length,
      }));
      const asked = clock(dayOfPickup, storeId).format('HHmm');
      // `filter` makes a new array, so sorting leaves the answer's slots in their order. Of two
      // slots equally near, the earlier wins. With an empty cart 0 equals 0, and capacity alone
      // decides.
      const [closest] = availableSlots
        .filter(
          (slot) => slot.isOrderCapacityAvailable && slot.availableProductCount === cart.length,
        )
        .sort((a, b) => distance(a.timeSlot, asked) - distance(b.timeSlot, asked));
      return { availableSlots, closestTime: closest?.timeSlot };
    },
  );

  // Only the product ids are used. The answer covers the whole opening time, 10:00 to 21:30,
  // including slots that are past.
  server.post<CartCall>(
    '/api/v1/inventory/special-event-capacity/cart/availability',
    { schema: { body: cartSchema } },
    async ({ body }) =>
      Object.fromEntries(body.cart.map(({ productId }) => [productId, stockOf(productId)])),
  );

  server.get<StoreCall>(
    '/api/v1/inventory/special-event-item-availability/:storeId/:moment',
    { schema: storeSchema },
    async () => Object.fromEntries(productIds.map((id) => [id, stockOf(id)])),
  );

  server.get<StoreCall>(
    '/api/v1/capacity/timeslots/special-event/:storeId/:moment',
    { schema: storeSchema },
    async ({ params: { storeId, moment } }) => {
      // Outside the event the day's key stays in the answer, with an empty object.
      const slots = slotsOn(storeId, moment).map((slot) => [slot, String(capacityAt(slot))]);
      return {
        [storeId]: { [clock(moment, storeId).format('YYYYMMDD')]: Object.fromEntries(slots) },
      };
    },
  );
}
