import type { Action } from 'redux';
import { all, call, delay, fork, put } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import endpoints from '@/api/endpoints';
import { afterChanges } from '@/api/inTurn';
import { type Answer, type Call, isAnswered, NOTHING, request } from '@/api/worker';
import type {
  AddedLine,
  Basket,
  BasketLine,
  BasketMove,
  RequestedDateTime,
} from '@/records/basket';
import * as types from '@/store/actionTypes';
import { CartErrorCode, setErrorCode } from '@/store/errors';
import { READ_LAG_MS } from '@/store/lateReads';
import {
  leavesBasketOpen,
  lookForPaidOrder,
  passPaymentsOn,
  type Payment,
  paymentOf,
} from '@/store/paying';
import { isRefusal } from '@/utils/device/sendOnce';
import { getCountFromCartItems } from '@/utils/ordering/basketLines';
import { sharedState, tenantOption } from '@/utils/sharedState';

import { basketOfOrder } from '../basketOfOrder';
import { codesOf, hasCode, requestOf } from '../rules/changes';
import { forCustomer, heldBasket, isBasket, leftBy } from './held';

/*
 * The back end forgets a basket after a while. So that customers find theirs the next day, what the
 * app still holds of it goes into a new one.
 */

/** From the ids of forgotten baskets and their lines to those that have taken their place by now. */
const successors = new Map<string, string>();

function succeed(former: string, id: string): void {
  for (const [earlier, now] of successors) if (now === former) successors.set(earlier, id);
  successors.set(former, id);
}

/** The same value with the new ids: a change may have been asked for before its basket was renewed. */
export function upToDate<Value>(value: Value): Value {
  if (successors.size === 0) return value;
  if (typeof value === 'string') return (successors.get(value) ?? value) as Value;
  if (Array.isArray(value)) return value.map(upToDate) as Value;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([field, part]) => [field, upToDate(part)]),
  ) as Value;
}

/** The new line for an old one: of the lines with the same item, the one in the same place. */
function successorOf(line: BasketLine, before: BasketLine[], now: BasketLine[]) {
  const alike = (lines: BasketLine[]) => lines.filter(({ item }) => item.id === line.item.id);
  return alike(now)[alike(before).indexOf(line)];
}

/** Bags, utensils and donations alone are no meal. */
function hasFood(basket: Partial<Basket>): boolean {
  const { addLumen, carryBag } = sharedState().tenantReducer ?? {};
  return getCountFromCartItems(basket, addLumen, carryBag) > 0;
}

const headers = () => tenantHeaders({ tenantId: tenantOption('tenantId', '') });

interface Filled {
  basket: Basket;
  /** Why something could not be had: of several reasons, the one that may soon be gone. */
  lack?: Answer<Basket>;
  /** The network went before the food was in. */
  lost?: Answer<Basket>;
}

/** Puts what can be had now into a new basket. */
function* fill(
  old: Partial<Basket>,
  made: Basket,
  action: Action<string>,
): Generator<unknown, Filled> {
  const filled: Filled = { basket: made };
  function* put(endpoint: Call['endpoint'], body: unknown) {
    const query = { basketId: made.id };
    const answer = yield* request<Basket>(
      { endpoint, query, headers: headers(), body, handles: 'all' },
      action,
    );
    if (isBasket(answer)) filled.basket = answer.response as Basket;
    else if (!filled.lack || !isRefusal(answer)) filled.lack = answer;
    return answer;
  }
  function* putFood(lines: readonly AddedLine[]) {
    const answer = yield* put(endpoints.addItem, lines);
    if (!isAnswered(answer)) filled.lost = answer;
    return answer;
  }

  const asked = new Set<string>();
  for (const line of old.foodLines ?? []) {
    const { id } = line.item;
    // Bags and utensils come by themselves.
    if (filled.basket.foodLines?.some(({ item }) => item.id === id) && !asked.has(id)) continue;
    yield* putFood([requestOf(line)]);
    if (filled.lost) return filled;
    asked.add(id);
  }
  // What the customer is adding takes the place of dishes that cannot be had, if it can be had itself.
  if (action.type === types.ADD_ITEM_TO_CART && hasFood(old) && !hasFood(filled.basket)) {
    const added = yield* putFood((action as Action<string> & { postBody: AddedLine[] }).postBody);
    if (filled.lost) return filled;
    if (!isBasket(added)) filled.lack = added;
  }
  for (const couponCode of codesOf(old))
    if (!hasCode(filled.basket, couponCode))
      yield* put(endpoints.cartCoupons.applyCoupon, { couponCode });
  if (old.addlumenTotal)
    yield* put(endpoints.vynFoodDonation, { donationAmount: old.addlumenTotal });
  return filled;
}

