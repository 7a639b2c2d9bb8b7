/*
 * Searches the pickup slots of a day for a basket. One hook takes basket, store and hours from the
 * state, the other from its arguments. Both build a `Search` and hand it to `searchQuery`, so
 * equal store, day and basket share one cache entry.
 */
import { useQuery, type UseQueryResult } from '@tanstack/react-query';

import endpointCatalogue from '@/api/endpoints';
import type { ApiResult } from '@/api/invokeApi';
import { sharedConstants } from '@/config/sharedConstants';
import type { TimeslotSearch } from '@/records/event';
import type { HourRange } from '@/records/store';

import { maskedRequest } from '../requests/maskedRequest';
import {
  isStoreId,
  useGetCurrentCartUseCase,
  useGetCurrentStoreUseCase,
  type CurrentStore,
  type ProductQuantity,
} from './currentOrder';
import { pickupDayOf } from './pickupTime';

/**
 * Sent unchanged as the request body.
 */
interface Search {
  cart: ProductQuantity[];
  /** Epoch seconds. */
  dayOfPickup: number;
  /**
   * "" or "-1" means no store and keeps the search from being sent.
   */
  storeId: string;
  /**
   * "" when the caller's store lists no hours; the hook for the current basket always has a range.
   */
  availableHours: HourRange | '';
}

const fetchTimeslots = (search: Search): Promise<ApiResult<TimeslotSearch>> =>
  maskedRequest(endpointCatalogue[sharedConstants.cartItemsTimeslotAvailability], {
    body: search,
  });

/** One search serves all times of a day, but not another basket. */
const searchQuery = (search: Search, zone: string) => ({
  queryKey: ['timeslot', search.storeId, pickupDayOf(search.dayOfPickup, zone), search.cart],
  // Sends the exact moment, though the key holds just the day: 18:30 and 19:30 on 24 December
  // share "24-12-2026", and the request carries the time of whichever search ran.
  queryFn: () => fetchTimeslots(search),
  enabled: isStoreId(search.storeId),
  retry: false,
});

function useGetTimeslotsAndPerfectTime(
  dayOfPickup: number,
): UseQueryResult<ApiResult<TimeslotSearch>> {
  const { productIdsAndQuantity, store } = useGetCurrentCartUseCase();
  const { timeZoneIANA, timings } = useGetCurrentStoreUseCase().summary;
  // A new object on each render does no harm, because query keys are compared by content.
  const search = {
    cart: productIdsAndQuantity,
    dayOfPickup,
    storeId: store.storeId,
    availableHours: timings.operatingHours[0].availableHours,
  };
  // Fresh for one minute, so another time of the same day is answered from the cache.
  return useQuery({ ...searchQuery(search, timeZoneIANA), gcTime: 300_000, staleTime: 60_000 });
}

interface SlotStore {
  id?: string;
  summary?: {
    timeZoneIANA?: string;
    timings?: Partial<CurrentStore['summary']['timings']>;
  };
}

function useGetTimeslotsForCart(
  dayOfPickup: number,
  cart: ProductQuantity[],
  store: SlotStore | undefined,
): UseQueryResult<ApiResult<TimeslotSearch>> {
  // Without a zone, the day in the key follows the device's clock.
  const { timeZoneIANA = '', timings } = store?.summary ?? {};
  const availableHours = timings?.operatingHours?.[0]?.availableHours ?? '';
  const search: Search = { cart, dayOfPickup, storeId: store?.id ?? '', availableHours };
  // Sets no cache times of its own, so the query client's defaults apply.
  return useQuery(searchQuery(search, timeZoneIANA));
}

/**
 * The slots of a day for the basket, and the time at which all of it is to be had:
 * `data.response.availableSlots` and `data.response.closestTime`.
 */
export const useGetTimeslotsAndPerfectTimeUseCase = (dayOfPickup: number) =>
  useGetTimeslotsAndPerfectTime(dayOfPickup);

/**
 * The same for any cart and store.
 * @public
 */
export const useGetTimeslotsForCartUseCase = (
  dayOfPickup: number,
  cart: ProductQuantity[],
  store: SlotStore | undefined,
) => useGetTimeslotsForCart(dayOfPickup, cart, store);
