import { takesOrdersNow } from '@/features/stores';
import type { StoreDetails, StoreRecord } from '@/records/store';

/** What can be ordered by somebody who is in the store. */
export const IN_STORE = ['pickup', 'dine-in'];

/** Why a table's code leads to no order. */
export type TableProblem =
  | { kind: 'invalidQRCode' }
  | { kind: 'invalidStore'; storeName: string }
  /** The other order type may still be possible: the store's statuses are kept for that try. */
  | { kind: 'invalidDisposition'; orderType: string; statuses: StoreRecord[] };

export const closedStore = (store?: StoreRecord): TableProblem => ({
  kind: 'invalidStore',
  storeName: store?.name?.[0]?.value ?? '',
});

export const servesInStore = ({ availableServicesPerChannel = [] }: StoreDetails): boolean =>
  availableServicesPerChannel.some(
    ({ channel, services }) => channel === 'app' && services.some((one) => IN_STORE.includes(one)),
  );

export const otherInStoreType = (orderType: string): string =>
  orderType === 'pickup' ? 'dine-in' : 'pickup';

/** The store as it takes this order now, or why it does not. */
export function tableVerdict(
  details: StoreDetails,
  statuses: StoreRecord[],
  orderType: string,
): { store: StoreRecord } | { problem: TableProblem } {
  const serving = statuses.filter(({ summary }) => takesOrdersNow(summary));
  const store = serving.find(({ service }) => service === orderType);
  if (store) return { store };
  return serving.length > 0
    ? { problem: { kind: 'invalidDisposition', orderType, statuses } }
    : { problem: closedStore(details) };
}
