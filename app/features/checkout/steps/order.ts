import type { Dispatch } from 'redux';

import { storeClosedErrorCode } from '@/config/sharedConstants/errorCodes';
import { currentState } from '@/domain/selectors';
import { takeOverBasket } from '@/features/basket';
import {
  createOrderAction,
  isUnpaid,
  openOrderProgress,
  type ProgressParams,
} from '@/features/orders';
import type { CreateOrderRequest, Order, OrderReply } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { setErrorCode } from '@/store/errors';
import { translate } from '@/utils/language/translation';
import { dispatchPlain } from '@/utils/sharedState';

import { orderKeyOf } from '../rules/orderOfBasket';
import { noteOrdered } from '../screens/useOwnChoices';
import { caller, selectCartData, selectOrder } from '../selectors';

/** Why there is no order, in words for the customer. */
interface Failure {
  order?: undefined;
  problem: string;
  /** The back end has refused the basket as it is: another try would fail, too. */
  isAboutBasket?: boolean;
}

type Creation = { order: Order; problem?: undefined } | Failure;

const keyOf = (request: CreateOrderRequest) =>
  `${orderKeyOf(selectCartData(currentState()))} ${JSON.stringify(request)}`;

/** What an order was last made of. */
let made: { orderId: string; key: string } | undefined;

/**
 * The order of the `last` try, if it is still unpaid and another would be the same: the back end may make
 * one more, and the customer could pay for both.
 */
export function orderInHand(last: Order | undefined, request: CreateOrderRequest) {
  const order = selectOrder(currentState());
  const isLast = order && order.id === last?.id && isUnpaid(last.status);
  return isLast && made?.orderId === order.id && made.key === keyOf(request) ? order : undefined;
}

/** The order of this very request, or what to tell the customer. */
export async function createOrder(
  dispatch: Dispatch,
  request: CreateOrderRequest,
): Promise<Creation> {
  const owned = await takeOverBasket(dispatch);
  if (!owned.ok) {
    // The back end has forgotten the basket, and a closed store makes no new one of it.
    const isStoreClosed = storeClosedErrorCode.includes(owned.response?.errorCode ?? '');
    return {
      problem: translate(isStoreClosed ? 'cartStoreClosed' : 'orderNotPrepared'),
      isAboutBasket: isStoreClosed,
    };
  }
  const created = await answerTo<string, Partial<OrderReply>>(
    dispatch,
    createOrderAction({ ...caller(), request }),
  );
  const order = selectOrder(currentState());
  if (created.ok && order?.id === created.response) {
    made = { orderId: order.id, key: keyOf(request) };
    return { order };
  }
  const objection = created.ok
    ? undefined
    : created.response?.basketValidationResult?.overAll?.message;
  return { problem: objection || translate('orderNotPrepared'), isAboutBasket: Boolean(objection) };
}

/** The basket in hand is ordered. It may come back unpaid, so its time and table stay until it is over. */
export function endCheckout(): void {
  // A lost answer has raised the app's pop-up, whose "try again" must not lie over a paid order.
  dispatchPlain(setErrorCode());
  noteOrdered(currentState());
}

export function showProgress(params: ProgressParams): undefined {
  endCheckout();
  openOrderProgress(params);
}
