import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useInterval } from '@/components/hooks/useInterval';
import { getBulkStoreStatus, getPopupTimings, statusRequestFor } from '@/features/stores';
import type { Order } from '@/records/order';
import type { StoreSummary } from '@/records/store';
import { useTenantValue } from '@/store/tenant';
import { tenantOption } from '@/utils/sharedState';

/** What the order's own store says of itself, asked once. The store of the next order is not touched. */
export function useOrderStore(order: Order, isWanted = true) {
  const dispatch = useDispatch();
  const tenantId = useTenantValue('tenantId', '');
  const storeId = order.store?.id ?? order.store?.storeId ?? '';
  /** Null after a failure. */
  const [summary, setSummary] = useState<StoreSummary | null>();

  function ask() {
    const data = [
      statusRequestFor(storeId, order.service, { deliveryAddress: order.deliveryAddress }),
    ];
    const request = { data, tenantId, directResponse: true, isQuiet: true };
    dispatch(getBulkStoreStatus(request, (stores) => setSummary(stores?.[0]?.summary ?? null)));
  }
  const open = useEffectEvent(ask);
  useEffect(() => {
    if (isWanted && storeId) open();
  }, [isWanted, storeId]);

  return {
    summary: summary ?? undefined,
    isLoading: isWanted && storeId !== '' && summary === undefined,
    hasFailed: summary === null,
    retry() {
      setSummary(undefined);
      ask();
    },
  };
}

/** When the order's store closes, as of this moment. */
export const closingTimesOf = ({ store }: Order, summary?: StoreSummary) =>
  getPopupTimings(
    store,
    tenantOption('orderservTime', ''),
    tenantOption('buffertimepmpickup', '30'),
    tenantOption('useTradingHoursForStoreCloseCalculation', false),
    summary?.timings?.storeTradingHours ?? [],
  );

/** Epoch milliseconds, for what changes with the time alone. */
export function useNow(everyMillis: number): number {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), everyMillis);
  return now;
}
