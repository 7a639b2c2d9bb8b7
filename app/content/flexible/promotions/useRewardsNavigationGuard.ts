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
 * Whether taps are to be ignored, because the coupons in view may still be those of another store
 * or order type. They count again once the list has changed, or has been loaded anew since:
 * the guard sees to that itself, as not every change brings other coupons. A list that is only
 * being read again for the same order looks ready, and so takes taps.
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
