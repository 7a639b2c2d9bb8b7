/*
 * Holds the coupon and deals calls as plain data: each descriptor gives a method, a path and some
 * switches, and sends nothing itself. Three tables stay nested under their own keys while the
 * remaining entries are spread to the top, so a caller writes `cartCoupons.applyCoupon` but plain
 * `hiddencoupon`. The nesting matters because `couponsDeals` and `couponsDealsWeb` use the same
 * four keys. `index.ts` spreads the result again, so the outer keys here share one namespace with
 * the other groups.
 */
import { defineEndpoints } from './types';

/**
 * Paths lack the base, which is found from `name`, so a change of that text can send a call
 * elsewhere. Where `hasQueryProps` is set, the call's `queryProps` fill the braces: `removeCoupon`
 * with `basketId` B1 and `couponCode` SAVE becomes `v1/baskets/B1/coupons/SAVE`.
 * `nonLocalisedCoupon` has no placeholder and leaves the switch out; a placeholder added to it
 * needs the switch too, or the catalogue's test fails.
 */
const cartCoupons = defineEndpoints({
  applicableCoupons: {
    name: 'Get Applicable Coupons',
    httpMethod: 'GET',
    url: 'v1/baskets/{basketId}/applicable-coupons',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  applyCoupon: {
    name: 'Apply Coupon',
    httpMethod: 'POST',
    url: 'v1/baskets/{basketId}/coupons',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  removeCoupon: {
    name: 'Remove Coupon',
    httpMethod: 'DELETE',
    url: 'v1/baskets/{basketId}/coupons/{couponCode}',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  /** The app does not use it. */
  removeAllCoupon: {
    name: 'Remove All Applied Coupons',
    httpMethod: 'DELETE',
    url: 'v1/baskets/{basketId}/line-items',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  nonLocalisedCoupon: {
    name: 'Get Non Localised Coupons',
    httpMethod: 'GET',
    url: 'v1/promotions',
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  loggedInnonLocalisedCoupon: {
    name: 'Get Logged In Non Localised Coupons',
    httpMethod: 'GET',
    url: 'v1/promotions/{userId}',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  allPrivateCoupons: {
    name: 'Get Active Private Coupons for My Deals',
    httpMethod: 'GET',
    url: 'v1/promotions/{userId}/all-coupons-rewards-customer/{storeName}/app/{deliveryType}',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
});

/**
 * The four feeds differ in the last segment of the path: `all`, `pickup`, `delivery` or `dine-in`.
 * The key thus fixes the service, and the tenant comes from `queryProps`: with `tenantId` T,
 * `localizedPickup` asks for `v1/content/T/home/app/pickup`.
 */
const couponsDeals = defineEndpoints({
  nonLocalized: {
    name: 'Coupons Deals App - Non Localized',
    httpMethod: 'GET',
    url: 'v1/content/{tenantId}/home/app/all',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  localizedPickup: {
    name: 'Coupons Deals App - Pickup Localized',
    httpMethod: 'GET',
    url: 'v1/content/{tenantId}/home/app/pickup',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  localizedDelivery: {
    name: 'Coupons Deals App - Delivery Localized',
    httpMethod: 'GET',
    url: 'v1/content/{tenantId}/home/app/delivery',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  localizedDineIn: {
    name: 'Coupons Deals App - Localized DineIn',
    httpMethod: 'GET',
    url: 'v1/content/{tenantId}/home/app/dine-in',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
});

/**
 * Has the keys of `couponsDeals`, with `web` in place of `app` in the path, so one key finds the
 * matching feed in either table. A key added to one table alone would break that pairing.
 */
const couponsDealsWeb = defineEndpoints({
  nonLocalized: {
    name: 'Coupons Deals Web - Non Localized',
    httpMethod: 'GET',
    url: 'v1/content/{tenantId}/home/web/all',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  localizedPickup: {
    name: 'Coupons Deals Web - Pickup Localized',
    httpMethod: 'GET',
    url: 'v1/content/{tenantId}/home/web/pickup',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  localizedDelivery: {
    name: 'Coupons Deals Web - Delivery Localized',
    httpMethod: 'GET',
    url: 'v1/content/{tenantId}/home/web/delivery',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  localizedDineIn: {
    name: 'Coupons Deals Web - DineIn Localized',
    httpMethod: 'GET',
    url: 'v1/content/{tenantId}/home/web/dine-in',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
});

/** Coupons of a basket, the lists of the offers pages, and the feeds behind the home page. */
export const couponsEndpoints = {
  cartCoupons,
  couponsDeals,
  couponsDealsWeb,
  ...defineEndpoints({
    hiddencoupon: {
      name: 'Get Hidden Coupon',
      httpMethod: 'GET',
      url: 'v1/baskets/coupon-detail/{couponcode}/{catalog}',
      hasQueryProps: true,
      isAuthenticated: true,
      isXCorelationEnabled: true,
    },
    donateLoyalityCoupons: {
      name: 'Donate Loyality Coupons',
      httpMethod: 'POST',
      url: 'v1/promotions/donate-coupon',
      isAuthenticated: true,
      isXCorelationEnabled: true,
      skipLanguage: true,
    },
    sendVoucherCoupon: {
      name: 'Send Voucher Coupon',
      httpMethod: 'POST',
      url: 'v1/promotions/transfer-coupon',
      isAuthenticated: true,
      isXCorelationEnabled: true,
      skipLanguage: true,
    },
  }),
};
