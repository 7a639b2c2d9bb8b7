import type { Dispatch } from 'redux';

import { currentState } from '@/domain/surroundings';
import { ownBasket } from '@/features/cart';
import { createOrderAction, type ProgressParams, openOrderProgress } from '@/features/orders';
import { setTableNumber } from '@/features/stores';
import type { CreateOrderRequest, Order, OrderReply } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { setErrorCode } from '@/store/errors';
import { translate } from '@/utils/language/translation';

import { noteOrdered } from '../screens/useOwnChoices';
import { caller, selectOrder } from '../surroundings';

/** Why there is no order, in words for the customer. */
interface Failure {
  order?: undefined;
  problem: string;
  /** The back end has refused the basket as it is: another try would fail, too. */
  isAboutBasket?: boolean;
}

type Creation = { order: Order; problem?: undefined } | Failure;

/** The order of this very request, or what to tell the customer. */
export async function createOrder(
  dispatch: Dispatch,
  request: CreateOrderRequest,
): Promise<Creation> {
  if (!(await ownBasket(dispatch))) return { problem: translate('orderNotPrepared') };
  const created = await answerTo<string, Partial<OrderReply>>(
    dispatch,
    createOrderAction({ ...caller(), request }),
  );
  const order = selectOrder(currentState());
  if (created.ok && order?.id === created.response) return { order };
  const objection = created.ok
    ? undefined
    : created.response?.basketValidationResult?.overAll?.message;
  return { problem: objection || translate('orderNotPrepared'), isAboutBasket: Boolean(objection) };
}

export function showProgress(dispatch: Dispatch, params: ProgressParams): undefined {
  // A lost answer has raised the app's pop-up, whose "try again" must not lie over a paid order.
  dispatch(setErrorCode());
  dispatch(setTableNumber({ tableNumber: null }));
  noteOrdered(currentState());
  openOrderProgress(params);
}
