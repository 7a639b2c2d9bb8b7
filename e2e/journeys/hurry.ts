import type { FastifyInstance } from 'fastify';

import { newKeyOverrides } from '../../backend/configuration';
import { newTokenLifetimes } from '../../backend/identity/tokens';

const quickPolls = {
  ORDER_STATUS_CHECK_CALLOUT_INTERVAL_SECS: '1',
  ORDER_STATUS_CHECK_MAX_WAIT_TIME_SECS: '10',
  ORDER_TRACKING_CALLOUT_INTERVAL_SECS: '1',
  ORDER_TRACKING_MAP_CALLOUT_INTERVAL_SECS: '1',
};

/** Lets the app ask for orders every second, and keeps tokens from expiring meanwhile. */
export function hurry(server: FastifyInstance): void {
  Object.assign(server.memory.of(newKeyOverrides), quickPolls);
  server.memory.of(newTokenLifetimes).accessSeconds = 4 * 60 * 60;
}
