/*
 * Builds each redux action about the basket from the tenant and basket ids in the store, and
 * passes it with `dispatch` to `answerTo`, whose result is what the caller gets. Changes of
 * quantity take another way, through `changeQuantity`, and come back as a bare `ok`. The ids are
 * read at the moment of each call, so callers pass lines, codes or amounts and no basket.
 */
import type { Action } from 'redux';

import { currentState } from '@/domain/selectors';
import * as actions from '@/features/basket';
import { changeQuantity } from '@/features/product';
import type {
  AddedLine,
  Basket,
  BasketLine,
  BasketMove,
  BasketRefusal,
  LineRequest,
} from '@/records/basket';
import { answerTo } from '@/store/answerTo';
import { store } from '@/store/handle';

/* The requests about the basket in hand. Each waits for its own answer. */

export const dispatch = (action: Action<string>) => store?.dispatch(action);

const ask = (action: Action<string>) => answerTo<Basket, BasketRefusal>(dispatch, action);

export const heldBasket = () => actions.selectCart(currentState()).cartData;

/**
 * Read anew on each call: a request made after the basket was replaced carries the new id, so the
 * result should not be kept for later.
 */
export const ofBasket = () => ({
  tenantId: currentState().tenantReducer.tenantId,
  basketId: heldBasket().id ?? '',
});

function withParams<More extends object>(more: More) {
  const { tenantId, basketId } = ofBasket();
  // `more` is spread last, so a `basketId` in it would win over the held one.
  return { tenantId, params: { basketId, ...more } };
}

export const readBasket = (options: { asksAddress?: boolean } = {}) =>
  ask(actions.basketDetailsAction({ ...ofBasket(), ...options }));

export const addItems = (lines: readonly AddedLine[]) =>
  ask(actions.addItemToCartAction(withParams({}), lines));

export const addPlainItem = (Id: string, quantity = 1) =>
  addItems([{ Id, categoryId: '', quantity, modGrps: [] }]);

/** The new quantity is shown at once, and sent together with what is pressed meanwhile. */
export const setQuantity = async (line: BasketLine, quantity: number) => ({
  ok: await changeQuantity(line, quantity),
});

export const replaceLine = ({ id }: BasketLine, line: LineRequest) =>
  ask(actions.updateLineitemAction(withParams({ basketLineItemId: id }), line));

/**
 * Takes the path of quantities with 0, so it resolves to `{ ok }`, unlike `removeLines`, which
 * resolves to the answer of `ask`.
 */
export const removeLine = (line: BasketLine) => setQuantity(line, 0);

export const removeLines = (lines: BasketLine[]) =>
  ask(
    actions.removeMultipleLineItemAction(
      ofBasket(),
      lines.map(({ id }) => id),
    ),
  );

export const removeAllLines = () => ask(actions.removeAllItemAction(ofBasket()));

export const addCode = (couponCode: string) => ask(actions.applyCoupon(ofBasket(), { couponCode }));

export const removeCode = (couponCode = '') =>
  ask(actions.removeCouponAction({ ...ofBasket(), couponCode }));

export const setDonation = (donationAmount: number) =>
  ask(actions.addVynFoodDonationAction(withParams({}), { donationAmount }));

export function validateBasketItem() {
  const { tenantId, basketId: id } = ofBasket();
  const { supportGPay } = currentState().tenantReducer.componentOptions.payment;
  // Spreading a falsy `supportGPay` adds nothing, so the key is left out rather than sent as
  // false.
  return ask(
    actions.validateBasketAction({ tenantId, data: { id, ...(supportGPay && { supportGPay }) } }),
  );
}

export const moveBasket = (postBody: BasketMove) =>
  ask(actions.updateStoreWithDisposition({ ...ofBasket(), postBody }));
