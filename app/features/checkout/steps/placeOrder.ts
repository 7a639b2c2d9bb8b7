import type { Dispatch } from 'redux';

import { LoginManager } from '@/auth/LoginManager';
import { pause } from '@/auth/pause';
import { currentState } from '@/domain/selectors';
import { selectCart, updateBasketFlag } from '@/features/basket';
import { orderRequestOfBasket } from '@/features/cart';
import {
  isCalledOff,
  lookAtPayments,
  mustNotBePaid,
  navigateToErrorPage,
  openErrorPage,
  readOrder,
  resetPostOrder,
  selectedTippingOption,
  validateOrderAction,
} from '@/features/orders';
import { payOrder, type WayOfPaying } from '@/features/payments';
import { captureException } from '@/platform/monitoring';
import type { Order, OrderReply } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { newAttempt } from '@/store/attempt';
import { setErrorCode } from '@/store/errors';
import { READ_LAG_MS } from '@/store/lateReads';
import { letMoneyMove, type Payment, whilePaying } from '@/store/paying';
import { selectIsLoggedIn } from '@/store/selectors';

import {
  logBeginCheckoutAnalytics,
  logGuestCheckout,
  logPaymentFailure,
  logShippingInfo,
} from '../analytics';
import { type Choices, noChoices } from '../rules/choices';
import { orderKeyOf } from '../rules/orderOfBasket';
import {
  getCreateOrderRequest,
  getValidateOrderRequest,
  handoverOf,
  type Setting,
} from '../rules/requests';
import { getDeliveryChargeForSummary, tipOf } from '../rules/tips';
import { caller, createsOrderAtPress, selectCartData, settingOf } from '../selectors';
import { checkOrder, checkPrice } from './checks';
import { endOfPayment, lastTryShows, rememberOrder, stopFor } from './earlierPayment';
import { createOrder, orderInHand, showProgress } from './order';
import { failed, type Stop } from './stop';

interface Placing {
  /** Without them the member orders as the profile has them, with nothing special. */
  choices?: Partial<Choices>;
  /** The order whose amounts the customer saw. Without one it is made from the basket. */
  order?: Order;
  /** What the customer saw that they pay; without it, what the basket cost. */
  total?: number;
  /** Turns false when the customer has left: no payment starts then. */
  isWanted?: () => boolean;
  /**
   * Shows that the app is finding out how the payment has ended, and then how. Whoever has closed a payment
   * page goes on meanwhile, and is told that here.
   */
  onWait?: (stop: Stop | undefined) => void;
}

interface Plan {
  choices: Choices;
  setting: Setting;
  order?: Order;
  /** The order of the last try to pay for this basket, as it is now. */
  last?: Order;
  /** A second look at earlier payments, which the first may have read too soon. */
  secondLook?: ReturnType<typeof lookAtPayments>;
  total: number;
  isWanted: () => boolean;
}

/**
 * The order to pay, or why there is none; `isRefused` when the store has turned it down. Of an `unheard`
 * one nobody has said whether it was placed.
 */
interface Prepared {
  order?: Order;
  unheard?: Order;
  /** What the second look has found. */
  earlier?: Payment;
  stop?: Stop;
  isRefused?: boolean;
}

async function orderFor(dispatch: Dispatch, way: WayOfPaying, plan: Plan, asItIs?: Order) {
  const { choices, order } = plan;
  // Paid on another phone of the same customer.
  if (asItIs && mustNotBePaid(asItIs)) return { order: asItIs };
  const setting = { ...plan.setting, basket: selectCartData(currentState()) };
  if (!createsOrderAtPress()) {
    // The basket may have become cheaper since the order was made, and another phone's order ends this one.
    const isCurrent =
      orderKeyOf(setting.basket) === orderKeyOf(plan.setting.basket) &&
      !isCalledOff(asItIs?.status);
    return order && isCurrent ? { order } : createOrder(dispatch, await orderRequestOfBasket());
  }
  if (!selectIsLoggedIn(currentState()))
    LoginManager.setAnalyticsUniqueId().catch(captureException);
  dispatch(updateBasketFlag(true));
  if (choices.subscribed) logGuestCheckout(setting.customer);
  const request = getCreateOrderRequest(way, choices, setting);
  const inHand = orderInHand(plan.last, request);
  return inHand ? { order: inHand } : createOrder(dispatch, request);
}

/** The last checks and requests before the payment. */
async function prepare(dispatch: Dispatch, way: WayOfPaying, plan: Plan): Promise<Prepared> {
  const shown = createsOrderAtPress() ? undefined : plan.order;
  const [stop, read] = await Promise.all([checkOrder(dispatch), shown && readOrder(shown.id)]);
  if (stop || !plan.isWanted()) return { stop };

  const { order, problem } = await orderFor(
    dispatch,
    way,
    plan,
    read?.ok ? read.response : undefined,
  );
  if (!order) return { stop: { stop: 'failed', message: problem } };
  const { tip: picked } = plan.choices;
  const tip = getDeliveryChargeForSummary(picked && tipOf(order, picked), order);
  const dearer = checkPrice(order, tip, plan.total);
  if (dearer) return { stop: dearer };
  const earlier = (await plan.secondLook)?.payment;
  if (earlier && earlier.is !== 'none') return { earlier };
  if (!plan.isWanted()) return {};
  // Noted before the validation, which already places an order that is paid in cash or costs nothing.
  await rememberOrder(order);
  if (mustNotBePaid(order)) return { unheard: order };
  dispatch(resetPostOrder());
  if (createsOrderAtPress() || way.isHostedPage) return { order };

  const request = getValidateOrderRequest(order, way, plan.choices, plan.setting);
  if (way.adyen) logBeginCheckoutAnalytics(3, way.tenderType);
  const validated = await answerTo<OrderReply, Partial<OrderReply> & { isNo: boolean }>(
    dispatch,
    validateOrderAction({ ...caller(), request }),
  );
  if (validated.ok) {
    const { order: valid } = validated.response;
    const rise = checkPrice(valid, tip, plan.total);
    if (!rise) return { order: valid };
    if (mustNotBePaid(valid)) return { stop: rise };
    // If its basket has become dearer, too, the page tells both in one.
    letMoneyMove(false);
    return { stop: (await checkOrder(dispatch)) ?? rise };
  }
  if (validated.response?.isNo) {
    letMoneyMove(false);
    // Something may have changed at the last moment, which the basket can tell.
    const change = await checkOrder(dispatch);
    if (change) return { stop: change };
    if (validated.response.basketValidationResult) return { isRefused: true };
  }
  return { unheard: order, stop: failed('unfortunatelyCantProcessPayment') };
}

