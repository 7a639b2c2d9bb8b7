import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useSelector } from 'react-redux';

import type { RootState } from '@/store/types';

import { ofMember } from '../requests/memberQueries';
import type { Coupon } from './Coupon';
import { CouponsContext } from './CouponsContext';
import {
  fetchApplicableCoupons,
  fetchMenu,
  fetchPromotions,
  fetchPromotionsLoggedIn,
} from './fetchCoupons';
import { selectCoupons, selectMenuCoupons, type CouponListModule } from './selectCoupons';

const SECOND = 1000;
const HOUR = 60 * 60 * SECOND;
const STALE_TIME = 5 * SECOND;

/** The context of this drawing. The screen is drawn again when it changes. */
const useCouponsContext = (): CouponsContext =>
  useSelector((state: RootState) => CouponsContext.getInstance(state));

interface CouponList {
  tag: string;
  fetch: (context: CouponsContext) => Promise<Coupon[]>;
  /** Whether there is what the request needs. */
  isReady: (context: CouponsContext) => boolean;
}

/** Whose list it is, and for which order: none of it may reach another member or another basket. */
const keyOf = (tag: string, { promoType }: CouponListModule, context: CouponsContext) => {
  const { givenName, userId, basketId, cart, basketDisposition, language } = context;
  const storeId = cart?.store?.storeId;
  return [tag, promoType, givenName, userId, basketId, storeId, basketDisposition, language];
};

function useCouponList(
  { tag, fetch, isReady }: CouponList,
  module: CouponListModule,
): UseQueryResult<Coupon[]> {
  const context = useCouponsContext();
  return useQuery({
    queryKey: keyOf(tag, module, context),
    queryFn: () => fetch(context),
    enabled: Boolean(module.promoType) && isReady(context),
    gcTime: HOUR,
    staleTime: STALE_TIME,
    select: (coupons) => selectCoupons(coupons, module),
    meta: ofMember,
  });
}

const applicableCoupons: CouponList = {
  tag: 'applicableCoupons',
  fetch: fetchApplicableCoupons,
  isReady: ({ basketId }) => Boolean(basketId),
};

const promotions: CouponList = {
  tag: 'promotions',
  fetch: fetchPromotions,
  isReady: ({ tenantId }) => Boolean(tenantId),
};

const promotionsLoggedIn: CouponList = {
  tag: 'promotionsLoggedIn',
  fetch: fetchPromotionsLoggedIn,
  isReady: ({ tenantId, isLoggedIn, userId }) => Boolean(tenantId && isLoggedIn && userId),
};

export const useGetApplicableCoupons = (module: CouponListModule) =>
  useCouponList(applicableCoupons, module);

export const useGetPromotions = (module: CouponListModule) => useCouponList(promotions, module);

export const useGetPromotionsLoggedIn = (module: CouponListModule) =>
  useCouponList(promotionsLoggedIn, module);

/** The menu is kept as it came; its products become coupons of the basket of the moment. */
export function useGetMenuCoupons(module: CouponListModule): UseQueryResult<Coupon[]> {
  const context = useCouponsContext();
  const { promoType, category } = module;
  const { tenantId, catalogName, language } = context;
  return useQuery({
    queryKey: ['menuCoupons', promoType, category, tenantId, catalogName, language],
    queryFn: () => fetchMenu(context),
    enabled: Boolean(promoType && category && catalogName && tenantId),
    gcTime: 24 * HOUR,
    staleTime: STALE_TIME,
    select: (menu) => selectMenuCoupons(menu, module, context),
  });
}
