export const PAGE_SIZE = 6;

interface Asker {
  localized: boolean;
  loggedIn: boolean;
  /** The one that the access token names. */
  customerId: string;
  basket: { id?: string; customerId?: string };
  /** The country shows deals before a store is chosen. */
  listsWithoutStore: boolean;
}

/** Which of the three lists is this customer's, if any. */
export function listToAsk(asker: Asker): 'basket' | 'public' | 'member' | undefined {
  const { basket, customerId } = asker;
  if (asker.localized) return basket.id && basket.customerId === customerId ? 'basket' : undefined;
  if (!asker.listsWithoutStore) return undefined;
  if (!asker.loggedIn) return 'public';
  return customerId ? 'member' : undefined;
}

interface OrderFacts {
  localized: boolean;
  disposition: string;
  hasBasket: boolean;
  isStoreOpen: boolean;
  asap: boolean;
  navigateToOrderModeAsap: boolean;
  navigateToOrderModeAsapDelivery: boolean;
}

/** A store's deals can only be listed for a basket, so one may have to be made to see them. */
export function needsBasket(order: OrderFacts): boolean {
  const asksForTime =
    order.navigateToOrderModeAsap ||
    (order.navigateToOrderModeAsapDelivery && order.disposition === 'delivery');
  return (
    order.localized &&
    order.disposition !== '' &&
    !order.hasBasket &&
    order.isStoreOpen &&
    !(order.asap && asksForTime)
  );
}
