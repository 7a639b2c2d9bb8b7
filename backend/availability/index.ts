import type { FastifyInstance } from 'fastify';

import type { StoreAvailability } from '@/domain/availability/storeAvailability';
import type { TimeslotSearch } from '@/domain/availability/timeslots';

import { productIds } from '../catalogue/dishes';
import { correlationHeaders, needsHeaders } from '../shared/requests';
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

const storeSchema = { params: { type: 'object', properties: { moment: { type: 'integer' } } } };

/** By days from today. */
const levels = ['LOW', 'MEDIUM', 'HIGH', 'HIGH', 'MEDIUM', 'HIGH', 'HIGH'];

/** The app API's stock and order capacity for special events, whose orders are placed ahead. */
export async function availability(server: FastifyInstance) {
  server.addHook('preHandler', needsHeaders(...correlationHeaders));
  // These calls name no country: it is the one that this back end was started for.
  const clock = (seconds: number) => storeTime(seconds, server.settings.tenantCode);

  server.get('/api/v1/inventory/special-event-store-availability/:storeId', async () => {
    const today = clock(Date.now() / 1000);
    return Object.fromEntries(
      levels.map((level, days) => [
        today.add(days, 'day').format('YYYYMMDD'),
        { availability: level },
      ]),
    ) satisfies StoreAvailability;
  });

  server.post<CartCall>(
    '/api/v1/inventory/special-event-capacity/timeslots/search',
    { schema: { body: cartSchema } },
    async ({ body: { cart, dayOfPickup, availableHours } }): Promise<TimeslotSearch> => {
      const availableSlots = slotsOf(availableHours).map((timeSlot) => ({
        timeSlot,
        isOrderCapacityAvailable: capacityAt(timeSlot) > 0,
        requestedProductCount: cart.length,
        availableProductCount: cart.filter(
          ({ productId, quantity }) => stockAt(productId, timeSlot) >= quantity,
        ).length,
      }));
      const asked = clock(dayOfPickup).format('HHmm');
      const [closest] = availableSlots
        .filter(
          (slot) => slot.isOrderCapacityAvailable && slot.availableProductCount === cart.length,
        )
        .sort((a, b) => distance(a.timeSlot, asked) - distance(b.timeSlot, asked));
      return { availableSlots, closestTime: closest?.timeSlot };
    },
  );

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
      const slots = slotsOf().map((slot) => [slot, String(capacityAt(slot))]);
      return { [storeId]: { [clock(moment).format('YYYYMMDD')]: Object.fromEntries(slots) } };
    },
  );
}
