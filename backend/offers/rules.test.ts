/*
 * Tests the offers from outside, by sending requests into a server that runs in the same process.
 * callerIn makes signed-in requests for a tenant and a customer, and basketIn uses it to open a
 * basket and to add, apply and list within it. Where a test needs a past that requests would be
 * slow to produce, it writes to the ledger directly.
 */
import type { FastifyInstance, InjectOptions } from 'fastify';

import type { Basket } from '@/records/basket';
import type { OSCouponDataModel } from '@/records/coupon';
import type { OfflineCoupon } from '@/records/offlineCoupon';

import { wishFor } from '../baskets/testing';
import { newMembers } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { tenantCodes, tenantRecord, type TenantCode } from '../shared/tenants';
import { accountOf, countUses } from './ledger';

/**
 * Shared by the tests of this file: uses that one of them counts are still in memory for the next.
 */
let server: FastifyInstance;
beforeAll(async () => {
  server = await buildServer();
});
afterAll(() => server.close());

/**
 * The assertion at the end relies on the sample data holding a member for the tenant asked for.
 */
const memberOf = (code: TenantCode) =>
  [...server.memory.of(newMembers).values()].find(({ tenantCode }) => tenantCode === code)!.id;

const callerIn =
  (code: TenantCode, customerId: string) =>
  async <Body>(method: InjectOptions['method'], path: string, payload?: object) => {
    // Undefined for 'guest', which makes the session one without a member.
    const member = server.memory.of(newMembers).get(customerId);
    const session = { id: 's', customerId, clientId: 'vyn-mobile', issuer: 'test', member };
    // A path with a leading slash is taken as it stands. Others go under the tenant's ordering
    // service, so `baskets` for ca becomes `/ordering/ca/v1/baskets`.
    const reply = await server.inject({
      method,
      url: path.startsWith('/') ? path : `/ordering/${code}/v1/${path}`,
      payload,
      headers: {
        authorization: `Bearer ${(await issueTokens(server, session)).access_token}`,
        'x-tenant-id': tenantRecord(code).tenantId,
        'x-correlation-request-id': 'r',
        'x-correlation-session-id': 's',
      },
    });
    // The status isn't checked here, so a refusal comes back as a body too and tests can read its
    // `errorCode`.
    return reply.json<Body>();
  };

async function basketIn(code: TenantCode, customerId = 'guest') {
  const call = callerIn(code, customerId);
  const { id } = await call<Basket>('POST', 'baskets', wishFor(`${code.toUpperCase()}102`));
  return {
    add: (Id: string, quantity: number) =>
      call<Basket>('POST', `baskets/${id}/line-items`, [
        { Id, quantity, modGrps: [], isProductPromo: true },
      ]),
    apply: (couponCode: string) =>
      call<Basket & { errorCode?: string }>('POST', `baskets/${id}/coupons`, { couponCode }),
    // Asks anew on each call, and gives undefined when the coupon isn't in the list.
    listed: async (wanted: string) =>
      (await call<OSCouponDataModel[]>('GET', `baskets/${id}/applicable-coupons`)).find(
        ({ code }) => code === wanted,
      ),
  };
}

test.each(tenantCodes)(
  '%s: a dish costs its deal’s price, also in a dearer store',
  async (code) => {
    const { add, apply, listed } = await basketIn(code);
    // Read before the deal is applied, so the listed price is compared with what the basket then
    // charges.
    const promoPrice =
      (await listed('BURGER-HOUR'))?.itemDetails?.[0].availability?.[0].promoPrice ?? 0;
    // The dish alone brings no discount; that has to come from applying the coupon.
    expect((await add('classic-burger', 2)).discountTotal).toBe(0);
    const { subtotal, discountTotal = 0 } = await apply('BURGER-HOUR');
    expect(subtotal - discountTotal).toBe(2 * promoPrice);
  },
);

test('a deal may come with its line; hidden ones and conflicts show only while held', async () => {
  const { add, apply, listed } = await basketIn('ca');
  // No coupon was applied here: adding the salad brought its deal along.
  expect((await add('green-salad', 1)).discountLines?.[0].couponCode).toBe('GREEN-DAY');
  // STAFF-TABLE isn't held yet, so it is not listed and FREE-DELIVERY names no conflict. Both
  // change after the next call.
  expect([await listed('STAFF-TABLE'), (await listed('FREE-DELIVERY'))?.doesNotGoWith]).toEqual([
    undefined,
    undefined,
  ]);
  await apply('STAFF-TABLE');
  expect((await listed('STAFF-TABLE'))?.isApplied).toBe(true);
  expect((await listed('FREE-DELIVERY'))?.doesNotGoWith).toEqual({ couponCode: ['STAFF-TABLE'] });
});

test('a spent reward leaves the list and is refused', async () => {
  const { add, apply, listed } = await basketIn('au', memberOf('au'));
  expect((await add('fries', 1)).customer?.couponCodes).toContain('THANK-YOU');
  // Stands in for placing an order with the reward.
  countUses(server, memberOf('au'), ['THANK-YOU']);
  expect(await listed('THANK-YOU')).toBeUndefined();
  expect((await apply('THANK-YOU')).errorCode).toBe('BSCE0003');
});

test('a limited counter coupon works once, until the full hour, and only for members', async () => {
  const base = '/api/v1/jp-loyalty/coupons';
  const call = callerIn('jp', memberOf('jp'));
  const usage = async (method: 'POST' | 'DELETE') =>
    (await call<{ success: boolean }>(method, `${base}/usage`, { couponCode: '4102' })).success;
  const listed = async () =>
    (await call<{ coupons: OfflineCoupon[] }>('GET', base)).coupons.find(
      ({ couponCode }) => couponCode === '4102',
    );

  // The calls run one after another, since each await ends before the next element is evaluated.
  // The second use therefore meets the first, and the use can't be taken back.
  expect([await usage('POST'), await usage('POST'), await usage('DELETE')]).toEqual([
    true,
    false,
    false,
  ]);
  expect((await listed())?.timestamp).toMatch(/\d\d:\d\d:\d\d$/);
  // An hour back is in the previous clock hour whatever the minute is now, so the full hour has
  // surely passed.
  accountOf(server, memberOf('jp')).usedAt.set('4102', Date.now() - 3_600_000);
  expect(await listed()).toBeUndefined();
  expect(
    await callerIn('jp', 'guest')('POST', `${base}/usage`, { couponCode: '4101' }),
  ).toMatchObject({ errorCode: 'MEMBERS_ONLY' });
});
