/*
 * Drives the basket API of a server with injected requests and checks that totals, refusals and
 * changes of lines hold together. `filled` opens a basket with two burgers at a country's store
 * 101, and its `change` sends further requests to that basket; a reply comes back as the basket
 * with its HTTP status beside it. The tests share one server but open baskets of their own. Within
 * a test the steps build on each other, so their order matters.
 */
import type { FastifyInstance, InjectOptions } from 'fastify';

import { billRows } from '@/features/basket/rules/bill';
import type { Basket } from '@/records/basket';

import { storeTime } from '../availability/clock';
import { newMembers } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { factsFrom } from '../orders/fromBasket';
import { buildServer } from '../server';
import { tenantCodes, tenantRecord, type TenantCode } from '../shared/tenants';
import { findShop, type Shop } from '../stores/stores';
import { wishFor } from './testing';

let server: FastifyInstance;
beforeAll(async () => {
  server = await buildServer();
});
afterAll(() => server.close());

const now = { isForNow: true, futureDateTime: 0 };
const burger = { Id: 'classic-burger', quantity: 2, modGrps: [] };

/**
 * Makes calls as one customer in one country, with a new token for each call. An id that isn't
 * among the members goes out with `member` undefined.
 */
function callerIn(code: TenantCode, customerId = 'guest') {
  return async (method: InjectOptions['method'], path: string, payload?: object) => {
    const member = server.memory.of(newMembers).get(customerId);
    const session = { id: 's', customerId, clientId: 'vyn-mobile', issuer: 'test', member };
    const reply = await server.inject({
      method,
      url: `/ordering/${code}/v1/baskets${path}`,
      payload,
      headers: {
        authorization: `Bearer ${(await issueTokens(server, session)).access_token}`,
        'x-tenant-id': tenantRecord(code).tenantId,
        'x-correlation-request-id': 'r',
        'x-correlation-session-id': 's',
      },
    });
    return { status: reply.statusCode, ...reply.json<Basket>() };
  };
}

/**
 * A delivery starts with an empty address, which is enough to open the basket but not to pass
 * `validate`. That call takes the id in its body, so it can't go through `change`.
 */
async function filled(code: TenantCode, service = 'pickup', customerId?: string) {
  const call = callerIn(code, customerId);
  const storeId = `${code.toUpperCase()}101`;
  const deliveryAddress = service === 'delivery' ? {} : null;
  const { id } = await call('POST', '', wishFor(storeId, { service, deliveryAddress }));
  const basket = await call('POST', `/${id}/line-items`, [burger]);
  const change: typeof call = (method, path, payload) => call(method, `/${id}${path}`, payload);
  return { basket, change, validate: () => call('POST', '/validated', { id }) };
}

test.each(tenantCodes)('%s: lines add up to the subtotal, rows to the total', async (code) => {
  const { change } = await filled(code, 'delivery');
  const basket = await change('POST', '/coupons', { couponCode: 'burger-hour' });
  const { subtotal, taxTotal, discountTotal = 0, additionalChargeTotal = 0 } = basket;
  const lines = basket.foodLines.map(({ item, quantity }) => (item.unitPrice ?? 0) * quantity);
  expect(subtotal).toBe(lines.reduce((a, b) => a + b));
  // The deal's price is a round one near a third off.
  expect(discountTotal / subtotal).toBeCloseTo(0.33, 1);
  // Only India and Canada put tax on top of the subtotal. Japan's baskets have tax lines too, yet
  // their `taxTotal` must not rise above zero.
  expect(taxTotal > 0).toBe(code === 'in' || code === 'ca');
  expect(basket.total).toBe(subtotal + taxTotal + additionalChargeTotal - discountTotal);
});

/**
 * Runs while the cases are being listed, before `beforeAll` has built the server, so it may only
 * ask the store list. A store that isn't found gives its country no cases.
 */
const servicesIn = (code: TenantCode) =>
  ['pickup', 'delivery', 'dine-in'].filter((service) =>
    findShop(`${code.toUpperCase()}101`)?.services.some((one) => one === service),
  );

