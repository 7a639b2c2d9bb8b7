import type { SpecialEventItem } from '@/domain/selectors';
import type { Exclusion, FlatItem, MenuItem } from '@/records/menu';

import { isOnSale, type HasHours, type MenuMoment } from './windows';

/* The one answer to "can I have this?". Dishes, their sizes and their options all ask here. */

type RunOut = readonly Pick<Exclusion, 'itemId' | 'entityType'>[] | undefined;

/** Everything that decides it, for one order: its store, its time and its type. */
export interface Shelf {
  /** What the store has run out of by then: options, items, products and categories (`runOutAt`). */
  runOut: RunOut;
  moment: MenuMoment;
  categories?: Record<string, HasHours & { isTimeSpecific?: boolean }>;
  /** What it has for an event, by product. Other orders have no such list. */
  eventStock?: SpecialEventItem[];
}

/** An item of the menu with its place there, as far as that is known. */
interface Placed extends HasHours {
  id: string;
  parentID?: string;
  categoryId?: string;
  isNotAvailable?: boolean;
}

export interface Lack {
  why: 'notOnMenu' | 'soldOut' | 'notServedNow';
  /** An event order can have it at this slot ("HH:mm"). */
  from?: string;
}

const PRODUCT_SUFFIX = '-prod';

const withoutSuffix = (id: string) =>
  id.endsWith(PRODUCT_SUFFIX) ? id.slice(0, -PRODUCT_SUFFIX.length) : id;

/** A product has its first item's id and a suffix; lists from outside name it either way. */
export const isSameProduct = (one: string, other: string): boolean =>
  withoutSuffix(one) === withoutSuffix(other);

/** An item has an id, by which baskets know it, and the chain's own number, by which cards name it. */
export const isItem = (item: Pick<MenuItem, 'id' | 'mdmId'> | undefined, name: string): boolean =>
  item !== undefined && (item.id === name || item.mdmId === name);

/** An entry that names no type is about an item: a product may have the id of its first one. */
const isOut = (runOut: RunOut, type: Exclusion['entityType'], id?: string): boolean =>
  runOut?.some(({ itemId, entityType = 'item' }) => itemId === id && entityType === type) ?? false;

/** Whether the store has run out of it; for an option, that is all there is to ask. */
export const exclusionItemData = (runOut: RunOut, id?: string): boolean =>
  runOut?.some(({ itemId }) => itemId === id) ?? false;

function lackAtEvent(stock: SpecialEventItem[], productId: string): Lack | undefined {
  const entry = stock.find(({ id }) => isSameProduct(id, productId));
  if (!entry?.available) return { why: 'soldOut' };
  return entry.nextAvailable ? { why: 'soldOut', from: entry.nextAvailable } : undefined;
}

/** Why an item of the menu cannot be had; undefined where it can. */
export function lackOf(item: Placed | undefined, shelf: Shelf): Lack | undefined {
  if (!item) return { why: 'notOnMenu' };
  const { id, parentID, categoryId, isNotAvailable } = item;
  const { runOut, moment, categories = {}, eventStock = [] } = shelf;
  if (
    isNotAvailable ||
    isOut(runOut, 'item', id) ||
    isOut(runOut, 'product', parentID ?? `${id}${PRODUCT_SUFFIX}`) ||
    isOut(runOut, 'category', categoryId)
  ) {
    return { why: 'soldOut' };
  }
  const category = categories[categoryId ?? ''];
  if (!isOnSale(item, moment) || (category && !isOnSale(category, moment))) {
    return { why: 'notServedNow' };
  }
  return eventStock.length > 0 ? lackAtEvent(eventStock, parentID ?? id) : undefined;
}

/**
 * The items of a menu by either of their names. Of the places of a dish in several categories, the one
 * counts that has it for longest: that breakfast is over is no reason not to sell its cake.
 */
export function itemsByName(items: FlatItem[], shelf: Shelf): Map<string, FlatItem> {
  const isForHours = ({ isTimeSpecific, categoryId }: FlatItem) =>
    isTimeSpecific || shelf.categories?.[categoryId]?.isTimeSpecific;
  const rankOf = (item: FlatItem) => (lackOf(item, shelf) ? 2 : Number(Boolean(isForHours(item))));
  const ranked = items
    .map((item) => ({ item, rank: rankOf(item) }))
    .sort((one, other) => one.rank - other.rank);

  const found = new Map<string, FlatItem>();
  for (const key of ['id', 'mdmId'] as const) {
    for (const { item } of ranked) {
      const name = item[key];
      if (name && !found.has(name)) found.set(name, item);
    }
  }
  return found;
}
