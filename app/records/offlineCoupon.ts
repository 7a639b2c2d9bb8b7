/** A coupon that is shown at the counter. */
export interface OfflineCoupon {
  couponCode: string;
  name?: string;
  /** Without a scheme. */
  image?: string;
  description?: string;
  /** The text of its button; a limited coupon without one cannot be used. */
  button?: string;
  /** The text of its ribbon. */
  label?: string;
  /** -1 for as often as one likes. */
  maxUsage?: number;
  redeemed?: boolean;
  /** When it was put to use, in Japan's time: "HH:mm:ss", perhaps behind a date. */
  timestamp?: string;
  expireDate?: string;
  /** The counter scans the bar code at `url`. */
  sbgCoupon?: boolean;
  url?: string;
}
