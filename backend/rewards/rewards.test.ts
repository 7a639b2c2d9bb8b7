/*
 * Checks the rewards routes together with baskets, through a real server with the South African
 * sample members. Requests carry a freshly issued token, so the caller and the customer id in the
 * body can be made to differ. Memory is cleared before each test, which brings back the sample
 * grants, and the voucher V-FRESH serves as the common example.
 */
import type { FastifyInstance } from 'fastify';

import type { Basket } from '@/records/basket';

import { wishFor } from '../baskets/testing';
import { findByEmail, type Member, newMembers } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { tenantRecord } from '../shared/tenants';
import { countOrder, programmeOf } from './programme';

let server: FastifyInstance;
let thandi: Member;
let sam: Member;
beforeAll(async () => {
  server = await buildServer({ tenantCode: 'za' });
});
beforeEach(() => {
  // Members are looked up again after clearing, so that the tests do not hold on to those of the
  // emptied memory.
  server.memory.clear();
  [thandi, sam] = ['za@example.com', 'za2@example.com'].map((email) =>
    findByEmail(server.memory.of(newMembers), 'za', email)!,
  );
});
afterAll(() => server.close());

/**
 * A payload makes it a POST. Paths without a leading slash are taken under the ordering service of
 * South Africa.
 */
async function call(member: Member, path: string, payload?: object) {
  const session = { id: 's', customerId: member.id, clientId: 'vyn-mobile', issuer: 't', member };
  return server.inject({
    method: payload ? 'POST' : 'GET',
    url: path.startsWith('/') ? path : `/ordering/za/v1/${path}`,
    payload,
    headers: {
      authorization: `Bearer ${(await issueTokens(server, session)).access_token}`,
      'x-tenant-id': tenantRecord('za').tenantId,
      'x-correlation-request-id': 'r',
      'x-correlation-session-id': 's',
    },
  });
}

/**
 * The customerId can be set apart from the member, to act in another's name.
 */
const donate = async (member: Member, couponCode: string, customerId = member.id) =>
  (await call(member, 'promotions/donate-coupon', { couponCode, customerId })).statusCode;

async function transfer(sender: Member, receiverCustomerId: string) {
  const body = { couponCode: 'V-FRESH', senderCustomerId: sender.id, receiverCustomerId };
  return (await call(sender, 'promotions/transfer-coupon', body)).statusCode;
}

/** A basket of fries with the voucher for them. */
async function basketOf(member: Member) {
  // The voucher is tried for whichever member is given. The result is a function, so a test can
  // read the same basket again after something has changed.
  const { id } = (await call(member, 'baskets', wishFor('ZA101'))).json<Basket>();
  await call(member, `baskets/${id}/line-items`, [{ Id: 'fries', quantity: 1, modGrps: [] }]);
  await call(member, `baskets/${id}/coupons`, { couponCode: 'V-FRESH' });
  return async () => (await call(member, `baskets/${id}`)).json<Basket>();
}

// The first two rows are one number, with its country code and with a leading zero.
test.each([
  ['+27 82 123 4599', 200],
  ['082-123-4599', 200],
  ['', 404],
])('the number "%s" is looked up with %d', async (phoneNumber, status) => {
  const reply = await call(thandi, '/identity/za/api-nxt/customer-info', {
    email: '',
    phoneNumber,
  });
  expect(reply.statusCode).toBe(status);
});

test('only its owner donates a voucher, and only once', async () => {
  // Sam first names himself but does not hold the code, then names its owner but carries his own
  // token.
  expect(await donate(sam, 'V-FRESH')).toBe(403);
  expect(await donate(sam, 'V-FRESH', thandi.id)).toBe(403);
  expect(await donate(thandi, 'V-ENDED')).toBe(409);
  expect(await donate(thandi, 'V-FRESH')).toBe(200);
  expect(await donate(thandi, 'V-FRESH')).toBe(409);
  // Donating marks the voucher used, so it can no longer be sent either.
  expect(await transfer(thandi, sam.id)).toBe(409);
});

test('a voucher that is sent lowers the total of its new owner alone', async () => {
  // This basket is made before the transfer, to show that it follows what becomes of the voucher.
  const hers = await basketOf(thandi);
  expect((await hers()).discountLines).toMatchObject([{ status: { name: 'Applied' } }]);
  expect((await (await basketOf(sam))()).discountLines).toEqual([]);

  // Sending to oneself or to an unknown customer must leave the voucher alone; the transfer after
  // it still succeeds.
  expect([await transfer(thandi, thandi.id), await transfer(thandi, 'nobody')]).toEqual([422, 422]);
  expect(await transfer(thandi, sam.id)).toBe(200);
  const after = await hers();
  // The line stays in the old basket but takes nothing off.
  expect(after.discountLines).toMatchObject([{ status: { name: 'Invalidated' }, amount: 0 }]);
  // Both baskets hold the same fries, so the difference in total comes from the voucher.
  expect((await (await basketOf(sam))()).total).toBeLessThan(after.total);
});

test('a paid order spends its voucher and completes a mission', async () => {
  const { discountLines } = await (await basketOf(thandi))();
  countOrder(server, { customer: { id: thandi.id }, discountLines });
  // Her sample period starts with one mission done.
  expect(programmeOf(server, thandi.id)?.completed).toBe(2);
  expect(await donate(thandi, 'V-FRESH')).toBe(409);
});
