/*
 * Loads a customer's order history month by month into local state and returns it once it is
 * there. Until then, and for guests, the result is an empty list, so callers need no case for
 * loading.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getOrderHistory } from '@/features/orders';
import type { Order } from '@/records/order';
import { selectIsLoggedIn, selectProfile } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { DayJsUtil } from '@/utils/time/dateTime';

const MONTHS = 12;

/** A member's orders of the last year, where the country offers their addresses again. */
export function useRecentOrders(): Order[] {
  const dispatch = useDispatch();
  const { tenantId, componentOptions } = useTenant();
  const isWanted = useSelector(selectIsLoggedIn) && componentOptions.showRecentAddressesForMembers;
  const { customerId } = useSelector(selectProfile);
  const [history, setHistory] = useState<{ customerId: string; orders: Order[] }>();

  useEffect(() => {
    if (!isWanted || !customerId) return;
    // Counted from the first of the month, so that a day such as the 31st plays no part in the
    // subtraction. In March 2024 the list runs from 2024-03 back to 2023-04.
    const thisMonth = DayJsUtil.dayjs().startOf('month');
    const months = Array.from({ length: MONTHS }, (_, index) => ({
      yearMonth: thisMonth.subtract(index, 'month').format('YYYY-MM'),
    }));
    dispatch(
      getOrderHistory({ customerId, tenantId }, months, (orders) =>
        setHistory({ customerId, orders }),
      ),
    );
  }, [dispatch, isWanted, customerId, tenantId]);

  // The orders carry the customer they were loaded for: after a change of account, the former
  // customer's are withheld until the new ones arrive.
  return isWanted && history && history.customerId === customerId ? history.orders : [];
}
