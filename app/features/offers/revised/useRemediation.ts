import { useSelector } from 'react-redux';

import {
  OUT_OF_STOCK_ALERT,
  REMEDIATION_ACTIONS,
  VIEW_OTHER_DEALS,
} from '@/content/coupons/couponCardConstants';
import { CouponRemediation, type ListedCoupon } from '@/domain/coupons/Coupon';
import { remediationsFor } from '@/domain/coupons/remediations';
import { lackOf, selectMenuState, selectShelf } from '@/features/menu';
import { selectDisposition, selectIsLoggedIn } from '@/store/selectors';

import { selectHeldCodes } from '../selectors';

const soldOut = new CouponRemediation(
  { translationKey: OUT_OF_STOCK_ALERT },
  true,
  VIEW_OTHER_DEALS,
  REMEDIATION_ACTIONS.back,
  undefined,
  'warn',
);

/** The first thing that keeps the customer from the deal, as basket, member and stock stand now. */
export function useRemediation(coupon: ListedCoupon): CouponRemediation | undefined {
  const { isFetchResponseLoaded, flatResponse } = useSelector(selectMenuState);
  const shelf = useSelector(selectShelf);
  const [first] = remediationsFor({
    isInBasket: useSelector(selectHeldCodes).includes(coupon.code),
    conflictingCouponNames: coupon.conflictingCouponNames ?? [],
    conditions: coupon.legacyConditions ?? [],
    isLoggedIn: useSelector(selectIsLoggedIn),
    service: useSelector(selectDisposition),
  });

  // What the menu says about the stock is more recent than the list of deals.
  const isOut = ({ id, isNotAvailable }: { id: string; isNotAvailable?: boolean }) =>
    isFetchResponseLoaded && shelf.runOut
      ? lackOf(flatResponse.itemMapById?.[id], shelf)?.why === 'soldOut'
      : isNotAvailable;
  const items = coupon.legacyItemDetails ?? [];
  return first ?? (items.length > 0 && items.every(isOut) ? soldOut : undefined);
}
