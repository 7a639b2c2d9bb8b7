/*
 * Plays customers against a freshly built server and checks the life of an order, from basket
 * through validation, payment and hand-over to check-in, delivery and favourites. `customer`
 * issues a token and returns helpers bound to it, so one test can set several people against each
 * other. What a customer cannot do by request is done through the `/__control` routes or by
 * calling `markPaid` and `markDeclined` directly, on the same server that the helpers talk to. The
 * usual order is customer, basket, order, then validation or payment.
 */
import type { FastifyInstance } from 'fastify';

import type { Order } from '@/records/order';

import { wishFor } from '../baskets/testing';
import { findByEmail, newMembers, sampleEmail } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { type TenantCode, tenantRecord } from '../shared/tenants';
import { findShop } from '../stores/stores';
import { markDeclined, markPaid } from './payment';

let server: FastifyInstance;
// The helpers read `server` when they are called, so a test may put another one in its place, but
// it has to do so before it makes its customers, whose tokens and baskets are made with the server
// of that moment.
beforeEach(async () => {
  server = await buildServer();
});

/**
 * Gives back the parsed body alone. A control request that fails shows up only through fields that
 * are missing or differ from what the test expects.
 */
const control = async (path: string, payload: object) =>
  (await server.inject({ method: 'POST', url: `/__control/${path}`, payload })).json();

/**
 * Without a `guestId` the caller is the tenant's sample member; with one, the caller is a guest
 * under that very id and no member is looked up. `customer('au', 'G1')` thus sends `x-user-id: G1`
 * and `x-is-registered-user: false`. The token is issued directly, without a sign-in request.
 */
async function customer(tenantCode: TenantCode, guestId?: string) {
  const members = server.memory.of(newMembers);
  const member = guestId ? undefined : findByEmail(members, tenantCode, sampleEmail(tenantCode));
  const id = member?.id ?? guestId ?? '';
  const session = { id: 's', customerId: id, clientId: 'vyn-mobile', issuer: 'test', member };
  const token = (await issueTokens(server, session)).access_token;
  const headers = {
    authorization: `Bearer ${token}`,
    'x-tenant-id': tenantRecord(tenantCode).tenantId,
    'x-user-id': id,
    'x-is-registered-user': String(Boolean(member)),
    'x-correlation-request-id': 'r',
    'x-correlation-session-id': 's',
    'app-source': 'mobile',
  };
  const call = async (
    method: 'GET' | 'POST' | 'PUT' | 'DELETE',
    path: string,
    payload?: object,
    more?: Record<string, string>,
  ) => {
    const url = `/ordering/${tenantCode}/v1/${path}`;
    // `more` is spread last, so a test can add a header, such as `x-former-token`, or replace one
    // of the caller's own.
    const reply = await server.inject({ method, url, headers: { ...headers, ...more }, payload });
    // The status code stands beside the fields of the body. An empty body adds nothing, and an
    // array is spread into the keys 0, 1 and so on, which is why the lookup test asks for `0 in
    // found`.
    return { code: reply.statusCode, ...(reply.body && reply.json()) };
  };

  // Fills a basket with four burgers at the tenant's store 101, `AU101` for 'au', and returns its
  // id. A delivery gets an address at the store's own location; a pickup sends null.
  async function fillBasket(service = 'pickup') {
    const storeId = `${tenantCode.toUpperCase()}101`;
    const { addresses, location } = findShop(storeId)!.record;
    const address = { ...addresses?.[0].address, addressLines: ['', '1 Elm St'], location };
    const deliveryAddress = service === 'delivery' ? address : null;
    const basket = await call('POST', 'baskets', wishFor(storeId, { service, deliveryAddress }));
    await call('POST', `baskets/${basket.id}/line-items`, [
      { Id: 'classic-burger', quantity: 4, modGrps: [] },
    ]);
    return basket.id as string;
  }
  const create = async (basketId: string) => call('POST', 'orders', { basketId });
  // The amount defaults to the total of the order passed in, which may be older than the server's.
  // After a tip has been added, the caller has to give the amount.
  const validate = (order: Order, type: string, amount = order.total, more = {}) =>
    call('POST', 'orders/order-validated', {
      id: order.id,
      customer: { id },
      tenders: [{ type, amount }],
      ...more,
    });
  return { id, token, call, fillBasket, create, validate };
}

