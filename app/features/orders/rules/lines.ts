import type { BasketLine } from '@/records/basket';
import { translate } from '@/utils/language/translation';
import {
  getFoodItemsAddLumenAndCarryBag,
  isDeclinedUtensil,
  isUtensil,
} from '@/utils/ordering/basketLines';
import { displayNameOf } from '@/utils/ordering/displayName';

const UTENSILS_NAME = 'Utensils';

export const nameOfLine = ({ item }: BasketLine): string => displayNameOf(item);

const quantityOf = (lines: BasketLine[]) =>
  lines.reduce((sum, { quantity = 0 }) => sum + quantity, 0);

/** What the customer gets: a line that says "no fork" is nothing. */
export const getTotalItemCount = (lines: BasketLine[] = []): number =>
  quantityOf(lines.filter((line) => !isDeclinedUtensil(line)));

const dishesOf = (lines: BasketLine[]) => lines.filter((line) => !isUtensil(line));

/** The number in an order's headings: without utensils, bag and donation, as in the cart. */
export const countDishes = (lines: BasketLine[] = []): number =>
  quantityOf(dishesOf(getFoodItemsAddLumenAndCarryBag(lines).foodItems));

/** The lines with ketchup, napkins and forks gathered in one at the end. */
export function createUtensilsLineItem(lines: BasketLine[]): BasketLine[] {
  const wanted = lines.filter((line) => !isDeclinedUtensil(line));
  const food = dishesOf(wanted);
  const quantity = quantityOf(wanted) - quantityOf(food);
  const item = {
    id: '',
    name: UTENSILS_NAME,
    dname: [{ lang: '', value: translate('accessories') }],
  };
  return quantity > 0 ? [...food, { id: UTENSILS_NAME, quantity, unitPrice: 0, item }] : food;
}
