/*
 * Takes codes into a basket and works out what they are worth. Adding a code stores just the code
 * or card number, and the lines for the answer are computed from the deals, the card ledger and
 * the counted food when they are asked for. Both computations carry the money still left from one
 * code to the next, so the order in which codes were added decides who gets the rest. Computing a
 * discount also marks the basket lines it is given and may set their price to zero.
 */
import type { FastifyInstance } from 'fastify';

import type { BasketLine, DiscountLine, LineRequest, PaymentDiscountLine } from '@/records/basket';

import { localised } from '../catalogue/localised';
import type { Shelf } from '../catalogue/lookup';
import { texts, type Texts } from '../cms/authoring';
import { newTenantSettings } from '../configuration/tenantSettings';
import { findGiftCard } from '../giftCards/ledger';
import { deals, type Deal } from '../offers/deals';
import { accountOf, isSpent, isWithheld } from '../offers/ledger';
import {
  endOf,
  forMembers,
  MOST_OF_A_PROMOTED_ITEM,
  needsItem,
  needsMember,
  promoPriceOf,
  serviceTexts,
} from '../offers/records';
import { grantsOf, isOpenTo } from '../rewards/programme';
import { Refusal } from '../shared/errors';
import { nowInSeconds, type KeptBasket } from './kept';

const notTogether = texts(
  'This offer cannot be combined with another one in your cart.',
  'Cette offre ne peut pas être jumelée à une autre de votre panier.',
  'カート内の他のクーポンとは併用できません。',
  'โปรโมชันนี้ใช้ร่วมกับโปรโมชันอื่นในตะกร้าไม่ได้',
);

/**
 * The typed code is put in upper case, so a deal is found only if its own code is in upper case.
 * General deals come before the member's grants and win if both have the same code. A deal without
 * `only` is open to every tenant.
 */
const findDeal = (
  { tenantCode, grants = [] }: Pick<KeptBasket, 'tenantCode' | 'grants'>,
  code: string,
) =>
  [...deals, ...grants].find(
    (deal) => deal.code === code.toUpperCase() && (deal.only?.includes(tenantCode) ?? true),
  );

/** A member's own coupon that has been given away or spent, or has ended. */
const isLost = ({ grants, customerId }: KeptBasket, { code }: Deal) =>
  grants?.some((grant) => grant.code === code && !isOpenTo(grant, customerId));

const refused = (errorCode: string, message: string) => new Refusal(422, errorCode, message);
const alreadyThere = () => refused('BSCE0004', 'This code is in the basket already');

/** Takes the code of a deal, a gift card or a voucher. */
export function addCode(server: FastifyInstance, kept: KeptBasket, code: string, shelf: Shelf) {
  // Cards are tried first, with the code as typed. Once a card is found, the code is not tried as
  // a deal, even if the card is refused.
  const card = findGiftCard(server, kept.tenantCode, code);
  if (card) {
    const most = Number(server.memory.of(newTenantSettings).maxnoofvoucher);
    if (!card.isActive) throw refused('BSCE0002', 'This card is no longer valid');
    if (card.balance === 0) throw refused('BSCE0003', 'This card is spent');
    if (kept.cards.includes(card.number)) throw alreadyThere();
    // With a setting of 2, the third card is refused.
    if (kept.cards.length >= most) {
      throw refused('BSCE0005', 'The basket takes no more gift cards or vouchers');
    }
    kept.cards.push(card.number);
    return;
  }
  // The grants must be merged before the deal is looked up, as `findDeal` reads them from the
  // basket. They stay there so that later pricing finds them too. The Set compares by identity, so
  // it drops a grant only if it is the same object.
  kept.grants = [...new Set([...(kept.grants ?? []), ...grantsOf(server, kept.customerId)])];
  const deal = findDeal(kept, code);
  const account = accountOf(server, kept.customerId);
  // A withheld deal gets the same answer as an unknown code, so the customer can't tell the two
  // apart.
  if (!deal || isWithheld(deal, account)) throw refused('BSCE0001', 'There is no such code');
  if (isSpent(deal, account)) throw refused('BSCE0003', 'This offer is used up');
  if (isLost(kept, deal)) throw refused('BSCE0002', 'This voucher is no longer valid');
  if (endOf(deal) < nowInSeconds()) throw refused('BSCE0002', 'This offer has ended');
  if (kept.coupons.includes(deal.code)) throw alreadyThere();
  // One available dish is enough, as the offer is refused only when none of its items can be had.
  // A deal without items skips this check.
  if (deal.items?.every((id) => shelf.find(id)?.state !== 'available')) {
    throw refused('BSIVE0001', 'The dish of this offer is sold out');
  }
  kept.coupons.push(deal.code);
}

/** Adds the codes of deals that come by themselves with a promotion line of their item. */
export function addOwnCodes(kept: KeptBasket, lines: LineRequest[]) {
  // The code is merely stored here. Whether it applies is settled in `discountOf`, and a deal of
  // another tenant gives no discount line because `findDeal` passes over it.
  for (const { code, items, isAutoApply } of deals) {
    const isDue =
      isAutoApply && lines.some(({ Id, isProductPromo }) => isProductPromo && items?.includes(Id));
    if (isDue && !kept.coupons.includes(code)) kept.coupons.push(code);
  }
}

/** A line with the price of one unit as the subtotal counts it. */
interface CountedLine {
  line: BasketLine;
  each: number;
}

