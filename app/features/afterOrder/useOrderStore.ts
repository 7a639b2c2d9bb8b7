/*
 * Asks for the status of the store that an order belongs to and keeps the answer in the
 * component's own state, apart from the store that the next order is for. That state has three
 * stages: undefined while no answer is in, null after a failure, and otherwise the summary.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';

import { getBulkStoreStatus, getPopupTimings, statusRequestFor } from '@/features/stores';
import type { Order } from '@/records/order';
import type { StoreSummary } from '@/records/store';
import { useTenantValue } from '@/store/tenant';
import { tenantOption } from '@/utils/sharedState';

/** The status of the order's own store, read once. The slice keeps that of the next order's store. */
export function useOrderStore(order: Order, isWanted = true) {
  const dispatch = useDispatch();
  const tenantId = useTenantValue('tenantId', '');
  // An empty ID means that nothing is asked, and neither `isLoading` nor `hasFailed` becomes true.
  const storeId = order.store?.id ?? order.store?.storeId ?? '';
  /** Null after a failure. */
  const [summary, setSummary] = useState<StoreSummary | null>();

  function ask() {
    const data = [
      statusRequestFor(storeId, order.service, { deliveryAddress: order.deliveryAddress }),
    ];
    const request = { data, tenantId, directResponse: true, isQuiet: true };
    // An answer without a store or without its summary counts as a failure, too.
    dispatch(getBulkStoreStatus(request, (stores) => setSummary(stores?.[0]?.summary ?? null)));
  }
  // Lets the effect read the current order without depending on it; a new order object with the
  // same store ID sends no second request.
  const open = useEffectEvent(ask);
  useEffect(() => {
    if (isWanted && storeId) open();
  }, [isWanted, storeId]);

  return {
    summary: summary ?? undefined,
    isLoading: isWanted && storeId !== '' && summary === undefined,
    hasFailed: summary === null,
    retry() {
      // Back to undefined first, so that the failure gives way to loading before the new answer
      // comes.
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
