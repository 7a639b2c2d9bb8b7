/*
 * Checks that a section leaves the sale once its hours are over, using a sample menu and a mocked
 * clock. The state is set once and only the clock moves between the two expectations, so the lost
 * section can come from nothing but the time.
 */
import { buildMenu, menuMoment, rootCategories } from '@/features/menu';
import { inSydney, sampleMenu, ZONE } from '@/features/menu/testing/sampleMenu';
import { holdState } from '@/store/testing/holdState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { sectionsOnSale } from './selectors';
import { hasExpired } from './steps/followLink';

test('only the menu of the day ends, though no category has an address', () => {
  const atTen = inSydney(5, '10:00:00');
  const clock = jest.spyOn(DayJsUtil, 'nowInEpoch').mockReturnValue(atTen);
  const download = { status: 200, response: sampleMenu(), language: 'en' };
  const menuReducer = buildMenu(download, [], menuMoment(0, atTen, ZONE));
  holdState({ menuReducer, storesReducer: { store: { summary: { timeZoneIANA: ZONE } } } });
  // Every product is marked as visible, so that hiding cannot be what removes a section.
  const categories = rootCategories(menuReducer.response).map((category) => ({
    ...category,
    products: category.products?.map((product) => ({ ...product, isHidden: false })),
  }));
  // A function, so that the sections are worked out again after the clock has moved from ten to
  // eleven.
  const onSale = () => sectionsOnSale(categories, { isUnlocked: false }).map(({ id }) => id);

  expect(onSale()).toEqual(['mains', 'breakfast']);
  clock.mockReturnValue(inSydney(5, '11:00:00'));
  expect(onSale()).toEqual(['mains']);
  // A link to the whole menu names no category.
  expect(hasExpired()).toBe(false);
});
