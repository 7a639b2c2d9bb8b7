/*
 * Runs the mileage routes through a complete server with real tokens, but without a network port.
 * The first test follows a new account and who may read it; the second follows a Ponta certificate
 * from its issue to points on a basket. Both share one server and its memory, so what one test
 * leaves behind is there for the other.
 */
import type { FastifyInstance, InjectOptions } from 'fastify';

import { wishFor } from '../baskets/testing';
import { addMember, findByEmail, type Member, newMembers } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { tenantRecord } from '../shared/tenants';
import { base } from './callers';
import { issueCertificate } from './pointServices';

let server: FastifyInstance;
let sample: Member;
beforeAll(async () => {
  server = await buildServer();
  sample = findByEmail(server.memory.of(newMembers), 'jp', 'jp@example.com')!;
});
afterAll(() => server.close());

/**
 * Binds a member and gives a function that sends one request with a fresh token. Without a member
 * the caller is a guest. The status is spread last, so it replaces a field of that name in the
 * reply's body.
 */
const as =
  (member?: Member) => async (method: InjectOptions['method'], url: string, payload?: object) => {
    const customerId = member?.id ?? 'guest';
    const session = { id: 's', customerId, clientId: 'vyn-mobile', issuer: 'test', member };
    const headers = {
      authorization: `Bearer ${(await issueTokens(server, session)).access_token}`,
      'x-tenant-id': tenantRecord('jp').tenantId,
      'x-correlation-request-id': 'r',
      'x-correlation-session-id': 's',
      'app-source': 'mobile',
    };
    const reply = await server.inject({ method, url, payload, headers });
    return { ...reply.json(), status: reply.statusCode };
  };

test('a newcomer gets one account, which nobody else reads', async () => {
  const call = as(addMember(server.memory.of(newMembers), { ...sample, email: 'new@example.com' }));
  expect(await call('GET', `${base}/user`)).toMatchObject({ status: 404, success: false });
  await call('POST', `${base}/user`, {});
  // The uuid is read before the second POST, so the address built from it works only if the first
  // account is still the member's.
  const { MilesUUID } = await call('GET', `${base}/user`);
  await call('POST', `${base}/user`, {});
  const url = `${base}/user/miles/${MilesUUID}`;
  // No entries add up to 0 miles, which already reaches the first stage.
  expect((await call('GET', url)).pickedData.stage.code).toBe('regular');
  expect((await as(sample)('GET', url)).status).toBe(403);
  // ownAccount would answer 404 to a guest, who has no account, so this 403 comes from the
  // handlers that run before it.
  expect((await as()('GET', url)).status).toBe(403);
});

test('a certificate holds once and for its site; its points pay, and exclude Rakuten', async () => {
  const call = as(sample);
  const webAuthCertificate = issueCertificate(server, 'site');
  const redeem = (siteIdentifier: string) =>
    call('POST', `${base}/user/ponta/memberid`, { webAuthCertificate, siteIdentifier });
  // The wrong site must not use up the certificate, or the next call would fail. The third call
  // fails because the second one used it.
  expect((await redeem('other')).status).toBe(400);
  const { MemberId } = await redeem('site');
  expect((await redeem('site')).status).toBe(400);
  // Needed for the payment too: without a linked Ponta number the balance is 0 and no points could
  // be applied.
  await call('POST', `${base}/user/link/ponta`, { account_id: MemberId });
  expect((await call('POST', `${base}/user/link/rakuten`, { account_id: '1' })).success).toBe(
    false,
  );

  const baskets = '/ordering/jp/v1/baskets';
  const { id } = await call('POST', baskets, wishFor('JP101'));
  const burger = { Id: 'classic-burger', quantity: 1, modGrps: [] };
  const { total } = await call('POST', `${baskets}/${id}/line-items`, [burger]);
  const apply = (points: number) =>
    call('POST', `${baskets}/${id}/points/apply-points`, { points });
  // One point above the price is too many whatever the balance is, since the lower of the two is
  // the limit.
  expect((await apply(total + 1)).status).toBe(422);
  expect((await apply(100)).total).toBe(total - 100);
  expect((await call('DELETE', `${baskets}/${id}/points/remove-points`)).total).toBe(total);
});
