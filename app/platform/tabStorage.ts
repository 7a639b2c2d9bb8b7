/*
 * What a browser's tab keeps across a reload. Site data may be blocked or full, and an entry may be
 * anything: none of that must stop the app, which can do without all of it.
 */

/** Gives the record under a key and removes it; nothing when there is none to read. */
export function takeFromTab<Entry extends object>(key: string): Partial<Entry> | undefined {
  try {
    const stored = sessionStorage.getItem(key);
    sessionStorage.removeItem(key);
    const entry: unknown = JSON.parse(stored ?? 'null');
    return typeof entry === 'object' && entry !== null ? entry : undefined;
  } catch {
    return undefined;
  }
}

export function keepInTab(key: string, entry: object): void {
  try {
    sessionStorage.setItem(key, JSON.stringify(entry));
  } catch {
    // The app can do without the entry.
  }
}
