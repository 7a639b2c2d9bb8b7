import type { MenuProduct, ProductContent } from '@/records/menu';
import { get12HourFormat } from '@/utils/time/clockTexts';

const PRODUCT_SUFFIX = '-prod';

const withoutSuffix = (id: string) =>
  id.endsWith(PRODUCT_SUFFIX) ? id.slice(0, -PRODUCT_SUFFIX.length) : id;

/** A product has its first item's id and a suffix; lists from outside name it either way. */
export const isSameProduct = (one: string, other: string): boolean =>
  withoutSuffix(one) === withoutSuffix(other);

export const getProductContent = (
  itemId: string,
  products?: { id: string; content?: ProductContent }[],
): ProductContent | undefined => products?.find(({ id }) => isSameProduct(id, itemId))?.content;

interface EventStock {
  id: string;
  available?: boolean;
  /** "HH:mm". */
  nextAvailable?: string | null;
}

interface Surroundings {
  category?: { isNotAvailable?: boolean };
  /** What the store has for an event order; empty for all other orders. */
  eventStock?: EventStock[];
  timeFormat?: string;
}

/** Whether a product can be ordered now, and if not, from when. */
export function availabilityOf(
  product: MenuProduct,
  { category, eventStock = [], timeFormat }: Surroundings,
): { isNotAvailable: boolean; nextAvailableTime: string } {
  const isMarked = [product.items[0], product, category].some((entry) => entry?.isNotAvailable);
  if (eventStock.length === 0) return { isNotAvailable: isMarked, nextAvailableTime: '' };

  const stock = eventStock.find(({ id }) => isSameProduct(id, product.id));
  const next = stock?.nextAvailable;
  return {
    isNotAvailable: isMarked || !stock?.available,
    nextAvailableTime: next ? get12HourFormat(next, false, true, timeFormat) : '',
  };
}
