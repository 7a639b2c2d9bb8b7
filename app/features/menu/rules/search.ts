import type { FlatItem, FlatMenu, MenuCatalogue } from '@/records/menu';

const SEARCH_RESULTS = 'Search Results';
const NO_RESULTS = 'No Results';

export const displayNameOf = (node?: { dname?: { value: string }[] } | null): string =>
  node?.dname?.[0]?.value ?? '';

const comparable = (text: string) => text.toLowerCase().replace(/[‘’]/g, "'");

/** The listed items whose names hold every word of the text, each once. */
export function findItems(menu: Partial<FlatMenu>, text: string): FlatItem[] {
  // Any white space: Japanese keyboards write a wide one.
  const words = comparable(text).split(/\s/);
  const found = new Map<string, FlatItem>();
  for (const item of menu.items ?? []) {
    const category = menu.categoryMapById?.[item.categoryId];
    const name = comparable(displayNameOf(item));
    const isListed = category && !category.isHidden && item.isHidden === false && name !== '';
    if (isListed && !found.has(item.id) && words.every((word) => name.includes(word))) {
      found.set(item.id, item);
    }
  }
  return [...found.values()];
}

/** A catalogue with a single category, in which every item that was found is a product. */
export function resultCatalogue(
  catalogue: Partial<MenuCatalogue>,
  menu: Partial<FlatMenu>,
  text: string,
): MenuCatalogue {
  const products = findItems(menu, text).map((item) => ({ ...item, items: [item] }));
  const [root, ...otherTops] = catalogue.categories ?? [];
  const results = {
    ...root?.categories?.[0],
    id: root?.categories?.[0]?.id ?? 'search-results',
    name: products.length > 0 ? SEARCH_RESULTS : NO_RESULTS,
    // The category lends its place, not its hours: results neither expire nor hide with it.
    isHidden: false,
    isTimeSpecific: false,
    products,
    categories: [],
  };
  return {
    ...catalogue,
    id: catalogue.id ?? '',
    products: [],
    categories: [
      { ...root, id: root?.id ?? 'menu', products: [], categories: [results] },
      ...otherTops,
    ],
  };
}
