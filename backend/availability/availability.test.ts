/*
 * Asks a server for the slots of a large order at a Tokyo store and checks the answer against
 * stock, capacity and the event's dates. The server's own country is `au`, so the proposed time is
 * right only if it is worked out on the store's clock.
 */
import type { TimeslotSearch } from '@/records/event';

import { switches } from '../control/switches';
import { buildServer } from '../server';

const headers = {
  'x-correlation-request-id': 'r',
  'x-correlation-session-id': 's',
  'app-source': 'mobile',
};
const DAY = 24 * 60 * 60;
/** Half past six in the evening in Tokyo, on a day of the event. */
const DINNER = Math.floor(Date.now() / 1000 / DAY + 3) * DAY + 9.5 * 60 * 60;

test('a feast for dinner is proposed at a time when the store has one', async () => {
  const server = await buildServer({ tenantCode: 'au' });
  switches['special-event'].set(server, true);
  const search = async (body: object) => {
    const url = '/api/v1/inventory/special-event-capacity/timeslots/search';
    const reply = await server.inject({ method: 'POST', url, headers, payload: body });
    return { status: reply.statusCode, body: reply.json<TimeslotSearch>() };
  };
  const order = {
    cart: [{ productId: 'sharing-platter-prod', quantity: 2 }],
    dayOfPickup: DINNER,
    storeId: 'JP101',
    availableHours: { from: '12:00', to: '20:00' },
  };
  const { body } = await search(order);
  // Nothing is left at 18:30. Half an hour to either side there are floor(0.5 * 6) = 3 platters
  // for the two wanted, and room for floor(30 / 10) = 3 orders.
  expect(body.closestTime).toMatch(/^(1800|1900)$/);
  // From 12:00 to 20:00 with both ends: 480 / 30 + 1.
  expect(body.availableSlots).toHaveLength(17);
  expect(body.availableSlots?.find(({ timeSlot }) => timeSlot === '1830')).toMatchObject({
    isOrderCapacityAvailable: false,
    availableProductCount: 0,
  });
  const afterEvent = await search({ ...order, dayOfPickup: DINNER + 10 * DAY });
  expect(afterEvent.body).toEqual({ availableSlots: [] });
  expect((await search({ ...order, storeId: '' })).status).toBe(400);
  await server.close();
});
