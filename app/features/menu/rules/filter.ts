import type { Exclusion, MenuCatalogue, MenuCategory, MenuProduct } from '@/records/menu';
import { runOutAt } from '@/utils/ordering/runOut';

import { isOnSale, type HasHours, type MenuMoment } from './windows';

const ROOT_NAMES = ['Menu', 'Catering', 'Event', 'Event-Menu', 'Delivery-Menu'];
/** The one code that leaves a thing on the menu. */
const NOT_AVAILABLE = 'NA';

/** The nodes of one level that stay on the menu, each marked as available or not. */
function filterExcludedAndUnavailableItems<Node extends HasHours & { id: string }>(
  nodes: Node[] | undefined,
  exclusions: Exclusion[],
  moment: MenuMoment,
): (Node & { isNotAvailable: boolean })[] {
  return (nodes ?? []).flatMap((node) => {
    const exclusion = exclusions.find(({ itemId }) => itemId === node.id);
    const stays = exclusion
      ? exclusion.nonAvailabilityCode === NOT_AVAILABLE
      : isOnSale(node, moment);
    return stays ? [{ ...node, isNotAvailable: exclusion !== undefined }] : [];
  });
}

/**
 * The catalogue as the store sells it at a moment; the one that is handed in stays as it is.
 * Sub-categories and options are not filtered. Throws when it has categories but no menu root.
 */
export function filterCatalogByExclusionAndAvailability(
  catalogue: MenuCatalogue,
  exclusions: Exclusion[] | null | undefined,
  moment: MenuMoment,
): MenuCatalogue {
  if (!catalogue.categories) return catalogue;
  const root = catalogue.categories.find(({ name = '' }) => ROOT_NAMES.includes(name));
  if (!root) throw new Error(`The catalogue "${catalogue.id}" has no menu root.`);

  const held = runOutAt(exclusions, moment.epoch) ?? [];
  const typed = (type: Exclusion['entityType']) => held.filter((one) => one.entityType === type);
  // A list that names no types is about items.
  const ofItems = exclusions?.[0]?.entityType ? typed('item') : held;
  const ofProducts = typed('product');

  const productsOf = ({ products }: MenuCategory): MenuProduct[] =>
    filterExcludedAndUnavailableItems(products, ofProducts, moment)
      .map((product) => ({
        ...product,
        items: filterExcludedAndUnavailableItems(product.items, ofItems, moment),
      }))
      .filter(({ items }) => items.length > 0);

  const categories = filterExcludedAndUnavailableItems(
    root.categories?.filter(({ products }) => products?.length),
    typed('category'),
    moment,
  ).map((category) => ({ ...category, products: productsOf(category) }));

  return {
    ...catalogue,
    categories: catalogue.categories.map((top) => (top === root ? { ...root, categories } : top)),
  };
}

export const getAllProductsFromCategories = (categories?: MenuCategory[] | null): MenuProduct[] =>
  (categories ?? []).flatMap(({ products }) => products ?? []);

/** The categories of the menu root, which stands first. */
export const rootCategories = (catalogue?: Partial<MenuCatalogue> | null): MenuCategory[] =>
  catalogue?.categories?.[0]?.categories ?? [];
