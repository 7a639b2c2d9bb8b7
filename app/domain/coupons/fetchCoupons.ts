import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import type { MenuCatalogue } from '@/records/menu';

import { directRequest, path } from '../requests/directRequest';
import { fetchItemExclusions } from '../requests/itemExclusions';
import type { OSCouponDataModel } from '@/records/coupon';

import type { Coupon } from './Coupon';
import type { CouponsContext } from './CouponsContext';
import { isForCountry } from './conditions';
import { mapOSCouponDataModelToCoupon } from './mapBackEndCoupon';
import { mapCouponItemsOutOfStock } from './mapCouponItemsOutOfStock';
import { dealText } from './texts';

/** The whole menu that the basket orders from. */
export const fetchMenu = (context: CouponsContext): Promise<MenuCatalogue | null> =>
  directRequest<MenuCatalogue | null>(
    context,
    path`v1/catalogs/${context.tenantId}/${context.catalogName ?? ''}`,
    { empty: null },
  );

const readList = (context: CouponsContext, path: string): Promise<(OSCouponDataModel | null)[]> =>
  directRequest(context, path, { isAuthenticated: true, isLocalized: true, empty: [] });

/** Reads a list of coupons and marks what is sold out. If any part fails, the whole list does. */
async function fetchCoupons(
  context: CouponsContext,
  listPath: string | undefined,
): Promise<Coupon[]> {
  const exclusions = await fetchItemExclusions(context);
  const answer = listPath === undefined ? [] : await readList(context, listPath);
  const records = answer.filter((record) => record !== null);

  const imageBase = `${config(keys.TENANT_IMAGE_BASE_URL, '')}${context.tenantId}/images/offers/card/`;
  // Hidden coupons are included, because others may conflict with them.
  const names = records.map(({ code, promotionDetails }) => ({
    code,
    name: dealText(promotionDetails?.title),
  }));
  const coupons = records
    .filter((record) => isForCountry(record, context.tenant))
    .map((record) => mapOSCouponDataModelToCoupon(record, imageBase, context, names))
    .filter((coupon) => coupon !== undefined);
  return mapCouponItemsOutOfStock(coupons, exclusions);
}

/** What the back end finds applicable to the basket. */
export const fetchApplicableCoupons = (context: CouponsContext): Promise<Coupon[]> =>
  fetchCoupons(context, path`v1/baskets/${context.basketId ?? ''}/applicable-coupons`);

/** What everyone is offered. */
export const fetchPromotions = (context: CouponsContext): Promise<Coupon[]> =>
  fetchCoupons(context, 'v1/promotions');

/** What the member is offered. */
export const fetchPromotionsLoggedIn = (context: CouponsContext): Promise<Coupon[]> =>
  fetchCoupons(context, context.userId ? path`v1/promotions/${context.userId}` : undefined);