interface Setting {
  storeId?: string;
  deliveryAddress?: object | null;
  requestedDateTime?: RequestedDateTime;
}

/** The order as it is, or with the place or the time that the customer is changing. */
function settingFor(order: Setting, action: Action<string>): Setting {
  const { payload } = action as {
    payload?: { postBody?: Partial<BasketMove & RequestedDateTime> };
  };
  const { storeID: storeId, isForNow, futureDateTime = 0, ...place } = payload?.postBody ?? {};
  if (isForNow !== undefined) {
    return { ...order, requestedDateTime: { isForNow, futureDateTime } };
  }
  if (!storeId) return order;
  const deliveryAddress = place.service === 'delivery' ? place.deliveryAddress : null;
  return { ...order, ...place, deliveryAddress, storeId };
}

/** The back end may refuse a basket because it has just been paid for, which its order shows a little later. */
function* paymentByNow(basketId: string): Generator<unknown, Payment> {
  const payment = (yield call(paymentOf, basketId)) as Payment;
  if (payment.is !== 'none' || !payment.order) return payment;
  yield delay(READ_LAG_MS);
  return (yield call(paymentOf, basketId)) as Payment;
}

/** Told last: if what is changed is missing itself, that failure would take the place of the reason. */
function* tellLack(basketId: string) {
  yield* afterChanges(basketId);
  yield put(setErrorCode(CartErrorCode.Renewed));
}

/** The order of the basket could not be read, and the customer does not know that. */
const NO_REPLY: Answer<never> = { ...NOTHING, status: 404 };

interface Refused {
  isForgotten: boolean;
  needsOne: boolean;
  /** What the change adds that was refused. */
  adds?: () => AddedLine[];
}

/**
 * Replaces a basket that the back end refuses because it `isForgotten`, or else because it is somebody
 * else's. Answers the new one, or what says why there is none: the food then stays in the app until the
 * customer has chosen another time or store, or removes it, and that of a paid one until the customer has
 * seen the order. An empty one follows an empty one, and only where a change `needsOne`.
 */
export function* renewBasket(
  basketId: string,
  action: Action<string>,
  { isForgotten, needsOne, adds }: Refused,
): Generator<unknown, Answer<Basket>> {
  const held = heldBasket();
  if (successors.has(basketId))
    return { status: 200, response: held as Basket, isRefused: !held?.id };
  if (held?.id !== basketId) return NOTHING;
  const start: { payment: Payment; body: Setting } = yield all({
    payment: call(paymentByNow, basketId),
    body: call(basketOfOrder),
  });
  if (start.payment.is === 'unknown') return NO_REPLY;
  if (start.payment.is === 'made') {
    // Its order's page empties the cart, and brings what was added since into the next basket.
    yield adds ? call(leavesBasketOpen, basketId, adds) : call(lookForPaidOrder);
    return NOTHING;
  }
  if (heldBasket()?.id !== basketId) return NOTHING;
  const { foodLines = [] } = held;
  const isAnothers = !isForgotten && !leftBy();
  if (isAnothers || (foodLines.length === 0 && !needsOne)) {
    yield put({ type: types.BASKET_DETAILS_FAILURE, isGone: true });
    if (isAnothers) yield put(setErrorCode(CartErrorCode.Expired));
    return NOTHING;
  }

  const body = settingFor(start.body, action);
  // The food that a member has left stays in the app until the guest has chosen a store.
  if (leftBy() && !body.storeId) return NOTHING;
  const created = yield* request<Basket>(
    {
      endpoint: endpoints.createBaskets,
      headers: headers(),
      body: forCustomer(body),
      handles: 'all',
    },
    action,
  );
  if (!isBasket(created)) return created;
  const { basket, lack, lost } = yield* fill(held, created.response as Basket, action);
  if (lost) return lost;
  if (heldBasket()?.id !== basketId) return NOTHING;
  if (lack && hasFood(held) && !hasFood(basket)) return lack;

  succeed(basketId, basket.id);
  for (const line of foodLines) {
    const successor = successorOf(line, foodLines, basket.foodLines);
    if (successor) succeed(line.id, successor.id);
  }
  yield put({ type: types.BASKET_DETAILS_SUCCESS, basketDetailsResponse: basket, isNew: true });
  yield call(passPaymentsOn, basketId, basket.id);
  if (lack) yield fork(tellLack, basketId);
  return { status: 200, response: basket, isRefused: false };
}
