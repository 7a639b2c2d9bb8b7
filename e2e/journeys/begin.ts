/*
 * Opens a journey's visit on a page outside the app and wraps it in the `Customer` who will take
 * the steps.
 */
import type { FastifyInstance } from 'fastify';

import type { WantedManners } from '../../backend/otherManners';
import { visit } from '../harness';
import { Customer, OUTSIDE } from './customer';
import { hurry } from './hurry';
import { leaveProgramme } from './matters';
import type { Journey } from './table';

/** A customer with nothing stored, who has not opened the app yet. */
export async function begin(
  { tenant, matters: wished = [] }: Journey,
  options: { otherManners?: WantedManners; isShared?: boolean } = {},
): Promise<Customer> {
  function prepare(server: FastifyInstance) {
    hurry(server);
    if (wished.includes('programme')) leaveProgramme(server);
  }
  // The options are spread first, so they cannot replace the tenant, path or preparation set here.
  const visited = await visit({
    ...options,
    tenant,
    path: OUTSIDE,
    reducedMotion: 'reduce',
    prepare,
  });
  return new Customer(visited);
}