test('a basket has one live order: the same until the till refuses it', async () => {
  const { fillBasket, create, validate } = await customer('au');
  const basketId = await fillBasket();
  const { order, basketValidationResult } = await create(basketId);
  expect(basketValidationResult.overAll.status).toBe('Valid');
  expect(order).toMatchObject({ status: 'staged', store: { paymentGateway: 'braintree' } });

  // A declined payment neither speaks for the order nor gives it up, so asking again for an order
  // finds the same one and refreshes it.
  markDeclined(server, order.id);
  expect((await create(basketId)).order.id).toBe(order.id);
  // A card is paid later through its gateway, so validation leaves the order staged; only cash or
  // a total of zero is settled on the spot.
  expect((await validate(order, 'credit-card')).order.status).toBe('staged');

  // Once paid, the order is returned untouched by a second create, while a second validation is
  // refused.
  markPaid(server, order.id, { paymentType: 'credit-card' });
  expect((await create(basketId)).order).toMatchObject({ id: order.id, status: 'accepted' });
  expect((await validate(order, 'credit-card')).code).toBe(409);

  // The refusal makes the order count as given up, so the create route passes over it and makes
  // another from the same basket.
  await control(`orders/${order.id}`, { action: 'till-refused' });
  expect((await create(basketId)).order.id).not.toBe(order.id);
});

test('in other manners a new order ends the one before, and a paid one stays unseen for a moment', async () => {
  server = await buildServer({ otherManners: ['newOrders', 'lateReads'] });
  const { call, fillBasket, create } = await customer('au');
  const basketId = await fillBasket();
  const [first, second] = [(await create(basketId)).order, (await create(basketId)).order];
  expect(second.id).not.toBe(first.id);
  // The second create has cancelled the first order, and `reopen` refuses a cancelled order before
  // anything is spent.
  expect(() => markPaid(server, first.id, { paymentType: 'credit-card' })).toThrow('cancelled');

  markPaid(server, second.id, { paymentType: 'credit-card' });
  const read = async () => (await call('GET', `orders/${second.id}`)).status;
  expect(await read()).toBe('staged');
  // The spy still calls the real clock while its argument is worked out, so time is frozen at 2.5
  // seconds from now. That is long enough for the late read to show the payment.
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2500);
  expect(await read()).toBe('accepted');
  later.mockRestore();
  // A paid order is returned before the 'newOrders' manner is looked at, so it is not cancelled
  // and replaced.
  expect((await create(basketId)).order.id).toBe(second.id);
});

test('a new tip replaces the old, and the amount must be the total', async () => {
  const { fillBasket, create, validate } = await customer('ca');
  const basketId = await fillBasket('delivery');
  const { order } = await create(basketId);
  // `order` is the reply from before any tip, so both totals are measured from the same base. Had
  // tips added up, the second try would come to 800 above it, not 500.
  const tip = (driverTippingCharge: number, amount = order.total + driverTippingCharge) =>
    validate(order, 'credit-card', amount, { driverTippingCharge });

  expect((await tip(300)).order.total).toBe(order.total + 300);
  expect((await tip(500)).order.total).toBe(order.total + 500);
  expect((await tip(500, order.total)).errorCode).toBe('WRONG_AMOUNT');
  // A request that leaves the tip out keeps it.
  expect((await validate(order, 'paypal', order.total + 500)).errorCode).toBe('UNKNOWN_TENDER');
  // Creating again prices the basket afresh with the choices of that request, and as it names no
  // tip, the earlier 500 is gone.
  expect((await create(basketId)).order.total).toBe(order.total);
});

