import { UTENSILS_KEYWORDS } from '@/config/appConstants/basket';
import type { BasketLine } from '@/records/basket';
import type { FlatMenu, MenuCategory } from '@/records/menu';

import { tenantOption } from '../sharedState';
import { displayNameOf } from './displayName';

type Lines = BasketLine[] | null | undefined;

/** The lines of one item, which may lie in the basket several times in different make-ups. */
export function getLineItemId(
  lines: Lines,
  itemId: string,
): { lineItemQuantity: number; lineItemId: string[] } {
  const ofItem = (lines ?? []).filter(({ item }) => item?.id === itemId);
  return {
    lineItemQuantity: ofItem.reduce((sum, { quantity }) => sum + quantity, 0),
    lineItemId: ofItem.map(({ id }) => id),
  };
}

const bagName = () => tenantOption('carryBag', 'Carry Bag');
const isNamed = (line: BasketLine, name: string) => name !== '' && line.item?.name === name;

/** The carry bag and the charity donation travel as lines; this tells them from the food. */
export function getFoodItemsAddLumenAndCarryBag(lines: Lines) {
  const charity = tenantOption('addLumen', '');
  return {
    addLumen: getAddLumenfromFoodLines(lines, charity),
    addCarryBag: getCarryBagFromFoodLines(lines),
    foodItems: getFoodItemsFromFoodLines(lines, charity),
  };
}

export function getFoodItemsFromFoodLines(lines: Lines, charityName = ''): BasketLine[] {
  const bag = bagName();
  return (lines ?? []).filter((line) => !isNamed(line, bag) && !isNamed(line, charityName));
}

export function getCarryBagFromFoodLines(lines: Lines): BasketLine[] {
  const bag = bagName();
  return (lines ?? []).filter((line) => isNamed(line, bag));
}

export function getAddLumenfromFoodLines(lines: Lines, charityName = ''): BasketLine[] {
  return (lines ?? []).filter((line) => isNamed(line, charityName));
}

/** The name of the category that holds an item, or "NA". Analytics has its own, for the flat menu. */
export function getCategoryName(
  categories: MenuCategory[] | null | undefined,
  itemId: string,
): string {
  const category = categories?.findLast(({ products }) =>
    products?.some(({ items }) => items?.some(({ id }) => id === itemId)),
  );
  return category?.name ?? 'NA';
}

export function getCatID(
  menu: Partial<Pick<FlatMenu, 'items' | 'products'>> | null | undefined,
  itemId: string,
): string | undefined {
  const item = menu?.items?.find(({ id }) => id === itemId);
  return item && menu?.products?.find(({ id }) => id === item.parentID)?.parentID;
}

export function checkIsBundle(itemId: string): boolean {
  return /^I-\d+-\d+$/.test(itemId);
}

/** What has a price, or came with a deal, is food whatever it is called: "Fries with Ketchup". */
const isGivenAlong = ({ unitPrice, item, discountComponents }: BasketLine): boolean =>
  !unitPrice &&
  !item?.unitPrice &&
  !item?.basePrice &&
  !item?.isProductPromo &&
  !discountComponents?.some(({ isDiscounteditem }) => isDiscounteditem);

const kinds = UTENSILS_KEYWORDS.join('|');
const UTENSIL = new RegExp(kinds, 'i');
const WITHOUT_UTENSIL = new RegExp(`no (${kinds})`, 'i');
/** Nobody sells "*No Forks", but a "Burger, no ketchup" may well be sold. */
const BEGINS_WITHOUT_UTENSIL = new RegExp(`^\\W*no (${kinds})`, 'im');

/** The menu's own name is English everywhere; some lines have only the one that customers read. */
const namesOf = ({ item }: BasketLine) => `${item?.name ?? ''}\n${displayNameOf(item)}`;

/** Forks, napkins and ketchup come along with the food, as lines of their own. */
export const isUtensil = (line: BasketLine): boolean =>
  isGivenAlong(line) && UTENSIL.test(namesOf(line));

/** The wish to go without, which some countries put into the basket as a line. */
export const isDeclinedUtensil = (line: BasketLine): boolean =>
  (isGivenAlong(line) ? WITHOUT_UTENSIL : BEGINS_WITHOUT_UTENSIL).test(namesOf(line));

/** The number on the cart: food alone, without the donation, the bag and what one eats with. */
export function getCountFromCartItems(
  basket: { foodLines?: Lines } | null | undefined,
  charityName?: string,
  carryBagName?: string,
): number {
  return (basket?.foodLines ?? []).reduce((count, line) => {
    const { quantity, item } = line;
    const name = item?.name ?? '';
    const counts =
      name !== charityName &&
      name !== carryBagName &&
      !(item?.utensilType && isGivenAlong(line)) &&
      !isDeclinedUtensil(line);
    return counts ? count + (quantity ?? 0) : count;
  }, 0);
}
