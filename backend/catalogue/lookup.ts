import type { FastifyInstance } from 'fastify';

import type { MenuCategory, MenuItem, MenuModifier, MenuProduct } from '@/records/menu';

import { exclusionsOf, newExclusions } from './exclusions';
import { menuOf, type Kitchen } from './menu';

/** Whose shelf, for which kind of order and when. */
export interface ShelfQuestion extends Kitchen {
  storeId: string;
  channel?: string;
  service?: string;
  /** Epoch seconds; now unless given. */
  at?: number;
  language?: string;
  /** The store's own unless given. */
  catalogName?: string;
}

interface Prices {
  /** Minor units, as on the card. */
  price: number;
  /** Differs only where the country shows prices before tax. */
  priceWithoutTax: number;
}

export interface Offered extends Prices {
  item: MenuItem;
  product: MenuProduct;
  category: MenuCategory;
  state: 'available' | 'soldOut' | 'outOfHours';
}

export interface Shelf {
  find: (itemId: string) => Offered | undefined;
  /** By the item's English name. */
  findByName: (name: string) => Offered | undefined;
  option: (modifier: MenuModifier) => Prices & { isSoldOut: boolean };
  isSoldOut: (id: string) => boolean;
}

/** What a store sells and for how much. Baskets ask this, so that card and cart cannot differ. */
export function shelfOf(server: FastifyInstance, question: ShelfQuestion): Shelf {
  const excluded = exclusionsOf(server.memory.of(newExclusions), question.storeId);
  const isSoldOut = (id: string) => excluded.some(({ itemId }) => itemId === id);
  const pricesOf = ({ availability }: MenuItem | MenuModifier): Prices => {
    const price = availability?.[0]?.price ?? 0;
    return { price, priceWithoutTax: price };
  };
  const all = (menuOf(question, '').categories[0].categories ?? []).flatMap((category) =>
    (category.products ?? []).flatMap((product) =>
      product.items.map((item): Offered => ({
        item,
        product,
        category,
        ...pricesOf(item),
        state: isSoldOut(item.id) ? 'soldOut' : 'available',
      })),
    ),
  );
  return {
    find: (itemId) => all.find(({ item }) => item.id === itemId),
    findByName: (name) => all.find(({ item }) => item.name === name),
    option: (modifier) => ({ ...pricesOf(modifier), isSoldOut: isSoldOut(modifier.id) }),
    isSoldOut,
  };
}
