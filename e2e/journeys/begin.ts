import { newKeyOverrides } from '../../backend/configuration';
import { newTokenLifetimes } from '../../backend/identity/tokens';
import { visit } from '../harness';
import { Customer, OUTSIDE } from './customer';
import type { Journey } from './table';

const quickPolls = {
  ORDER_STATUS_CHECK_CALLOUT_INTERVAL_SECS: '1',
  ORDER_STATUS_CHECK_MAX_WAIT_TIME_SECS: '10',
  ORDER_TRACKING_CALLOUT_INTERVAL_SECS: '1',
  ORDER_TRACKING_MAP_CALLOUT_INTERVAL_SECS: '1',
};

/** A customer with nothing stored, who has not opened the app yet. */
export async function begin({ tenant }: Journey): Promise<Customer> {
  const visited = await visit({
    tenant,
    path: OUTSIDE,
    reducedMotion: 'reduce',
    prepare: (server) => {
      Object.assign(server.memory.of(newKeyOverrides), quickPolls);
      server.memory.of(newTokenLifetimes).accessSeconds = 4 * 60 * 60;
    },
  });
  return new Customer(visited);
}
