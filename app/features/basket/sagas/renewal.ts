import type { Action } from 'redux';
import { all, call, delay, put } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import endpoints from '@/api/endpoints';
import { type Answer, type Call, request } from '@/api/worker';
import type { Basket, BasketLine, BasketMove, RequestedDateTime } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { CartErrorCode, setErrorCode } from '@/store/errors';
import { READ_LAG_MS } from '@/store/lateReads';
import { lookForPaidOrder, passPaymentsOn, type Payment, paymentOf } from '@/store/paying';
import { isRefusal } from '@/utils/device/sendOnce';
import { getCountFromCartItems } from '@/utils/ordering/basketLines';
import { sharedState, tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { basketOfOrder } from '../basketOfOrder';
import { wantedTimeOf } from '../orderTime';
import { codesOf, hasCode, requestOf } from '../rules/changes';
import { forCustomer, heldBasket, isBasket, leftBy } from './held';

/*
 * The back end forgets a basket after a while. So that customers find theirs the next day, what the
 * app still holds of it goes into a new one.
 */

/** From the ids of forgotten baskets and their lines to those that have taken their place. */
const successors = new Map<string, string>();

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

/**
 * Puts what can be had now into a new basket. Answers the basket, the first refusal if not all could be had,
 * and whether the network let it finish.
 */
function* fill(old: Partial<Basket>, made: Basket, action: Action<string>) {
  let basket = made;
  let refusal: Answer<Basket> | undefined;
  let isDone = true;
  function* put(endpoint: Call['endpoint'], body: unknown) {
    const query = { basketId: made.id };
    const answer = yield* request<Basket>(
      { endpoint, query, headers: headers(), body, handles: 'all' },
      action,
    );
    if (isBasket(answer)) basket = answer.response as Basket;
    else if (isRefusal(answer)) refusal ??= answer;
    else isDone = false;
  }

  const asked = new Set<string>();
  for (const line of old.foodLines ?? []) {
    const { id } = line.item;
    // Bags and utensils come by themselves.
    if (basket.foodLines?.some(({ item }) => item.id === id) && !asked.has(id)) continue;
    yield* put(endpoints.addItem, [requestOf(line)]);
    asked.add(id);
  }
  for (const couponCode of codesOf(old))
    if (!hasCode(basket, couponCode)) yield* put(endpoints.cartCoupons.applyCoupon, { couponCode });
  if (old.addlumenTotal)
    yield* put(endpoints.vynFoodDonation, { donationAmount: old.addlumenTotal });
  return { basket, refusal, isDone };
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

/** The time at which the food was wanted, if its new basket is for now and nobody has chosen that. */
function missedTimeOf(old: Partial<Basket>, chosen: boolean): number | undefined {
  const { isForNow, futureDateTime } = wantedTimeOf(old, sharedState().storesReducer ?? {});
  const hasPassed = !isForNow && futureDateTime <= DayJsUtil.nowInEpoch();
  return hasPassed && !chosen && old.foodLines?.length ? futureDateTime : undefined;
}

/** The back end may refuse a basket because it has just been paid for, which its order shows a little later. */
function* paymentByNow(basketId: string): Generator<unknown, Payment> {
  const payment = (yield call(paymentOf, basketId)) as Payment;
  if (payment.is !== 'none' || !payment.order) return payment;
  yield delay(READ_LAG_MS);
  return (yield call(paymentOf, basketId)) as Payment;
}

/**
 * "renewed": a new basket has replaced it. "emptied": none has, and the customer knows. "unknown": the
 * back end did not say. An answer is its refusal: at this time the store makes nothing of it. The food then
 * stays in the app until the customer has chosen another time or store, or removes it.
 */
type Renewal = 'renewed' | 'emptied' | 'unknown' | Answer<Basket>;

/**
 * Replaces a basket that the back end refuses because it `isForgotten`, or else because it is somebody
 * else's. If it was ordered or is empty, an empty one follows, and only where the change `needsOne`.
 */
export function* renewBasket(
  basketId: string,
  action: Action<string>,
  { isForgotten, needsOne }: { isForgotten: boolean; needsOne: boolean },
): Generator<unknown, Renewal> {
  if (successors.has(basketId)) return 'renewed';
  const held = heldBasket();
  const empty = { type: types.BASKET_DETAILS_FAILURE, isGone: true };
  if (held?.id !== basketId) return 'emptied';
  const start: { payment: Payment; body: Setting } = yield all({
    payment: call(paymentByNow, basketId),
    body: call(basketOfOrder),
  });
  if (start.payment.is === 'unknown') return 'unknown';
  if (start.payment.is === 'made') yield call(lookForPaidOrder);
  // What is paid already is not ordered again.
  const old = start.payment.is === 'made' ? {} : held;
  const { foodLines = [] } = old;
  if (foodLines.length === 0 && !needsOne) {
    yield put(empty);
    return 'emptied';
  }

  const body = settingFor(start.body, action);
  // The food that a member has left stays in the app until the guest has chosen a store.
  if (leftBy() && !body.storeId) return 'emptied';
  let filled: { basket: Basket; refusal?: Answer<Basket>; isDone: boolean } | undefined;
  if (isForgotten || leftBy()) {
    const created = yield* request<Basket>(
      {
        endpoint: endpoints.createBaskets,
        headers: headers(),
        body: forCustomer(body),
        handles: 'all',
      },
      action,
    );
    if (!isBasket(created)) return isRefusal(created) ? created : 'unknown';
    filled = yield* fill(old, created.response as Basket, action);
    if (!filled.isDone) return 'unknown';
  }
  if (heldBasket()?.id !== basketId) return 'emptied';
  // A dish that can be had takes the place of those that cannot.
  const addsDish = action.type === types.ADD_ITEM_TO_CART;
  if (filled?.refusal && !addsDish && hasFood(old) && !hasFood(filled.basket))
    return filled.refusal;
  if (!filled) {
    yield put(empty);
    yield put(setErrorCode(CartErrorCode.Expired));
    return 'emptied';
  }

  const { basket, refusal } = filled;
  successors.set(basketId, basket.id);
  for (const line of foodLines) {
    const successor = successorOf(line, foodLines, basket.foodLines);
    if (successor) successors.set(line.id, successor.id);
  }
  const missedTime = missedTimeOf(old, body.requestedDateTime !== start.body.requestedDateTime);
  yield put({
    type: types.BASKET_DETAILS_SUCCESS,
    basketDetailsResponse: basket,
    isNew: true,
    missedTime,
  });
  // A paid order's payment is not this basket's, which holds other food.
  if (old === held) yield call(passPaymentsOn, basketId, basket.id);
  if (refusal) yield put(setErrorCode(CartErrorCode.Renewed));
  return 'renewed';
}
