import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useSelector } from 'react-redux';

import type { MenuCatalogue } from '@/records/menu';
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

interface Source<Data> {
  tag: string;
  /** What the data depends on. */
  keyOf: (context: CouponsContext, module: CouponListModule) => unknown[];
  fetch: (context: CouponsContext) => Promise<Data>;
  /** Whether there is what the request needs. */
  isReady: (context: CouponsContext, module: CouponListModule) => boolean;
  /** Runs whenever the list is read, also on what is cached. */
  select: (data: Data, module: CouponListModule, context: CouponsContext) => Coupon[];
  gcTime: number;
}

/** Whose list it is, and for which order: none of it may reach another member or another basket. */
const ownerAndOrder: Source<unknown>['keyOf'] = (context, { promoType }) => {
  const { givenName, userId, basketId, cart, basketDisposition, language } = context;
  const order = [basketId, cart?.store?.storeId, basketDisposition];
  const deals = [context.basketAppliedDiscountIDs, context.basketUnappliedDiscountIDs];
  return [promoType, givenName, userId, ...order, ...deals, language];
};

/**
 * All lists are read through this one hook: a list that is in view may change its source, when the
 * customer signs in or chooses a store.
 */
function useCoupons<Data>(
  { tag, keyOf, fetch, isReady, select, gcTime }: Source<Data>,
  module: CouponListModule,
): UseQueryResult<Coupon[]> {
  // The screen is drawn again when the context changes.
  const context = useSelector((state: RootState) => CouponsContext.getInstance(state));
  return useQuery({
    queryKey: [tag, ...keyOf(context, module)],
    queryFn: () => fetch(context),
    enabled: Boolean(module.promoType) && isReady(context, module),
    gcTime,
    staleTime: 5 * SECOND,
    select: (data) => select(data, module, context),
    meta: ofMember,
  });
}

/**
 * The menu is kept as it came; its products become coupons of the basket of the moment. It is large
 * and stays on the device for a day: all lists and baskets share one copy.
 */
const menuCoupons: Source<MenuCatalogue | null> = {
  tag: 'menuCoupons',
  keyOf: ({ tenantId, catalogName, language }) => [tenantId, catalogName, language],
  fetch: fetchMenu,
  isReady: ({ catalogName, tenantId }, { category }) =>
    Boolean(category && catalogName && tenantId),
  select: selectMenuCoupons,
  gcTime: 24 * HOUR,
};

const applicableCoupons: Source<Coupon[]> = {
  tag: 'applicableCoupons',
  keyOf: ownerAndOrder,
  fetch: fetchApplicableCoupons,
  isReady: ({ basketId }) => Boolean(basketId),
  select: selectCoupons,
  gcTime: HOUR,
};

const promotions: Source<Coupon[]> = {
  tag: 'promotions',
  keyOf: ownerAndOrder,
  fetch: fetchPromotions,
  isReady: ({ tenantId }) => Boolean(tenantId),
  select: selectCoupons,
  gcTime: HOUR,
};

const promotionsLoggedIn: Source<Coupon[]> = {
  tag: 'promotionsLoggedIn',
  keyOf: ownerAndOrder,
  fetch: fetchPromotionsLoggedIn,
  isReady: ({ tenantId, isLoggedIn, userId }) => Boolean(tenantId && isLoggedIn && userId),
  select: selectCoupons,
  gcTime: HOUR,
};

export const useGetMenuCoupons = (module: CouponListModule) => useCoupons(menuCoupons, module);

export const useGetApplicableCoupons = (module: CouponListModule) =>
  useCoupons(applicableCoupons, module);

export const useGetPromotions = (module: CouponListModule) => useCoupons(promotions, module);

export const useGetPromotionsLoggedIn = (module: CouponListModule) =>
  useCoupons(promotionsLoggedIn, module);
