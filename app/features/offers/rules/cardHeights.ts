/*
 * Adds up the height that fits any card of a row: the tallest title, the tallest optional part and
 * two fixed amounts. The two maxima may come from different cards. Titles are measured by a
 * function that the caller passes in, hence the promise.
 */
import { CARD_HEIGHT, CARD_WIDTH } from '@/content/coupons/couponCardConstants';
import type { Coupon } from '@/domain/coupons/Coupon';

/* One height for a row of coupon cards. */

type Coupons = Partial<Coupon>[];
/** The height of each title, in bold type of size 20, at that width. */
type MeasureTitles = (titles: string[], width: number) => Promise<number[]>;

async function getMaxTitleHeight(coupons: Coupons, width: number, measure: MeasureTitles) {
  const line = CARD_HEIGHT.title;
  if (coupons.length === 0) return line;
  const titles = coupons.map(({ title = '' }) => title);
  const heights = await measure(titles, width - 2 * CARD_WIDTH.container);
  // Rounds to whole lines: if a line were 24, a measured 47 would become 48. A maximum of 0 falls
  // back to one line.
  return Math.round((Math.max(0, ...heights) || line) / line) * line;
}

function optionalHeightOf(coupon: Partial<Coupon>): number {
  const price = coupon.price ? CARD_HEIGHT.price : 0;
  // The applied mark takes the place of both the service tag and the countdown.
  if (coupon.inCart || coupon.isAppliedVal) return price + CARD_HEIGHT.dealApplied;
  const tag = coupon.pickupOnly || coupon.deliveryOnly ? CARD_HEIGHT.disposition : 0;
  return price + tag + (coupon.endDate || coupon.usageRemaining ? CARD_HEIGHT.countdown : 0);
}

export const getMaxOptionalHeight = (coupons: Coupons) =>
  Math.max(0, ...coupons.map(optionalHeightOf));

export const calculateMaxCardHeight = async (
  coupons: Coupons,
  width: number,
  measure: MeasureTitles,
) =>
  (await getMaxTitleHeight(coupons, width, measure)) +
  getMaxOptionalHeight(coupons) +
  CARD_HEIGHT.titleSpacing +
  CARD_HEIGHT.container;
