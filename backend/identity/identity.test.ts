/*
 * Tests the identity service by injecting requests into a server, without a network; each sign-in
 * test builds its own. The helpers follow the steps of a sign-in: `pageUrl` makes the address of a
 * hosted page, `codeFromPage` signs in there and takes the code from the redirect, and `exchange`
 * trades it for tokens. Most refusals are tested by changing one value of a request that would
 * otherwise succeed.
 */
import { createHash } from 'node:crypto';

import type { FastifyInstance } from 'fastify';
import { decodeJwt } from 'jose';

import { buildServer } from '../server';
import { tenantRecord } from '../shared/tenants';
import { newMembers, samplePassword } from './members';
import { newTokenLifetimes, type TokenReply } from './tokens';

const realm = '/identity/au/protocol/openid-connect';
const redirectUri = 'vyn://api/ui/login';
/**
 * 46 characters; the standard for code verifiers asks for 43 to 128.
 */
const verifier = 'b2'.repeat(23);

/**
 * Without changes this is a valid request. `changes` is spread last, so a test can replace any
 * single parameter.
 */
function pageUrl(page: string, changes: Record<string, string> = {}) {
  const query = new URLSearchParams({
    scope: 'openid',
    response_type: 'code',
    client_id: 'vyn-mobile',
    redirect_uri: redirectUri,
    state: 'x7',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
    TermsConditions: 'true',
    ...changes,
  });
  return `${realm}/${page}?${query}`;
}

test('members have phone numbers that their country takes', () => {
  // Collects the members that don't fit rather than a yes or no, so a failure shows who they are.
  const strangers = [...newMembers().values()].filter(({ phoneNumber, tenantCode }) => {
    const { phoneNumberRegExp } = tenantRecord(tenantCode).componentOptions.checkout;
    return !phoneNumberRegExp.test(phoneNumber);
  });
  expect(strangers).toEqual([]);
});

