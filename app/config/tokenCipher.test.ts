/*
 * Checks the token cipher through the configuration reader, with the secure store replaced by a
 * map that outlives a module reload.
 */
import { decrypt, encrypt } from '@/config/reader';

const mockStored = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItem: (name: string) => mockStored.get(name) ?? null,
  setItem: (name: string, value: string) => mockStored.set(name, value),
}));

test('gives back what it enciphered, also after a restart, and tells when it cannot', () => {
  const token = 'eyJhbGciOi.ümlaut.ราคา';
  const sealed = encrypt(token);

  expect(sealed).not.toContain('eyJ');
  expect(encrypt(token)).not.toBe(sealed);
  expect(decrypt(sealed)).toBe(token);
  // A fresh module registry holds no key in memory, so the key must come back from the map.
  jest.isolateModules(() => {
    const restarted = jest.requireActual('@/config/reader');
    expect(restarted.decrypt(sealed)).toBe(token);
  });

  // Another last hex digit spoils the authentication tag, so deciphering fails.
  const tampered = sealed.slice(0, -1) + (sealed.endsWith('0') ? '1' : '0');
  for (const unreadable of [tampered, 'plain text', '', 'abcd']) {
    expect(() => decrypt(unreadable)).toThrow('ENCRYPTION_DECRYPTION_ERROR');
  }
});
