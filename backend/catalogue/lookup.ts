import type { FastifyInstance } from 'fastify';

import type { MenuItem, MenuModifier } from '@/records/menu';

import { newMenuChanges, nowInSeconds } from './changes';
import { exclusionsOf } from './exclusions';
import { holdsAt } from './hours';
import { placedItems, type Kitchen, type Placed } from './menu';

/** The store, the order type and the time for which to look. */
export interface ShelfQuestion extends Kitchen {
  storeId: string;
  channel?: string;
  service?: string;
  /** Epoch seconds; now unless given. */
  at?: number;
}

interface Prices {
  /** Minor units, with tax where the menu knows it. */
  price: number;
  /** Differs only where the country shows prices before tax. */
  priceWithoutTax: number;
}

export interface Offered extends Prices, Placed {
  state: 'available' | 'soldOut' | 'outOfHours';
}

export interface Shelf {
  find: (itemId: string) => Offered | undefined;
  /** By the item's English name. */
  findByName: (name: string) => Offered | undefined;
  option: (modifier: MenuModifier) => Prices & { isSoldOut: boolean };
  isSoldOut: (id: string) => boolean;
}

/** What a store sells, and the prices. Menu and baskets both use this, so they can't differ. */
export function shelfOf(server: FastifyInstance, question: ShelfQuestion): Shelf {
  const { tenantCode, storeId, service, catalogName = `-${storeId}` } = question;
  const now = nowInSeconds();
  const at = Math.max(question.at ?? now, now);
  const kitchen = { ...question, catalogName, changes: server.memory.of(newMenuChanges) };
  const excluded = exclusionsOf(kitchen, { storeId, service }).filter(
    ({ startDateInEpoch, endDateInEpoch }) => startDateInEpoch <= at && at <= endDateInEpoch,
  );
  const isSoldOut = (id: string) => excluded.some(({ itemId }) => itemId === id);

  // Menus show the present price, whatever the time of the order.
  const pricesOf = ({ availability = [], additionalProperties }: MenuItem | MenuModifier) => {
    const entry = availability.find((one) => holdsAt(one, now, tenantCode)) ?? availability[0];
    const price = entry?.promoPrice || entry?.price || 0;
    const beforeTax = additionalProperties?.find(({ key }) => key === 'pricewithouttax');
    return { price, priceWithoutTax: Number(beforeTax?.value ?? price) };
  };

  const stateOf = ({ item, product, category }: Placed): Offered['state'] => {
    if ([item.id, product.id, category.id].some(isSoldOut)) return 'soldOut';
    const isInHours = item.availability?.some((entry) => holdsAt(entry, at, tenantCode));
    return isInHours ? 'available' : 'outOfHours';
  };

  const all = placedItems(kitchen);
  const offered = (matches: (item: MenuItem) => boolean): Offered | undefined => {
    const placed = all.find(({ item }) => matches(item));
    return placed && { ...placed, ...pricesOf(placed.item), state: stateOf(placed) };
  };
  return {
    find: (itemId) => offered(({ id }) => id === itemId),
    findByName: (name) => offered((item) => item.name === name),
    option: (modifier) => ({ ...pricesOf(modifier), isSoldOut: isSoldOut(modifier.id) }),
    isSoldOut,
  };
}