describe('signing in', () => {
  let server: FastifyInstance;
  beforeEach(async () => {
    server = await buildServer();
  });
  afterEach(() => server.close());

  const post = (url: string, form: Record<string, string>) =>
    server.inject({
      method: 'POST',
      url,
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      payload: new URLSearchParams(form).toString(),
    });
  const token = (form: Record<string, string>) => post(`${realm}/token`, form);
  const exchange = (code: string, changes: Record<string, string> = {}) =>
    token({
      client_id: 'vyn-mobile',
      grant_type: 'authorization_code',
      code,
      redirect_uri: redirectUri,
      code_verifier: verifier,
      ...changes,
    });

  async function codeFromPage() {
    const back = await post(pageUrl('auth'), { email: 'AU@Example.com', password: samplePassword });
    expect(back.statusCode).toBe(303);
    const url = new URL(String(back.headers.location));
    expect(url.href).toMatch(/^vyn:\/\/api\/ui\/login\?/);
    // The app recognises its own request by `state`, so it must come back unchanged.
    expect(url.searchParams.get('state')).toBe('x7');
    return url.searchParams.get('code') ?? '';
  }

  test('a member gets tokens for the code, once, and only with its verifier and redirect', async () => {
    const tokens = (await exchange(await codeFromPage())).json<TokenReply>();
    expect(decodeJwt(tokens.access_token)).toMatchObject({
      email: 'au@example.com',
      given_name: 'Mia',
      country_code: '61',
    });
    // `exp` counts seconds, not milliseconds. The refresh token has to last longer than a day,
    // which is 86,400 seconds.
    expect(decodeJwt(tokens.refresh_token).exp).toBeGreaterThan(Date.now() / 1000 + 86400);

    // The first exchange uses this code up, so the one in the list below must fail. The other
    // cases fetch fresh codes, so that each fails for its own reason.
    const used = await codeFromPage();
    await exchange(used);
    for (const refused of [
      await exchange(used),
      await exchange(await codeFromPage(), { code_verifier: 'wrong' }),
      await exchange(await codeFromPage(), { redirect_uri: 'vyn://elsewhere' }),
    ]) {
      expect(refused.statusCode).toBe(400);
      expect(refused.json()).toMatchObject({ error: 'invalid_grant' });
    }
  });

  test('a guest keeps the customer id over a renewal; signing out ends both tokens', async () => {
    const guest = await token({ client_id: 'vyn-guest', grant_type: 'client_credentials' });
    const first = guest.json<TokenReply>();
    expect(decodeJwt(first.access_token)).not.toHaveProperty('email');

    // Sends the first refresh token each time, also after the renewal has returned another one.
    const renew = () =>
      token({
        client_id: 'vyn-guest',
        grant_type: 'refresh_token',
        refresh_token: first.refresh_token,
      });
    const second = (await renew()).json<TokenReply>();
    // `sub` is the customer id, by which a guest's data is found again after a renewal.
    expect(decodeJwt(second.access_token).sub).toBe(decodeJwt(first.access_token).sub);

    const logout = () =>
      server.inject({
        method: 'POST',
        url: `${realm}/logout`,
        headers: {
          authorization: `Bearer ${second.access_token}`,
          'content-type': 'application/json',
        },
      });
    // Signing out with the renewed access token ends the whole session. So the same access token
    // is refused next, and the refresh token from before the renewal no longer works either.
    expect((await logout()).statusCode).toBe(200);
    expect((await logout()).statusCode).toBe(401);
    expect((await renew()).json()).toMatchObject({ error: 'invalid_grant' });
  });

  test('expired tokens are refused', async () => {
    // A negative lifetime makes tokens that have expired when they are issued, so the test needn't
    // wait.
    server.memory.of(newTokenLifetimes).accessSeconds = -1;
    const guest = await token({ client_id: 'vyn-guest', grant_type: 'client_credentials' });
    const answer = await server.inject({
      method: 'POST',
      url: `${realm}/logout`,
      headers: { authorization: `Bearer ${guest.json<TokenReply>().access_token}` },
    });
    expect(answer.statusCode).toBe(401);
    expect(answer.json()).toMatchObject({ errorCode: 'INVALID_TOKEN' });
  });

  // The injected page runs at localhost:80, and the app's development server is expected at port
  // 8081. In the second address the host is evil.example, since the part before the @ is a user
  // name and password. In the one that begins with 127.0.0.1.evil, the numbers are just the start
  // of a longer name.
  test.each([
    ['https://evil.example/login', false],
    ['http://localhost:80@evil.example/', false],
    ['javascript:alert(1)//localhost:80', false],
    ['http://localhost:9999/', false],
    ['http://localhost:80/', true],
    ['http://localhost:8081/account', true],
    ['http://127.0.0.1:8081/account', true],
    ['http://127.0.0.1.evil.example:8081/', false],
    ['exp://localhost:8081/--/api/ui/login', true],
  ])('a code is sent to %s: %s', async (redirect_uri, allowed) => {
    const page = await server.inject(pageUrl('auth', { redirect_uri }));
    // A refused redirect is answered on the page itself, with no form, as there is no address to
    // send the error to.
    expect(page.statusCode).toBe(allowed ? 200 : 400);
    expect(page.body.includes('<form')).toBe(allowed);
  });

  test('the pages say what is wrong, keep what was typed and escape it', async () => {
    // The form shows the typed address again, so its quote and tag have to arrive escaped.
    const wrong = await post(pageUrl('auth'), { email: '"><script>', password: 'nope' });
    expect(wrong.body).toContain('do not match');
    expect(wrong.body).not.toContain('"><script>');

    const form = {
      givenName: 'Noah',
      familyName: "O'Neil",
      phone: '412 000 111',
      email: 'noah@vyn.example',
      password: 'long enough',
      terms: 'yes',
    };
    // Two things are wrong, the terms and the phone number, so two alerts are expected.
    const incomplete = await post(pageUrl('registrations'), { ...form, terms: '', phone: 'x' });
    expect(incomplete.body).toContain('Noah');
    expect(incomplete.body.match(/role="alert"/g)).toHaveLength(2);

    expect((await post(pageUrl('registrations'), form)).statusCode).toBe(303);
    // The same form again: the address now belongs to the member just added.
    expect((await post(pageUrl('registrations'), form)).body).toContain('already');
    const members = [...server.memory.of(newMembers).values()];
    // The number was typed as "412 000 111". It is stored without blanks and with the leading zero
    // that people dial at home.
    expect(members.find(({ givenName }) => givenName === 'Noah')).toMatchObject({
      familyName: "O'Neil",
      phoneNumber: '0412000111',
    });
  });
});
