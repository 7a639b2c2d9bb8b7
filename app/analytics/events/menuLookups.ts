import type { MenuCatalogue } from '@/records/menu';

/** Where the menu, or another slice of its shape, keeps what events tell of an item. */
export interface MenuSlice {
  flatResponse?: { itemMapById?: ItemMap };
  response?: Partial<Pick<MenuCatalogue, 'categories'>>;
}

export type ItemMap = Record<string, { categoryId?: string; categoryName?: string } | undefined>;

type ModifierGroups = { modifiers?: { name?: string }[] }[] | null;

/** The names of all modifiers: "Spicy, Large, Cola". */
export function getItemVariant(groups?: ModifierGroups): string {
  const modifiers = groups?.flatMap((group) => group.modifiers ?? []) ?? [];
  return modifiers.map(({ name }) => name).join(', ');
}

const itemOf = (itemId: string, menu?: MenuSlice) => menu?.flatResponse?.itemMapById?.[itemId];

export const getCategoryName = (itemId: string, menu?: MenuSlice): string | undefined =>
  itemOf(itemId, menu)?.categoryName;

export const getCategoryId = (itemId: string, menu?: MenuSlice): string | undefined =>
  itemOf(itemId, menu)?.categoryId;

/** The place of an item's product in its category, from 0; −1 when it is not there. */
export function getItemIndex(itemId: string, menu?: MenuSlice): number | undefined {
  const categoryId = getCategoryId(itemId, menu);
  const category = menu?.response?.categories?.[0]?.categories?.find(({ id }) => id === categoryId);
  return category?.products?.findIndex(({ items }) => items?.[0]?.id === itemId);
}
