import type { Dispatch } from 'redux';

import { currentState } from '@/domain/selectors';
import { basketDetailsAction, resetCartReducer, selectCart } from '@/features/basket';
import { fulfillmentOf, getStoreId, updateOrderContext } from '@/features/stores';
import type { Basket } from '@/records/basket';
import type { Order } from '@/records/order';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { CartErrorCode, setErrorCode } from '@/store/errors';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { resetOrderAction } from '../actions/order';
import { navigateToCartPage, navigateToErrorPage, openOrderProgress } from '../pages';
import { outlineOf } from '../rules/outline';
import {
  cameToNothing,
  isCalledOff,
  isGuess,
  isSettled,
  wentThrough,
} from '@/utils/ordering/orderStatus';
import {
  changePayment,
  forgetPayment,
  fromNow,
  type newPace,
  notedPayment,
  type OrderInPayment,
  ordersInPayment,
} from './inPayment';
import { countsTillRefusal, mustNotBePaid, readOrder } from './payment';

/** Gives up a basket for the order that was made of it and may be paid: the next dish begins another. */
export async function leaveBasketTo(dispatch: Dispatch, order: Order): Promise<void> {
  const noted = await notedPayment(order.id);
  const { basketId = '' } = noted ?? {};
  await ordersInPayment.change((entries) => [
    ...entries.filter(({ orderId }) => orderId !== order.id),
    {
      ...fromNow(order),
      ...noted,
      ...{ basketId, orderId: order.id, order: outlineOf(order) },
      ...(mustNotBePaid(order) && { isAwaited: true }),
    },
  ]);
  if (selectCart(currentState()).cartData.id !== basketId) return;
  dispatch(resetCartReducer());
  dispatch(resetOrderAction());
}

/**
 * The next order was to be for now: the one that has come back has its own time. But the customer may have set up
 * an order elsewhere since.
 */
function followTime(dispatch: Dispatch, basket: Basket): void {
  const { storesReducer: order } = currentState();
  const storeId = getStoreId(order.store);
  // Not every basket says where it is.
  const { service = order.disposition, store } = basket;
  if (service !== order.disposition || (store?.storeId ?? storeId) !== storeId) return;
  const fulfillment = fulfillmentOf(basket, order.store.summary?.timeZoneIANA);
  dispatch(updateOrderContext({ ...order, fulfillment }));
}

/**
 * Gives the basket of an order that came to nothing back, unless the customer has begun another. If it
 * cannot be read now, Home goes on showing the order, which leads here again. Of a basket that the back end has
 * forgotten, the customer hears once.
 */
async function takeBasketBack(dispatch: Dispatch, order: Order): Promise<void> {
  const { id } = order;
  const { basketId = '' } = (await notedPayment(id)) ?? {};
  if (basketId && !selectCart(currentState()).cartData.foodLines?.length) {
    dispatch(resetCartReducer());
    const tenantId = tenantOption('tenantId', '');
    const read = await answerTo<Basket, { isGone: boolean }>(
      dispatch,
      basketDetailsAction({ tenantId, basketId }),
    );
    if (!read.ok && !read.response?.isGone) return navigation.navigate(tabNavigation.Home);
    if (read.ok) followTime(dispatch, read.response);
    else dispatch(setErrorCode(CartErrorCode.Expired));
    // The old payment may still arrive: the next one looks for it first.
    await changePayment(id, { order: undefined, isAwaited: false });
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

/** Notes that an order has failed which was taken for placed. Home now leads to it as to any other. */
const failedAfterAll = (order: Order): Partial<OrderInPayment> => ({
  order: outlineOf(order),
  ...{ isSeen: false, mayFail: false },
});

/** Tells the customer of such an order, from its page. */
export async function openFailedOrder(dispatch: Dispatch, order: Order): Promise<void> {
  await changePayment(order.id, failedAfterAll(order));
  openUnsettledOrder(dispatch, order);
}

type Pace = ReturnType<typeof newPace>;

/** How a note changes by what has become of its order, or null if that is not worth a word any more. */
async function look(
  kept: OrderInPayment,
  isDue: Pace,
): Promise<Partial<OrderInPayment> | null | undefined> {
  const { orderId, order, mayFail, until = Infinity } = kept;
  if (!order && !mayFail) return undefined;
  if (DayJsUtil.nowInEpoch() > until) return null;
  if (!isDue(kept)) return undefined;
  const read = await readOrder(orderId);
  if (!read.ok) return undefined;
  const { status } = read.response;
  if (order) return { order: outlineOf(read.response) };
  // Who cancels an order knows it.
  if (cameToNothing(status, countsTillRefusal()) && !isCalledOff(status))
    return failedAfterAll(read.response);
  return isGuess(status) ? undefined : { mayFail: false };
}

/**
 * Asks how the orders stand that were not settled in time, or only seem to be placed, each when it `isDue`.
 */
export async function refreshUnsettled(isDue: Pace): Promise<void> {
  const before = await ordersInPayment.read();
  const news = await Promise.all(before.map((kept) => look(kept, isDue)));
  if (news.every((change) => change === undefined)) return;
  await ordersInPayment.change((entries) =>
    entries.flatMap((kept) => {
      const place = before.findIndex(({ orderId }) => orderId === kept.orderId);
      const [was, change] = [before[place], news[place]];
      // Meanwhile the order may have been taken back or seen, and its dishes may have gone into the next basket.
      const isSame = was && !was.order === !kept.order && was.mayFail === kept.mayFail;
      if (change === undefined || !isSame) return [kept];
      return change ? [{ ...kept, ...change }] : [];
    }),
  );
}
