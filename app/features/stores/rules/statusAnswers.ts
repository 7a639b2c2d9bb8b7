import { errorCodesOf } from '@/api/worker';
import { storeStatusErrorCode } from '@/config/sharedConstants';
import type { StoreRecord, StoreStatus } from '@/records/store';

import { firstOfEach, getStoreId } from './storeRecords';

/** The service itself says that these stores take no order. Any other error says nothing about them. */
export const refusesStores = (body: unknown): boolean =>
  errorCodesOf(body).some((code) => storeStatusErrorCode.includes(code as string));

/** The answers that are about a store, and about its order type where it has one. */
const filterMatchingStoreIds = (answers: StoreStatus[], store: StoreRecord) =>
  answers.filter(
    ({ storeId, service }) => storeId === store.id && (!store.service || service === store.service),
  );

/** The asked stores with what was answered for each, or the answers as they came. */
export function joinStatus(answer: unknown, stores: StoreRecord[] = []): StoreRecord[] {
  if (!Array.isArray(answer)) return [];
  const joined: StoreRecord[] =
    stores.length > 0 && answer.length > 0
      ? stores.map((store) => {
          const [match] = filterMatchingStoreIds(answer, store);
          return { ...store, summary: match?.summary, service: match?.service };
        })
      : answer;
  return firstOfEach(joined, (store) => `${getStoreId(store)} ${store.service}`);
}
