import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import { getAllPrivateCouponsAction, selectCart, selectCouponState } from '@/features/basket';
import type { PrivateCoupon } from '@/records/coupon';
import type { RootState } from '@/store/types';

import { couponsRequestOf } from './couponsRequest';
import { isRedeemable, type Voucher } from './rules/collection';

/** The member's vouchers and deals, asked for once per store and order type. No store, no coupons. */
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
  // Not on every change of the held key: a failure, which forgets it, would be repeated for good.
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

/** A page keeps its voucher as it was handed over; the held coupons know what became of it since. */
export function useIsOffered(voucher?: Voucher): boolean {
  const { coupons, status, isSignedIn } = usePrivateCoupons();
  const [now] = useState(Date.now);
  const fate = useSelector((state: RootState) => selectCouponState(state, voucher?.code));
  if (!voucher || !isSignedIn || !isRedeemable(voucher, now)) return false;
  // One that was sent to a friend leaves the list.
  return fate === 'unknown' ? coupons.length === 0 && status !== 'loaded' : fate === 'free';
}
