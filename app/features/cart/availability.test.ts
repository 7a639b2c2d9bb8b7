/*
 * Checks what a cart line is said to lack as time passes and dishes run out, and which notices
 * about left-out dishes and deals remain. The first two tests build a bare state by hand through
 * `lackAt`; the last one runs the real basket subsystem in a test store, so that reducer and
 * selector are tried together.
 */
import { setLeftOut } from '@/features/basket';
import { basketSubsystem } from '@/features/basket/store';
import { buildMenu, menuMoment } from '@/features/menu';
import { inSydney, sampleMenu, ZONE } from '@/features/menu/testing/sampleMenu';
import type { BasketItem, BasketLine } from '@/records/basket';
import { CREATE_BASKETS_SUCCESS } from '@/store/actionTypes';
import { holdState } from '@/store/testing/holdState';
import { testStore } from '@/store/testing/testStore';
import type { RootState } from '@/store/types';
import { DayJsUtil } from '@/utils/time/dateTime';

import { selectLack, selectLeftOut } from './availability';

/** Of a line that was added at breakfast, which ends at half past ten. */
function lackAt(time: string, menuOf: string, item: Partial<BasketItem>, runOut = 'jam') {
  // `time` is the clock, while `menuOf` is the moment the menu was built for. Keeping them apart
  // allows a menu that has gone stale.
  jest.spyOn(DayJsUtil, 'nowInEpoch').mockReturnValue(inSydney(5, time));
  const response = sampleMenu();
  // Breakfast stands first.
  response.categories[0].categories?.reverse();
  // One item is sold out from 0 to 4e9, a span wide enough to cover the mocked clock.
  const exclusions = [{ itemId: runOut, startDateInEpoch: 0, endDateInEpoch: 4e9 }];
  const moment = menuMoment(0, inSydney(5, menuOf), ZONE);
  const state = {
    menuReducer: buildMenu({ status: 200, response }, exclusions, moment),
    storesReducer: { store: { summary: { timeZoneIANA: ZONE } } },
    cartReducer: { cartData: {} },
    tenantReducer: { componentOptions: { app: { cart: {} } } },
  } as unknown as RootState;
  // `selectLack` is handed the state, but some helpers it calls, such as `hasDishExpired`, take
  // none, so the same state is held for them too.
  holdState(state);
  const line = { item: { categoryId: 'breakfast', ...item } } as BasketLine;
  return selectLack(state, line);
}

test.each([
  ['one that only breakfast has', 'toast', 'dish'],
  ['one that is listed elsewhere too', 'wrap', undefined],
])('after breakfast, %s', (_, id, lack) => {
  expect(lackAt('10:00:00', '10:00:00', { id })).toBeUndefined();
  // Whether or not the menu has been read again since.
  expect(lackAt('11:00:00', '10:00:00', { id })).toBe(lack);
  // The menu is now built for eleven, and the answer must not differ from that of the stale one.
  expect(lackAt('11:00:00', '11:00:00', { id })).toBe(lack);
});

test('what is sold only with another dish is in no list, and can be had until it runs out', () => {
  const dip = { id: 'dip', isRestrictedAddon: true, categoryId: undefined };
  expect(lackAt('11:00:00', '11:00:00', dip)).toBeUndefined();
  expect(lackAt('11:00:00', '11:00:00', dip, 'dip')).toBe('dish');
  // Without the add-on flag, the same absence from the menu counts as a missing dish.
  expect(lackAt('11:00:00', '11:00:00', { ...dip, isRestrictedAddon: false })).toBe('dish');
});

test('missing dishes and deals are named beside each other, a deal until it is taken again', () => {
  const { store } = testStore([basketSubsystem]);
  // Stands in for a basket answer from the server; the id stays 'B', because notices for another
  // basket are not shown.
  const read = (basket: object) =>
    store.dispatch({ type: CREATE_BASKETS_SUCCESS, response: { id: 'B', ...basket } });
  // The expected values are translation keys, one notice to a line, the latest first.
  const told = () => selectLeftOut(store.getState()).split('\n');
  read({});
  store.dispatch(setLeftOut({ basketId: 'B', names: ['Soup'] }));
  store.dispatch(setLeftOut({ basketId: 'B', names: ['Family feast'], areCodes: true }));
  expect(told()).toEqual(['codesNotApplied', 'leftOutOfCart']);
  // This deal has no code, so it is matched by its title once the markup is gone.
  read({ discountLines: [{ title: [{ lang: 'en', value: '<b>Family</b> feast' }] }] });
  expect(told()).toEqual(['leftOutOfCart']);
});
