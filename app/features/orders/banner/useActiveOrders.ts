/*
 * Supplies the orders under way and, apart from that, keeps a member's list fresh. The first hook
 * takes the store's list for a member or the device's for a guest, filters it and leaves out what
 * other banners show. The second returns nothing: it dispatches the request for a member's list at
 * once and then on a timer.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { ALL_ORDERS } from '@/config/appConstants/orders';
import type { Order } from '@/records/order';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { isValidAccessToken } from '@/utils/customer/customerClaims';

import { getActiveOrderHistory } from '../actions/history';
import { useGuestOrders } from '../guests/useGuestOrders';
import { getFilteredActiveOrders, getFilteredGuestOrders } from '../rules/activeOrders';
import { useUnsettledOrders } from '../unsettled/useUnsettledOrders';

export const BANNER_POLL_MILLIS = 180_000;

const FOLLOWS_ALL = 'componentOptions.app.global.enableTrackOrderForDITA';

export interface ActiveOrders {
  orders: Order[];
  isGuest: boolean;
}

/** The orders under way: a member's as they were last told, a guest's refreshed at this pace. */
export function useActiveOrders(guestMillis = BANNER_POLL_MILLIS): ActiveOrders {
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const listed = useSelector((state: RootState) => state.orderHistoryReducer.activeOrderHistory);
  const followsAll = useTenantValue(FOLLOWS_ALL, false);
  const cateringLead = useTenantValue('cateringMinPickupTime', '');
  // Hooks may not be called conditionally, so this one runs for members too. It then answers an
  // empty list and sets no timer.
  const onDevice = useGuestOrders(guestMillis);
  const orders = isLoggedIn
    ? getFilteredActiveOrders(listed, cateringLead, followsAll)
    : getFilteredGuestOrders(onDevice, followsAll);
  // Unsettled and cancelled orders have banners of their own. The list may still hold a cancelled one.
  const cancelled = useSelector((state: RootState) => state.postOrderReducer.cancelPostOrder.id);
  // With orders A, B and C, B cancelled and C unsettled, only A is left.
  const apart = [cancelled, ...useUnsettledOrders().map(({ id }) => id)];
  return { isGuest: !isLoggedIn, orders: orders.filter(({ id }) => !apart.includes(id)) };
}

/**
 * An order in both lists counts once: past A and B with favourite B give 2. The selector answers
 * the size and not the set, because a new set would differ at each run and cause needless renders.
 */
const selectKnownOrders = ({ profileReducer: { pastOrders, favouriteOrders } }: RootState) =>
  new Set([...(pastOrders ?? []), ...(favouriteOrders ?? [])].map(({ id }) => id)).size;

/** Asks for a member's orders while the screen is in front, unless they have never ordered. */
export function useMemberPoll(): void {
  const dispatch = useDispatch();
  const tenantId = useTenantValue('tenantId', '');
  const customerId = useSelector((state: RootState) => state.profileReducer.customerId);
  const known = useSelector(selectKnownOrders);
  const isMember = useSelector(
    (state: RootState) => selectIsLoggedIn(state) && isValidAccessToken(),
  );
  const followsAll = useTenantValue(FOLLOWS_ALL, false);
  const mode = useTenantValue('componentOptions.app.disposition.activeOrderPayload_OrderMode', '');
  const isFocused = useIsFocused();

  useEffect(() => {
    // `known` is also 0 while the profile has no lists yet. As it is a dependency, the polling
    // starts once an order turns up.
    if (!isFocused || !isMember || !customerId || known === 0) return;
    const body = { OrderStatus: '', OrderMode: followsAll ? ALL_ORDERS : mode };
    const ask = () => dispatch(getActiveOrderHistory({ customerId, tenantId }, body));
    ask();
    // The first tick comes only after a full interval, hence the direct call before it.
    const timer = setInterval(ask, BANNER_POLL_MILLIS);
    return () => clearInterval(timer);
  }, [isFocused, isMember, customerId, known, followsAll, mode, tenantId, dispatch]);
}
