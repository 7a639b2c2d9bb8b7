import { visit } from '../harness';
import { Customer, OUTSIDE } from './customer';
import { hurry } from './hurry';
import type { Journey } from './table';

/** A customer with nothing stored, who has not opened the app yet. */
export async function begin({ tenant }: Journey): Promise<Customer> {
  const visited = await visit({ tenant, path: OUTSIDE, reducedMotion: 'reduce', prepare: hurry });
  return new Customer(visited);
}
