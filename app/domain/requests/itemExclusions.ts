import type { Basket } from '@/records/basket';
import type { Exclusion } from '@/records/menu';

import { directRequest, path, type Caller } from './directRequest';

/** What the basket's store has run out of. Without a basket there is no store to ask, and nothing. */
export async function fetchItemExclusions(
  caller: Caller & { readonly cart?: Partial<Basket> },
): Promise<Exclusion[]> {
  const { store, channel, service } = caller.cart ?? {};
  if (!store?.storeId || !channel || !service) return [];
  return directRequest<Exclusion[]>(
    caller,
    path`v1/stores/${store.storeId}/${channel}/${service}/item-exclusions`,
    { isAuthenticated: true, empty: [] },
  );
}
