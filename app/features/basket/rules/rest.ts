import type { Basket, LineRequest } from '@/records/basket';
import type { Order } from '@/records/order';

import { requestOf } from './changes';

interface Ordered {
  foodLines: { item: { id: string }; quantity: number }[];
}

/**
 * What was added to a basket after it had become an order, to be put into the next basket. `noted` is what
 * the device knows of the order, whose own record does not tell everybody what was ordered.
 */
export function restOf(
  { foodLines = [] }: Partial<Basket>,
  order: Order,
  noted?: Ordered,
): LineRequest[] {
  const lines = order.foodLines?.length ? order.foodLines : noted?.foodLines;
  if (!lines?.length) return [];
  const ordered = new Map<string, number>();
  for (const { item, quantity } of lines)
    ordered.set(item.id, (ordered.get(item.id) ?? 0) + quantity);
  // Bags, utensils and gifts come by themselves.
  return foodLines.flatMap((line) => {
    const { item, quantity, unitPrice } = line;
    const taken = Math.min(quantity, ordered.get(item.id) ?? 0);
    ordered.set(item.id, (ordered.get(item.id) ?? 0) - taken);
    const isBought = quantity > taken && unitPrice > 0 && !item.isPaperBag && !item.utensilType;
    return isBought ? [requestOf({ ...line, quantity: quantity - taken })] : [];
  });
}
