/*
 * Hashes each package's installed file anew, with the algorithm named before the dash of its
 * digest, and fails when the two differ.
 */
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';

import { packages } from '@/config/publicHosts';

import { installed } from '.';

test.each(Object.values(packages))('$path is the file that pages expect', ({ path, digest }) => {
  const [algorithm] = digest.split('-');
  const found = createHash(algorithm)
    .update(readFileSync(installed(path)))
    .digest('base64');
  expect(digest).toBe(`${algorithm}-${found}`);
});
