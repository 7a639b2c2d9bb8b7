import { addItemToCartAction, upToDate } from '@/features/basket';
import type { AddedLine, Basket, BasketRefusal } from '@/records/basket';

import { ensureBasket } from './ensureBasket';
import { ask, ofBasket } from './order';
import { quantitiesAreSent } from './quantityStep';

type AddOutcome =
  | { ok: true; basket: Basket }
  | { ok: false; step: 'basket' | 'line'; response: BasketRefusal | null };

/**
 * The one way into the basket: it is made if need be, and the lines are sent once. Quantities that were
 * pressed before go first. The back end joins equal lines, so a later one would overwrite what is added.
 */
export async function addLines(lines: readonly AddedLine[]): Promise<AddOutcome> {
  const { basketId } = ofBasket();
  await quantitiesAreSent();
  // Meanwhile the customer may have signed out, or begun to repeat an order: that has a basket of its own.
  const isLeft = basketId !== '' && upToDate(basketId) !== ofBasket().basketId;
  if (isLeft) return { ok: false, step: 'line', response: null };
  const basket = await ensureBasket();
  if (!basket.ok) return { ...basket, step: 'basket' };
  const payload = { tenantId: ofBasket().tenantId, params: { basketId: basket.basketId } };
  const added = await ask<Basket, BasketRefusal>(addItemToCartAction(payload, lines));
  return added.ok ? { ok: true, basket: added.response } : { ...added, step: 'line' };
}
