import { getDataFromAsync, saveDataToAsync } from './storage';

/** A short list that survives restarts. Changes run one by one: each rewrites the whole list. */
export interface KeptList<Entry> {
  read: () => Promise<Entry[]>;
  change: (changed: (entries: Entry[]) => Entry[]) => Promise<void>;
  /** Tells of every change. Returns the way to stop it. */
  follow: (tell: () => void) => () => void;
}

const lists = new Map<string, unknown>();

/** All callers with the same key share one list. */
export function keptList<Entry>(key: string): KeptList<Entry> {
  const list = (lists.get(key) as KeptList<Entry> | undefined) ?? newList<Entry>(key);
  lists.set(key, list);
  return list;
}

function newList<Entry>(key: string): KeptList<Entry> {
  const followers = new Set<() => void>();
  let lastChange: Promise<unknown> = Promise.resolve();

  async function read(): Promise<Entry[]> {
    const { [key]: kept } = await getDataFromAsync<Entry[]>(key);
    return Array.isArray(kept) ? kept : [];
  }
  return {
    read: () => lastChange.then(read),
    change(changed) {
      const change = lastChange.then(read).then(async (before) => {
        await saveDataToAsync(key, changed(before));
        followers.forEach((tell) => tell());
      });
      // A failed change must not block those after it.
      lastChange = change.catch(() => undefined);
      return change;
    },
    follow(tell) {
      followers.add(tell);
      return () => void followers.delete(tell);
    },
  };
}
