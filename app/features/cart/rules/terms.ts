import { dishOf, paidByCard } from '@/features/basket';
import type { Basket, BasketLine, PaymentDiscountLine } from '@/records/basket';
import { houseLine, isSameAddress } from '@/utils/places/sameAddress';

import { nameOfLine, type ServiceNames, sortLines } from './lines';

/** What a customer agrees to with a press that leads to paying. */
interface Terms {
  /** In epoch seconds; 0 for as soon as possible. */
  time: number;
  address: Basket['deliveryAddress'];
  dishes: { key: string; name: string; quantity: number; isGift: boolean }[];
  total: number;
  /** What the checkout asks for, where it does. */
  toPay?: number;
  /** What gift cards and the like pay before that total. */
  cards: PaymentDiscountLine[];
}

/** What is no longer as agreed. */
export type Difference =
  | { is: 'gone' | 'there'; names: string }
  | { is: 'time'; now: number; before: number }
  | { is: 'address'; now: string }
  | { is: 'price'; now: number; before: number }
  | { is: 'card'; card: PaymentDiscountLine; before: number };

/** Whether a promotion has added the dish: then it is free, or discounted as a whole. */
const isGift = ({ unitPrice, item, discountComponents }: BasketLine): boolean =>
  unitPrice === 0 ||
  item.basePrice === 0 ||
  Boolean(discountComponents?.some(({ isDiscounteditem }) => isDiscounteditem));

export function termsOf(basket: Partial<Basket>, names: ServiceNames, toPay?: number): Terms {
  const { requestedDateTime: time, deliveryAddress, service, foodLines, total = 0 } = basket;
  return {
    time: time?.isForNow ? 0 : (time?.futureDateTime ?? 0),
    address: service === 'delivery' ? deliveryAddress : undefined,
    dishes: sortLines(foodLines, names).food.map((line) => ({
      key: dishOf(line),
      name: nameOfLine(line),
      quantity: line.quantity,
      isGift: isGift(line),
    })),
    total,
    toPay,
    cards: basket.paymentDiscountLines ?? [],
  };
}

const countOf = ({ dishes }: Terms, field: 'key' | 'name', wanted: string): number =>
  dishes.reduce((sum, dish) => sum + (dish[field] === wanted ? dish.quantity : 0), 0);

/** The names of the dishes of which `one` has more than `other`. */
const moreIn = (one: Terms, other: Terms): string[] =>
  one.dishes
    .filter(({ key }) => countOf(one, 'key', key) > countOf(other, 'key', key))
    .map(({ name }) => name);

/** Dishes that have gone, come, or changed in number or choices; with their number if there were some. */
function changedDishes(agreed: Terms, now: Terms): Difference[] {
  // Gifts are no reason to ask again.
  const bought = { ...now, dishes: now.dishes.filter(({ isGift }) => !isGift) };
  const names = [...new Set([...moreIn(agreed, now), ...moreIn(bought, agreed)])];
  const there = names.filter((name) => countOf(now, 'name', name) > 0);
  const gone = names.filter((name) => !there.includes(name));
  const counted = there.map((name) => {
    const count = countOf(now, 'name', name);
    return count > 1 || countOf(agreed, 'name', name) > 0 ? `${count} x ${name}` : name;
  });
  return [
    { is: 'gone' as const, names: gone.join(', ') },
    { is: 'there' as const, names: counted.join(', ') },
  ].filter((difference) => difference.names);
}

/** Services round a price now up, now down. What is paid is held against the page to the cent. */
const isDearer = (now: number, before: number): boolean => now > before + 1;

/**
 * Like is held against like: the basket's price against the basket's, and what the checkout asks for against
 * the same. So a dish that gets dearer is told although a discount on the order hides it.
 */
function dearerPrice(agreed: Terms, now: Terms): Difference[] {
  const { toPay = now.total } = now;
  const former = now.toPay === undefined ? undefined : agreed.toPay;
  if (former !== undefined && isDearer(toPay, former))
    return [{ is: 'price', now: toPay, before: former }];
  if (!isDearer(now.total, agreed.total)) return [];
  // A discount on the order has grown as well: only the basket's own prices tell.
  if (former !== undefined) return [{ is: 'price', now: now.total, before: agreed.total }];
  return [{ is: 'price', now: toPay, before: toPay - (now.total - agreed.total) }];
}

/** Cards that pay more than agreed: a dearer order may cost the same after them. */
const dearerCards = (agreed: Terms, now: Terms): Difference[] =>
  now.cards.flatMap((card) => {
    const before = paidByCard({ paymentDiscountLines: agreed.cards }, card.paymentDiscountCode);
    return isDearer(card.amount, before) ? [{ is: 'card' as const, card, before }] : [];
  });

/** All that is not as it was agreed. A lower price needs no new agreement. */
export function differencesOf(agreed: Terms, now: Terms): Difference[] {
  const found = changedDishes(agreed, now);
  if (now.time !== agreed.time) found.push({ is: 'time', now: now.time, before: agreed.time });
  // A member who has left has taken their address along: the guest's own is no news.
  const [before, line] = [agreed, now].map(({ address }) => houseLine(address));
  if (before && line && !isSameAddress(agreed.address, now.address)) {
    const isInOtherPlace = before === line && now.address?.city;
    found.push({ is: 'address', now: isInOtherPlace ? `${line}, ${now.address?.city}` : line });
  }
  return [...found, ...dearerPrice(agreed, now), ...dearerCards(agreed, now)];
}
