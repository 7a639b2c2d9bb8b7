import type { MenuCategory, MenuProduct } from '@/records/menu';
import { displayNameOf } from '@/utils/ordering/displayName';

import { type Currency, shownPriceOf, writeMoney } from './prices';
import type { ProductItem } from './records';

export interface SizeRow {
  id: string;
  title: string;
  desc?: string;
  /** Where a row has no description. */
  price?: number;
  kjValue?: string | number;
  isUpsize?: boolean;
}

const productsIn = (categories: MenuCategory[] = []): MenuProduct[] =>
  categories.flatMap(({ products = [], categories: below }) => [...products, ...productsIn(below)]);

/** The product that an item is a size of. */
export const getItemsArray = (categories: MenuCategory[] | undefined, itemId: string) =>
  productsIn(categories).findLast(({ items }) => items?.some(({ id }) => id === itemId));

function getDeltaPrice(size: ProductItem, first: ProductItem, currency: Currency): string {
  const difference = shownPriceOf(size) - shownPriceOf(first);
  return `(${difference < 0 ? '' : '+'}${writeMoney(difference, currency)})`;
}

interface Wording {
  /** Marketing's words for the sizes, where the country has them; empty until they have come. */
  fromCms?: Record<string, unknown>;
  /** Otherwise those for the first two sizes. */
  plain: { title: string; desc: string }[];
}

function wordsFor(product: MenuProduct, { fromCms, plain }: Wording): Omit<SizeRow, 'id'>[] {
  if (!fromCms) return plain.map((words, place) => ({ ...words, isUpsize: place > 0 }));
  const tags = (product.content?.tags ?? []) as string[];
  const isBreakfast = tags.some((tag) => tag.toLowerCase() === 'breakfast');
  const hasThree = isBreakfast && product.items.length > 2;
  const kind = hasThree ? 'threeSize' : `twoSize${isBreakfast ? '' : 'NonBreakfast'}`;
  // The same number of rows before and after the texts have come: what is below must not move.
  return product.items.slice(0, hasThree ? 3 : 2).map((size, place) => ({
    title: String(
      fromCms[`${kind}Title${place + 1}`] ?? plain[place]?.title ?? displayNameOf(size),
    ),
    desc: String(fromCms[`${kind}Description${place + 1}`] ?? plain[place]?.desc ?? ''),
  }));
}

/** A product's sizes: meals by what they add to the first, anything else by name and price. */
export function getUpsizeData(
  product: MenuProduct | undefined,
  isCustomizable: boolean,
  currency: Currency,
  wording: Wording,
): SizeRow[] {
  const sizes: ProductItem[] = product?.items ?? [];
  if (!product || sizes.length < 2) return [];
  if (!isCustomizable) {
    return sizes.map((size) => ({
      id: size.id,
      title: displayNameOf(size),
      price: shownPriceOf(size),
      kjValue: size.content?.caloricValue,
    }));
  }
  return wordsFor(product, wording).map((words, place) => ({
    ...words,
    id: sizes[place].id,
    title:
      place > 0 ? `${words.title} ${getDeltaPrice(sizes[place], sizes[0], currency)}` : words.title,
  }));
}
