import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import { getAllPrivateCouponsAction, selectCart, selectCouponState } from '@/features/basket';
import type { PrivateCoupon } from '@/records/coupon';
import type { RootState } from '@/store/types';

import { couponsRequestOf } from './couponsRequest';
import { isRedeemable, type Voucher } from './rules/collection';

/** The member's vouchers and deals, read once for each store and order type. Without a store: none. */
export function usePrivateCoupons() {
  const dispatch = useDispatch();
  const payload = useSelector(couponsRequestOf, shallowEqual);
  const held: PrivateCoupon[] = useSelector(
    (state: RootState) => selectCart(state).allPrivateCoupons,
  );
  const { couponsKey, couponsStatus, counts } = useSelector(
    (state: RootState) => state.loyalityReducer,
  );
  const isFocused = useIsFocused();

  const { userId, storeName } = payload;
  const key = userId && storeName ? JSON.stringify(payload) : '';
  const ask = () => void dispatch(getAllPrivateCouponsAction(payload));
  const askIfOld = useEffectEvent(() => key && key !== couponsKey && ask());
  // Not whenever `couponsKey` changes: a failure empties it, and the request would be repeated without end.
  useEffect(() => {
    if (isFocused) askIfOld();
  }, [isFocused, key, counts]);

  return {
    coupons: userId ? held : [],
    status: couponsStatus,
    isSignedIn: Boolean(userId),
    hasStore: Boolean(storeName),
    retry: ask,
  };
}

/** The order in hand uses the voucher already. */
export const useIsInBasket = ({ code }: Voucher): boolean =>
  useSelector((state: RootState) => selectCouponState(state, code) === 'inBasket');

/** Whether a voucher can still be used. The page's own copy may be old, so the member's coupons tell. */
export function useIsOffered(voucher?: Voucher): boolean {
  const { coupons, status, isSignedIn } = usePrivateCoupons();
  const [now] = useState(Date.now);
  const fate = useSelector((state: RootState) => selectCouponState(state, voucher?.code));
  if (!voucher || !isSignedIn || !isRedeemable(voucher, now)) return false;
  // A voucher that was sent to a friend is no longer in the list.
  return fate === 'unknown' ? coupons.length === 0 && status !== 'loaded' : fate === 'free';
}