async function steps(
  dispatch: Dispatch,
  way: WayOfPaying,
  placing: Placing,
): Promise<Stop | undefined> {
  const { order, isWanted = () => true, onWait } = placing;
  const choices = { ...noChoices, ...placing.choices };
  const total = placing.total ?? selectCartData(currentState()).total ?? 0;
  const isMember = selectIsLoggedIn(currentState());
  function follow(orderId: string, isUndecided = false): undefined {
    const state = currentState();
    // After a sign-out in another tab this customer may not see the order. The page about the sign-out
    // leads on.
    if (isMember && !selectIsLoggedIn(state) && !selectCart(state).leftBy) return;
    showProgress({ orderId, isUndecided, selectedTippingOption: choices.tip ?? {} });
  }

  logShippingInfo();
  await lastTryShows();
  if (!isWanted()) return undefined;
  const { payment: before, isDoubtful } = await lookAtPayments();
  if (before.is !== 'none') return stopFor(before);
  const { order: last } = before;
  const secondLook = isDoubtful ? pause(READ_LAG_MS).then(() => lookAtPayments(true)) : undefined;

  dispatch(selectedTippingOption(choices.tip ?? {}));
  const setting = await settingOf(choices);
  let prepared: Prepared = {};
  const outcome = await payOrder(way, {
    handover: handoverOf(order, choices, setting),
    placeOrder: async (chosen) => {
      prepared = await prepare(dispatch, chosen, {
        choices,
        setting,
        order,
        last,
        secondLook,
        total,
        isWanted,
      });
      return prepared.order;
    },
  });
  if ('orderId' in outcome) return follow(outcome.orderId, outcome.kind === 'undecided');

  if (prepared.earlier) return stopFor(prepared.earlier);
  const tried = prepared.order ?? prepared.unheard;
  // It was paid before, perhaps on another phone.
  if (tried && mustNotBePaid(tried)) return follow(tried.id, true);

  function tellWait() {
    // The app's pop-up would say that the payment has failed.
    dispatch(setErrorCode());
    onWait?.({ stop: 'findingOut' });
  }
  /**
   * After a lost answer or a closed page the payment may have been made all the same: only the order tells.
   */
  async function findOut(onLook?: () => void): Promise<Stop | undefined> {
    const after = tried
      ? await endOfPayment([tried, last], onLook)
      : (await lookAtPayments()).payment;
    if (after.is === 'made') return follow(after.order.id, true);
    if (outcome.kind === 'failed') logPaymentFailure(outcome.message);
    if (!isWanted()) return undefined;
    if (after.is !== 'none') {
      dispatch(setErrorCode());
      return stopFor(after);
    }
    if (prepared.isRefused) navigateToErrorPage('payment-failed');
    // Nothing is said of a cancelled payment that had not begun: there was no order to pay yet.
    if (outcome.kind !== 'failed')
      return prepared.stop ?? (prepared.order && failed('paymentCancelled'));
    if (!outcome.title) return { stop: 'failed', message: outcome.message };
    openErrorPage({
      errorTitle: outcome.title,
      errorSubTitle: outcome.message,
      headerKey: outcome.headerKey,
    });
    return undefined;
  }
  const hasLeftPage = tried && (!isWanted() || (prepared.order && outcome.kind === 'cancelled'));
  if (!hasLeftPage) return findOut(tellWait);
  lookAside(findOut, (stop) => onWait?.(stop));
  return { stop: 'findingOut', isAside: true };
}

/** One for the whole app: there is one basket, whichever screen it is ordered from. */
const attempt = newAttempt();

let aside: Promise<unknown> | undefined;
let presses = 0;

/** Finds out how a payment has ended while the customer goes on, and tells them unless they have pressed again. */
function lookAside(
  findOut: () => Promise<Stop | undefined>,
  tell: (stop: Stop | undefined) => void,
): void {
  const press = presses;
  aside = findOut()
    .then((stop) => void (press === presses && tell(stop)))
    .catch(captureException)
    .finally(() => (aside = undefined));
}

/**
 * Orders the basket in hand and pays it, at most once. It opens the progress page or the error page
 * itself; what it ends in is for the caller to show. While one runs, another does nothing. Only while the
 * app finds out how a payment has ended whose page was closed, the next one waits for that, and then counts.
 */
export async function placeOrder(dispatch: Dispatch, way: WayOfPaying, placing: Placing = {}) {
  presses += 1;
  if (aside) {
    await aside;
    placing.onWait?.(undefined);
  }
  return attempt.run(() =>
    whilePaying(() => steps(dispatch, way, placing)).catch((error: unknown) => {
      captureException(error);
      return failed();
    }),
  );
}
