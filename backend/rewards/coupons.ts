/*
 * Presents a member's grants in the shape of the ordering service. The full form joins the offer
 * record with the menu and the grant's own dates, use and limits; the short form gives plain
 * records of the coupons still open. Both go through recordOf and the kitchen of the request.
 */
import type { FastifyRequest } from 'fastify';

import { kitchenOf } from '../catalogue';
import { itemsById } from '../catalogue/menu';
import { callerOf } from '../identity/tokens';
import { recordOf } from '../offers/records';
import { originOf } from '../shared/requests';
import { DAY_MILLIS, type Grant, grantsOf, isOpenTo, isVoucher } from './programme';

/** A private coupon as the ordering service lists it. With an `id` the app would drop its code. */
export function privateCouponOf(request: FastifyRequest, grant: Grant) {
  // The state of the grant is not checked, so used and ended ones are described too.
  const kitchen = kitchenOf(request);
  const record = recordOf(grant, kitchen);
  const menu = itemsById(kitchen);
  const card = `${originOf(request)}/pictures/posters/voucher-${grant.items?.[0]}.webp`;
  // Times go out in whole epoch seconds. The end is counted from the moment of the call, not from
  // startsAt: endsInDays 3 means three days from now.
  return {
    ...record,
    startDateTime: Math.floor(grant.startsAt / 1000),
    endDateTime: Math.floor((Date.now() + grant.endsInDays * DAY_MILLIS) / 1000),
    maxUsage: 1,
    usageCount: Number(grant.isUsed),
    itemDetails: record.itemDetails?.map((item) => ({
      ...item,
      name: menu.get(item.id)?.name,
      imageName: menu.get(item.id)?.imageName,
      availability: item.availability?.map((terms) => ({ ...terms, ...grant.limits })),
    })),
    promotionDetails: {
      ...record.promotionDetails,
      promotionTypeId: grant.kind,
      ...(isVoucher(grant) && { image: [{ value: card }] }),
    },
  };
}

/** The caller's own coupons that a basket would take. */
export function openCouponsOf(request: FastifyRequest) {
  // The owner comes from the token, not from the path or body.
  const { customerId } = callerOf(request);
  return grantsOf(request.server, customerId)
    .filter((grant) => isOpenTo(grant, customerId))
    .map((grant) => recordOf(grant, kitchenOf(request)));
}