test('cash goes on from the validation, once, and only for the basket’s customer', async () => {
  const guest = await customer('za', 'G1');
  const other = await customer('za', 'G2');
  const basketId = await guest.fillBasket();
  const { order } = await guest.create(basketId);

  // The basket's owner is checked when it is priced, so both create and validate turn the other
  // guest away, even though that guest knows the ids.
  expect((await other.create(basketId)).code).toBe(403);
  expect((await other.validate(order, 'pay-by-cash')).code).toBe(403);
  expect((await other.call('GET', `orders/${order.id}`)).code).toBe(403);
  expect((await guest.validate(order, 'pay-by-cash')).order.status).toBe('accepted');
  expect((await guest.validate(order, 'pay-by-cash')).code).toBe(409);
});

test('a guest’s order goes only to who holds that guest’s token', async () => {
  const guest = await customer('au', 'G1');
  const { order } = await guest.create(await guest.fillBasket());
  // Tries to put the order under the given customer's id and returns the status code. The former
  // token, if there is one, travels as a header beside the caller's own.
  const take = async ({ id, call }: typeof guest, formerToken?: string) => {
    const token = formerToken ? { 'x-former-token': formerToken } : undefined;
    return (await call('PUT', `orders/${order.id}/customerid-updated`, { id }, token)).code;
  };
  const [next, stranger, member] = [
    await customer('au', 'G2'),
    await customer('au', 'G3'),
    await customer('au'),
  ];
  expect(await take(stranger)).toBe(403);
  // A caller's own token proves nothing about the guest who holds the order.
  expect(await take(stranger, stranger.token)).toBe(403);
  expect(await take(next, guest.token)).toBe(200);
  // The order has moved on to G2, so the token of G1 no longer opens it.
  expect(await take(stranger, guest.token)).toBe(403);
  expect(await take(member, next.token)).toBe(200);
  expect(await take(next, next.token)).toBe(403);

  // The record names the basket, which anybody could then ask for.
  markPaid(server, order.id, { paymentType: 'credit-card' });
  await stranger.call('PUT', `baskets/${order.basketId}/customer-updated/${stranger.id}`, {});
  // Holding the basket makes someone an owner only while the order is unpaid, so taking the basket
  // over after payment gives no access.
  expect((await stranger.call('GET', `orders/${order.id}`)).code).toBe(403);
});

test('a dish that sells out before the validation stops the order', async () => {
  const { fillBasket, create, validate } = await customer('za');
  const { order } = await create(await fillBasket());
  await control('switches/sold-out-dish', { on: true });
  // The objection is an ordinary reply with code 200 and an empty status. It is returned before
  // the cash step, so the order stays staged.
  expect(await validate(order, 'pay-by-cash')).toMatchObject({
    code: 200,
    order: { status: 'staged' },
    basketValidationResult: { overAll: { status: '' } },
  });
});

test('a pickup is checked in once, and cannot be cancelled afterwards', async () => {
  const { call } = await customer('au');
  const { id } = await control('orders', { tenantCode: 'au', step: 'placed' });
  const checkIn = () => call('PUT', `orders/${id}/checkin-requested`, { carNumber: null });
  const cancel = { reason: 'default', channel: 'app', isRefundable: false };

  expect((await checkIn()).order.status).toBe('checkedIn');
  expect((await checkIn()).code).toBe(409);
  expect((await call('PUT', `orders/${id}/cancel-requested`, cancel)).code).toBe(409);
  expect((await control(`orders/${id}`, { action: 'next' })).status).toBe('CheckedIn-Closed');
});

