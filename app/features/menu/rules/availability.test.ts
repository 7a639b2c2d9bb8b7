/*
 * Tests the reason, if any, why a dish cannot be had, and which run-out entries count at a given
 * time. Each case lays a few changed fields over one dish and one shelf that has everything, so
 * whatever comes back is due to that change alone.
 */
import type { Exclusion } from '@/records/menu';
import { runOutAt } from '@/utils/ordering/runOut';

import { inSydney, served, ZONE } from '../testing/sampleMenu';
import { lackOf, type Shelf } from './availability';
import { menuMoment } from './windows';

/**
 * Noon, so that hours from 0500 to 1030 are over.
 */
const moment = menuMoment(0, inSydney(5, '12:00:00'), ZONE);
const fries = { id: 'fries', parentID: 'fries-prod', categoryId: 'sides' };
/**
 * Without a type the entry counts as one about an item.
 */
const runOut = (itemId: string, entityType?: Exclusion['entityType']): Partial<Shelf> => ({
  runOut: [{ itemId, entityType }],
});
/**
 * The count stays 0 even where the dish can be had: `lackOf` goes by `available` and
 * `nextAvailable`, not by `stock`.
 */
const stock = (id: string, available: boolean, nextAvailable = ''): Partial<Shelf> => ({
  eventStock: [{ id, stock: 0, available, nextAvailable }],
});

// Where the parent is "small", an untyped entry "small" matches neither the item "fries" nor a
// product, so nothing is lacking. At an event "fries" and "fries-prod" are the same product, while
// "loaded-fries" is another.
test.each<[string, object, Partial<Shelf>, object | undefined]>([
  ['nothing speaks against it', {}, {}, undefined],
  ['it is marked', { isNotAvailable: true }, {}, { why: 'soldOut' }],
  ['it has run out', {}, runOut('fries'), { why: 'soldOut' }],
  ['its product has', {}, runOut('fries-prod', 'product'), { why: 'soldOut' }],
  ['its category has', {}, runOut('sides', 'category'), { why: 'soldOut' }],
  ['only the first size of its product has', { parentID: 'small' }, runOut('small'), undefined],
  ['another size has', {}, runOut('fries-large'), undefined],
  ['its hours are over', { availability: [served('0500', '1030')] }, {}, { why: 'notServedNow' }],
  [
    'its category’s hours are',
    {},
    { categories: { sides: { availability: [served('0500', '1030')] } } },
    { why: 'notServedNow' },
  ],
  ['an event has it', {}, stock('fries', true), undefined],
  ['an event has it later', {}, stock('fries', true, '18:30'), { why: 'soldOut', from: '18:30' }],
  ['an event has only the like', {}, stock('loaded-fries', true), { why: 'soldOut' }],
])('a dish when %s', (_, item, shelf, lack) => {
  expect(lackOf({ ...fries, ...item }, { runOut: [], moment, ...shelf })).toEqual(lack);
});

test('what runs out tomorrow can be had today', () => {
  // Asked at 100, the first entry has just begun and counts; the second begins at 101, the third
  // ended at 99, and the last has no period to go by.
  const entries = [
    { itemId: 'a', startDateInEpoch: 100, endDateInEpoch: 200 },
    { itemId: 'b', startDateInEpoch: 101, endDateInEpoch: 200 },
    { itemId: 'c', startDateInEpoch: 0, endDateInEpoch: 99 },
    { itemId: 'without a period' },
  ];
  expect(runOutAt(entries, 100)).toEqual([entries[0]]);
});
