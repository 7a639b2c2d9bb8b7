import type { FastifyInstance } from 'fastify';

import type { CustomerReply } from '@/records/profile';

import { newMembers, sampleOneTimeCode } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { tenantRecord } from '../shared/tenants';

describe('customers', () => {
  let server: FastifyInstance;
  let mia: { id: string; headers: Record<string, string> };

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
    const reply = await post('signed-in', { firstName: 'Mia', attributes: { birthDay: null } });
    expect(reply.json<CustomerReply>()).toMatchObject({
      customer: { basic: { id: mia.id, email: 'au@example.com', birthDay: null }, pastOrders: [] },
      isNewCustomer: false,
    });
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
    const phone = async () =>
      (await post('signed-in', {})).json<CustomerReply>().customer.basic.phone;

    expect((await change('')).statusCode).toBe(200);
    expect((await change('0000')).statusCode).toBe(400);
    expect(await phone()).toBe('0412345678');
    expect((await change(sampleOneTimeCode)).statusCode).toBe(200);
    expect(await phone()).toBe('0400000000');
  });
});
