/*
 * Serves the app's configuration, a flat table of keys, and tells an app when its copy is still
 * current. Both versions of the route build the same answer from the key tables and the overrides,
 * but they differ in how they detect a change: v2 remembers per client what it last sent, while v1
 * compares a time that the app sends. Tenant settings for ordering have a route of their own and
 * do not use the tables.
 */
import { createHash } from 'node:crypto';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import { correlationHeaders, needsHeaders, originOf } from '../shared/requests';
import { asTenantCode, needsTenantId, type TenantCode } from '../shared/tenants';
import { contentKeys } from './keys/content';
import { growthKeys } from './keys/growth';
import { identityKeys } from './keys/identity';
import { loyaltyKeys } from './keys/loyalty';
import { mapKeys } from './keys/maps';
import { paymentKeys } from './keys/payments';
import { serviceKeys } from './keys/services';
import { timerKeys } from './keys/timers';
import { newTenantSettings } from './tenantSettings';

/** What a table of keys may use. Values are texts; the app reads numbers and lists out of them. */
export interface KeySource {
  /** Address under which the caller reaches this back end, without a final slash. */
  origin: string;
  tenantCode: TenantCode;
}

export type Keys = Record<string, string>;

/**
 * The tables are merged in this order. If two hold the same key, the later one wins, and overrides
 * win over all tables.
 */
const tables: ((source: KeySource) => Keys)[] = [
  identityKeys,
  serviceKeys,
  mapKeys,
  contentKeys,
  paymentKeys,
  loyaltyKeys,
  timerKeys,
  growthKeys,
];

/** Keys that a test or a switch lays over the tables. */
export const newKeyOverrides = (): Keys => ({});

/** When the overrides last changed. */
const newEdition = () => ({ overrides: '{}', lastUpdated: Date.now() });

/** Which configuration each running app has, by the client id that it sends. */
const newServedVersions = () => new Map<string, string>();

export async function configuration(server: FastifyInstance) {
  const fromApp = { preHandler: needsHeaders('x-client-id', ...correlationHeaders) };

  function answerFor(request: FastifyRequest, tenantCode: TenantCode) {
    const source = { origin: originOf(request), tenantCode };
    const overrides = server.memory.of(newKeyOverrides);
    const edition = server.memory.of(newEdition);
    const text = JSON.stringify(overrides);
    // Nothing reports a change of the overrides, so it is noticed here by comparing texts.
    // lastUpdated is therefore the time of the first request after the change, not of the change
    // itself.
    if (edition.overrides !== text) {
      Object.assign(edition, { overrides: text, lastUpdated: Date.now() });
    }
    const keys: Keys = Object.assign({}, ...tables.map((table) => table(source)), overrides);
    return { lastUpdated: edition.lastUpdated, ...keys };
  }

  server.get<{ Params: { tenantCode: string } }>(
    '/api/v2/configs/:tenantCode',
    fromApp,
    async (request, reply) => {
      const answer = answerFor(request, asTenantCode(request.params.tenantCode));
      // The hash covers the whole answer, so another tenant, another origin or new overrides each
      // give a new version.
      const version = createHash('sha1').update(JSON.stringify(answer)).digest('hex');
      const served = server.memory.of(newServedVersions);
      const client = String(request.headers['x-client-id']);
      // Only the latest version per client is kept. An app that goes from one tenant to another
      // and back gets a full answer each time.
      if (served.get(client) === version) return unchanged(reply);
      served.set(client, version);
      return uncached(reply).send(answer);
    },
  );

  server.get<{ Params: { tenantCode: string; lastUpdated: string } }>(
    '/api/v1/configs/:tenantCode/:lastUpdated',
    fromApp,
    async (request, reply) => {
      const answer = answerFor(request, asTenantCode(request.params.tenantCode));
      const held = Number(request.params.lastUpdated);
      // The app's time is in seconds and ours in milliseconds, so ours is rounded down. With 5900
      // here, an app that holds 5 is current and one that holds 4 gets the answer. Without
      // rounding, 5 would never reach 5.9. A text that is no number compares as false and also
      // gets the full answer.
      if (held >= Math.floor(answer.lastUpdated / 1000)) return unchanged(reply);
      return uncached(reply).send(answer);
    },
  );

  server.get(
    '/ordering/:tenantCode/v1/configuration',
    { preHandler: [needsTenantId, needsHeaders(...correlationHeaders)] },
    async () => server.memory.of(newTenantSettings),
  );
}

/**
 * With no-store, caches keep no copy, so the app's next request comes here to be compared.
 */
const uncached = (reply: FastifyReply) => reply.header('cache-control', 'no-store');
/**
 * A 304 goes out without a body; the app has to go on with the copy it holds.
 */
const unchanged = (reply: FastifyReply) => uncached(reply).code(304).send();
