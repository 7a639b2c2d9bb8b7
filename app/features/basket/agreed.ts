import { authActionTypes } from '@/auth/actionTypes';
import type { Basket, BasketLine, RequestedDateTime } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { sharedState } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { paidByCard } from './rules/giftCards';
import { amountOfLine } from './rules/linePrice';
import { dishesKeyOf, dishOf } from './rules/modifiers';

/*
 * What the customer has agreed to: the basket as it stood at their last press towards paying, and what
 * they have made of it since. What is new for them is computed from this and the basket in hand.
 */

export interface Agreed extends Partial<Basket> {
  /**
   * What the checkout asked for: with the tip, and with what the order costs more or less than its basket.
   * Missing until that page has shown it.
   */
  toPay?: number;
}

const reads: string[] = [
  types.BASKET_DETAILS_SUCCESS,
  types.VALIDATE_BASKET_SUCCESS,
  types.UPDATE_CUSTOMER_ID_SUCCESS,
];

/** These change the address, too. */
const moves: string[] = [
  types.UPDATE_CART_WITH_STORE_AND_DISPOSITION_SUCCESS,
  authActionTypes.MEMBER_SESSION_ENDED,
];

/** Its answer shows what has become of the basket. All others follow a change of the customer's own. */
export const isRead = ({ type }: { type: string }): boolean => reads.includes(type);

/**
 * When the customer wants the order. A basket that is made anew after the time of the order is for now, but
 * nobody has asked them.
 */
export function wantedTimeOf(
  { requestedDateTime }: Partial<Basket>,
  agreed: Agreed | undefined = sharedState().cartReducer?.agreed,
): RequestedDateTime {
  const { isForNow = true, futureDateTime = 0 } = requestedDateTime ?? {};
  const { requestedDateTime: wish } = agreed ?? {};
  const isMissed = isForNow && wish && !wish.isForNow;
  return isMissed && wish.futureDateTime <= DayJsUtil.nowInEpoch()
    ? wish
    : { isForNow, futureDateTime };
}

/** The customer has read the basket as it is, at the checkout with what that asks for, and goes on. */
export const agreeTo = (basket: Partial<Basket>, agreed: Agreed, toPay?: number): Agreed => ({
  ...basket,
  requestedDateTime: wantedTimeOf(basket, agreed),
  toPay,
});

const sumOf = (lines: BasketLine[] = [], amountOf: (line: BasketLine) => number): number =>
  lines.reduce((sum, line) => sum + amountOf(line), 0);

/** Canada adds its taxes to the order. Elsewhere the prices of the lines hold them. */
const taxOnTop = ({ taxTotal = 0, foodLines = [] }: Partial<Basket>): number =>
  foodLines.some(({ taxAmount }) => taxAmount) ? 0 : taxTotal;

/** What the food costs at the prices of its lines, whoever pays it: gift cards are taken off the total. */
const costOf = ({ total = 0, paymentDiscountLines = [], ...basket }: Partial<Basket>): number =>
  paymentDiscountLines.reduce((sum, { amount }) => sum + amount, total) - taxOnTop(basket);

/** The same basket with lower prices. A gift card that covers all of it pays less then. */
function cheaper(basket: Partial<Basket>, by: number): Partial<Basket> {
  const { total = 0, taxTotal = 0, paymentDiscountLines: cards = [] } = basket;
  const { subtotal = 0, discountTotal = 0 } = basket;
  const tax = Math.round((taxOnTop(basket) * by) / (subtotal - discountTotal || 1));
  const less = by + tax;
  const ofTotal = total === 0 && cards.length > 0 ? 0 : Math.min(less, total);
  return {
    ...basket,
    total: total - ofTotal,
    taxTotal: taxTotal - tax,
    paymentDiscountLines: cards.map((card, place) =>
      place === cards.length - 1 ? { ...card, amount: card.amount - (less - ofTotal) } : card,
    ),
  };
}

/** The same dish may be in the basket twice: paid, and as the gift of a coupon. */
const soldAs = (line: BasketLine) => `${dishOf(line)} ${line.unitPrice > 0}`;

/** The basket after a change of the customer's own, at the prices that they knew. */
function atKnownPrices(now: Partial<Basket>, before: Partial<Basket>, agreed: Agreed): Agreed {
  // Whoever chooses another store or order type chooses its prices.
  if (now.store?.storeId !== agreed.store?.storeId || now.service !== agreed.service) return now;
  const prices = new Map(agreed.foodLines?.map((line) => [soldAs(line), line.unitPrice]));
  const known = (line: BasketLine) => ({
    ...line,
    unitPrice: prices.get(soldAs(line)) ?? line.unitPrice,
  });
  const riseOf = ({ foodLines }: Partial<Basket>) =>
    sumOf(foodLines, (line) => amountOfLine(line) - amountOfLine(known(line)));
  // Charges and coupons can change, too.
  const isComparable = dishesKeyOf(before) === dishesKeyOf(agreed);
  const others = isComparable ? costOf(before) - costOf(agreed) - riseOf(before) : 0;
  return { ...cheaper(now, riseOf(now) + others), foodLines: now.foodLines?.map(known) };
}

/**
 * A lower price stands on the page: from then on it is the one that they know. But a gift card that another
 * phone has added lowers the total, too, and is theirs to agree to.
 */
function withLowerPrice(known: Agreed, now: Partial<Basket>): Agreed {
  const isLower =
    costOf(now) < costOf(known) &&
    (now.total ?? 0) <= (known.total ?? 0) &&
    (now.paymentDiscountLines ?? []).every(
      ({ paymentDiscountCode: code, amount }) => amount <= paidByCard(known, code),
    );
  if (!isLower || dishesKeyOf(now) !== dishesKeyOf(known)) return known;
  const { requestedDateTime, deliveryAddress, toPay } = known;
  return { ...now, requestedDateTime, deliveryAddress, toPay };
}

interface Held {
  cartData: Partial<Basket>;
  agreed?: Agreed;
}

/** What counts as agreed after an action has changed the basket: of what was read, only a lower price. */
export function agreedAfter(
  before: Held | undefined,
  action: { type: string; isNew?: boolean },
  { cartData: now, agreed }: Held,
): Agreed | undefined {
  if (!now.foodLines?.length) return undefined;
  if (!before || now === before.cartData || agreed !== before.agreed) return agreed;
  const known = agreed ?? before.cartData;
  const isSameOrder = action.isNew || now.id === before.cartData.id;
  if (!isSameOrder || !known.foodLines?.length) return now;
  if (isRead(action)) return withLowerPrice(known, now);
  // They choose its time only where they confirm the order, and its address only where they move it.
  const { requestedDateTime, deliveryAddress } = known;
  return {
    ...atKnownPrices(now, before.cartData, known),
    requestedDateTime,
    ...(!moves.includes(action.type) && { deliveryAddress }),
  };
}
