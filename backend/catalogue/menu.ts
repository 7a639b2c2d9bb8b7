/*
 * Builds the menu as a tree of categories, products and items, and flattens that tree for lookups.
 * Sections and dishes pass the same test of country and hours before they are built, and nested
 * sections go through the same steps as their parents. menuOf wraps the tree for callers, while
 * placedItems and itemsById walk it. It is built anew on each call, so it follows the kitchen's
 * current changes.
 */
import type { MenuCatalogue, MenuCategory, MenuItem, MenuProduct } from '@/records/menu';

import type { TenantCode } from '../shared/tenants';
import { productIdOf, sections } from './dishes';
import type { DayPart, Dish, Section } from './dishes/dish';
import { allDay, hoursOf } from './hours';
import { itemsOf, nameOf } from './items';
import { pictureOf, written, type Kitchen } from './kitchen';

export type { Kitchen } from './kitchen';

/**
 * An empty list means that the part is not served at all; without a part of the day the list is
 * never empty.
 */
const hoursIn = ({ tenantCode, changes }: Kitchen, dayPart?: DayPart) =>
  dayPart ? hoursOf(dayPart, tenantCode, changes?.earlyEnd) : [allDay];

/**
 * Sections and dishes both fit this shape. If the morning ends early, daytime takes the rest of
 * the day and hoursOf returns nothing for night, so whatever is marked night disappears.
 */
const servedBy =
  (kitchen: Kitchen) =>
  ({ only, dayPart }: { only?: TenantCode[]; dayPart?: DayPart }) =>
    (!only || only.includes(kitchen.tenantCode)) && hoursIn(kitchen, dayPart).length > 0;

function productOf(kitchen: Kitchen, dish: Dish, section: Section): MenuProduct {
  const items = itemsOf(kitchen, dish, section);
  // The first size stands for the product, so itemsOf must return at least one item. The name is
  // taken from the dish instead, because the item's name includes its size.
  const [{ url, shortDescription, longDescription, imageName, isHidden, content }] = items;
  const name = nameOf(kitchen, dish);
  return {
    id: productIdOf(dish),
    mdmId: productIdOf(dish),
    url,
    name: name.values.en,
    dname: written(kitchen, name),
    shortDescription,
    longDescription,
    imageName,
    isHidden,
    content,
    items,
  };
}

function categoryOf(kitchen: Kitchen, section: Section): MenuCategory {
  const { imageName, image } = pictureOf(kitchen, section.picture);
  return {
    id: section.id,
    url: section.id.toLowerCase(),
    name: section.name.values.en,
    dname: written(kitchen, section.name),
    imageName,
    content: { image },
    isHidden: section.isHidden ?? false,
    isTimeSpecific: section.dayPart !== undefined,
    showNoCategoryTimings: section.hidesHours ?? false,
    availability: hoursIn(kitchen, section.dayPart),
    products: section.dishes
      .filter(servedBy(kitchen))
      .map((dish) => productOf(kitchen, dish, section)),
    categories: categoriesOf(kitchen, section.sections ?? []),
  };
}

/**
 * Leaving out a section also leaves out the sections nested in it, since categoryOf is what visits
 * them.
 */
const categoriesOf = (kitchen: Kitchen, list: Section[]): MenuCategory[] =>
  list.filter(servedBy(kitchen)).map((section) => categoryOf(kitchen, section));

/** A country's menu under one of its names, which selects a store's prices. */
export const menuOf = (kitchen: Kitchen, catalogName: string): MenuCatalogue => ({
  id: catalogName,
  products: [],
  categories: [
    {
      id: 'menu',
      name: catalogName.endsWith('-event') ? 'Event' : 'Menu',
      products: [],
      categories: categoriesOf({ ...kitchen, catalogName }, sections),
    },
  ],
});

export interface Placed {
  item: MenuItem;
  product: MenuProduct;
  category: MenuCategory;
}

/**
 * A category's own products come before those of its nested categories. An item sold in two
 * categories appears twice; shelfOf takes the first, and itemsById reverses the list so that the
 * first wins there too.
 */
const placedUnder = (category: MenuCategory): Placed[] => [
  ...(category.products ?? []).flatMap((product) =>
    product.items.map((item) => ({ item, product, category })),
  ),
  ...(category.categories ?? []).flatMap(placedUnder),
];

/** Every item with its place, in the order of the menu. */
export const placedItems = (kitchen: Kitchen): Placed[] =>
  categoriesOf(kitchen, sections).flatMap(placedUnder);

/** All items by id, each with the address of its first category. */
export const itemsById = (kitchen: Kitchen): Map<string, MenuItem & { categoryUrl: string }> =>
  new Map(
    placedItems(kitchen)
      .reverse()
      .map(({ item, category }) => [item.id, { ...item, categoryUrl: category.url ?? '' }]),
  );
