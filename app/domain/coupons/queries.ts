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
  /** The cache key: everything that changes the data. */
  keyOf: (context: CouponsContext, module: CouponListModule) => unknown[];
  fetch: (context: CouponsContext) => Promise<Data>;
  /** Whether the request has all that it needs, such as a basket. */
  isReady: (context: CouponsContext, module: CouponListModule) => boolean;
  /** Runs at each read, on cached data too. */
  select: (data: Data, module: CouponListModule, context: CouponsContext) => Coupon[];
  gcTime: number;
}

/** The key of lists that belong to a customer and a basket, so that no other one ever sees them. */
const ownerAndOrder: Source<unknown>['keyOf'] = (context, { promoType }) => {
  const { givenName, userId, basketId, cart, basketDisposition, language } = context;
  const order = [basketId, cart?.store?.storeId, basketDisposition];
  const deals = [context.basketAppliedDiscountIDs, context.basketUnappliedDiscountIDs];
  return [promoType, givenName, userId, ...order, ...deals, language];
};

/**
 * All lists are read through this one hook, because a list that is shown may change its source when
 * the customer signs in or chooses a store.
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
 * The menu is cached unchanged, and its products become coupons when they are read. It is large, so
 * all lists and baskets share one copy, which stays on the device for a day.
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
