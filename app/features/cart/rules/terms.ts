import type { Basket, BasketLine } from '@/records/basket';

import { nameOfLine, type ServiceNames, sortLines } from './lines';

/** What a customer agrees to with a press that leads to paying. */
export interface Terms {
  /** In epoch seconds; 0 for as soon as possible. */
  time: number;
  /** Without its first line: the checkout itself may have put the flat there. */
  address: string;
  dishes: { key: string; name: string; quantity: number; isGift: boolean }[];
  total: number;
}

/** What is no longer as agreed, in the order in which a customer wants to know. */
export type Difference =
  | { is: 'gone' | 'added'; names: string }
  | { is: 'time'; now: number; before: number }
  | { is: 'address'; now: string }
  | { is: 'price'; now: number; before: number };

const choicesOf = (groups: BasketLine['item']['modGrps'] = []): string[] =>
  groups.flatMap(({ modifiers }) =>
    modifiers.flatMap(({ id, quantity = 1, modGrps }) => [
      `${id} ${quantity}`,
      ...choicesOf(modGrps),
    ]),
  );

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
      key: [line.item.id, ...choicesOf(line.item.modGrps).sort()].join(),
      name: nameOfLine(line),
      quantity: line.quantity,
      isGift: isGift(line),
    })),
    total,
  };
}

function countOf({ dishes }: Terms, wanted: string): number {
  return dishes.reduce((sum, { key, quantity }) => sum + (key === wanted ? quantity : 0), 0);
}

/** The names of the dishes of which `one` has more than `other`. */
const moreIn = (one: Terms, other: Terms): string =>
  [
    ...new Set(
      one.dishes
        .filter(({ key }) => countOf(one, key) > countOf(other, key))
        .map(({ name }) => name),
    ),
  ].join(', ');

/** The first thing that is not as it was agreed. A lower price needs no new agreement. */
export function differenceOf(agreed: Terms, now: Terms): Difference | undefined {
  const gone = moreIn(agreed, now);
  if (gone) return { is: 'gone', names: gone };
  // Gifts are no reason to ask again.
  const bought = { ...now, dishes: now.dishes.filter((dish) => !dish.isGift) };
  const added = moreIn(bought, agreed);
  if (added) return { is: 'added', names: added };
  if (now.time !== agreed.time) return { is: 'time', now: now.time, before: agreed.time };
  if (now.address !== agreed.address) return { is: 'address', now: now.address };
  return now.total > agreed.total
    ? { is: 'price', now: now.total, before: agreed.total }
    : undefined;
}