test.each(
  tenantCodes.flatMap((code) => servicesIn(code).map((service) => [code, service] as const)),
)(
  '%s, %s: the rows of a bill add up to its total, of the basket and of its order',
  async (code, service) => {
    const { change } = await filled(code, service);
    const sumOf = (bill: Parameters<typeof billRows>[0]) =>
      billRows(bill, tenantRecord(code)).reduce((sum, { adds }) => sum + adds, 0);
    // Not every country has a bag, a charity or all of the deals.
    const changes: [path: string, body: object][] = [
      ...['cola', 'add-lumen', 'carry-bag'].map((Id): [string, object] => [
        '/line-items',
        [{ Id, quantity: 1, modGrps: [] }],
      ]),
      ['/addlumen-total-updated', { donationAmount: 500 }],
      ['/coupons', { couponCode: 'BURGER-HOUR' }],
      ['/coupons', { couponCode: '6000000000000002' }],
    ];
    // The changes pile up in one basket. A refusal isn't checked here: the basket is read anew,
    // and its rows must add up either way. The path in the pair tells which step failed.
    for (const [path, body] of changes) {
      await change('POST', path, body);
      const basket = await change('GET', '');
      // `status` is the HTTP code that `callerIn` put beside the basket, and the bill must not
      // take it for its own.
      expect([path, sumOf({ ...basket, status: undefined })]).toEqual([path, basket.total]);
      const order = factsFrom(basket, findShop(basket.store.storeId) as Shop);
      const tipped = { ...order, driverTippingCharge: 250, total: order.total + 250 };
      expect(sumOf(tipped)).toBe(tipped.total);
    }
    // Refusals pass unnoticed above, so this makes sure that the last code paid something in every
    // case.
    expect((await change('GET', '')).paymentDiscountTotal).toBeGreaterThan(0);
  },
);

// Suggestions go by kind: a cookie removes both desserts, and beside I-120-1 neither fries nor a
// drink is proposed. Their order counts too.
test.each([
  [['cola'], ['fries', 'soft-serve', 'apple-pie']],
  [['I-120-1'], ['soft-serve', 'apple-pie']],
  [['I-120-1', 'cookie'], []],
])('beside a burger and %j it suggests %j: what a meal lacks', async (ids, suggested) => {
  const { change } = await filled('au');
  const { recommendedItems } = await change(
    'POST',
    '/line-items',
    ids.map((Id) => ({ Id, quantity: 1 })),
  );
  expect(recommendedItems?.map(({ id }) => id)).toEqual(suggested);
});

test('Japan taxes a meal at a table at the standard rate', async () => {
  const rateOf = async (service: string) => (await filled('jp', service)).basket.taxLines;
  expect(await rateOf('pickup')).toMatchObject([{ typeOfTax: 'ReducedTax', taxPercentage: 8 }]);
  expect(await rateOf('dine-in')).toMatchObject([{ typeOfTax: 'StandardTax', taxPercentage: 10 }]);
});

test('each utensil can be declined, and taken after all', async () => {
  const { basket, change } = await filled('jp');
  const utensils = basket.foodLines.slice(1);
  expect(utensils.map(({ item }) => item.name)).toEqual(['Forks', 'Ketchup', 'Napkins']);
  for (const { id, item } of utensils) {
    // The quantity is a switch here, not a count: 1 declines and 2 takes. Both calls use the same
    // line id, which must outlive the change of name.
    const namesAfter = async (quantity: number) =>
      (await change('PUT', `/line-items/${id}/quantity-updated`, { quantity })).foodLines.map(
        (line) => line.item.name,
      );
    expect(await namesAfter(1)).toContainEqual(expect.stringMatching(`No ${item.name}`));
    expect(await namesAfter(2)).toContain(item.name);
  }
});

test('equal lines merge, and an add is all or none', async () => {
  const { change } = await filled('au');
  await change('POST', '/line-items', [{ ...burger, quantity: 1 }]);
  // The first of the two lines is valid. Had it been kept, the basket would show 5 burgers instead
  // of 2 + 1 = 3.
  const refused = await change('POST', '/line-items', [burger, { ...burger, Id: 'nothing' }]);
  expect(refused.status).toBe(409);
  expect((await change('GET', '')).foodLines).toMatchObject([{ quantity: 3 }]);
});

