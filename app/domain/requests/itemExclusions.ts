import type { Basket } from '@/records/basket';
import type { Exclusion } from '@/records/menu';
import { runOutAt } from '@/utils/ordering/runOut';
import { DayJsUtil } from '@/utils/time/dateTime';

import { directRequest, path, type Caller } from './directRequest';

/** What the basket's store has run out of by the order's time. Without a basket there is no store to ask, and nothing. */
export async function fetchItemExclusions(
  caller: Caller & { readonly cart?: Partial<Basket> },
): Promise<Exclusion[]> {
  const { store, channel, service, requestedDateTime } = caller.cart ?? {};
  if (!store?.storeId || !channel || !service) return [];
  const exclusions = await directRequest<Exclusion[]>(
    caller,
    path`v1/stores/${store.storeId}/${channel}/${service}/item-exclusions`,
    { isAuthenticated: true, empty: [] },
  );
  const wanted = Number(requestedDateTime?.futureDateTime) || 0;
  return runOutAt(exclusions, Math.max(wanted, DayJsUtil.nowInEpoch())) ?? [];
}
