import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { useStore } from 'react-redux';

import { configAsNumber } from '@/config/reader';
import {
  getPostOrderAccepted,
  isFollowed,
  isGuess,
  isSettled,
  keepGuestOrder,
  openOrderProgress,
  type ProgressParams,
  statusWord,
} from '@/features/orders';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { tenantOption } from '@/utils/sharedState';

import { execFinishedProgress } from './completion';

const DEFAULT_PHONEPE_TIMEOUT = 30_000;

/**
 * So often an order is read with a status that nobody has listed until the app takes it for placed. Home, which
 * says that the store has answered, has waited already.
 */
const GUESSED_READS = 3;

/** The deadline of the last payment: it is still in the payments' slice, but must not count again. */
let spentDeadline = 0;

const deadlineOf = ({ paymentsReducer }: RootState): number => paymentsReducer.paymentTimeout;

/** Milliseconds. The deadline is epoch seconds with the wait added in milliseconds. */
function waitOf(state: RootState): number {
  const deadline = deadlineOf(state);
  return deadline && deadline !== spentDeadline
    ? Math.max(deadline - Math.floor(Date.now() / 1000), DEFAULT_PHONEPE_TIMEOUT)
    : configAsNumber('ORDER_STATUS_CHECK_MAX_WAIT_TIME_SECS', 120) * 1000;
}

/** So long after closing the page opens again, unless another progress page has opened meanwhile. */
const REOPEN_MILLIS = 100;
let reopening: ReturnType<typeof setTimeout> | undefined;

/**
 * A browser's back button cannot be turned off, and would leave the customer with a basket that is
 * paid for. So the page opens again until it has an answer, unless they have signed out.
 */
function useStaying(params: ProgressParams, hasEnded: RefObject<boolean>): void {
  const reopenFor = useEffectEvent((customerId: string) => {
    if (hasEnded.current || Platform.OS !== 'web') return;
    const isSame = () => !customerId || getCustomerIdFromToken() === customerId;
    reopening = setTimeout(() => isSame() && openOrderProgress(params), REOPEN_MILLIS);
  });
  useEffect(() => {
    clearTimeout(reopening);
    const customerId = getCustomerIdFromToken();
    return () => reopenFor(customerId);
  }, []);
}

/** Reads the order until the store has answered or the wait is over. */
export function usePlacement(params: ProgressParams) {
  const store = useStore<RootState>();
  const [wait] = useState(() => (params.isStale ? 0 : waitOf(store.getState())));
  const [status, setStatus] = useState<string>();
  const hasEnded = useRef(false);
  const { orderId, hasAnswer, isStale } = params;

  const read = useEffectEvent(async () => {
    const tenantId = tenantOption('tenantId', '');
    const customerId = getCustomerIdFromToken();
    if (!customerId) return undefined;
    const answer = await answerTo<Order>(
      store.dispatch,
      getPostOrderAccepted({ tenantId, orderId, customerId, isPoll: true }),
    );
    if (!answer.ok) return undefined;

    const { status } = answer.response;
    setStatus(status);
    const isKept = tenantOption('componentOptions.homePage.enableGuestOrderTracking', false);
    if (isKept && !selectIsLoggedIn(store.getState()) && isFollowed(status)) {
      void keepGuestOrder(answer.response, tenantId, store.dispatch);
    }
    return answer.response;
  });

  const finish = useEffectEvent((order?: Order) => {
    hasEnded.current = true;
    spentDeadline = deadlineOf(store.getState());
    void execFinishedProgress(store, orderId, order, params.selectedTippingOption);
  });

  useEffect(() => {
    const interval = configAsNumber('ORDER_STATUS_CHECK_CALLOUT_INTERVAL_SECS', 5) * 1000;
    let isWanted = true;
    let guesses = hasAnswer ? GUESSED_READS : 0;
    let timer = setTimeout(() => poll(1), hasAnswer || isStale ? 0 : interval);
    async function poll(count: number, last?: Order) {
      const fresh = await read();
      if (!isWanted) return;
      const order = fresh ?? last;
      if (isGuess(fresh?.status)) guesses += 1;
      const isKnown = !isGuess(order?.status) || guesses >= GUESSED_READS;
      if ((order && isSettled(order) && isKnown) || count + 1 >= wait / interval) finish(order);
      else timer = setTimeout(() => poll(count + 1, order), interval);
    }
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [orderId, wait, hasAnswer, isStale]);

  useStaying(params, hasEnded);
  /** An order goes to the kitchen once its payment is known. */
  const isPaid = status
    ? !['staged', 'payment-pending'].includes(statusWord(status))
    : !params.isUndecided;
  return { wait, isPaid };
}
