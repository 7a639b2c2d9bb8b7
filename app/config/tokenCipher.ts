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

/** The device's own key, made on first use. */
function deviceKey(): Uint8Array {
  if (!key) {
    const stored = cipherKeyStore.read();
    if (isKey(stored)) {
      key = hexToBytes(stored);
    } else {
      key = getRandomBytes(KEY_BYTES);
      cipherKeyStore.write(bytesToHex(key));
    }
  }
  return key;
}

/** Enciphers a text so that it can be kept in the device's ordinary storage. */
export function encrypt(text: string): string {
  const nonce = getRandomBytes(NONCE_BYTES);
  const sealed = xchacha20poly1305(deviceKey(), nonce).encrypt(utf8ToBytes(text));
  return bytesToHex(nonce) + bytesToHex(sealed);
}

/** The plain text of what `encrypt` made on this device. Sign-in knows the error by its message. */
export function decrypt(text: string): string {
  try {
    const bytes = hexToBytes(text);
    const cipher = xchacha20poly1305(deviceKey(), bytes.subarray(0, NONCE_BYTES));
    return bytesToUtf8(cipher.decrypt(bytes.subarray(NONCE_BYTES)));
  } catch {
    throw new Error(configKeyCatalogue.ENCRYPTION_DECRYPTION_ERROR);
  }
}
