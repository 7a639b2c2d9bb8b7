import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(__dirname, '../../node_modules/.cache/vyn-backend');
const file = join(folder, 'signing-key');

/** A new key for each run. With `keep` it is stored, so that a restart signs nobody out. */
export function makeSigningKey(keep: boolean): Uint8Array {
  if (!keep) return randomBytes(32);
  try {
    return readFileSync(file);
  } catch {
    const key = randomBytes(32);
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, key, { mode: 0o600 });
    return key;
  }
}
