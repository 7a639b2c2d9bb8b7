/*
 * Turns a dish and a kitchen into what a menu shows of the dish: a sentence of ingredients, a
 * vegetarian mark, and rows for nutrition and allergens. Everything is worked out from the dish's
 * ingredient names and one energy figure; no nutrient is stored per dish. The kitchen's tenant
 * decides the energy unit, and the kitchen is passed to written for the labels.
 */
import type { AllergenRow, NutrientRow } from '@/records/menu';

import { texts, type Texts } from '../cms/authoring';
import { tenantRecord } from '../shared/tenants';
import { named, type Dish } from './dishes/dish';
import { allergens, ingredients } from './dishes/ingredients';
import { written, type Kitchen } from './kitchen';

/**
 * The first two entries of an ingredient are its names and picture, so the search starts after
 * them; otherwise a label could pass for a mark.
 */
const holds = (dish: Dish, what: string) =>
  dish.ingredients.some((name) => ingredients[name].slice(2).includes(what));

/**
 * Egg rules a dish out just as meat does; other marks, such as gluten, do not.
 */
export const isVegetarian = (dish: Dish): boolean => !holds(dish, 'meat') && !holds(dish, 'egg');

/** Its ingredients as a sentence. */
export function descriptionOf(dish: Dish): Texts {
  const sentence = (language: keyof Texts['values'], end: string) => {
    const words = dish.ingredients.map(
      (name) => named(ingredients[name][0]).values[language] ?? '',
    );
    // With no ingredients the list is an empty string and is returned as such, without a lone full
    // stop.
    const list = listFormats[language].format(words);
    return list && list[0].toUpperCase() + list.slice(1) + end;
  };
  return texts(sentence('en', '.'), sentence('fr', '.'), sentence('ja', '。'), sentence('th', ''));
}

const listFormats = {
  en: new Intl.ListFormat('en-GB'),
  fr: new Intl.ListFormat('fr'),
  ja: new Intl.ListFormat('ja'),
  th: new Intl.ListFormat('th'),
};

/**
 * Decides both the number in energyIn and the unit in nutrientRows, so the two agree. 2240 kJ
 * becomes 535 where the setting is not exactly 'kJ'.
 */
const countsJoules = ({ tenantCode }: Kitchen) => tenantRecord(tenantCode).kilojoule === 'kJ';

/** The app writes the country's unit behind it: kilojoules, or else kilocalories. */
export const energyIn = (kitchen: Kitchen, kilojoules: number): number =>
  Math.round(countsJoules(kitchen) ? kilojoules : kilojoules / 4.184);

/** The amount of each nutrient in a thousand kilojoules. */
const nutrients: [names: string, unit: string, amount: number][] = [
  ['Protein|Protéines|たんぱく質|โปรตีน', 'g', 11],
  ['Fat|Lipides|脂質|ไขมัน', 'g', 10],
  ['Carbohydrate|Glucides|炭水化物|คาร์โบไฮเดรต', 'g', 26],
  ['Sugars|Sucres|糖類|น้ำตาล', 'g', 4.5],
  ['Sodium|Sodium|ナトリウム|โซเดียม', 'mg', 380],
];

export function nutrientRows(kitchen: Kitchen, kilojoules: number): NutrientRow[] {
  // An estimate from energy alone: 2240 kJ gives 80 + 160 = 240 g. The fixed 80 keeps the divisor
  // below above zero for a dish of 0 kJ.
  const grams = Math.round(80 + kilojoules / 14);
  const row = (names: string, nutritionUnit: string, amount: number, isActive = true) => {
    // The serving's amount sets the decimals of both columns. At 2240 kJ protein is 24.64 g,
    // written "24.6", and 10.27 per 100 g, written "10.3"; the 240 g serving itself has none.
    const digits = nutritionUnit === 'g' && amount < 100 ? 1 : 0;
    return {
      nutritionComponent: written(kitchen, names)[0].value,
      nutritionUnit,
      serveWiseValue: amount.toFixed(digits),
      gramWiseValue: ((amount * 100) / grams).toFixed(digits),
      isActive,
    };
  };
  const unit = countsJoules(kitchen) ? 'kJ' : 'kcal';
  return [
    row('Energy|Énergie|エネルギー|พลังงาน', unit, energyIn(kitchen, kilojoules)),
    ...nutrients.map(([names, of, amount]) => row(names, of, (amount * kilojoules) / 1000)),
    // The app knows this row by its English name, where it has a table for 100 g.
    row('Average serving size||1食あたりの量|ปริมาณต่อหน่วย', 'g', grams),
    row('Fibre|Fibres|食物繊維|ใยอาหาร', 'g', kilojoules / 700, false),
  ];
}

/** Everything that is baked may contain traces of nuts. */
export const allergenRows = (kitchen: Kitchen, dish: Dish): AllergenRow[] =>
  Object.entries(allergens).map(([id, names]) => ({
    id,
    allergenComponent: written(kitchen, names)[0].value,
    isPresent: holds(dish, id),
    isTrace: id === 'peanuts' && holds(dish, 'gluten'),
  }));
