import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, bytesToUtf8, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { getRandomBytes } from 'expo-crypto';

import { cipherKeyStore } from '@/config/cipherKey';
import { configKeyCatalogue } from '@/config/keys';

const KEY_BYTES = 32;
const NONCE_BYTES = 24;
const isKey = (value: unknown): value is string =>
  typeof value === 'string' && /^[0-9a-f]{64}$/.test(value);

let key: Uint8Array | undefined;

function storedKey(): Uint8Array | undefined {
  try {
    const stored = cipherKeyStore.read();
    return isKey(stored) ? hexToBytes(stored) : undefined;
  } catch {
    return undefined;
  }
}

function newKey(): Uint8Array {
  const made = getRandomBytes(KEY_BYTES);
  try {
    cipherKeyStore.write(bytesToHex(made));
  } catch {
    // A browser may refuse to store anything. The key then lasts as long as what it enciphers.
  }
  return made;
}

/** The device's own key, made on first use. */
const deviceKey = (): Uint8Array => (key ??= storedKey() ?? newKey());

/** Enciphers a text so that it can be kept in the device's ordinary storage. */
export function encrypt(text: string): string {
  const nonce = getRandomBytes(NONCE_BYTES);
  const sealed = xchacha20poly1305(deviceKey(), nonce).encrypt(utf8ToBytes(text));
  return bytesToHex(nonce) + bytesToHex(sealed);
}

/** The plain text of what `encrypt` made on this device. Sign-in recognises the error's message. */
export function decrypt(text: string): string {
  try {
    const bytes = hexToBytes(text);
    const cipher = xchacha20poly1305(deviceKey(), bytes.subarray(0, NONCE_BYTES));
    return bytesToUtf8(cipher.decrypt(bytes.subarray(NONCE_BYTES)));
  } catch {
    throw new Error(configKeyCatalogue.ENCRYPTION_DECRYPTION_ERROR);
  }
}
