/*
 * Checks how many size rows a breakfast product gets, and whose titles they bear, as the marketing
 * texts are missing, empty or filled.
 */
import type { MenuProduct } from '@/records/menu';

import type { Currency } from './prices';
import { getUpsizeData } from './sizes';

const currency = { currencySymbol: '$' } as Currency;
const plain = ['Regular', 'Large'].map((title) => ({ title, desc: '' }));
const breakfast = {
  content: { tags: ['Breakfast'] },
  items: ['Plate', 'Meal', 'Feast'].map((name) => ({ id: name, name })),
} as unknown as MenuProduct;
/**
 * Cuts off the price difference that later sizes carry after their title.
 */
const titles = (fromCms?: Record<string, string>) =>
  getUpsizeData(breakfast, true, currency, { fromCms, plain }).map(
    ({ title }) => title.split(' (')[0],
  );

// `plain` has words for two sizes only, so the third falls back to its own name.
test('a breakfast has all its sizes before marketing’s words for them have come', () => {
  expect(titles({})).toEqual(['Regular', 'Large', 'Feast']);
  expect(titles({ threeSizeTitle1: 'S', threeSizeTitle2: 'M', threeSizeTitle3: 'L' })).toEqual([
    'S',
    'M',
    'L',
  ]);
  expect(titles()).toEqual(['Regular', 'Large']);
});
