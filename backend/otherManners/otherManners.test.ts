import type { FastifyInstance } from 'fastify';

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
    const answer = await server.inject({
      url: '/ordering/au/v1/stores/6585101/details',
      headers: {
        'x-tenant-id': tenantId,
        ...Object.fromEntries(correlationHeaders.map((name) => [name, 'test'])),
      },
    });
    expect(answer.body).toMatch(/[iI]d":6585101\b/);
    expect(answer.body).toContain('"remark"');
  });
});
