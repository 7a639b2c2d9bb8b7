import { currentState } from '@/domain/selectors';
import { priceOfLine } from '@/features/basket';
import type { BasketLine } from '@/records/basket';
import { selectBasket } from '@/store/selectors';
import { tenantOption } from '@/utils/sharedState';

/**
 * What a customer was shown before an add, and how much the basket held. Shown prices age: an evening
 * price begins, a store raises one. So every add ends in a look at what the basket charges.
 */
export interface ShownPrice {
  itemId: string;
  /** Of one unit with its options and without any deal; undefined where none was shown. */
  price?: number;
  held: ReadonlyMap<string, number>;
  /** Of the line that is edited. */
  lineId?: string;
}

export interface PriceRise {
  lineId: string;
  heldBefore: number;
  shown: number;
  charged: number;
}

const linesNow = (): BasketLine[] => selectBasket(currentState())?.foodLines ?? [];

export const shownBeforeAdding = (itemId: string, price?: number, lineId?: string): ShownPrice => ({
  itemId,
  price,
  lineId,
  held: new Map(linesNow().map(({ id, quantity }) => [id, quantity])),
});

/** What the basket charges for the line that has changed since, where that is more than was shown. */
export function riseSince({ itemId, price, held, lineId }: ShownPrice): PriceRise | undefined {
  const heldOf = ({ id }: BasketLine) => held.get(id) ?? 0;
  const line = linesNow().findLast((one) =>
    lineId ? one.id === lineId : one.item.id === itemId && one.quantity > heldOf(one),
  );
  if (!line || price === undefined) return undefined;
  const charged = priceOfLine(line, tenantOption('displayPriceWithoutTax', false)) / line.quantity;
  return charged > price
    ? { lineId: line.id, heldBefore: heldOf(line), shown: price, charged }
    : undefined;
}
