import { texts, type Texts } from '../../cms/authoring';
import { servings } from '../../pictures/dishes/servings';
import type { TenantCode } from '../../shared/tenants';
import type { GroupName } from './groups';
import type { IngredientName } from './ingredients';

/** "English|French|Japanese|Thai"; what is left out is shown in English. */
export function named(names: string): Texts {
  const [en, fr, ja, th] = names.split('|');
  return texts(en, fr || undefined, ja || undefined, th || undefined);
}

export type DayPart = 'morning' | 'daytime' | 'night';

interface Traits {
  /** The countries that sell it; all if left out. */
  only?: TenantCode[];
  sizes?: 2 | 3;
  /** The groups and options of its larger sizes are known by other ids. */
  hasOwnIds?: boolean;
  /** Makes it customisable; "recipe" lets its own ingredients be left out. */
  groups?: (GroupName | 'recipe')[];
  serves?: number;
  /** Keys of badges; any other text is a label of its own. */
  badges?: string[];
  /** In Australian cents, like all prices here: the former price, a promotion's, the evening's. */
  was?: number;
  promo?: number;
  evening?: number;
  discount?: string;
  dayPart?: DayPart;
  /** Its category's hours are not its own. */
  isSoldAllDay?: boolean;
  tags?: string[];
  isHidden?: boolean;
  hides?: ('nutrition' | 'allergens')[];
}

type Serving = keyof typeof servings;

export interface Dish extends Traits {
  id: string;
  name: Texts;
  /** In Australian cents, from which each country's price is computed. */
  cents: number;
  kilojoules: number;
  /** How the dish is drawn by its serving, or the name of another picture. */
  picture: string;
  serving?: Serving;
  /** Description, allergens and the vegetarian mark follow from these. */
  ingredients: IngredientName[];
}

export interface Section {
  id: string;
  name: Texts;
  picture: string;
  dishes: Dish[];
  sections?: Section[];
  only?: TenantCode[];
  dayPart?: DayPart;
  hidesHours?: boolean;
  isHidden?: boolean;
}

const isServing = (look: string): look is Serving => Object.hasOwn(servings, look);

export const dish = (
  id: string,
  names: string,
  cents: number,
  kilojoules: number,
  /** How it is served, or the name of another picture. */
  look: string,
  ingredients: IngredientName[],
  traits: Traits = {},
): Dish => ({
  id,
  name: named(names),
  cents,
  kilojoules,
  ...(isServing(look) ? { picture: id, serving: look } : { picture: look }),
  ingredients,
  ...traits,
});

export const section = (
  id: string,
  names: string,
  picture: string,
  dishes: Dish[],
  traits: Partial<Section> = {},
): Section => ({ id, name: named(names), picture, dishes, ...traits });
