/*
 * Joins favourites and past orders into one list without repeats by id. Each group is sorted by
 * itself, so a recent past order cannot overtake an old favourite, and the filter runs last over
 * both.
 */
import { canBeRepeated } from '@/features/history';
import { isRefusedByTill } from '@/features/orders';
import type { Order } from '@/records/order';

/**
 * Sorts a copy, since `sort` works in place and would reorder the caller's array.
 */
const newestFirst = (orders: Order[]) =>
  [...orders].sort((a, b) => Number(b.orderedOn) - Number(a.orderedOn));

/** What can be ordered again: the favourites first, however old they are. */
export function reorderList(favourites: Order[], past: Order[]): Order[] {
  const others = past.filter(({ id }) => !favourites.some((favourite) => favourite.id === id));
  return [...newestFirst(favourites), ...newestFirst(others)].filter(
    (order) =>
      !isRefusedByTill(order.status) && order.service !== 'catering' && canBeRepeated(order),
  );
}
