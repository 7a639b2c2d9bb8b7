/*
 * Reads the member's orders of the last twelve months and divides them for the history screen. An
 * effect starts the reading on focus and on a change of customer, and retry starts the same
 * function by hand. The answer is taken from the Redux slice and kept here with the customer's id
 * and the time of reading.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { getOrderHistory } from '@/features/orders';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { DayJsUtil } from '@/utils/time/dateTime';
import { getActiveOrders } from '@/utils/time/requestedTime';

import { divideOrders, lastTwelveMonths } from '../rules/history';

/**
 * The member's orders, read whenever the screen comes to the front. The list that it has stays while
 * the next is on its way, so that nobody loses their place.
 */
export function useHistory() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const tenant = useTenant();
  const customerId = useSelector((state: RootState) => state.profileReducer.customerId);
  const isFocused = useIsFocused();
  const { run } = useAttempt();
  const [read, setRead] = useState<{ customerId: string; orders: Order[]; now: number }>();
  const [hasFailed, setFailed] = useState(false);

  const load = () =>
    run(async () => {
      // Without a customer nothing is asked, and isKnown below is true at once, with an empty
      // list.
      if (!customerId) return;
      setFailed(false);
      const asked = getOrderHistory(
        { customerId, tenantId: tenant.tenantId },
        lastTwelveMonths(new Date()),
      );
      // The slice is read from the store after the wait. A value selected during the render would
      // still be the list from before the answer.
      const { ok } = await answerTo(dispatch, asked);
      const orders = store.getState().orderHistoryReducer.orderHistory;
      if (ok) setRead({ customerId, orders, now: DayJsUtil.nowInEpoch() });
      else setFailed(true);
    });
  // load is a new function in each render. As an effect event it can be called with its latest
  // values without being a dependency, which would start another reading after each render.
  const refresh = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) void refresh();
  }, [isFocused, customerId]);

  // A list counts only for the customer it was read for. After a change from A to B, the orders of
  // A vanish at once and isKnown is false until those of B are there.
  const own = read?.customerId === customerId ? read : undefined;
  const { orders = [], now = 0 } = own ?? {};
  return {
    ...divideOrders(orders, tenant, { now, isWithinADay: getActiveOrders }),
    count: orders.length,
    now,
    isKnown: !customerId || Boolean(own),
    hasFailed,
    retry: () => void load(),
  };
}
