import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Coupon } from '@/domain/coupons/Coupon';

interface GuardInput {
  selectedStoreId: string;
  orderType: string;
  isLocalized: boolean;
  isMenuLoading: boolean;
  isContentfulLoading: boolean;
  isCouponsLoading: boolean;
  isCouponsFetching: boolean;
  coupons: Partial<Coupon>[];
  /** Epoch milliseconds. */
  dataUpdatedAt: number;
  /** Reads the coupons anew. */
  refresh: () => void;
}

/**
 * Whether to ignore taps, because the coupons shown may still belong to another store or order
 * type. After such a change this loads the list again, because the new one may hold the same
 * coupons. Taps count again when the list has changed or has been loaded. They are not ignored
 * while a list is only refreshed for the same order.
 */
export function useRewardsNavigationGuard(input: GuardInput): boolean {
  const { selectedStoreId, orderType, isLocalized, coupons, dataUpdatedAt } = input;
  const context = `${selectedStoreId}-${orderType}-${isLocalized}`;
  const signature = JSON.stringify(
    coupons.map(({ code = '', cardActionRNA = '' }) => `${code}-${cardActionRNA}`),
  );
  const isLoading =
    input.isCouponsLoading ||
    input.isCouponsFetching ||
    input.isMenuLoading ||
    input.isContentfulLoading;

  const [settledContext, setSettledContext] = useState(context);
  const change = useRef({ context, time: 0, signature });
  const refresh = useEffectEvent(input.refresh);

  useEffect(() => {
    if (context !== change.current.context) {
      change.current = { context, time: Date.now(), signature };
      if (context !== settledContext) refresh();
    }
    if (context === settledContext || isLoading) return;
    const { time, signature: before } = change.current;
    if (signature !== before || dataUpdatedAt >= time) setSettledContext(context);
  }, [context, settledContext, signature, isLoading, dataUpdatedAt]);

  return settledContext !== context;
}
