import type { IngredientName } from '../../catalogue/dishes/ingredients';
import { bits } from './bits';
import { put } from './clay';

export type Name = IngredientName;
export type Draw = (ingredients: Name[]) => string;

export const has = (ingredients: Name[], ...wanted: Name[]) =>
  wanted.some((name) => ingredients.includes(name));

export const without = (ingredients: Name[], ...unwanted: Name[]) =>
  ingredients.filter((name) => !unwanted.includes(name));

/** The middle of a bit, how large it is and how it lies. */
export type Place = readonly [x: number, y: number, scale?: number, turn?: number];

/** Lays the ingredients in turn on the places, the farthest first. */
export const strewn = (names: Name[], places: readonly Place[]) => {
  const drawn = names.flatMap((name) => bits[name] ?? []);
  if (drawn.length === 0) return '';
  return places
    .map((place, index) => [place[1], put(drawn[index % drawn.length], ...place)] as const)
    .sort(([one], [other]) => one - other)
    .map(([, drawing]) => drawing)
    .join('');
};
