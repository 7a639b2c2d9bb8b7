import { exclusionItemData } from '@/features/menu';
import type { BasketLine } from '@/records/basket';

import { validateItemExclusionAndDisableAdd } from './exclusions';
import type { AddOn, Exclusions, ProductItem } from './records';
import { getInitalModifierLst } from './selection';

type Basket = { foodLines?: BasketLine[] } | null | undefined;

const rulesOf = (item: ProductItem | undefined, type: string) =>
  (item?.recommendationRules ?? []).filter(({ recommendationType }) => recommendationType === type);

const isOnOffer = (basket: Basket, exclusions: Exclusions) => (offer: ProductItem) =>
  !exclusionItemData(exclusions, offer.id) &&
  !basket?.foodLines?.some(({ item }) => item?.id === offer.id);

/** The add-ons of a product that are neither sold out nor in the basket already. */
function getFilteredRecommendedItems(
  from: { itemDetails?: ProductItem; cartData?: Basket; exclusionsResponse?: Exclusions },
  fallback?: ProductItem,
): ProductItem[] {
  const [rule] = rulesOf(from.itemDetails ?? fallback, 'addons');
  return [...(rule?.recommendedItems ?? []), ...(rule?.restrictedItems ?? [])].filter(
    isOnOffer(from.cartData, from.exclusionsResponse),
  );
}

/** @param now the store's time as "HHmm" */
export const isAvailableNow = ({ availability = [] }: ProductItem, now: string): boolean =>
  availability.some(({ availableHours }) => {
    const start = availableHours?.startTime?.time;
    const end = availableHours?.endTime?.time;
    return !start || !end || (start <= now && (now < end || end === '2359'));
  });

/** What can be offered with a product at this moment, tied to that product. */
export function addOnsOf(
  item: ProductItem | undefined,
  basket: Basket,
  exclusions: Exclusions,
  now: string,
): AddOn[] {
  const tie = {
    parentId: item?.id ?? '',
    ruleName: rulesOf(item, 'addons').at(-1)?.name?.[0]?.value ?? '',
    recommendationType: 'addons',
  };
  return getFilteredRecommendedItems({ cartData: basket, exclusionsResponse: exclusions }, item)
    .filter((addOn) => isAvailableNow(addOn, now))
    .map((addOn) => ({ ...addOn, ...tie }));
}

/** What goes well with a product: the carousel of its page. */
export const upsellOf = (item: ProductItem | undefined, basket: Basket): ProductItem[] =>
  (rulesOf(item, 'upsell')[0]?.recommendedItems ?? []).filter(isOnOffer(basket, []));

/** What a customer might take in a product's place. */
export const alternativesTo = (item: ProductItem, basket: Basket, exclusions: Exclusions) =>
  rulesOf(item, 'upsell')
    .flatMap(({ recommendedItems }) => recommendedItems ?? [])
    .filter(isOnOffer(basket, exclusions));

/** Whether an item cannot be ordered as it comes. */
export const needsChoice = (
  { modgrps }: Pick<ProductItem, 'modgrps'>,
  exclusions: Exclusions = [],
): boolean =>
  validateItemExclusionAndDisableAdd(exclusions, getInitalModifierLst(modgrps, exclusions));
