/*
 * Checks the arithmetic of the list's rows on two sections of 50 dishes each: from heights to
 * offsets, from an offset or a wish to a row, and which rows are drawn.
 */
import type { MenuProduct } from '@/records/menu';

import { parts, placeAt, placeOf, rowsAround, rowsOf, topsOf } from './rows';
import type { Section } from './sections';

const section = (id: string, count: number) =>
  ({
    id,
    url: id,
    title: id,
    data: Array.from({ length: count }, (_, n) => ({ id: id + n, mdmId: id + n }) as MenuProduct),
  }) as Section;

/**
 * Row 0 is a's title, rows 1 to 50 its dishes, row 51 b's title. The head puts the first title at
 * 300, so a0 starts at 370 and, being 160 high, ends at 530.
 */
const rows = rowsOf([section('a', 50), section('b', 50)]);
const tops = topsOf(rows, {
  [parts.head]: 300,
  [parts.anyDish]: 100,
  'a title': 70,
  'b title': 70,
  'a 0 a0': 160,
});

test.each([
  [0, 'a title'],
  [529, 'a 0 a0'],
  [530, 'a 1 a1'],
  [99_999, 'b 49 b49'],
])('at %d stands "%s"', (offset, key) => {
  expect(rows[placeAt(tops, offset)].key).toBe(key);
});

test.each([
  [{ category: 'b' }, 'b title'],
  [{ category: 'b', productId: 'b7' }, 'b 7 b7'],
  [{ category: 'b', productId: 'a7' }, 'b title'],
  [{ category: 'gone' }, undefined],
])('%j leads to %s', (wish, key) => {
  expect(rows[placeOf(wish, rows)]?.key).toBe(key);
});

// Address and name are both ambiguous here, so a search by either would lead several tabs to the
// first section.
test('a tab leads to its own category, whatever the addresses', () => {
  const sections = ['burgers', 'burgers', '', undefined].map((url, place) => ({
    ...section(`${place}`, 2),
    title: 'More',
    url,
  }));
  const all = rowsOf(sections);
  const places = sections.map(({ id }) => all[placeOf({ category: { id } }, all)].key);
  expect(places).toEqual(['0 title', '1 title', '2 title', '3 title']);
});

// Row 20 is a19, from 2330 to 2430. With a window of 100, dishes that end after 2230 and start
// before 2680 are drawn: a18 to a22. The gap before a18 is 2230 - 370 = 1860.
test('the dishes that are left out keep their room', () => {
  const { drawn, lastGap } = rowsAround([20, 80], rows, tops, 100);
  expect(drawn.map(({ row, gap }) => `${gap} ${row.product?.id ?? row.key}`)).toEqual([
    '0 a title',
    ...['1860 a18', '0 a19', '0 a20', '0 a21', '0 a22'],
    '2700 b title',
    ...['2700 b27', '0 b28', '0 b29', '0 b30', '0 b31'],
  ]);
  expect(lastGap).toBe(1800);
});
