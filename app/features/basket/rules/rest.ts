import type { Basket, LineRequest } from '@/records/basket';
import type { Order } from '@/records/order';

import { requestOf } from './changes';

/** What was added to a basket after it had become an order, to be put into the next basket. */
export function restOf({ foodLines = [] }: Partial<Basket>, order: Order): LineRequest[] {
  if (!order.foodLines?.length) return [];
  const ordered = new Map<string, number>();
  for (const { item, quantity } of order.foodLines)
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