test('whoever has looked a pickup up may check it in, and nobody else', async () => {
  const [finder, caller, stranger] = await Promise.all(
    ['G1', 'G2', 'G3'].map((id) => customer('au', id)),
  );
  // No `customerId` is given, so the order is the sample member's and none of the three guests
  // owns it.
  const found = await control('orders', { tenantCode: 'au', step: 'placed' });
  const { email, phoneNumber } = found.customer;
  const facts = { email, phoneNumber, posOrderId: found.posOrderId };
  await finder.call('POST', 'orders/orderlookup', facts);
  await caller.call('GET', `orders/${found.id}/${phoneNumber}/order-tracking-url`);
  // The phone number is wrong, so this request must not earn the right to check in.
  await stranger.call('GET', `orders/${found.id}/0400000000/order-tracking-url`);

  const checkIn = async ({ call }: typeof finder) =>
    (await call('PUT', `orders/${found.id}/checkin-requested`, { carNumber: null })).code;
  expect(await checkIn(stranger)).toBe(403);
  expect(await checkIn(finder)).toBe(200);
  // Once checked in, it is refused for that reason alone.
  expect(await checkIn(caller)).toBe(409);
  // Having looked the order up allows the check-in but not the reading of the whole record.
  expect((await finder.call('GET', `orders/${found.id}`)).code).toBe(403);
});

test.each([
  ['in', 6, 'delivered'],
  ['au', 8, 'dasher_dropped_off'],
  ['ca', 3, 'dasher_dropped_off'],
] as const)(
  'a delivery in %s takes %i steps, in its own words',
  async (tenantCode, steps, last) => {
    const { id } = await control('orders', { tenantCode, service: 'delivery', step: 'placed' });
    const words: string[] = [];
    for (let step = 0; step < steps; step++) {
      words.push((await control(`orders/${id}`, { action: 'next' })).deliveryDetails.riderStatus);
    }
    const table = Object.values(tenantRecord(tenantCode).deliveryOrderStatus);
    // Each word has to occur in the tenant's table, which may hold more. The set in the next check
    // shows that no two steps share a word.
    expect(table.map((entry) => entry?.status)).toEqual(expect.arrayContaining(words));
    expect(new Set(words).size).toBe(steps);
    expect(words.at(-1)).toBe(last);
  },
);

test.each([
  [{}, true],
  [{ phoneNumber: '9876543210', email: 'Sam.Lee@example.com' }, true],
  [{ phoneNumber: '9876543211' }, false],
  [{ email: 'other@example.com' }, false],
  [{ posOrderId: '30002' }, false],
])('the lookup wants all three facts: %j', async (other, isFound) => {
  const { call } = await customer('ca', 'guest-1');
  // The cases overwrite single facts. The number matches with or without its leading 1 and the
  // email in either case, while one wrong digit finds nothing.
  const facts = { email: 'sam.lee@example.com', phoneNumber: '19876543210', posOrderId: '30001' };
  const found = await call('POST', 'orders/orderlookup', { ...facts, ...other });
  // A search without a match is no error: it answers 200 with an empty list.
  expect([found.code, 0 in found]).toEqual([200, isFound]);
});

test('only an order of their own becomes a favourite, under a name not in use', async () => {
  const { id, call } = await customer('au');
  const [first, second, foreign] = await Promise.all(
    [id, id, 'guest-1'].map((customerId) => control('orders', { tenantCode: 'au', customerId })),
  );
  const path = `customers/${id}/favourite-orders`;
  const save = async (order: Order, name: string) =>
    (await call('POST', path, { orderId: order.id, name })).code;
  expect(await save(first, 'Picnic')).toBe(200);
  // Names are compared without regard to case, so 'PICNIC' clashes with 'Picnic' until the first
  // favourite is deleted.
  expect(await save(second, 'PICNIC')).toBe(409);
  expect(await save(foreign, 'Stolen')).toBe(404);
  expect((await call('DELETE', `${path}/${first.id}`)).code).toBe(200);
  expect(await save(second, 'PICNIC')).toBe(200);
});
