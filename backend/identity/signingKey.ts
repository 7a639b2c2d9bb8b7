import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(__dirname, '../../node_modules/.cache/vyn-backend');
const file = join(folder, 'signing-key');

/** A fresh key for each run; kept beside the packages where a restart should sign nobody out. */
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
