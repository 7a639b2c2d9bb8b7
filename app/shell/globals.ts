import { Buffer } from 'buffer';

/** Base64 of bytes, or of a text whose characters stand for one byte each. */
function encodeBase64(value: unknown): string {
  const bytes =
    value instanceof Uint8Array ? Buffer.from(value) : Buffer.from(String(value), 'latin1');
  return bytes.toString('base64');
}

export function installGlobals(): void {
  globalThis.btoa = encodeBase64;
  globalThis.Buffer = Buffer as unknown as typeof globalThis.Buffer;
}
