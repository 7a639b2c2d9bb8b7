/*
 * Gives a single order from what is already at hand: the first of a member's filtered list in the
 * store, or the newest one kept on the device for a guest. It sends no request for either.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { Order } from '@/records/order';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { getGuestOrders } from '../guests/store';
import { getFilteredActiveOrders } from '../rules/activeOrders';

/** An order under way that the app knows of without asking, for what stands outside all screens. */
export function useOrderUnderWay(): { order?: Order; isGuest: boolean } {
  const isGuest = !useSelector(selectIsLoggedIn);
  const listed = useSelector((state: RootState) => state.orderHistoryReducer.activeOrderHistory);
  const followsAll = useTenantValue('componentOptions.app.global.enableTrackOrderForDITA', false);
  const [kept, setKept] = useState<Order>();
  useEffect(() => {
    // Read once per mount: a guest's order is undefined until this resolves, and one saved later
    // is not noticed.
    void getGuestOrders().then(([newest]) => setKept(newest));
  }, []);
  return { isGuest, order: isGuest ? kept : getFilteredActiveOrders(listed, '', followsAll)[0] };
}
