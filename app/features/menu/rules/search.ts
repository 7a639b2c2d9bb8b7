import type { FlatItem, FlatMenu, MenuCatalogue } from '@/records/menu';
import { displayNameOf } from '@/utils/ordering/displayName';

const SEARCH_RESULTS = 'Search Results';
const NO_RESULTS = 'No Results';

const hiragana = /[\u3041-\u3096]/g;
const asKatakana = (sign: string) => String.fromCharCode(sign.charCodeAt(0) + 0x60);

/** Without case, accents, wide and narrow forms, and the difference between the two kana. */
const comparable = (text: string) =>
  text
    .normalize('NFKD')
    // Latin accents only: the marks of kana and Thai make other letters.
    .replace(/[\u0300-\u036f]/g, '')
    .normalize('NFC')
    .toLowerCase()
    .replace(/œ/g, 'oe')
    .replace(/[‘’]/g, "'")
    .replace(hiragana, asKatakana);

/** What a word may be the plural of: "burgers" of "burger", "fries" of "fry", "gâteaux" of "gâteau". */
const singularsOf = (word: string): string[] =>
  word.length < 4
    ? []
    : [/s$/, /x$/, /es$/, /ies$/].flatMap((end, place) =>
        end.test(word) ? [word.replace(end, place === 3 ? 'y' : '')] : [],
      );

const betweenWords = /[\s,.;:!?&+()/-]+/;

function holds(name: string, word: string): boolean {
  const singulars = singularsOf(word);
  return (
    name.includes(word) ||
    // Only whole words, or their ends, so that "fries" does not find what is fried.
    name.split(betweenWords).some((part) => singulars.some((singular) => part.endsWith(singular)))
  );
}

/** The listed items whose names hold every word of the text, each once. */
export function findItems(menu: Partial<FlatMenu>, text: string): FlatItem[] {
  // Any white space: Japanese keyboards write a wide one.
  const words = comparable(text).split(/\s/);
  const found = new Map<string, FlatItem>();
  for (const item of menu.items ?? []) {
    const category = menu.categoryMapById?.[item.categoryId];
    const name = comparable(displayNameOf(item));
    const isListed = category && !category.isHidden && item.isHidden === false && name !== '';
    if (isListed && !found.has(item.id) && words.every((word) => holds(name, word))) {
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
    // The results take the first category's place, but do not end or hide with it.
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
