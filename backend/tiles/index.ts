/*
 * Serves map tiles over HTTP as SVG drawings that browsers may keep for a day.
 */
import type { FastifyInstance } from 'fastify';

import { drawTile } from './streets';

interface Call {
  Params: { zoom: number; column: number; row: number };
}

/**
 * Path values arrive as text; by this schema Fastify turns them into integers and refuses negative
 * or broken ones.
 */
const place = { type: 'integer', minimum: 0 };
const schema = {
  params: {
    type: 'object',
    properties: { zoom: { ...place, maximum: 20 }, column: place, row: place },
  },
};

/** Map tiles for browsers, of a town that does not exist. */
export async function tiles(server: FastifyInstance) {
  server.get<Call>(
    '/tiles/:zoom/:column/:row',
    { schema },
    async ({ params: { zoom, column, row } }, reply) =>
      reply
        .type('image/svg+xml')
        .header('cache-control', 'public, max-age=86400')
        .send(drawTile(zoom, column, row)),
  );
}
