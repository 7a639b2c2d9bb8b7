import type { Dispatch } from 'redux';

import type { Basket, BasketLine } from '@/records/basket';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { tenantOption } from '@/utils/sharedState';

import { addItemToCartAction, createBasketsAction } from './actions';
import { basketOfOrder } from './basketOfOrder';
import { requestOf } from './rules/changes';

/** The lines of a basket that went into it after an order had been made of it, with what is left of them. */
export function restOf({ foodLines = [] }: Partial<Basket>, order: Order): BasketLine[] {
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
    return isBought ? [{ ...line, quantity: quantity - taken }] : [];
  });
}

/** Whoever has paid an order keeps what they had added since, in a basket of its own. */
export async function keepRest(dispatch: Dispatch, rest: BasketLine[]): Promise<void> {
  if (rest.length === 0) return;
  const tenantId = tenantOption('tenantId', '');
  const data = await basketOfOrder();
  const made = await answerTo<Basket>(dispatch, createBasketsAction({ data, tenantId }));
  if (!made.ok) return;
  const params = { basketId: made.response.id };
  await answerTo(dispatch, addItemToCartAction({ tenantId, params }, rest.map(requestOf)));
}
