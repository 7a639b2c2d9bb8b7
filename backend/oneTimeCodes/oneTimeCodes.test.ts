/*
 * Checks the codes that are typed into the app: those sent to a phone and those shown by a kiosk.
 * Both tests go through `post`, which sends as the first sample member with the Thai tenant's
 * headers, and both look into the server's memory for what a person would read off a screen.
 */
import type { FastifyInstance, LightMyRequestResponse } from 'fastify';

import { newKiosk } from '../kiosk';
import { newMembers, sampleOneTimeCode } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { tenantRecord } from '../shared/tenants';
import { newTextMessages } from './codes';

describe('codes that customers type', () => {
  let server: FastifyInstance;
  let post: (url: string, payload?: object) => Promise<LightMyRequestResponse>;
  let customerId: string;

  // Each test gets its own server, because messages, sent codes and the kiosk's code live in its
  // memory.
  beforeEach(async () => {
    server = await buildServer();
    const [member] = server.memory.of(newMembers).values();
    customerId = member.id;
    const session = { id: 's', customerId, clientId: 'vyn-mobile', issuer: 'test', member };
    const headers = {
      authorization: `Bearer ${(await issueTokens(server, session)).access_token}`,
      'x-tenant-id': tenantRecord('th').tenantId,
      'x-user-id': customerId,
      'x-correlation-request-id': 'r',
      'x-correlation-session-id': 's',
      'app-source': 'mobile',
    };
    post = (url, payload) => server.inject({ method: 'POST', url, headers, payload });
  });
  afterEach(() => server.close());

  test('a phone number is a guest’s own once the code that was sent to it comes back', async () => {
    const call = (name: string, body?: object) => post(`/api/v1/zevu-service/otp-${name}`, body);
    const { access_token: accessToken } = (await call('generate-token')).json();
    const sent = await call('generate', { accessToken, phone: '0812345678', countrycode: '66' });
    const { otp_id: otpId } = sent.json();
    // sendCode puts new messages at the front, so the first is the latest.
    const [message] = server.memory.of(newTextMessages);
    expect(message).toMatchObject({
      to: '+66 0812345678',
      text: expect.stringContaining(sampleOneTimeCode),
    });

    // The right answer, then a wrong code, an unknown id and an unknown access token. They can be
    // sent together because checking a code doesn't use it up.
    const answers = [
      { accessToken, otpId, otp: sampleOneTimeCode },
      { accessToken, otpId, otp: '0000' },
      { accessToken, otpId: 'another', otp: sampleOneTimeCode },
      { accessToken: 'another', otpId, otp: sampleOneTimeCode },
    ].map(async (body) => (await call('validate', body)).statusCode);
    // Promise.all keeps the order of the bodies. The last gets 401 because its token is refused
    // before the code is looked at.
    expect(await Promise.all(answers)).toEqual([200, 400, 400, 401]);
  });

  test('a kiosk takes each of its codes once', async () => {
    // Read once, so that both attempts send the same code even if the kiosk has moved on to
    // another.
    const { code } = server.memory.of(newKiosk);
    const signIn = () =>
      post(`/ordering/th/v1/customers/kiosk-login/${customerId}`, { sessionId: code });
    expect((await signIn()).statusCode).toBe(200);
    expect((await signIn()).statusCode).toBe(400);
  });
});
