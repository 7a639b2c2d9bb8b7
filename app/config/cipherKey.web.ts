const ENTRY = 'vyn.tokenKey';

/**
 * A browser has no keychain that answers at once: the key lies in the site's own storage, which
 * only pages of this origin can read.
 */
export const cipherKeyStore = {
  read: (): unknown => globalThis.localStorage?.getItem(ENTRY),
  write: (key: string): void => globalThis.localStorage?.setItem(ENTRY, key),
};
