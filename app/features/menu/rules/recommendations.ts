import type { FlatItem, FlatMenu, Recommendation } from '@/records/menu';

export interface RecommendedEntry {
  id: string;
  displayOrder?: number;
  name?: string;
}

export type RecommendedProduct = RecommendedEntry & Partial<FlatItem>;

export const asRecommendedEntries = (reply: Recommendation[]): RecommendedEntry[] =>
  reply.map(({ productId, displayOrder, productName }) => ({
    id: productId,
    displayOrder,
    name: productName,
  }));

/**
 * The recommendations that are on a menu, each laid over its item. Hand in the list as it came, never
 * an earlier result: that has another menu's prices, and lacks what that menu lacked.
 */
export function updatedRecommendedProducts<Entry extends { id: string }>(
  entries: Entry[] | null = [],
  menu: Partial<FlatMenu> | null = {},
): (Entry & Partial<FlatItem>)[] {
  const items = menu?.items;
  if (items?.length === 0) return entries ?? [];
  return (entries ?? []).flatMap((entry) => {
    const item = items?.find(({ id }) => id === entry.id);
    return item ? [{ ...item, ...entry }] : [];
  });
}
