/*
 * Drives the address routes through a complete server with injected requests and checks one
 * member's list after each step. The routes answer with an empty object, so the list is read
 * straight from the server's record. The steps build on one another: the id taken after the first
 * save is the one changed and deleted later.
 */
import type { FastifyInstance } from 'fastify';

import { newMembers } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { tenantRecord } from '../shared/tenants';
import { customerOf } from '.';

test('a member keeps addresses, one of them the default', async () => {
  const server: FastifyInstance = await buildServer();
  const member = [...server.memory.of(newMembers).values()][0];
  const session = {
    id: 's',
    customerId: member.id,
    clientId: 'vyn-mobile',
    issuer: 'test',
    member,
  };
  const headers = {
    authorization: `Bearer ${(await issueTokens(server, session)).access_token}`,
    'x-tenant-id': tenantRecord('au').tenantId,
    'x-user-id': member.id,
    'x-is-registered-user': 'true',
    'x-correlation-request-id': 'r',
    'x-correlation-session-id': 's',
    'app-source': 'mobile',
  };
  const url = `/ordering/au/v1/customers/${member.id}/addresses`;
  const save = (payload: object) => server.inject({ method: 'POST', url, headers, payload });
  const remove = (id: string) => server.inject({ method: 'DELETE', url: `${url}/${id}`, headers });
  // Names in stored order, with a star behind the default.
  const saved = () =>
    customerOf(server, member.id).savedAddresses.map(
      ({ name, isPrimary }) => `${name}${isPrimary ? '*' : ''}`,
    );

  const addressLines = ['', '12 Main St'];
  await save({ addressName: 'Home', addressLines, isPrimary: true });
  const [{ id }] = customerOf(server, member.id).savedAddresses;
  await save({ addressName: 'Work', addressLines, isPrimary: true });
  expect(saved()).toEqual(['Home', 'Work*']);
  // A known id replaces in place: Flat takes Home's position, and the star moves over from Work.
  await save({ addressId: id, addressName: 'Flat', addressLines, isPrimary: true });
  expect(saved()).toEqual(['Flat*', 'Work']);
  // The schema requires `addressLines`, so this never reaches the handler.
  expect((await save({ addressName: 'No lines' })).statusCode).toBe(400);
  expect((await save({ addressId: 'X', addressName: 'A', addressLines })).statusCode).toBe(404);
  await remove(id);
  // Removing the default promotes no other address, so Work stays without a star.
  expect(saved()).toEqual(['Work']);
  expect((await remove(id)).statusCode).toBe(404);
  await server.close();
});
