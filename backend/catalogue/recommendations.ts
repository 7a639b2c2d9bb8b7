import type { MenuItem, Recommendation, RecommendationRule } from '@/records/menu';

import { written, type Kitchen } from './kitchen';
import { itemsById } from './menu';

const names = {
  upsell: 'Make it a bigger one|Passez au format supérieur|ワンサイズ上はいかが？|เพิ่มขนาดไหม',
  addons: 'Goes well with it|À savourer avec|ご一緒にいかがですか？|ทานคู่กันอร่อย',
};

interface Rule {
  type: keyof typeof names;
  ids: string[];
  restricted?: string[];
  endDateTime?: number;
}

const addons = (ids: string[], restricted?: string[]): Rule => ({
  type: 'addons',
  ids,
  restricted,
});
const upsell = (...ids: string[]): Rule => ({ type: 'upsell', ids });

/** By item, or else by category. Hash browns are not served for most of the day. */
const rules: Record<string, Rule[]> = {
  'classic-burger': [
    upsell('I-120-1', 'cheese-melt'),
    addons(['fries', 'cola', 'hash-brown', 'choc-sundae'], ['garlic-bread']),
  ],
  fries: [upsell('fries-large', 'sharing-platter'), addons(['cola', 'iced-tea', 'soft-serve'])],
  'garden-wrap': [upsell('I-122-1'), addons(['green-salad', 'mango-cooler'])],
  'chilli-wrap': [{ ...addons(['cola']), endDateTime: Date.UTC(2024, 0, 1) / 1000 }],
  burgers: [addons(['fries', 'cola', 'soft-serve'])],
  meals: [addons(['soft-serve', 'apple-pie', 'cookie'], ['falafel-bites'])],
  chicken: [upsell('sharing-platter'), addons(['corn-cob', 'garlic-bread', 'iced-tea'])],
  pizza: [addons(['garlic-bread', 'green-salad', 'cola'])],
  breakfast: [addons(['hash-brown', 'latte', 'apple-juice'])],
};

/** Add-ons with choices to make, for countries where the app opens their page. */
const withChoices: Record<string, string[]> = { za: ['build-your-bowl'] };

/**
 * The catalogue's record of one item with the rules that recommend others; nothing for an unknown. It is
 * asked for by its id or by the chain's number.
 */
export function itemDetails(kitchen: Kitchen, name: string): MenuItem | undefined {
  const items = itemsById(kitchen);
  const item = items.get(name) ?? [...items.values()].find(({ mdmId }) => mdmId === name);
  if (!item) return undefined;
  const itemId = item.id;
  const others = (ids: string[] = []) =>
    ids.filter((id) => id !== itemId).flatMap((id) => items.get(id) ?? []);
  const recommendationRules = (rules[itemId] ?? rules[item.categoryUrl] ?? []).map(
    ({ type, ids, restricted, endDateTime = 0 }): RecommendationRule => ({
      recommendationType: type,
      name: written(kitchen, names[type]),
      endDateTime,
      recommendedItems: others(
        type === 'addons' ? [...ids, ...(withChoices[kitchen.tenantCode] ?? [])] : ids,
      ),
      restrictedItems: others(restricted),
    }),
  );
  return { ...item, recommendationRules };
}

/** The last one is no longer on the menu, on purpose: the app has to leave it out. */
const suggested = ['crispy-sandwich', 'fries', 'apple-pie', 'iced-tea', 'I-120-1', 'pumpkin-soup'];

export function recommendedProducts(kitchen: Kitchen): Recommendation[] {
  const items = itemsById(kitchen);
  return suggested.map((productId, index) => ({
    productId,
    displayOrder: index + 1,
    productName: items.get(productId)?.name ?? productId,
  }));
}
