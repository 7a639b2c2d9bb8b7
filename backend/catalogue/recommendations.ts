import { texts } from '../cms/authoring';
import { localised } from './localised';
import { itemsById, type Kitchen } from './menu';

const names = {
  upsell: texts(
    'Make it a bigger one',
    'Passez au format supérieur',
    'ワンサイズ上はいかが？',
    'เพิ่มขนาดไหม',
  ),
  addons: texts('Goes well with it', 'À savourer avec', 'ご一緒にいかがですか？', 'ทานคู่กันอร่อย'),
};

/** What goes with a dish: its larger size, or a more generous one; a side, a drink, a dessert. */
function recommendedIds(itemId: string) {
  const upsell = itemId.endsWith('-large') ? [] : [`${itemId}-large`, 'feast-bucket'];
  const addons = ['fries', 'cola', 'iced-tea', 'soft-serve', 'choc-sundae'];
  return { upsell, addons };
}

/** The catalogue's record of one item with the rules that recommend others; nothing for an unknown. */
export function itemDetails(kitchen: Kitchen, itemId: string) {
  const items = itemsById(kitchen);
  const item = items.get(itemId);
  if (!item) return undefined;
  const rules = Object.entries(recommendedIds(itemId)).map(([recommendationType, ids]) => ({
    recommendationType,
    name: localised(names[recommendationType as keyof typeof names], kitchen.tenantCode),
    endDateTime: 0,
    recommendedItems: ids.filter((id) => id !== itemId).flatMap((id) => items.get(id) ?? []),
    restrictedItems: [],
  }));
  return { ...item, recommendationRules: rules };
}
