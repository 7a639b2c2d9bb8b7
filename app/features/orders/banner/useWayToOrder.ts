import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { newestOwnOrder } from '@/auth/ownOrders';
import type { Order } from '@/records/order';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { getGuestOrders } from '../guests/store';
import { openActiveOrder, openOrder } from '../pages';
import { getFilteredActiveOrders } from '../rules/activeOrders';

/** Opens an order under way that is known without a request: for pages that cover the whole app. */
export function useWayToOrder(): (() => void) | undefined {
  const dispatch = useDispatch();
  const isGuest = !useSelector(selectIsLoggedIn);
  const listed = useSelector((state: RootState) => state.orderHistoryReducer.activeOrderHistory);
  const followsAll = useTenantValue('componentOptions.app.global.enableTrackOrderForDITA', false);
  const [kept, setKept] = useState<Order>();
  const [own, setOwn] = useState<Pick<Order, 'id' | 'service'>>();
  useEffect(() => {
    void getGuestOrders().then(([newest]) => setKept(newest));
    void newestOwnOrder().then(setOwn);
  }, []);

  const order = isGuest ? kept : getFilteredActiveOrders(listed, '', followsAll)[0];
  if (order) return () => openActiveOrder(dispatch, order, isGuest);
  // Not every country keeps a guest's order, and no list is read while the app is covered.
  return own && (() => openOrder(own));
}
