import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type { FastifyInstance } from 'fastify';

import { Refusal } from '../shared/errors';

const textsFolder = join(__dirname, 'texts');

type Texts = Record<string, string>;

/**
 * `GET /api/i18n/dev/fr-CA`: all texts of a language, by key. They come from `texts/<language>/*.json`
 * and are read at each call, so a new text shows at the next start of the app.
 */
export async function i18n(server: FastifyInstance) {
  server.get<{ Params: { tag: string } }>('/api/i18n/dev/:tag', async (request, reply) => {
    const texts = await textsFor(request.params.tag);
    return reply.header('cache-control', 'no-store').send(texts);
  });
}

/** Merges English, the language and its region, in this order: later texts replace earlier ones. */
export async function textsFor(tag: string): Promise<Texts> {
  const known = (await readdir(textsFolder)).filter((entry) => !entry.startsWith('.'));
  const language = tag.split('-')[0] ?? '';
  if (!known.includes(language)) {
    throw new Refusal(
      404,
      'UNKNOWN_LANGUAGE',
      `No texts for "${tag}"; there are ${known.join(', ')}`,
    );
  }
  const layers = [...new Set(['en', language, tag])].filter((layer) => known.includes(layer));
  const merged = await Promise.all(layers.map(readLayer));
  return Object.assign({}, ...merged);
}

async function readLayer(folder: string): Promise<Texts> {
  const path = join(textsFolder, folder);
  const files = (await readdir(path)).filter((file) => file.endsWith('.json')).sort();
  const contents = await Promise.all(
    files.map(async (file) => {
      const text = await readFile(join(path, file), 'utf8');
      try {
        return JSON.parse(text) as Texts;
      } catch (problem) {
        throw new Error(`i18n/texts/${folder}/${file}: ${String(problem)}`);
      }
    }),
  );
  return Object.assign({}, ...contents);
}
