import type { Basket, PaymentDiscountLine } from '@/records/basket';

export interface AppliedEntry {
  code: string;
  couponType: string;
  discountValue: number;
}

/** The gift cards and vouchers among discount lines of either kind. */
export const formatCoupons = (
  lines: Partial<Pick<PaymentDiscountLine, 'paymentDiscountCode' | 'type' | 'amount'>>[] = [],
): AppliedEntry[] =>
  lines
    .filter((line) => 'paymentDiscountCode' in line)
    .map(({ paymentDiscountCode, type, amount }) => ({
      code: paymentDiscountCode ?? '',
      couponType: type ?? '',
      discountValue: amount ?? 0,
    }));

/** What one gift card or voucher pays. */
export const paidByCard = ({ paymentDiscountLines = [] }: Partial<Basket>, code: string): number =>
  paymentDiscountLines.find(({ paymentDiscountCode }) => paymentDiscountCode === code)?.amount ?? 0;

/** What gift cards may pay: the food after its discounts, and the donation. */
export const payableByCards = (basket: Partial<Basket>, charityAmount: number): number =>
  (basket.subtotal ?? 0) - (basket.discountTotal ?? 0) + charityAmount;

/** What is said once gift cards and vouchers pay all that they may. */
export function coveredMessage(basket: Partial<Basket>, charityAmount: number) {
  const { paymentDiscountTotal, paymentDiscountLines: lines = [] } = basket;
  if (!paymentDiscountTotal || paymentDiscountTotal !== payableByCards(basket, charityAmount)) {
    return undefined;
  }
  const balance = lines.reduce((sum, { remainingBalance = NaN }) => sum + remainingBalance, 0);
  const isVoucher = lines.at(-1)?.type === 'VOUCHER';
  if (balance === 0) {
    return {
      key: isVoucher ? 'voucherMealFullyCovered' : 'giftCardMealFullyCovered',
      type: 'success',
    };
  }
  if (!(balance > 0)) return undefined;
  // What is left of a voucher is lost.
  return isVoucher
    ? { key: 'voucherAboveSubtotal', type: 'warning' }
    : { key: 'giftCardAboveSubtotal', type: 'success' };
}
