import type { Basket, BasketLine, BasketValidation, DiscountLine } from '@/records/basket';
import { isApplied } from '@/utils/ordering/couponState';

/* What keeps an order from checkout. Amounts are minor units. */

interface LimitTerms {
  minOrderAmount?: number;
  /** 0 or absent for none. */
  maxOrderAmount?: number;
  validateSubtotal?: boolean;
  /** An order that its discounts pay in full needs no more than its worth before them. */
  isZeroDollarEnabled?: boolean;
}

/** The button and the message about the maximum each compare their own amount. */
export function orderLimits(basket: Partial<Basket>, terms: LimitTerms) {
  const { subtotal = 0, total = 0, discountTotal = 0, paymentDiscountTotal = 0 } = basket;
  const { minOrderAmount = 0, maxOrderAmount = 0, validateSubtotal } = terms;
  const isPaidUp = terms.isZeroDollarEnabled && total === 0;
  const discount = discountTotal || paymentDiscountTotal;
  const hasCard = basket.paymentDiscountLines?.some(isApplied);

  const before = validateSubtotal ? subtotal : total + discountTotal + paymentDiscountTotal;
  const toPay = validateSubtotal ? subtotal - discount : total;
  const after = hasCard ? before : toPay;
  const ofFood = hasCard ? before : subtotal - discount;
  const isAbove = (amount: number) => maxOrderAmount > 0 && amount > maxOrderAmount;
  return {
    isOutside: (isPaidUp ? before : Math.min(before, after)) < minOrderAmount || isAbove(after),
    /** What the message under the button compares. */
    amount: discount > 0 ? after : before,
    /** Also true where only the button's amount is too high: a disabled button always has a message. */
    isAboveMaximum: isAbove(ofFood) || isAbove(after),
  };
}

interface PromotionTerms {
  /** Invalid coupons are taken out instead. */
  validateRemoveCoupon: boolean;
  /** A guest, in a country whose promotions are for members. */
  mustSignIn: boolean;
}

/** Whether a promotion whose conditions are not met keeps the customer from checkout. */
export const disablePromo = (lines: DiscountLine[] = [], terms: PromotionTerms): boolean =>
  !terms.validateRemoveCoupon && lines.some((line) => terms.mustSignIn || !isApplied(line));

/** The message of the last part of a validation that failed. */
export function getErrorMessageForCartLanding(result: BasketValidation, fallback: string): string {
  const { overAll: _, ...parts } = result;
  const failed = Object.values(parts)
    .map((part) => (part?.status === false ? part : part?.validationStatus))
    .findLast((verdict) => verdict?.status === false);
  return failed?.message || fallback;
}

/** Whether a line is off the menu, or more of it is wanted than an event has in stock. */
export const hasUnavailableItems = (
  menuItems: { id: string; parentID?: string }[] | undefined,
  lines: BasketLine[] = [],
  stocks?: { id: string; stock: number }[],
): boolean =>
  lines.some(({ item, quantity }) => {
    const onMenu = menuItems?.find(({ id }) => id === item.id);
    const stock = stocks?.find(({ id }) => id === onMenu?.parentID)?.stock;
    return !onMenu || (stock !== undefined && quantity > stock);
  });

export const totalQuantity = (lines: BasketLine[] = []): number =>
  lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);
