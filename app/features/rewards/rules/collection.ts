/*
 * Turns a member's coupons into plain vouchers and derives their labels, their count and a
 * twelve-month calendar from them. Count and calendar both pick coupons by canonical promotion
 * type and split them through the same mapping, one voucher for each item. The caller passes
 * `now`, so that everything on a page is judged at the same moment. Nothing is kept between calls.
 */
import { dealText } from '@/domain/coupons/texts';
import type { PrivateCoupon, RewardItem } from '@/records/coupon';

import { getCanonicalPromotionType, idOf, isUsed, itemsOf } from './coupons';
import { dayOf, daysUntil, toEpochSeconds } from './days';

type StatusLabel = 'Expired' | 'Used' | 'Expiry Soon';

/** One product of a voucher. It is plain, so it travels from page to page and survives a reload. */
export interface Voucher {
  id: string;
  code: string;
  itemName?: string;
  /** A file name or an address. */
  picture: string;
  item?: RewardItem;
  /** Epoch seconds. */
  start?: number;
  end?: number;
  isUsed: boolean;
}

const VOUCHER_TYPES = ['vouchers', 'specialmissions'];
const SOON_DAYS = 7;

export function getExpiryStatus(voucher: Voucher, now: number): StatusLabel | undefined {
  const end = dayOf(voucher.end);
  // A voucher without a readable end gets Infinity days: it never expires and gets no label.
  // Expiry is checked before use, so a used voucher that ended yesterday is "Expired". One that
  // ends in 8 days has no label, even if it is used.
  const days = end ? daysUntil(end, now) : Infinity;
  if (days < 0) return 'Expired';
  if (days > SOON_DAYS) return undefined;
  return voucher.isUsed ? 'Used' : 'Expiry Soon';
}

export const isRedeemable = (voucher: Voucher, now: number): boolean =>
  Boolean(voucher.code && idOf(voucher.item)) &&
  !voucher.isUsed &&
  getExpiryStatus(voucher, now) !== 'Expired';

function mapCoupon(coupon: PrivateCoupon): Voucher[] {
  const { code = '', promotionDetails } = coupon;
  const title = dealText(promotionDetails?.title);
  const items = itemsOf(coupon);
  // A coupon without items still gives one voucher, named by the coupon's title. Its index then
  // stands in for the item's id: code "V" without items becomes "V-0".
  return (items.length > 0 ? items : [undefined]).map((item, index) => ({
    id: `${code || 'coupon'}-${idOf(item) || index}`,
    code,
    itemName: item?.name || title,
    picture: promotionDetails?.image?.[0]?.value || title || '',
    item,
    start: toEpochSeconds(coupon.startDateTime),
    end: toEpochSeconds(coupon.endDateTime),
    isUsed: isUsed(coupon),
  }));
}

/** Those that can still be used. */
export const countVouchers = (coupons: PrivateCoupon[], now: number): number =>
  coupons.filter(
    (coupon) =>
      VOUCHER_TYPES.includes(getCanonicalPromotionType(coupon)) &&
      mapCoupon(coupon).some((voucher) => isRedeemable(voucher, now)),
  ).length;

/**
 * The calendar: a month's newest voucher fills its card, whatever the year, and the month's others
 * count as gifted.
 */
export function getCollectionAndGiftedCards(coupons: PrivateCoupon[], now: number) {
  const ofType = (type: string) =>
    coupons.filter((coupon) => getCanonicalPromotionType(coupon) === type).flatMap(mapCoupon);
  // Newest first, because the calendar takes the first voucher of each month and gifts the rest.
  // An undated voucher falls into no month, so it is neither collected nor gifted.
  const vouchers = ofType('vouchers').sort((one, other) => (other.start ?? 0) - (one.start ?? 0));
  const months = Array.from({ length: 12 }, (_, monthIndex) =>
    vouchers.filter(({ start }) => dayOf(start)?.month() === monthIndex),
  );
  // A month is locked only if it has no voucher and is still to come. In June (index 5) an empty
  // July is locked, but December stays open if last year's voucher fills it.
  return {
    myCollectionCards: months.map((ofMonth, monthIndex) => ({
      monthIndex,
      voucher: ofMonth.at(0),
      isLocked: ofMonth.length === 0 && monthIndex > new Date(now).getMonth(),
    })),
    bonusRewards: ofType('specialmissions'),
    giftedRewards: months.flatMap((ofMonth) => ofMonth.slice(1)),
  };
}
