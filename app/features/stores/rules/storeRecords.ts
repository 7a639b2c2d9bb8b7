import type { StoreRecord } from '@/records/store';

/** Records name their store by `id`, by `storeId` or by both. An older version may have stored numbers. */
export const getStoreId = (store: StoreRecord | null | undefined): string =>
  String(store?.id || store?.storeId || '');

/** Two records without any id are not the same store. */
export const isSameStore = (
  a: StoreRecord | null | undefined,
  b: StoreRecord | null | undefined,
): boolean => getStoreId(a) !== '' && getStoreId(a) === getStoreId(b);

/** The first record of each key; later ones do not replace it. */
export function firstOfEach<Item>(items: Item[], keyOf: (item: Item) => string | undefined) {
  const seen = new Set<string | undefined>();
  return items.filter((item) => {
    const key = keyOf(item);
    return !seen.has(key) && Boolean(seen.add(key));
  });
}

/** Whether the record says everything about the store that an order needs. */
export function filterValidStoresWithSummary(store: StoreRecord): boolean {
  const { status, menu, timings } = store.summary ?? {};
  return Boolean(
    getStoreId(store) &&
    status?.currentStatus &&
    menu?.catalogs?.length &&
    timings?.asap &&
    timings.futureDates &&
    timings.operatingHours &&
    timings.scheduled,
  );
}
