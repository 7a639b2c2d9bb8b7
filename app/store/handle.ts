import type { AppStore } from '@/store/types';

/** What the app asks of the device's key-value storage. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<unknown>;
  removeItem(key: string): Promise<unknown>;
}

/**
 * Live handles for code outside screens. Both are null until the store has been created, so read
 * them at the moment of use: `store?.dispatch(…)`.
 */
export let store: AppStore | null = null;
export let persistanceStorage: KeyValueStorage | null = null;

export function setStoreHandle(created: AppStore | null): void {
  store = created;
}

export function setStorageHandle(storage: KeyValueStorage | null): void {
  persistanceStorage = storage;
}
