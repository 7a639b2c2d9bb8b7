import { join } from 'node:path';

import cors from '@fastify/cors';
import formbody from '@fastify/formbody';
import Fastify, { type FastifyInstance } from 'fastify';

import { applyFaults } from './control/faults';
import { answerLate } from './control/lateness';
import { noteRequests } from './control/requests';
import { makeSigningKey } from './identity/signingKey';
import {
  chooseManners,
  type MannerName,
  takeOtherManners,
  type WantedManners,
} from './otherManners';
import { services } from './services';
import { keepContract } from './shared/contract';
import { answerErrors } from './shared/errors';
import { Memory } from './shared/memory';
import { asTenantCode, type TenantCode } from './shared/tenants';

interface ServerOptions {
  /** Country whose web app stands at `/`; every service answers for all six. */
  tenantCode?: string;
  /** Writes each request to the terminal. */
  log?: boolean;
  /** Keeps the key that signs tokens between runs, so that a restart signs nobody out. */
  keepSigningKey?: boolean;
  /** Folder of the exported browser version. */
  webAppFolder?: string;
  /** Port of the app's development server, whose pages sign in here too. */
  appPort?: number;
  /** Does otherwise what services are free to do in their own way. Without this, `OTHER_MANNERS` counts. */
  otherManners?: WantedManners;
  /** Each call takes up to 2.5 seconds, by chance that depends on this text alone. */
  latenessSeed?: string;
}

declare module 'fastify' {
  interface FastifyInstance {
    memory: Memory;
    settings: {
      tenantCode: TenantCode;
      signingKey: Uint8Array;
      appPort: number;
      webAppFolder: string;
      manners: ReadonlySet<MannerName>;
    };
  }
}

export async function buildServer(options: ServerOptions = {}) {
  const server = Fastify({
    logger: options.log === true,
    trustProxy: true,
    forceCloseConnections: true,
    bodyLimit: 5 * 1024 * 1024,
    // Schemas refuse members that they do not know instead of dropping them.
    ajv: { customOptions: { removeAdditional: false } },
    routerOptions: {
      // The app joins some addresses with two slashes, and ends some in one.
      ignoreDuplicateSlashes: true,
      ignoreTrailingSlash: true,
      maxParamLength: 1000,
    },
  });

  server.decorate('memory', new Memory());
  server.decorate('settings', {
    tenantCode: asTenantCode(options.tenantCode ?? 'au'),
    signingKey: makeSigningKey(options.keepSigningKey === true),
    appPort: options.appPort ?? 8081,
    webAppFolder: options.webAppFolder ?? join(__dirname, '../dist'),
    manners: chooseManners(options.otherManners),
  });

  await server.register(cors, {
    origin: true,
    methods: ['GET', 'HEAD', 'POST', 'PUT', 'DELETE'],
    exposedHeaders: ['last-modified', 'etag'],
    maxAge: 600,
  });
  await server.register(formbody);
  acceptEmptyJsonBodies(server);
  answerErrors(server);
  answerLate(server, options.latenessSeed);
  noteRequests(server);
  const owedBy = keepContract(server);
  takeOtherManners(server, owedBy);
  applyFaults(server, owedBy);

  for (const service of services) {
    await server.register(service);
  }
  return server;
}

/** The app names JSON as its content type on every call, with or without a body. */
function acceptEmptyJsonBodies(server: FastifyInstance) {
  const parseJson = server.getDefaultJsonParser('error', 'error');
  server.removeContentTypeParser('application/json');
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) => {
    const text = String(body);
    if (text.trim() === '') done(null, undefined);
    else void parseJson(request, text, done);
  });
}
