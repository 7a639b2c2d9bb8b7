import { createReadStream } from 'node:fs';
import { join } from 'node:path';

import type { FastifyInstance } from 'fastify';

import { packages } from '@/config/publicHosts';

import { plugIn } from './plugIn';

/** Where the file of a package lies here; its path names the version too. */
export const installed = (path: string) =>
  join(__dirname, '../../node_modules', path.replace(/@[^/]+/, ''));

/** Plays the hosts from which pages load public packages, and AfriGis's plug-in. */
export async function webMap(server: FastifyInstance) {
  const kept = ['cache-control', 'public, max-age=86400'] as const;
  for (const { path } of Object.values(packages)) {
    const type = path.endsWith('.css') ? 'text/css' : 'text/javascript';
    // There is a second host, for when the first is down.
    for (const host of ['packages', 'packages-mirror']) {
      server.get(`/${host}/${path}`, async (_request, reply) =>
        reply
          .type(type)
          .header(...kept)
          .send(createReadStream(installed(path))),
      );
    }
  }
  server.get('/web-map/afrigis.js', async (_request, reply) =>
    reply
      .type('text/javascript')
      .header(...kept)
      .send(plugIn.code),
  );
}
