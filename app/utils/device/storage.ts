import AsyncStorage from '@react-native-async-storage/async-storage';

type Stored = Record<string, unknown>;

/**
 * Values that the device refuses to store, as browsers do where site data is blocked. They are kept
 * for this run, because an order that is being paid must be known even there.
 */
const unstored = new Map<string, string>();

/**
 * Small values that survive a restart without belonging to a slice. A text is kept as it is and
 * anything else as JSON, so that values read back with the type they had, with one exception that
 * older installs rely on: a text that is itself JSON ("42", "true") comes back parsed.
 */
export async function saveDataToAsync(key: string, value: unknown): Promise<void> {
  let text: string;
  try {
    text = typeof value === 'string' ? value : (JSON.stringify(value) ?? 'null');
  } catch {
    // Entries of the CMS can link each other in a circle, which no text can hold.
    return;
  }
  try {
    await AsyncStorage.setItem(key, text);
    unstored.delete(key);
  } catch {
    unstored.set(key, text);
  }
}

/**
 * Reads `key` as a record with that one entry, or as an empty record when nothing is stored: a
 * stored null thus differs from nothing. `Value` is the caller's knowledge of what was stored.
 */
export async function getDataFromAsync<Value = unknown>(
  key: string,
): Promise<Record<string, Value | undefined>> {
  let text: string | null;
  try {
    text = unstored.get(key) ?? (await AsyncStorage.getItem(key));
  } catch {
    return {};
  }
  return text === null ? {} : { [key]: parsed(text) as Value };
}

/** Lays `partial` over the record stored under `key`. */
export async function mergeObject(key: string, partial: Stored): Promise<void> {
  const { [key]: stored } = await getDataFromAsync<Stored | null>(key);
  await saveDataToAsync(key, { ...stored, ...partial });
}

/** Empties the app's storage; the only helper here that reports a failure. */
export async function clearDataInAsyncStorage(): Promise<void> {
  unstored.clear();
  try {
    const keys = await AsyncStorage.getAllKeys();
    await AsyncStorage.multiRemove(keys);
  } catch (error) {
    throw new Error(`handleEnvironmentChange exception ${String(error)}`, { cause: error });
  }
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
