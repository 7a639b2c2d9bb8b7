import type { Dispatch } from 'redux';

import { currentState } from '@/domain/surroundings';
import { basketDetailsAction, resetCartReducer, selectCart } from '@/features/basket';
import type { Order } from '@/records/order';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { setErrorCode, UNCLEAR_PAYMENT } from '@/store/errors';
import { store } from '@/store/handle';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { resetOrderAction } from '../actions/order';
import { getPostOrderAccepted } from '../actions/postOrder';
import { navigateToCartPage, navigateToErrorPage, openOrderProgress } from '../pages';
import { hasPlacementEnded, isCancelledOrRefunded, mayStand, wentThrough } from '../rules/status';
import { forgetPayment, type OrderInPayment, orderInPaymentOf, ordersInPayment } from './inPayment';

/** So long after its time an order of which nothing more is heard leaves the device. */
const KEPT_SECONDS = 6 * 60 * 60;

/** Whether the order stands, or plainly does not. */
export const isSettled = (order: Partial<Order>): boolean =>
  hasPlacementEnded(order) || isCancelledOrRefunded(order.status);

export const countsTillRefusal = (): boolean =>
  tenantOption('componentOptions.app.checkout.completeOrderOnPosFail', false);

export const mustNotBePaid = (order: Order): boolean => mayStand(order, countsTillRefusal());

/** What the device keeps of an order: enough to show it, and nothing about its customer. */
function plain(order: Order): Order {
  const { id, basketId, service, status, store, total, isWicodeFinaliseFailed } = order;
  const { orderingDateTime, requestedDateTime, fulfillmentDateTime, referenceNumber } = order;
  return {
    ...{ id, basketId, service, status, total, isWicodeFinaliseFailed, referenceNumber },
    ...{ orderingDateTime, requestedDateTime, fulfillmentDateTime, foodLines: [] },
    store: store && { storeId: store.storeId, name: store.name },
  };
}

/** Closes the basket of an order that nobody can say anything of: the next dish begins another. */
export async function leaveBasketTo(dispatch: Dispatch, order: Order): Promise<void> {
  const basketId = order.basketId ?? '';
  await ordersInPayment.change((entries) => [
    ...entries.filter(({ orderId }) => orderId !== order.id),
    { basketId, orderId: order.id, order: plain(order) },
  ]);
  if (selectCart(currentState()).cartData.id !== basketId) return;
  dispatch(resetCartReducer());
  dispatch(resetOrderAction());
}

const readOrder = (dispatch: Dispatch, orderId: string) =>
  answerTo<Order>(
    dispatch,
    getPostOrderAccepted({
      tenantId: tenantOption('tenantId', ''),
      orderId,
      customerId: getCustomerIdFromToken(),
      isBackground: true,
    }),
  );

/**
 * Before anything is added: a payment whose answer was lost may have gone through since, and what
 * the order does not hold would go with its basket.
 */
export async function leavePaidBasket(): Promise<void> {
  const orderId = await orderInPaymentOf(selectCart(currentState()).cartData.id);
  if (!store || !orderId) return;
  const read = await readOrder(store.dispatch, orderId);
  if (read.ok && mustNotBePaid(read.response)) await leaveBasketTo(store.dispatch, read.response);
}

/**
 * Before a basket is changed that was being paid: one whose order stands leads there, and as long as
 * nobody can say, it stays as it was ordered.
 */
export async function leavesBasketOpen(basketId: string): Promise<boolean> {
  const kept = (await ordersInPayment.read()).find((entry) => entry.basketId === basketId);
  if (!store || !kept) return true;
  if (kept.order) return false;
  const { orderId } = kept;
  const read = await readOrder(store.dispatch, orderId);
  if (read.ok && !mustNotBePaid(read.response)) return true;
  if (read.ok) openOrderProgress({ orderId, isUndecided: true });
  else store.dispatch(setErrorCode(UNCLEAR_PAYMENT));
  return false;
}

/** Gives the basket of an order that came to nothing back, unless the customer has begun another. */
async function takeBasketBack(dispatch: Dispatch, order: Order): Promise<void> {
  const { id, basketId = '' } = order;
  if (!selectCart(currentState()).cartData.foodLines?.length) {
    // Its payment may still arrive, so the next one looks for it first.
    await ordersInPayment.change((entries) =>
      entries.map((kept) => (kept.orderId === id ? { basketId, orderId: id } : kept)),
    );
    dispatch(resetCartReducer());
    const tenantId = tenantOption('tenantId', '');
    await answerTo(dispatch, basketDetailsAction({ tenantId, basketId }));
  } else if (isSettled(order)) await forgetPayment(id);
  navigateToCartPage();
}

/** Says how an order stands that was not settled in time, and leads on from there. */
export function openUnsettledOrder(dispatch: Dispatch, order: Order): void {
  if (wentThrough(order.status, countsTillRefusal())) {
    openOrderProgress({ orderId: order.id, hasAnswer: true });
  } else if (mustNotBePaid(order)) {
    navigateToErrorPage(order.status, false, {
      buttonText: translate('keepShopping'),
      navigateToBack: () => navigation.navigate(tabNavigation.Order),
    });
  } else {
    navigateToErrorPage(order.status, false, {
      navigateToBack: () => void takeBasketBack(dispatch, order),
    });
  }
}

async function look(dispatch: Dispatch, kept: OrderInPayment): Promise<OrderInPayment[]> {
  const { orderId, order } = kept;
  if (!order) return [kept];
  const due = Math.max(order.orderingDateTime, order.fulfillmentDateTime ?? 0);
  if (Date.now() / 1000 > due + KEPT_SECONDS) return [];
  const read = await readOrder(dispatch, orderId);
  return [read.ok ? { ...kept, order: plain(read.response) } : kept];
}

/** Asks how the orders stand that were not settled in time. */
export async function refreshUnsettled(dispatch: Dispatch): Promise<void> {
  const before = await ordersInPayment.read();
  const fresh = (await Promise.all(before.map((kept) => look(dispatch, kept)))).flat();
  if (JSON.stringify(fresh) === JSON.stringify(before)) return;
  // One that was taken back or forgotten meanwhile stays so.
  await ordersInPayment.change((entries) =>
    entries.flatMap((kept) => {
      const was = before.find(({ orderId }) => orderId === kept.orderId);
      if (!was?.order || !kept.order) return [kept];
      return fresh.filter(({ orderId }) => orderId === kept.orderId);
    }),
  );
}
