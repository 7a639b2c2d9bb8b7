import { existsSync, readFileSync } from 'node:fs';
import { extname, join, sep } from 'node:path';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { Refusal, unknownPath } from '../shared/errors';
import { originOf } from '../shared/requests';
import { asTenantCode } from '../shared/tenants';
import { sendPageOfAppLink } from '../site';
import developmentKeys from './developmentKeys.json';

/** Build keys over those that every page gets: they switch on what a build would have to. */
export const newBuildKeys = (): Record<string, string> => ({});

/** What a build for this back end has in its environment; `npm start` takes the same table. */
export const buildKeysOf = (server: FastifyInstance, tenantCode: string, origin: string) => ({
  ...developmentKeys,
  TENANT_CODE: tenantCode,
  ENVIRONMENT: 'DEV',
  APP_API_BASE_URL: origin,
  BRAZE_CUSTOM_ENDPOINT: `${origin}/marketing/${tenantCode}`,
  CODEPUSH_SERVER_URL: `${origin}/updates`,
  ...server.memory.of(newBuildKeys),
});

const types: Record<string, string> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.html': 'text/html',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.map': 'application/json',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/**
 * The exported browser version at `/`, and at every address that a browser opens as a page. One
 * bundle serves all countries: `/?tenant=jp` is the app as built for Japan.
 */
export async function webApp(server: FastifyInstance) {
  const root = server.settings.webAppFolder;

  server.get<{ Params: { '*': string } }>('/*', async (request, reply) => {
    const path = join(root, request.params['*']);
    const type = types[extname(path)];
    if (type && path.startsWith(root + sep) && existsSync(path)) {
      const lasting = path.includes(`${sep}_expo${sep}`) || path.includes(`${sep}assets${sep}`);
      return reply
        .type(type)
        .header('cache-control', lasting ? 'public, max-age=31536000, immutable' : 'no-cache')
        .send(readFileSync(path));
    }
    const isPage = extname(path) === '' && request.headers.accept?.includes('text/html');
    if (!isPage) throw unknownPath(request);
    return (
      sendPageOfAppLink(request, reply, request.params['*']) ??
      reply.type('text/html').header('cache-control', 'no-store').send(indexPage(request))
    );
  });

  function indexPage(request: FastifyRequest): string {
    const file = join(root, 'index.html');
    if (!existsSync(file)) {
      throw new Refusal(404, 'NO_WEB_APP', 'There is no exported web app yet: npm test bundles it');
    }
    const { tenant } = request.query as { tenant?: string };
    const tenantCode = tenant ? asTenantCode(tenant) : server.settings.tenantCode;
    const keys = buildKeysOf(server, tenantCode, originOf(request));
    const script = `globalThis.__VYN_BUILD__=${JSON.stringify(keys).replaceAll('<', '\\u003c')}`;
    return readFileSync(file, 'utf8').replace('<head>', () => `<head><script>${script}</script>`);
  }
}
