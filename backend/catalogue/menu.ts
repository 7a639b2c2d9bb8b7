import type { MenuCatalogue, MenuCategory, MenuItem, MenuProduct } from '@/records/menu';

import { texts } from '../cms/authoring';
import { tenantRecord, type TenantCode } from '../shared/tenants';
import { sections, type Dish, type Section } from './dishes';
import { localised } from './localised';
import { priceIn } from './prices';

/** The address under which callers reach the pictures: their answers name it in full. */
export interface Kitchen {
  tenantCode: TenantCode;
  origin: string;
}

const LARGE = texts('Large', 'Grand', 'Lサイズ', 'ใหญ่');
const REGULAR = texts('Regular', 'Moyen', 'Mサイズ', 'ปกติ');

const dishesOf = ({ tenantCode }: Kitchen, section: Section): Dish[] =>
  section.dishes.filter(({ only }) => !only || only.includes(tenantCode));

/** The app writes the country's unit behind it: kilojoules, or else kilocalories. */
const energyIn = (tenantCode: TenantCode, kilojoules: number) =>
  Math.round(tenantRecord(tenantCode).kilojoule === 'kJ' ? kilojoules : kilojoules / 4.184);

/** Regular first; it stands for the dish in cards. */
function itemsOf({ tenantCode }: Kitchen, dish: Dish): MenuItem[] {
  const item = (id: string, size: typeof LARGE, factor: number): MenuItem => ({
    id,
    url: id,
    name: `${dish.name.values.en}${dish.hasLarge ? `, ${size.values.en}` : ''}`,
    dname: localised(dish.hasLarge ? size : dish.name, tenantCode),
    isHidden: false,
    availability: [{ price: priceIn(tenantCode, dish.cents * factor) }],
    imageName: [{ value: dish.picture.replace(/^\w+\/|\.\w+$/g, '') }],
    content: {
      nutritionalInformation: [
        {
          nutritionComponent: 'Energy',
          serveWiseValue: String(energyIn(tenantCode, dish.kilojoules * factor)),
        },
      ],
    },
  });
  const regular = item(dish.id, REGULAR, 1);
  return dish.hasLarge ? [regular, item(`${dish.id}-large`, LARGE, 1.35)] : [regular];
}

const productOf = (kitchen: Kitchen, dish: Dish): MenuProduct => ({
  id: `${dish.id}-prod`,
  url: dish.id,
  name: dish.name.values.en,
  dname: localised(dish.name, kitchen.tenantCode),
  longDescription: localised(dish.description, kitchen.tenantCode),
  isHidden: false,
  content: {
    image: { mainImage: `${kitchen.origin}/pictures/${dish.picture}` },
    caloricValue: energyIn(kitchen.tenantCode, dish.kilojoules),
  },
  items: itemsOf(kitchen, dish),
});

const categoryOf = (kitchen: Kitchen, section: Section): MenuCategory => ({
  id: section.id,
  url: section.id,
  name: section.name.values.en,
  dname: localised(section.name, kitchen.tenantCode),
  isHidden: false,
  products: dishesOf(kitchen, section).map((dish) => productOf(kitchen, dish)),
});

/** A country's menu. Every name that a store gives its menu stands for this one. */
export const menuOf = (kitchen: Kitchen, name: string): MenuCatalogue => ({
  id: name,
  categories: [
    {
      id: 'menu',
      name: 'Menu',
      categories: sections.map((section) => categoryOf(kitchen, section)),
    },
  ],
});

/** All items by id, each with the address of its category. */
export function itemsById(kitchen: Kitchen): Map<string, MenuItem & { categoryUrl: string }> {
  const items = sections.flatMap((section) =>
    dishesOf(kitchen, section)
      .flatMap((dish) => itemsOf(kitchen, dish))
      .map((item) => ({ ...item, categoryUrl: section.id })),
  );
  return new Map(items.map((item) => [item.id, item]));
}
