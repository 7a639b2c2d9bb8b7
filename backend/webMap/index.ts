import type { FastifyInstance } from 'fastify';

import { webMapFiles } from './files';

/** Plays the hosts from which map pages load their library and AfriGis's plug-in. */
export async function webMap(server: FastifyInstance) {
  for (const [name, { type, content }] of Object.entries(webMapFiles)) {
    // The library has a second host, for when the first is down.
    for (const host of ['web-map', 'web-map-mirror']) {
      server.get(`/${host}/${name}`, async (_request, reply) =>
        reply.type(type).header('cache-control', 'public, max-age=86400').send(content),
      );
    }
  }
}
