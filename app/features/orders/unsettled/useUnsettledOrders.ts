import { useEffect, useState } from 'react';

import type { Order } from '@/records/order';

import { ordersInPayment } from './inPayment';

/** The orders that were not settled in time, as they were last read. */
export function useUnsettledOrders(): Order[] {
  const [orders, setOrders] = useState<Order[]>([]);
  useEffect(() => {
    let isWanted = true;
    async function read() {
      const kept = await ordersInPayment.read();
      if (isWanted) setOrders(kept.flatMap(({ order }) => order ?? []));
    }
    void read();
    const stop = ordersInPayment.follow(() => void read());
    return () => {
      isWanted = false;
      stop();
    };
  }, []);
  return orders;
}
