import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { configAsNumber } from '@/config/reader';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { hasPaymentFailed } from '@/utils/ordering/orderStatus';
import { DayJsUtil } from '@/utils/time/dateTime';

import { getPostOrderAccepted, resetPostOrder } from './actions/postOrder';
import { fetchGuestOrderStatus } from './guests/refresh';
import type { Outline } from './rules/outline';
import { mayStillFail } from './rules/stage';
import { openFailedOrder } from './unsettled/steps';
import { useIsShown } from './useIsShown';

interface Following {
  /** It was placed as a guest, who may have signed in since. */
  isGuestOrder?: boolean;
  /**
   * Milliseconds until the next read, or null for none. An order of which nobody can be sure that it stands is
   * read on all the same.
   */
  pollAfter?: (order: Order) => number | null;
}

/** The order of each open page: when a receipt closes, the summary below it still needs the order. */
const followed: string[] = [];

/**
 * Follows one order by its id: holds its last good record, whatever else the slice is given, reads
 * it at once if it is not at hand, and polls it one read after the other.
 */
export function useFollowedOrder(orderId = '', { isGuestOrder, pollAfter }: Following = {}) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const tenantId = useTenantValue('tenantId', '');
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const inSlice = useSelector(({ postOrderReducer: { orderAccepted } }: RootState) =>
    orderId && orderAccepted.id === orderId ? (orderAccepted as Outline) : undefined,
  );
  const [kept, setKept] = useState(inSlice);
  if (inSlice && inSlice !== kept) setKept(inSlice);
  const seen = inSlice ?? (kept?.id === orderId ? kept : undefined);
  const order = seen?.needsSignIn ? undefined : seen;
  const [reads, setReads] = useState(0);
  const [hasFailed, setFailed] = useState(false);

  /**
   * The order as the back end has it now; undefined when it does not say. No pop-up tells of that: the caller
   * does. A guest's order is read with its phone number, whoever asks.
   */
  async function refresh(): Promise<Order | undefined> {
    if (isGuestOrder) {
      const { otu } = order ?? {};
      return (await fetchGuestOrderStatus(orderId, otu, tenantId, dispatch, false)) ?? undefined;
    }
    const customerId = getCustomerIdFromToken();
    const read = await answerTo<Order>(
      dispatch,
      getPostOrderAccepted({ tenantId, orderId, customerId, isPoll: true }),
    );
    return read.ok ? read.response : undefined;
  }

  async function read() {
    setFailed(false);
    const fresh = await refresh();
    if (fresh) setKept(fresh);
    setFailed(!fresh);
    setReads((count) => count + 1);
    // Its basket was closed as if it had been paid for: the error page gives it back.
    const wasWrong = isUnsure && hasPaymentFailed(fresh?.status);
    if (fresh && wasWrong && followed.includes(orderId)) await openFailedOrder(dispatch, fresh);
  }

  const poll = useEffectEvent(read);
  const open = useEffectEvent(() => {
    if (orderId && (!order || (isGuestOrder && isLoggedIn))) void read();
  });
  useEffect(() => {
    // Later than the clean-up of a page that this one replaces, which takes its order out of the
    // slice.
    const timer = setTimeout(() => open());
    return () => clearTimeout(timer);
  }, [orderId, isLoggedIn]);

  const isShown = useIsShown();
  const isUnsure = seen !== undefined && mayStillFail(seen, DayJsUtil.nowInEpoch());
  const usual = configAsNumber('ORDER_TRACKING_CALLOUT_INTERVAL_SECS', 30) * 1000;
  const delay = (seen && pollAfter?.(seen)) ?? (isUnsure && isShown ? usual : null);
  useEffect(() => {
    if (delay === null) return;
    const timer = setTimeout(() => poll(), delay);
    return () => clearTimeout(timer);
  }, [delay, reads]);

  useEffect(() => {
    followed.push(orderId);
    return () => {
      followed.splice(followed.indexOf(orderId), 1);
      const { followedOrderId } = store.getState().postOrderReducer;
      if (followedOrderId === orderId && !followed.includes(orderId)) {
        store.dispatch(resetPostOrder());
      }
    };
  }, [store, orderId]);

  return {
    order,
    /** All that is known of a member's order until they sign in. */
    outline: order || isLoggedIn ? undefined : seen,
    hasFailed: !order && (hasFailed || !orderId),
    retry: read,
    refresh,
  };
}
