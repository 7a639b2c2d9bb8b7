import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { getRandomBytes } from 'expo-crypto';

/** One-time values of a sign-in: the verifier stays here, its challenge goes out with the request. */
interface PkcePair {
  codeVerifier: string;
  codeChallenge: string;
}

const VERIFIER_LENGTH = 45;
const DEFAULT_BYTES = 20;

export function dec2hex(byte: number): string {
  return byte.toString(16).padStart(2, '0');
}

/** A random text of hexadecimal digits, of the given length or, where that is odd, one more. */
export function generateId(length?: number): string {
  const count = length === undefined ? DEFAULT_BYTES : Math.floor((length + 1) / 2);
  return Array.from(getRandomBytes(count), dec2hex).join('');
}

/** Base64 for use in an address: the URL-safe alphabet, without padding. */
export function base64URL(bytes: Uint8Array | string): string {
  const binary = typeof bytes === 'string' ? bytes : String.fromCharCode(...bytes);
  return btoa(binary).replace(/=/g, '').replace(/\+/g, '-').replace(/\//g, '_');
}

/** Tells whether two texts are one, without holding them. */
export const fingerprintOf = (text: string): string => base64URL(sha256(utf8ToBytes(text)));

export function generateCodeChallenge(verifier: string): string {
  return fingerprintOf(verifier);
}

export function encryptionFlow(): PkcePair {
  const codeVerifier = generateId(VERIFIER_LENGTH);
  return { codeVerifier, codeChallenge: generateCodeChallenge(codeVerifier) };
}
