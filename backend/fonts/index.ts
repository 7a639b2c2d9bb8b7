import { createReadStream } from 'node:fs';

import type { FastifyInstance } from 'fastify';

import { Refusal } from '../shared/errors';

/** The app's own faces, for the pages that this back end draws. */
const files: Record<string, string> = {
  'brand.ttf': 'fraunces/900Black_Italic/Fraunces_900Black_Italic.ttf',
  'heading.ttf': 'barlow-condensed/700Bold/BarlowCondensed_700Bold.ttf',
  'text.ttf': 'barlow/400Regular/Barlow_400Regular.ttf',
  'text-bold.ttf': 'barlow/600SemiBold/Barlow_600SemiBold.ttf',
};

export async function fonts(server: FastifyInstance) {
  server.get<{ Params: { name: string } }>('/fonts/:name', async (request, reply) => {
    const file = files[request.params.name];
    if (!file) throw new Refusal(404, 'UNKNOWN_FONT', `There are ${Object.keys(files).join(', ')}`);
    // Clients may keep a font for a year (31536000 seconds) without asking again, so a changed
    // face needs a new name to reach those that have the old one.
    return reply
      .type('font/ttf')
      .header('cache-control', 'public, max-age=31536000, immutable')
      .send(createReadStream(require.resolve(`@expo-google-fonts/${file}`)));
  });
}