test('an add-on goes with its parent', async () => {
  const { basket, change } = await filled('au');
  // `parentId` is the parent's product id, while the deletion below goes by its line id.
  await change('POST', '/line-items', [
    { Id: 'fries', quantity: 1, modGrps: [], parentId: burger.Id },
  ]);
  expect(await change('DELETE', `/line-items/${basket.foodLines[0].id}`)).toMatchObject({
    foodLines: [],
    removedAddOnItems: [{ itemId: 'fries' }],
  });
});

test('a coupon turns with the order type; a closed store leaves the basket where it is', async () => {
  const { change, validate } = await filled('au');
  const statusIn = ({ discountLines }: Basket) => discountLines?.[0].status?.name;
  const move = (storeID: string, service: string) =>
    change('PUT', '/store-disposition-updated', {
      ...{ storeID, service, deliveryAddress: {}, requestedDateTime: now },
    });
  expect(statusIn(await change('POST', '/coupons', { couponCode: 'PICKUP20' }))).toBe('Applied');
  expect((await validate()).validationResult?.overAll.status).toBe(true);
  // The coupon isn't dropped: it stays in the basket as a line with another status.
  expect(statusIn(await move('AU108', 'delivery'))).toBe('Invalidated');
  expect((await validate()).validationResult?.overAll.message).toMatch(/delivery address/);
  // The refusal still carries the basket, with the store of the step before.
  expect(await move('AU106', 'pickup')).toMatchObject({
    errorCode: 'BSDE006',
    store: { storeId: 'AU108' },
  });
});

test.each([
  ['AU110', 'later'],
  ['AU111', 'now'],
])('%s takes orders only for %s', async (storeId, only) => {
  // Noon tomorrow on the stores' clock, in epoch seconds, so the hour asked for doesn't depend on
  // when or where the tests run.
  const lunch = storeTime(Date.now() / 1000, 'au')
    .add(1, 'day')
    .hour(12)
    .minute(0)
    .unix();
  const order = (requestedDateTime: object) =>
    callerIn('au')('POST', '', wishFor(storeId, { requestedDateTime }));
  const { status, errorCode } = await order(
    only === 'now' ? { isForNow: false, futureDateTime: lunch } : now,
  );
  expect([status, errorCode]).toEqual([409, 'BSDE0013']);
  const taken = await order(only === 'now' ? now : { isForNow: false, futureDateTime: lunch });
  expect(taken.status).toBe(200);
});

test('a gift card leaves no room for a voucher, never pays the fee, and comes off when a line changes', async () => {
  const { basket, change } = await filled('za', 'delivery');
  const paid = await change('POST', '/coupons', { couponCode: '6000000000000001' });
  // The card covers everything but the delivery fee, which is all that remains of the total.
  expect(paid.total).toBe(basket.additionalChargeTotal);
  const voucher = await change('POST', '/coupons', { couponCode: '7000000000000001' });
  expect(voucher).toMatchObject({ errorCode: 'BSCE0005' });
  const line = `/line-items/${basket.foodLines[0].id}/quantity-updated`;
  expect((await change('PUT', line, { quantity: 3 })).paymentDiscountLines).toEqual([]);
});

// Different kinds of code share an error: `last-week` and a sixteen-digit code both give BSCE0002.
// The status is 422, unlike the 409 for a refused line or order time.
test.each([
  ['nonsense', 'BSCE0001'],
  ['last-week', 'BSCE0002'],
  ['6000000000000004', 'BSCE0002'],
  ['6000000000000003', 'BSCE0003'],
])('the code %s is refused with %s', async (couponCode, errorCode) => {
  const { change } = await filled('za');
  expect(await change('POST', '/coupons', { couponCode })).toMatchObject({
    status: 422,
    errorCode,
  });
});

test("a member's basket is closed to others", async () => {
  // Should no member be found, the id falls back to `guest`, the very caller who is to be kept
  // out, and the test fails.
  const member = [...server.memory.of(newMembers).values()].find((one) => one.tenantCode === 'au');
  const { basket } = await filled('au', 'pickup', member?.id);
  expect((await callerIn('au')('GET', `/${basket.id}`)).status).toBe(403);
});
