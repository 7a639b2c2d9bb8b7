import { sharedConstants } from '@/config/sharedConstants';
import type { Basket } from '@/records/basket';

/** Wishes that some countries put into the basket as lines. */
const wishes = ['no ketchup', 'no napkin', 'no fork'];

interface OwnItems {
  /** The tenant's donation item. */
  addLumen?: string;
  /** The tenant's bag. */
  carryBag?: string;
}

/** The number on the cart: how many things to eat are in the basket. */
export function countCartItems(basket: Partial<Basket> | undefined, own: OwnItems): number {
  const notFood = [own.addLumen, own.carryBag, sharedConstants.carryBag];
  return (basket?.foodLines ?? []).reduce((count, { quantity, item }) => {
    const name = item?.name ?? '';
    const isFood =
      !notFood.includes(name) && !wishes.some((wish) => name.toLowerCase().includes(wish));
    return isFood ? count + (quantity ?? 0) : count;
  }, 0);
}
