import type { OfflineCoupon } from '@/records/offlineCoupon';

const HOUR = 3_600_000;
/** The service writes Japan's time, which is the same all year. */
const JAPAN_AHEAD = 9 * HOUR;

export const isUnlimited = ({ maxUsage }: OfflineCoupon) => maxUsage === -1;
export const isInUse = ({ timestamp, redeemed }: OfflineCoupon) => Boolean(timestamp || redeemed);

/** The list once a coupon has been put to use, or taken back. */
export const withUse = (
  coupons: OfflineCoupon[],
  change: { couponId: string; isInUse: boolean },
  now: number,
): OfflineCoupon[] =>
  coupons.map((coupon) =>
    coupon.couponCode === change.couponId
      ? {
          ...coupon,
          redeemed: change.isInUse && !isUnlimited(coupon),
          timestamp: change.isInUse
            ? new Date(now + JAPAN_AHEAD).toISOString().slice(0, 19)
            : undefined,
        }
      : coupon,
  );

export function stateOf(coupon: OfflineCoupon, selectedCouponId: string) {
  const isSelected = coupon.couponCode === selectedCouponId;
  const isUsable = Boolean(coupon.button) && !isSelected && !coupon.redeemed;
  const waits = Boolean(coupon.button) && isSelected;
  return {
    isFaded: !isUnlimited(coupon) && isInUse(coupon),
    control: isUnlimited(coupon) || isUsable ? 'button' : waits ? 'loader' : 'none',
  } as const;
}

/** Until the end of the hour in which a coupon was used. Times without a date are of the last 24 hours. */
export function secondsLeft(timestamp: string | undefined, now: number): number | undefined {
  const time = /(?:(\d{4})\D(\d\d?)\D(\d\d?)\D+)?(\d\d?):\s*\d\d?:/.exec(timestamp ?? '');
  if (!time) return undefined;
  const [, year, month, day, hour] = time.map(Number);
  const inJapan = now + JAPAN_AHEAD;
  const thisHour = Math.floor(inJapan / HOUR);
  const usedHour = year
    ? Date.UTC(year, month - 1, day, hour) / HOUR
    : thisHour - ((thisHour - hour) % 24);
  return Math.min(3600, Math.max(0, Math.ceil(((usedHour + 1) * HOUR - inJapan) / 1000)));
}
