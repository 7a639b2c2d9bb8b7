/*
 * Asks how much stock the basket's store has for the event and caches the answer by store id. The
 * id comes from the basket, not from the selected store.
 */
import { useQuery, type UseQueryResult } from '@tanstack/react-query';

import endpointCatalogue from '@/api/endpoints';
import type { ApiResult } from '@/api/invokeApi';
import type { StoreAvailability } from '@/records/event';

import { maskedRequest } from '../requests/maskedRequest';
import { isStoreId, useGetCurrentStoreUseCase } from './currentOrder';

const fetchStoreAvailability = (storeId: string): Promise<ApiResult<StoreAvailability>> =>
  maskedRequest(endpointCatalogue.specialEventStoreAvailability, { query: { storeId } });

function useGetStoreAvailability(storeId: string): UseQueryResult<ApiResult<StoreAvailability>> {
  // An answer counts as fresh for one minute and is kept for five after its last use. While no
  // store is chosen the query stays pending with `fetchStatus` "idle", so pending alone does not
  // mean loading.
  return useQuery({
    queryKey: ['storeAvailability', storeId],
    queryFn: () => fetchStoreAvailability(storeId),
    enabled: isStoreId(storeId),
    gcTime: 300_000,
    staleTime: 60_000,
    retry: false,
  });
}

/** How much the basket's store has left on each day of the event: `data.response`. */
export const useGetStoreAvailabilityUseCase = () =>
  useGetStoreAvailability(useGetCurrentStoreUseCase().id);
