/*
 * Runs one server with the other manners switched on and sends it requests through inject, which
 * needs no open port. Both tests share that server and its memory.
 */
import type { FastifyInstance } from 'fastify';

import { chooseManners, type MannerName } from '.';
import { buildServer } from '../server';
import { correlationHeaders } from '../shared/requests';
import { tenantRecord } from '../shared/tenants';

describe('services of other manners', () => {
  let server: FastifyInstance;
  beforeAll(async () => {
    server = await buildServer({ otherManners: true });
  });
  afterAll(() => server.close());

  test('a store is a number, is known by it again, and has fields that nobody knows', async () => {
    const { tenantId } = tenantRecord('au');
    // The digits 65 and 85 are the character codes of A and U, so this address means store AU101
    // and must be turned back before the route looks it up.
    const answer = await server.inject({
      url: '/ordering/au/v1/stores/6585101/details',
      headers: {
        'x-tenant-id': tenantId,
        ...Object.fromEntries(correlationHeaders.map((name) => [name, 'test'])),
      },
    });
    // No quotation mark may stand before the digits, so an id sent as text fails here.
    expect(answer.body).toMatch(/[iI]d":6585101\b/);
    expect(answer.body).toContain('"remark"');
    expect(answer.body).toContain('"linkUrl":null');
  });

  test('a guest’s tokens lack the refresh token, and a manner that nobody knows is an error', async () => {
    const answer = await server.inject({
      method: 'POST',
      url: '/identity/au/protocol/openid-connect/token',
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      payload: 'grant_type=client_credentials&client_id=vyn-guest',
    });
    expect(Object.keys(answer.json<object>())).toEqual([
      'access_token',
      'expires_in',
      'token_type',
    ]);
    // The cast lets a name through that the type forbids.
    expect(() => chooseManners(['rude' as MannerName])).toThrow('"rude" is none of the manners');
  });
});
