import type { MenuProduct } from '@/records/menu';

import { blocksOf, findSection, type Section } from './sections';

/** One row of the list: a dish or, without one, its section's title. */
export interface Row {
  key: string;
  section: Section;
  product?: MenuProduct;
  /** Among the dishes of its section. */
  index: number;
  /** The name of the sub-category whose first dish this is. */
  heading?: string;
}

/** A place in the menu; without a category, its top. */
export interface ScrollWish {
  /** Address or name, or a section itself. */
  category?: string | Pick<Section, 'id'>;
  /** The `mdmId` of a product in it. */
  productId?: string | number;
}

/** Measured heights, by a row's key or one of `parts`. They differ with language, type size and offers. */
export type Heights = Record<string, number | undefined>;

export const parts = {
  window: 'window',
  /** What stands above the first row. */
  head: 'head',
  /** The height that a dish is assumed to have until it has been drawn. */
  anyDish: 'any dish',
};

/** The height of a low card: a greater one could draw too few rows to fill the window at first. */
const GUESSED_HEIGHT = 124;
/** How many windows of dishes are drawn before and after the row at the window's top. */
const [BEFORE, AFTER] = [1, 2.5];

export const dishRowsOf = (section: Section): Row[] =>
  blocksOf(section)
    .flatMap(({ heading, data }) =>
      data.map((product, place) => ({ product, heading: place === 0 ? heading : undefined })),
    )
    .map(({ product, heading }, index) => ({
      key: `${section.id} ${index} ${product.id}`,
      section,
      product,
      index,
      heading,
    }));

export const rowsOf = (sections: Section[]): Row[] =>
  sections.flatMap((section) => [
    { key: `${section.id} title`, section, index: -1 },
    ...dishRowsOf(section),
  ]);

/** Where each row starts, and after them where the last one ends. */
export function topsOf(rows: Row[], heights: Heights): number[] {
  const guess = heights[parts.anyDish] ?? GUESSED_HEIGHT;
  const tops = [heights[parts.head] ?? 0];
  rows.forEach(({ key }, place) => tops.push(tops[place] + (heights[key] ?? guess)));
  return tops;
}

/** The place of the row at an offset; above all rows the first, below them the last. */
export function placeAt(tops: number[], offset: number): number {
  const next = tops.findIndex((top) => top > offset);
  return Math.max((next < 0 ? tops.length - 1 : next) - 1, 0);
}

/** The place of the wished dish, else of its section's title; -1 when the menu has neither. */
export function placeOf({ category, productId }: ScrollWish, rows: Row[]): number {
  const sections = rows.filter(({ product }) => !product).map(({ section }) => section);
  const section = findSection(sections, category);
  const dish = rows.findIndex(
    (row) => row.section === section && productId && row.product?.mdmId === productId,
  );
  return dish < 0 ? rows.findIndex((row) => row.section === section) : dish;
}

/**
 * All titles, and the dishes around some places. Each has the room of the dishes that are left out
 * before it as its `gap`; `lastGap` is the room of those after the last.
 */
export function rowsAround(places: number[], rows: Row[], tops: number[], windowHeight: number) {
  const isNear = (place: number) =>
    places.some(
      (at) =>
        tops[place + 1] > tops[at] - BEFORE * windowHeight &&
        tops[place] < tops[at + 1] + AFTER * windowHeight,
    );
  const drawn: { row: Row; gap: number }[] = [];
  let end = tops[0];
  rows.forEach((row, place) => {
    if (row.product && !isNear(place)) return;
    drawn.push({ row, gap: tops[place] - end });
    end = tops[place + 1];
  });
  return { drawn, lastGap: tops[rows.length] - end };
}
