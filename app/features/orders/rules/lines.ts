import type { BasketLine } from '@/records/basket';
import { translate } from '@/utils/language/translation';
import { getFoodItemsAddLumenAndCarryBag } from '@/utils/ordering/basketLines';
import { displayNameOf } from '@/utils/ordering/displayName';

const DECLINED_UTENSIL = /no (ketchup|napkin|fork)/i;
const UTENSIL = /ketchup|napkin|fork/i;

const UTENSILS_NAME = 'Utensils';

export const nameOfLine = ({ item }: BasketLine): string => displayNameOf(item);

/** The menu's own name is English everywhere; some lines have only the one that customers read. */
const namesOf = (line: BasketLine): string => `${line.item.name ?? ''} ${nameOfLine(line)}`;

const quantityOf = (lines: BasketLine[]) =>
  lines.reduce((sum, { quantity = 0 }) => sum + quantity, 0);

/** What the customer gets: a line that says "no fork" is nothing. */
export const getTotalItemCount = (lines: BasketLine[] = []): number =>
  quantityOf(lines.filter(({ item }) => !DECLINED_UTENSIL.test(item.name ?? '')));

const dishesOf = (lines: BasketLine[]) => lines.filter((line) => !UTENSIL.test(namesOf(line)));

/** The number in an order's headings: without utensils, bag and donation, as in the cart. */
export const countDishes = (lines: BasketLine[] = []): number =>
  quantityOf(dishesOf(getFoodItemsAddLumenAndCarryBag(lines).foodItems));

/** The lines with ketchup, napkins and forks gathered in one at the end. */
export function createUtensilsLineItem(lines: BasketLine[]): BasketLine[] {
  const wanted = lines.filter((line) => !DECLINED_UTENSIL.test(namesOf(line)));
  const food = dishesOf(wanted);
  const quantity = quantityOf(wanted) - quantityOf(food);
  const item = {
    id: '',
    name: UTENSILS_NAME,
    dname: [{ lang: '', value: translate('accessories') }],
  };
  return quantity > 0 ? [...food, { id: UTENSILS_NAME, quantity, unitPrice: 0, item }] : food;
}
