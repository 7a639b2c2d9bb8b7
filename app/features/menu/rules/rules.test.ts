/*
 * Tests the menu's rules together on one sample menu: serving hours, exclusions, the flat lists,
 * search, event stock and the nutrition rows. Nearly all are tables of cases, with the input and
 * the expected result side by side. Filtered menus are flattened before they are compared, so
 * those cases lean on `createFlatList` as well.
 */
import type { Exclusion } from '@/records/menu';

import { getNutritionalInformation } from '../nutrition/rules';
import { inSydney, sampleMenu, served, ZONE } from '../testing/sampleMenu';
import { closestTimeInStock, getSpecialEventItems } from './eventStock';
import { filterCatalogByExclusionAndAvailability, rootCategories } from './filter';
import { createFlatList } from './flatten';
import { findItems, resultCatalogue } from './search';
import { isOnSale, menuMoment } from './windows';

/**
 * Day 5 is the Friday and day 6 the day after, at a local time in the sample's zone.
 */
const at = (day: 5 | 6, time: string) => menuMoment(0, inSydney(day, time), ZONE);

// The start belongs to the hours and the end does not, except that 2359 lasts through the day's
// final second. Hours that run past midnight do not hold, and the day's name may be in any case.
test.each([
  [served('1030', '1400'), '10:29:59', false],
  [served('1030', '1400'), '10:30:00', true],
  [served('1030', '1400'), '13:59:59', true],
  // That slot has the next menu.
  [served('1030', '1400'), '14:00:00', false],
  [served('0000', '2359'), '23:59:59', true],
  [served('2200', '0200'), '23:00:00', false],
  [served('0500', '1130', 'saturday'), '11:00:00', false],
  [served('0500', '1130', 'FRIDAY'), '11:00:00', true],
])('%j on a Friday at %s: %s', (entry, time, holds) => {
  expect(isOnSale({ availability: [entry] }, at(5, time))).toBe(holds);
});

describe('exclusions', () => {
  const noon = at(5, '12:00:00');
  // Ends at noon itself, the moment asked about, so the cases also show that the end still counts.
  const out = (itemId: string, fields: Partial<Exclusion> = {}): Exclusion => ({
    itemId,
    entityType: 'item',
    startDateInEpoch: 0,
    endDateInEpoch: noon.epoch,
    ...fields,
  });
  const NA = { nonAvailabilityCode: 'NA' };

  // Brackets mark an item that stays but cannot be had. Of two entries for the burger the first
  // decides, so its NA keeps it on the menu. In the last case the first entry has no type, so the
  // whole list is about items: "mains" matches none, and only the bag goes.
  test.each<[Exclusion[], string]>([
    [[], 'burger wrap trial bag'],
    [[out('burger')], 'wrap trial bag'],
    [[out('burger', NA), out('burger')], '(burger) wrap trial bag'],
    [[out('burger', { startDateInEpoch: noon.epoch + 1 })], 'burger wrap trial bag'],
    [[out('burger', { endDateInEpoch: undefined })], 'burger wrap trial bag'],
    [[out('wrap-prod', { entityType: 'product' })], 'burger trial bag'],
    [[out('mains', { entityType: 'category' })], 'bag'],
    [
      [out('mains', { entityType: undefined }), out('bag', { entityType: undefined })],
      'burger wrap trial',
    ],
  ])('%j leave %s', (exclusions, left) => {
    const whole = sampleMenu();
    const { items } = createFlatList(
      filterCatalogByExclusionAndAvailability(whole, exclusions, noon),
    );
    expect(items.map(({ id, isNotAvailable }) => (isNotAvailable ? `(${id})` : id)).join(' ')).toBe(
      left,
    );
    // Compared with a fresh sample, to show that the filter left the catalogue it was given as it
    // was.
    expect(whole).toEqual(sampleMenu());
  });
});

const flat = createFlatList(sampleMenu());

test('the flat menu knows a product by its first item, and an item by its first place', () => {
  expect(flat.productMapById.wrap).toMatchObject({ id: 'wrap-prod', url: 'wrap' });
  expect(flat.itemMapById.wrap).toMatchObject({
    categoryId: 'mains',
    path: 'categories[0].categories[0].products[1].items[0]',
  });
});

