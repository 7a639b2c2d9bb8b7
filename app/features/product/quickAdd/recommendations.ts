import type { Basket } from '@/records/basket';

/** What is recommended and not yet in the basket. */
export const getFilteredRecommendedItemsPLP = <Product extends { id: string }>(offer: {
  recommProducts?: Product[];
  cartData?: Partial<Basket>;
}): Product[] =>
  (offer.recommProducts ?? []).filter(
    ({ id }) => !offer.cartData?.foodLines?.some(({ item }) => item?.id === id),
  );
