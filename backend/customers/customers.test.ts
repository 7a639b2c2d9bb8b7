/*
 * Exercises the customer routes on a complete server with injected requests: who may read a
 * record, what a new phone number requires, which details a refresh leaves alone, and how the
 * preferences page reaches the subscriptions. Each test builds its own server and gets a token for
 * the sample member Mia. Calls go to Mia's own routes, and a test varies the headers to act as
 * somebody else.
 */
import type { FastifyInstance } from 'fastify';

import type { CustomerReply } from '@/records/profile';

import { newMembers, sampleOneTimeCode } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { tenantRecord } from '../shared/tenants';

describe('customers', () => {
  let server: FastifyInstance;
  let mia: { id: string; headers: Record<string, string> };

  // Also works for an id without a member, such as `guest`; the session's `member` is then
  // undefined. The user id header repeats the id, because `needsOwnRecord` compares it with the
  // token and the path.
  const headersOf = async (customerId: string) => {
    const member = server.memory.of(newMembers).get(customerId);
    const session = { id: 's', customerId, clientId: 'vyn-mobile', issuer: 'test', member };
    return {
      authorization: `Bearer ${(await issueTokens(server, session)).access_token}`,
      'x-tenant-id': tenantRecord('au').tenantId,
      'x-user-id': customerId,
      'x-is-registered-user': 'true',
      'x-correlation-request-id': 'r',
      'x-correlation-session-id': 's',
      'app-source': 'mobile',
    };
  };
  const post = (call: 'signed-in' | 'basic', payload: object, headers = mia.headers) =>
    server.inject({
      method: 'POST',
      url: `/ordering/au/v1/customers/${mia.id}/${call}`,
      headers,
      payload,
    });

  beforeEach(async () => {
    server = await buildServer();
    const id = [...server.memory.of(newMembers).values()].find(
      ({ givenName }) => givenName === 'Mia',
    )!.id;
    mia = { id, headers: await headersOf(id) };
  });
  afterEach(() => server.close());

  test('a member gets the own record, and nobody else does', async () => {
    // A stored `null` day would leave the reply without its joined date. For a member this call
    // stores nothing from the body, so 1994-05-21 comes back whole.
    const reply = await post('signed-in', { firstName: 'Mia', attributes: { birthDay: null } });
    expect(reply.json<CustomerReply>()).toMatchObject({
      customer: { basic: { id: mia.id, email: 'au@example.com', dateOfBirth: '1994-05-21' } },
      isNewCustomer: false,
    });
    // The first caller differs from the path in both token and header. The second puts Mia's id in
    // the header, which shows that the token has to match as well.
    const others = [
      await headersOf('guest'),
      { ...(await headersOf('guest')), 'x-user-id': mia.id },
    ];
    for (const headers of others) {
      expect((await post('signed-in', {}, headers)).json()).toMatchObject({
        errorCode: 'NOT_YOURS',
      });
    }
    expect((await post('signed-in', { surname: 'X' })).json().message).toContain('surname');
  });

  test('a changed phone number needs the code that was sent to it', async () => {
    const change = (otp: string) =>
      post('basic', {
        phoneNumber: '0400000000',
        isMeridi: true,
        otpValidationRequired: true,
        otp,
      });
    // An empty body changes nothing, so this only reads the number that is stored now.
    const phone = async () =>
      (await post('signed-in', {})).json<CustomerReply>().customer.basic.phone;

    // An empty code together with the flag asks for a code to be sent. That succeeds with 200,
    // although the number has not changed yet.
    expect((await change('')).statusCode).toBe(200);
    expect((await change('0000')).statusCode).toBe(400);
    expect(await phone()).toBe('0412345678');
    expect((await change(sampleOneTimeCode)).statusCode).toBe(200);
    expect(await phone()).toBe('0400000000');
  });

  test('no claim of the app replaces the code, which is good for one number and once', async () => {
    const change = async (phoneNumber: string, otp: string, otpValidationRequired = true) =>
      (await post('basic', { phoneNumber, otp, otpValidationRequired })).statusCode;

    // Without the flag, the empty code is checked like any other and refused.
    expect(await change('0400000000', '', false)).toBe(400);
    // An empty code with the flag would normally get 200. A number that another member has is
    // refused before a code is sent.
    expect(await change('0412345699', '')).toBe(400);
    await change('0400000000', '');
    // The code was sent for the number ending in 00, so it does not confirm the one ending in 01.
    expect(await change('0400000001', sampleOneTimeCode)).toBe(400);
    expect(await change('0400000000', sampleOneTimeCode)).toBe(200);
    // Moves on to another number first, because an unchanged number needs no code. Going back is
    // then a real change, and the first code was deleted when it was used.
    await change('0400000002', '');
    await change('0400000002', sampleOneTimeCode);
    expect(await change('0400000000', sampleOneTimeCode)).toBe(400);
  });

  test('a refresh with older details undoes no save', async () => {
    await post('basic', { firstName: 'Amelia' });
    const reply = await post('signed-in', { firstName: 'Mia', isUpdated: true });
    expect(reply.json<CustomerReply>().customer.basic.firstName).toBe('Amelia');
  });

  test('the preferences page changes the subscriptions, which only their member reads', async () => {
    const get = (url: string, headers = mia.headers) =>
      server.inject({ url, headers: { ...headers, 'x-api-key': 'development' } });
    const subscriptions = `/api/v2/braze/subscriptions/${mia.id}`;
    // The page knows a member by the encrypted id; the plain one gets a 404 below.
    const { id } = (await get(`/api/v1/crypto/encrypt/${mia.id}`)).json();
    const page = '/communication-preferences/true?id=';

    await server.inject({
      method: 'POST',
      url: page + encodeURIComponent(id),
      payload: { sms: 'on' },
    });
    expect((await get(subscriptions)).json().subscriptions).toMatchObject({
      email: { subscribed: false },
      sms: { subscribed: true },
    });
    const inFrench = await get(`${page}${encodeURIComponent(id)}&language=fr-CA`);
    expect(inFrench.body).toContain('Textos');
    expect((await get(page + mia.id)).statusCode).toBe(404);
    expect((await get(subscriptions, await headersOf('guest'))).statusCode).toBe(403);
  });
});
