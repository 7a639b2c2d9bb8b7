import { currentState } from '@/domain/selectors';
import { basketOfOrder, createBasketsAction, resetBasketAction } from '@/features/basket';
import { betweenOrders } from '@/features/orderType';
import { updateOrderContext } from '@/features/stores';
import type { Basket, BasketRefusal } from '@/records/basket';
import { dispatchPlain } from '@/utils/sharedState';

import { ask, ofBasket } from './order';

type BasketOutcome = { ok: true; basketId: string } | { ok: false; response: BasketRefusal | null };

async function createNewBasket(): Promise<BasketOutcome> {
  // An order that was confirmed meanwhile has made a basket already.
  const { basketId } = ofBasket();
  if (basketId) return { ok: true, basketId };
  const data = await basketOfOrder();
  const { tenantId } = ofBasket();
  const created = await ask<Basket, BasketRefusal>(createBasketsAction({ data, tenantId }));
  if (!created.ok) return created;

  // A status may have come meanwhile: what is stored again is the order as it stands now.
  dispatchPlain(updateOrderContext(currentState().storesReducer));
  dispatchPlain(resetBasketAction());
  return { ok: true, basketId: created.response.id };
}

let creation: Promise<BasketOutcome> | undefined;

/**
 * The order's basket, made when there is none. One is made at a time, and whoever asks meanwhile waits
 * for that one. It opens no screen: the caller tells the customer of a failure.
 */
export async function ensureBasket(): Promise<BasketOutcome> {
  if (creation) return creation;
  const { basketId } = ofBasket();
  if (basketId) return { ok: true, basketId };
  creation = betweenOrders(createNewBasket).finally(() => {
    creation = undefined;
  });
  return creation;
}
