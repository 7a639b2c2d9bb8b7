/*
 * Shows a guest's kept orders from the device first, then reads each one again and shows the
 * answers, repeating this on a timer. Losing focus or signing in ends the round.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { Order } from '@/records/order';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';

import { fetchGuestOrderStatus, keepOrdersLeftByMember } from './refresh';
import { getGuestOrders } from './store';

/** The orders on the device: shown at once, and refreshed for as long as the screen is in front. */
export function useGuestOrders(everyMillis: number): Order[] {
  const dispatch = useDispatch();
  const tenantId = useTenantValue('tenantId', '');
  const isKept = useTenantValue('componentOptions.homePage.enableGuestOrderTracking', false);
  const isGuest = !useSelector(selectIsLoggedIn) && isKept;
  const isFocused = useIsFocused();
  const [orders, setOrders] = useState<Order[]>([]);

  useEffect(() => {
    if (!isGuest || !isFocused) return;
    // Each run of the effect has its own flag, so a slow answer from an earlier run cannot
    // overwrite the list of a later one.
    let isWanted = true;
    async function show() {
      const kept = await getGuestOrders();
      if (isWanted) setOrders(kept);
      return kept;
    }
    async function refresh() {
      await show();
      await keepOrdersLeftByMember(tenantId, dispatch);
      // Read again, since the step before may have added orders that a member left.
      const kept = await show();
      if (!isWanted) return;
      const fresh = await Promise.all(
        kept.map(({ id, otu }) => fetchGuestOrderStatus(id, otu, tenantId, dispatch)),
      );
      // Where a refresh answers null, the kept order stays in its place.
      if (isWanted) setOrders(kept.map((order, place) => fresh[place] ?? order));
    }
    void refresh();
    const timer = setInterval(refresh, everyMillis);
    return () => {
      isWanted = false;
      clearInterval(timer);
    };
  }, [isGuest, isFocused, everyMillis, tenantId, dispatch]);

  // The state is not emptied on signing in, so a member gets an empty list here.
  return isGuest ? orders : [];
}
