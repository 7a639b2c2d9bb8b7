import type { MenuCategory, MenuItem, MenuProduct } from '@/records/menu';

/** A category as the listing shows it. */
export interface Section extends Omit<MenuCategory, 'name' | 'products'> {
  title: string;
  data: MenuProduct[];
}

export interface SecretMenu {
  /** The address of its category. */
  url?: string | null;
  isUnlocked: boolean;
}

export const isSecret = ({ url }: { url?: string }, secretUrl?: string | null): boolean =>
  Boolean(secretUrl) && url === secretUrl;

/** The secret category is left out while it is locked, and comes first afterwards. */
function sortSecretMenuData(categories: MenuCategory[], { url, isUnlocked }: SecretMenu) {
  const open = categories.filter((category) => !isSecret(category, url));
  return isUnlocked ? [...categories.filter((one) => isSecret(one, url)), ...open] : open;
}

const isShown = ({ isHidden, items }: MenuProduct) => !isHidden && items[0] && !items[0].isHidden;

function listedOf(category: MenuCategory): MenuCategory[] {
  if (category.isHidden) return [];
  if (category.categories?.length) return category.categories.filter(({ isHidden }) => !isHidden);
  if (category.isSecretMenu) return [];
  return [{ ...category, products: category.products?.filter((one) => one.isHidden === false) }];
}

/** The list finds its sections by their ids, so one that came without an id goes by its address or name. */
export const asSection = ({ name = '', products = [], ...rest }: MenuCategory): Section => ({
  ...rest,
  id: rest.id || rest.url || name,
  title: name,
  data: products.filter(isShown),
});

/** A section's dishes; if it has sub-categories, in one block with a heading for each of them. */
export const blocksOf = (section: Section): { heading?: string; data: MenuProduct[] }[] =>
  section.categories?.length
    ? section.categories.map(asSection).map(({ title, data }) => ({ heading: title, data }))
    : [{ data: section.data }];

export const productsOf = (section: Section) => blocksOf(section).flatMap(({ data }) => data);

/** The sections of a menu. A category with sub-categories is replaced by these. */
export const newPLP = (categories: MenuCategory[], secretMenu: SecretMenu): Section[] =>
  sortSecretMenuData(categories.flatMap(listedOf), secretMenu)
    .map(asSection)
    .filter((section) => productsOf(section).length > 0);

export const titleOf = (section: Section, showCategoryLocalTitle: boolean): string =>
  ((showCategoryLocalTitle && section.dname?.[0]?.value) || section.title).trim();

export const titleCased = (title: string): string =>
  title
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ');

const comparable = (text?: string | null) => text?.trim().toLowerCase() ?? '';

/**
 * Links name a category by its address, the home page by its name. A chain may leave the address out, or give
 * it twice, so the menu itself goes by the id.
 */
export function findSection(
  sections: Section[],
  wanted?: string | Pick<Section, 'id'> | null,
): Section | undefined {
  if (wanted && typeof wanted === 'object') return sections.find(({ id }) => id === wanted.id);
  const name = comparable(wanted);
  if (!name) return undefined;
  return (
    sections.find(({ url }) => comparable(url) === name) ??
    sections.find(({ title }) => comparable(title) === name)
  );
}

export const findProduct = (section: Section, itemUrl: string): MenuProduct | undefined =>
  productsOf(section).find(({ items }) => comparable(items[0].url) === comparable(itemUrl));

/** Whether a menu shows an item, if only in its search: larger sizes have no row of their own. */
export const hasItem = (items: MenuItem[], itemUrl: string): boolean =>
  items.some(({ url, isHidden }) => !isHidden && comparable(url) === comparable(itemUrl));
