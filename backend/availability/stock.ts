import { distance, slotsOf } from './clock';

/** The slot that most customers want. */
const RUSH = '1830';
/** How many orders a store can take for each slot. */
const CAPACITY = 12;
/** Not to be had at any slot. */
const SOLD_OUT = 'prawn-plate-prod';

/** How many of a product a store has for a slot: plenty early, and none of the big ones at dinner. */
export function stockAt(productId: string, slot: string): number {
  if (productId === SOLD_OUT) return 0;
  const isBig = productId.startsWith('sharing-platter');
  const hoursToRush = distance(slot, RUSH) / 60;
  return Math.min(30, Math.floor(hoursToRush * (isBig ? 6 : 12)) + (isBig ? 0 : 4));
}

/** Orders that a store still takes for a slot; none at the height of the rush. */
export const capacityAt = (slot: string): number =>
  Math.min(CAPACITY, Math.floor(distance(slot, RUSH) / 10));

/** By slot, for one product. */
export const stockOf = (productId: string): Record<string, number> =>
  Object.fromEntries(slotsOf().map((slot) => [slot, stockAt(productId, slot)]));
