import type { FastifyInstance } from 'fastify';

import { newKeyOverrides } from '../../backend/configuration';
import type { Visit } from '../harness';

/** Keys that a chain need not set. An empty one counts as none. */
const OPTIONAL_KEYS = [
  'AFRIGIS_MAP_DIGEST',
  'AFRIGIS_MAP_URL',
  'MAP_TILES_URL',
  'PACKAGE_HOSTS',
  'RECAPTCHA_SCRIPT_URL',
];

/** Prepares a `visit` to a chain that sets no more keys than it has to. */
export function withoutOptionalKeys(server: FastifyInstance) {
  for (const key of OPTIONAL_KEYS) server.memory.of(newKeyOverrides)[key] = '';
}

const HOSTS: [RegExp, string][] = [
  [/^https:\/\/cdn\.jsdelivr\.net\/npm\//, '/packages/'],
  [/^https:\/\/www\.google\.com\/recaptcha\//, '/recaptcha/'],
  [/^https:\/\/\w\.(tile\.openstreetmap\.org|basemaps\.cartocdn\.com\/light_all)\//, '/tiles/'],
];

/** Lets the back end answer for the public hosts that pages use without those keys. */
export async function playPublicHosts({ page, address }: Visit) {
  for (const [host, path] of HOSTS) {
    await page.route(host, async (route) => {
      const url = route
        .request()
        .url()
        .replace(host, address + path)
        .replace(/\.png$/, '');
      await route.fulfill({ response: await route.fetch({ url }) });
    });
  }
}
