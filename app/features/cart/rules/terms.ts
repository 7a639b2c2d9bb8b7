import { dishOf } from '@/features/basket';
import type { Basket, BasketLine, PaymentDiscountLine } from '@/records/basket';

import { nameOfLine, type ServiceNames, sortLines } from './lines';

/** What a customer agrees to with a press that leads to paying. */
interface Terms {
  /** In epoch seconds; 0 for as soon as possible. */
  time: number;
  /** Without its first line: the checkout itself may have put the flat there. */
  address: string;
  dishes: { key: string; name: string; quantity: number; isGift: boolean }[];
  total: number;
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

export function termsOf(basket: Partial<Basket>, names: ServiceNames): Terms {
  const { requestedDateTime: time, deliveryAddress, service, foodLines, total = 0 } = basket;
  const place = service === 'delivery' ? (deliveryAddress?.addressLines ?? []) : [];
  return {
    time: time?.isForNow ? 0 : (time?.futureDateTime ?? 0),
    address: place.slice(1).filter(Boolean).join(', '),
    dishes: sortLines(foodLines, names).food.map((line) => ({
      key: dishOf(line),
      name: nameOfLine(line),
      quantity: line.quantity,
      isGift: isGift(line),
    })),
    total,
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

/** Cards that pay more than agreed: a dearer order may cost the same after them. */
const dearerCards = (agreed: Terms, now: Terms): Difference[] =>
  now.cards.flatMap((card) => {
    const code = card.paymentDiscountCode;
    const before = agreed.cards.find((one) => one.paymentDiscountCode === code)?.amount ?? 0;
    return card.amount > before ? [{ is: 'card' as const, card, before }] : [];
  });

/** All that is not as it was agreed. A lower price needs no new agreement. */
export function differencesOf(agreed: Terms, now: Terms): Difference[] {
  const found = changedDishes(agreed, now);
  if (now.time !== agreed.time) found.push({ is: 'time', now: now.time, before: agreed.time });
  // A member who has left has taken their address along: the guest's own is no news.
  if (agreed.address && now.address !== agreed.address)
    found.push({ is: 'address', now: now.address });
  if (now.total > agreed.total) found.push({ is: 'price', now: now.total, before: agreed.total });
  return [...found, ...dearerCards(agreed, now)];
}
