import { useMutation } from '@tanstack/react-query';
import { useDispatch } from 'react-redux';

import endpointCatalogue from '@/api/endpoints';
import type { ApiResult } from '@/api/invokeApi';

import { maskedRequest } from '../requests/maskedRequest';
import { currentState, selectSpecialEvent, type SpecialEventItem } from '../selectors';
import {
  useGetCurrentCartUseCase,
  useGetCurrentStoreUseCase,
  type ProductQuantity,
} from './currentOrder';
import { pickupSlotOf } from './pickupTime';
import {
  setSpecialEventItemAvailabilityAction,
  specialEventItemAvailabilityFailed,
} from './specialEvent';

/** Stock by product id, then by slot "HHmm". */
type CartAvailability = Record<string, Record<string, number> | undefined>;

interface Request {
  cart: ProductQuantity[];
  dayOfPickup: number;
  storeId: string;
}

const fetchCartAvailability = (request: Request): Promise<ApiResult<CartAvailability>> =>
  maskedRequest(endpointCatalogue.specialEvenCartAvailability, { body: request });

/** "18:30" as "1830". */
const deformatTime = (time: string): string => time.replace(/\D/g, '');

/** Puts the fresh stock of the basket's products into the list. A missing product is sold out. */
function mapCartAvailabilityToSpecialEvent(
  items: SpecialEventItem[],
  cart: ProductQuantity[],
  availability: CartAvailability,
  time: string,
): SpecialEventItem[] {
  const slot = deformatTime(time);
  const productIds = new Set(cart.map(({ productId }) => productId));
  return items.map((item) =>
    productIds.has(item.id) ? { ...item, stock: availability[item.id]?.[slot] ?? 0 } : item,
  );
}

function useGetCartAvailability() {
  const dispatch = useDispatch();
  const { productIdsAndQuantity: cart, requestedDateTime, store } = useGetCurrentCartUseCase();
  const { timeZoneIANA } = useGetCurrentStoreUseCase().summary;
  const dayOfPickup = requestedDateTime.futureDateTime;

  return useMutation<ApiResult<CartAvailability>, Error, void>({
    mutationFn: () => fetchCartAvailability({ cart, dayOfPickup, storeId: store.storeId }),
    onSuccess: ({ response }) => {
      // Read now, because a request for another time may have changed the list meanwhile.
      const { specialEventItemAvailability: items = [] } = selectSpecialEvent(currentState());
      const slot = pickupSlotOf(dayOfPickup, timeZoneIANA);
      const updated = mapCartAvailabilityToSpecialEvent(items, cart, response ?? {}, slot);
      dispatch(setSpecialEventItemAvailabilityAction(updated));
    },
    // The known stock is kept.
    onError: () => dispatch(specialEventItemAvailabilityFailed()),
  });
}

/**
 * Brings the stock of the basket's products up to date, in the special-event list:
 * `const { mutate, isPending } = useSetCartAvailabilityUseCase()`. Every ending clears the list's
 * loading flag.
 */
export const useSetCartAvailabilityUseCase = () => useGetCartAvailability();