/** What the deal saves on each piece, up to its limit. Options keep their full price. */
function savedOnItems(kept: KeptBasket, deal: Deal, promoted: CountedLine[], shelf: Shelf): number {
  // The limit is shared by all promoted lines in their order, not granted to each. With a limit of
  // 3, lines of 2 and 4 pieces count 2 and 1.
  let pieces = deal.limits?.maxQuantity ?? MOST_OF_A_PROMOTED_ITEM;
  let saved = 0;
  for (const { line, each } of promoted) {
    // A product that is not on the shelf counts as priced 0 and so saves nothing.
    const { price = 0, priceWithoutTax = 0 } = shelf.find(line.item.id) ?? {};
    const count = Math.min(pieces, line.quantity);
    pieces -= count;
    // The saving per piece is kept between zero and what the subtotal counts for it. A price
    // without tax of 500 and a promotion price of 350 save 150, but only 100 if the piece counts
    // 100.
    saved +=
      count *
      Math.min(each, Math.max(0, priceWithoutTax - promoPriceOf(deal, kept.tenantCode, price)));
  }
  return saved;
}

/**
 * A deal that fails still gives a line, with the amount 0 and its conditions, so that the customer
 * can see what is lacking.
 */
function discountOf(
  kept: KeptBasket,
  deal: Deal,
  food: CountedLine[],
  left: number,
  shelf: Shelf,
): DiscountLine {
  const write = (text: Texts) => localised(text, kept.tenantCode, kept.language);
  const { code, items, services, percentOff = 0 } = deal;
  // Without an item list the deal covers all the food.
  const promoted = food.filter(({ line }) => items?.includes(line.item.id) ?? true);
  const condition = (name: string, isValidCondition: boolean, text: Texts) => ({
    name,
    conditionCode: `${code}-${name}`,
    isValidCondition,
    displayMessage: write(text),
  });
  const isServed = services?.some((service) => service === kept.service) ?? true;
  const conditions = [
    ...(services ? [condition('ValidService', isServed, serviceTexts[services[0]])] : []),
    ...(items ? [condition('IsItemExist', promoted.length > 0, needsItem)] : []),
    ...(needsMember(deal) ? [condition('IsRegisterUser', kept.isMember, forMembers)] : []),
  ];
  // Holding the other code is enough for a clash, even if that one isn't applied itself.
  const clashes = deal.notWith?.some((other) => kept.coupons.includes(other));
  const isApplied =
    !clashes && !isLost(kept, deal) && conditions.every(({ isValidCondition }) => isValidCondition);

  const isGift = percentOff === 100;
  const worth = promoted.reduce((sum, { line, each }) => sum + each * line.quantity, 0);
  // Deals on items go by their promotion price, the others by percentage: 15 percent of 1999 is
  // 299.85 and rounds to 300.
  const saved = items
    ? savedOnItems(kept, deal, promoted, shelf)
    : Math.round((worth * percentOff) / 100);
  // Capping at what is left keeps the discounts together from exceeding the subtotal.
  const amount = isApplied ? Math.min(left, saved) : 0;
  if (isApplied && items) {
    // A gift marks the first matching line alone, any other item deal all of them. A later deal on
    // the same line replaces the mark.
    for (const { line } of isGift ? promoted.slice(0, 1) : promoted) {
      // Only a gift line of one piece shows the price 0, since in a longer line other pieces may
      // have to be paid. The saving was computed from `each` above, so changing the price here
      // doesn't alter it.
      const isDiscounteditem = isGift && line.quantity === 1;
      line.discountComponents = [{ promoCode: code, couponCode: code, isDiscounteditem }];
      if (isDiscounteditem) {
        line.basePrice = 0;
        line.item.basePrice = 0;
      }
    }
  }
  return {
    status: { name: isApplied ? 'Applied' : 'Invalidated' },
    title: write(deal.title),
    couponCode: code,
    promoCode: code,
    amount,
    endDateTime: endOf(deal),
    promoConditionStatus: conditions,
    basicErrors: clashes ? [{ message: write(notTogether)[0].value }] : [],
    itemPromo: items?.map((itemId) => ({
      itemId,
      min: deal.limits?.quantity ?? 1,
      max: deal.limits?.maxQuantity ?? MOST_OF_A_PROMOTED_ITEM,
    })),
    promoAction: { actionName: deal.isFreeDelivery ? 'ApplyFreeDelivery' : 'ApplyDiscount' },
  };
}

export function discountLinesOf(
  kept: KeptBasket,
  food: CountedLine[],
  subtotal: number,
  shelf: Shelf,
) {
  // With a subtotal of 1000, a first deal that saves 700 leaves 300, and a second worth 500 gives
  // just those 300.
  let left = subtotal;
  return kept.coupons.flatMap((code) => {
    const deal = findDeal(kept, code);
    // A code whose deal can't be found stays in the basket but gives no line.
    if (!deal) return [];
    const discount = discountOf(kept, deal, food, left, shelf);
    left -= discount.amount ?? 0;
    return [discount];
  });
}

/** Several cards pay one after the other. The money is taken only when the order has been paid. */
export function cardLinesOf(server: FastifyInstance, kept: KeptBasket, payable: number) {
  // For 1500 to pay, cards with 1000 and 800 give 1000 and 500, and show 0 and 300 as remaining. A
  // card that finds nothing left to pay is still listed, with the amount 0.
  let left = payable;
  return kept.cards.flatMap((number): PaymentDiscountLine[] => {
    const card = findGiftCard(server, kept.tenantCode, number);
    if (!card) return [];
    const amount = Math.min(left, card.balance);
    left -= amount;
    const remainingBalance = card.balance - amount;
    const status = { name: 'Applied' };
    return [{ type: card.type, paymentDiscountCode: number, amount, remainingBalance, status }];
  });
}
