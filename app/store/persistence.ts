import type { Order } from '@/records/order';
import type { SliceKey } from '@/store/sliceKeys';
import type { RootState } from '@/store/types';

export const persistedSlices: SliceKey[] = [
  'appStateReducer',
  'appUpdateReducer',
  'authReducer',
  'cartReducer',
  'storesReducer',
  'placesAutocompleteReducer',
  'profileReducer',
];

/** The one entry of the device's storage that holds them all. */
export const STORED_ROOT = 'persist:root';

type Slice = Record<string, unknown>;

/** Fields that are not stored: large ones, which are fetched again, and short-lived ones. */
const NOT_STORED: Partial<Record<PropertyKey, string[]>> = {
  // A dish waits for a store only while the app runs: the next order is not to begin with it.
  cartReducer: ['isItemUpdated', 'addItemQuantity', 'addCartFlag'],
  profileReducer: ['menuResponse', 'flatResponse'],
};

const LOADING_FLAG = /(loading|loader)$/i;

const isComposite = (value: unknown): boolean => typeof value === 'object' && value !== null;

const isSlice = (value: unknown): value is Slice => isComposite(value) && !Array.isArray(value);

const omit = (slice: Slice, fields: string[] = []): Slice =>
  Object.fromEntries(Object.entries(slice).filter(([field]) => !fields.includes(field)));

/** How many past orders are stored whole: Home offers the last few again, but no catering. */
const WHOLE_ORDERS = 20;

/**
 * Android's storage reads no entry above 2 MB, and 350 whole orders are larger. The others are only
 * counted and dated, so no more than that is stored of them until the profile is read again.
 */
function storedOrders(orders: Order[]): Partial<Order>[] {
  const newestFirst = orders
    .filter(({ service }) => service !== 'catering')
    .sort((a, b) => Number(b.orderedOn) - Number(a.orderedOn));
  const whole = new Set(newestFirst.slice(0, WHOLE_ORDERS));
  return orders.map((order) => {
    const { id, status, service, orderedOn } = order;
    return whole.has(order) ? order : { id, status, service, orderedOn };
  });
}

/** What is stored of a slice. The live slice keeps everything. */
export function transformData<Value>(slice: Value, key: PropertyKey): Value {
  if (!isSlice(slice)) return slice;
  if (key === 'storesReducer' && Object.hasOwn(slice, 'deliveryLocalization')) {
    return { ...slice, deliveryLocalization: { prefectures: {}, postalCodes: {} } };
  }
  const stored = NOT_STORED[key] ? omit(slice, NOT_STORED[key]) : slice;
  return (
    key === 'profileReducer' && Array.isArray(stored.pastOrders)
      ? { ...stored, pastOrders: storedOrders(stored.pastOrders) }
      : stored
  ) as Value;
}

/**
 * Restores a slice. Stored fields replace the initial ones, so fields that an update has added keep
 * their initial value. Loading flags are reset, since their requests ended with the last run. Where
 * a record or list is expected and something else was stored, the initial one is kept.
 */
function restoreSlice(key: string, stored: Slice, initial: unknown): Slice {
  const start = isSlice(initial) ? initial : {};
  const lasting = Object.entries(stored).filter(
    ([field, value]) =>
      !LOADING_FLAG.test(field) && (isComposite(value) || !isComposite(start[field])),
  );
  // An older version may have stored what is not stored any more.
  return omit({ ...start, ...Object.fromEntries(lasting) }, NOT_STORED[key]);
}

export const restoreState =
  (initialState: RootState, persisted: string[]) =>
  (stored: Partial<RootState>, _before: RootState, current: RootState): RootState => {
    const restored = Object.entries(stored)
      .filter(([key, slice]) => persisted.includes(key) && isSlice(slice))
      .map(([key, slice]) => [
        key,
        restoreSlice(key, slice as Slice, initialState[key as SliceKey]),
      ]);
    return { ...current, ...Object.fromEntries(restored) };
  };
