import type { Coupon } from '@/domain/coupons/Coupon';

/** What each layout of a promotion list is given. */
export interface CouponListProps {
  moduleData?: Partial<Coupon>[];
  /** Placeholders stand in the place of the coupons. */
  isLoading?: boolean;
  navigationCallback?: (coupon: Partial<Coupon>) => void;
  productBackgroundImage?: { url?: string } | null;
  backgroundStyle?: string | null;
}

const placeholders: Partial<Coupon>[] = ['1', '2', '3', '4'].map((code) => ({ code }));

export const itemsOf = ({ isLoading, moduleData = [] }: CouponListProps): Partial<Coupon>[] =>
  isLoading ? placeholders : moduleData;

export const keyOf = ({ code }: Partial<Coupon>, index: number): string => code || String(index);
