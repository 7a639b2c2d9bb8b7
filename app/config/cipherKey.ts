import * as SecureStore from 'expo-secure-store';

const ENTRY = 'vyn.tokenKey';

/** The token key lies in the phone's keychain or keystore and never leaves the phone. */
export const cipherKeyStore = {
  read: (): unknown => SecureStore.getItem(ENTRY),
  write: (key: string): void =>
    SecureStore.setItem(ENTRY, key, {
      keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    }),
};
