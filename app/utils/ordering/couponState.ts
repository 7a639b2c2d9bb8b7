import type { Basket, DiscountLine, PaymentDiscountLine } from '@/records/basket';

/* The one answer to "is this coupon free?", from the member's own list and the basket together. */

/** What the member's list says about a coupon's use. Some fields exist under several names. */
interface HeldCoupon {
  code?: string;
  usageCount?: number | string;
  /** Sent to a friend or donated since the list was read. */
  isGivenAway?: boolean;
  statusLabel?: string;
  status?: string;
  couponStatus?: string;
  redemptionStatus?: string;
  state?: string;
}

/** Services leave the status out where a deal or card counts. */
export const isApplied = ({
  status,
}: Pick<DiscountLine | PaymentDiscountLine, 'status'>): boolean =>
  (status?.name ?? 'Applied') === 'Applied';

export const statusOf = (coupon: HeldCoupon): string =>
  (
    coupon.statusLabel ||
    coupon.status ||
    coupon.couponStatus ||
    coupon.redemptionStatus ||
    coupon.state ||
    ''
  )
    .trim()
    .toLowerCase();

/** One use is enough, however many the coupon allows. */
export const isUsed = (coupon: HeldCoupon): boolean =>
  Number(coupon.usageCount) >= 1 || ['used', 'redeemed'].includes(statusOf(coupon));

type CouponState =
  | 'free'
  | 'inBasket'
  | 'givenAway'
  | 'spent'
  | 'ended'
  /** Neither list nor basket knows it, or the basket still names one that has left the list. */
  | 'unknown';

/** @param now epoch seconds */
export function couponStateOf(
  code: string,
  coupons: HeldCoupon[],
  basket: Partial<Basket> | undefined,
  now: number,
): CouponState {
  const held = coupons.find((coupon) => coupon.code === code);
  const line = basket?.discountLines?.find(({ couponCode }) => couponCode === code);
  if (held?.isGivenAway) return 'givenAway';
  if (held && isUsed(held)) return 'spent';
  if (line?.endDateTime && line.endDateTime <= now) return 'ended';
  if (line && (held || isApplied(line))) return 'inBasket';
  return held ? 'free' : 'unknown';
}