// Every word must be in the same name, so "garden burger" finds nothing. Empty text and the gap of
// a double space both give an empty word, which every name holds.
test.each([
  ['WRAP', ['wrap']],
  ['wrap  gar', ['wrap']],
  ["chef's", ['burger']],
  ['garden burger', []],
  ['burgers', ['burger']],
  ['wraps garden', ['wrap']],
  ['ｇａｒｄｅｎ', ['wrap']],
  ['gardén', ['wrap']],
  ['', ['burger', 'wrap', 'toast']],
])('a search for "%s" finds %j', (text, ids) => {
  expect(findItems(flat, text).map(({ id }) => id)).toEqual(ids);
});

// Kana keep their voicing marks, so "はーかー" does not match, while the half-width form is folded to
// the full one. "fries" is tried as "frie", "fri" and "fry", and no word of "Fried Egg" ends in
// those.
test.each([
  ['ばーがー', 'クラシックバーガー', true],
  ['ﾊﾞｰｶﾞｰ', 'クラシックバーガー', true],
  ['はーかー', 'クラシックバーガー', false],
  ['cafe', 'Café au lait', true],
  ['gâteaux', 'Gateau du jour', true],
  ['berries', 'Berry Cake', true],
  ['fries', 'Fried Egg', false],
  ['ไข่', 'ไขดาว', false],
])('"%s" finds "%s": %s', (text, name, isFound) => {
  // A menu of its own, because the next line writes a name into it.
  const menu = sampleMenu();
  menu.categories[0].categories![0].products![0].items[0].dname = [{ value: name }];
  expect(findItems(createFlatList(menu), text).some(({ id }) => id === 'burger')).toBe(isFound);
});

// With neither catalogue nor items, a root is still made up to carry the one empty category.
test('a search before the first menu finds nothing', () => {
  expect(rootCategories(resultCatalogue({}, {}, 'wrap'))).toMatchObject([
    { name: 'No Results', products: [] },
  ]);
});

// From 1800, 1630 is 90 minutes away and 1900 only 60. At equal distance the fuller slot wins,
// then the later entry. For "0930" that is itself: keys like 1030 are listed before one with a
// leading zero.
test.each([
  ['1800', { 1630: 4, 1800: 0, 1900: 2 }, '1900'],
  ['1200', { 1130: 5, 1230: 5 }, '1230'],
  ['1200', { 1130: 5, 1230: 3 }, '1130'],
  ['1000', { '0930': 4, 1030: 4 }, '0930'],
  ['1200', { 1200: '1', 1230: 3 }, ''],
])('the nearest stock to %s in %j is at "%s"', (time, slots, nearest) => {
  expect(closestTimeInStock(time, slots)).toBe(nearest);
});

test('a slot that takes no more orders has no stock', () => {
  // The capacity closes 1800 for both. What is left is 1 at 1830 for "a", which is offered as the
  // next slot, and "0" for "b", which makes it unavailable.
  const stock = { a: { 1800: 3, 1830: 1 }, b: { 1800: 2, 1830: '0' } };
  expect(getSpecialEventItems(stock, '1800', { S: { 20260605: { 1800: '0', 1830: 2 } } })).toEqual([
    { id: 'a', stock: 0, available: true, nextAvailable: '18:30' },
    { id: 'b', stock: 0, available: false, nextAvailable: '' },
  ]);
});

test('the table for 100 g lacks the weight of a serve; neither shows inactive rows', () => {
  const [fat, size] = ['Fat', 'Average serving size'].map((nutritionComponent) => ({
    nutritionComponent,
    isActive: true,
  }));
  // The fibre row has no `isActive` at all, which counts as inactive.
  const rows = [fat, size, { nutritionComponent: 'Fibre' }];
  expect(getNutritionalInformation(false, rows)).toEqual([fat, size]);
  expect(getNutritionalInformation(true, rows)).toEqual([fat]);
});
