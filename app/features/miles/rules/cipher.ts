import { cbc, ecb } from '@noble/ciphers/aes.js';
import { utf8ToBytes } from '@noble/ciphers/utils.js';

import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';

const toBase64 = (bytes: Uint8Array): string => btoa(String.fromCharCode(...bytes));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (sign) => sign.charCodeAt(0));

/** The text of the member code, in the one form that the scanners read; empty without a usable key. */
export function encryptQrCode(payload: string, keyText = ''): string {
  const key = utf8ToBytes(keyText);
  if (![16, 24, 32].includes(key.length)) return '';
  return `K|${toBase64(ecb(key).encrypt(utf8ToBytes(payload)))}|`;
}

/** Encrypts a text as Rakuten expects it. */
export const encryptData = (
  text: string,
  base64Key = config(keys.RAKUTEN_ENCRYPT_DATA_KEY, ''),
  vector = config(keys.RAKUTEN_ENCRYPT_DATA_VI, ''),
): string => toBase64(cbc(fromBase64(base64Key), utf8ToBytes(vector)).encrypt(utf8ToBytes(text)));
