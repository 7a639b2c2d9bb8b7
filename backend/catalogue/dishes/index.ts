import type { Dish, Section } from './dish';
import { bowls, burgers, chicken, meals, pizza, wraps } from './mains';
import { cafe, drinks, kids, sides, sweets } from './smallThings';
import { breakfast, daytime, extras, night, partners, secret } from './specials';

/** This dish is in two categories. */
const forKids = { ...kids, dishes: [...kids.dishes, sweets.dishes[0]] };

/** One of the sweets is listed here too, and is sold all day. */
const doughnut = sweets.dishes.filter(({ id }) => id === 'doughnut');
const inTheMorning = {
  ...breakfast,
  dishes: [...breakfast.dishes, ...doughnut.map((dish) => ({ ...dish, isSoldAllDay: true }))],
};

/** In the order of the listing. */
export const sections: Section[] = [
  burgers,
  meals,
  inTheMorning,
  daytime,
  night,
  chicken,
  wraps,
  bowls,
  pizza,
  sides,
  forKids,
  sweets,
  drinks,
  cafe,
  secret,
  partners,
  extras,
];

/** One for each size, the smallest first. Meals are numbered: their ids mark them as bundles. */
export function itemIdsOf({ id, sizes }: Dish): string[] {
  if (!sizes) return [id];
  if (!id.startsWith('I-')) return [id, `${id}-large`];
  return Array.from({ length: sizes }, (_, index) => `${id}-${index + 1}`);
}

export const productIdOf = (dish: Dish): string => `${itemIdsOf(dish)[0]}-prod`;

export const dishesOf = ({ dishes, sections: below = [] }: Section): Dish[] => [
  ...dishes,
  ...below.flatMap(dishesOf),
];

/** The products of all countries. */
export const productIds: string[] = [...new Set(sections.flatMap(dishesOf).map(productIdOf))];

const byItem = new Map(
  sections.flatMap(dishesOf).flatMap((dish) => itemIdsOf(dish).map((id) => [id, dish] as const)),
);

/** The dish that an item of the menu is a size of. */
export const dishOfItem = (itemId: string): Dish | undefined => byItem.get(itemId);
