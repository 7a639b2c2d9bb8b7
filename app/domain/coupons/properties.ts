/*
 * Reads a deal's custom properties by key, the first match winning; without a coupon, details or
 * properties the value is undefined, not an error.
 */
import type { OSCouponDataModel } from '@/records/coupon';

type Described = Pick<OSCouponDataModel, 'promotionDetails'> | undefined;

export const customProperty = (coupon: Described, key: string): string | undefined =>
  coupon?.promotionDetails?.customProperties?.find((property) => property.key === key)?.value;

/** Employees' deals can be combined with all others. */
export const isEmployeeCoupon = (coupon: Described): boolean =>
  customProperty(coupon, 'employeePromotion') === 'true';
