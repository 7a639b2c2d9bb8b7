/*
 * Checks the general events and the menu lookups with the event sender mocked, so that assertions
 * read the name and parameters handed to it. The mock's calls are cleared before each test, which
 * the assertions on call counts rely on. Functions that return a value are called directly with
 * small hand-made coupon lists and menus.
 */
import { Platform } from 'react-native';

import * as general from './general';
import { logEvent } from './logEvent';
import { getCategoryId, getItemIndex, getItemVariant } from './menuLookups';
import { itemMapById } from '../testing/menuState';

jest.mock('./logEvent');
const last = () => jest.mocked(logEvent).mock.calls.at(-1) as [string, Record<string, unknown>?];

beforeEach(() => jest.mocked(logEvent).mockClear());

test('long error messages are cut', () => {
  general.logEmbeddedErrorMessage('Cart', 'x'.repeat(150));
  expect(last()).toEqual([
    'embeddedErrorMessage',
    expect.objectContaining({ '%popupOrPageTitle%': 'Cart', '%errorMessage%': 'x'.repeat(100) }),
  ]);
});

// The store before the change is 's1' and its order type 'pickup'. The new store's id may come as
// `id` or as `storeId`.
test.each([
  ['another store', true, { storeId: 's2' }, 'pickup', 1],
  ['the same store', true, { id: 's1' }, 'pickup', 0],
  ['another order type', true, { id: 's2' }, 'delivery', 0],
  ['the first store', false, { id: 's2' }, 'pickup', 0],
])('%s counts as a change of store or not', (_, localized, store, disposition, times) => {
  general.changeStoreAnalyticEvent(localized, 's1', store, disposition, 'pickup');
  expect(logEvent).toHaveBeenCalledTimes(times);
});

test('months of birth count as the platform does, and incomplete dates are none', () => {
  general.logDateOfBirth('1990', '12', '5');
  expect(last()[1]).toEqual({ '%year%': 1990, '%month%': 12, '%day%': 5 });
  // Restored before the assertion below, so that a failing expectation does not leave later tests
  // on Android.
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  general.logDateOfBirth(1990, 1, 5);
  platform.restore();
  expect(last()[1]).toMatchObject({ '%month%': 0 });
  general.logDateOfBirth('', '', '');
  // Still two calls: empty strings become 0, which is not above 0, so the third date returns
  // before it is logged.
  expect(logEvent).toHaveBeenCalledTimes(2);
});

test('an applied coupon is found by its code only', () => {
  const coupons = {
    applicableCoupons: [
      { itemDetails: [{}] },
      {
        promotionDetails: { code: 'A', title: [{ value: 'Half price' }] },
        itemDetails: [{}, {}],
      },
    ],
  };
  expect(general.getAppliedPromoName('A', coupons)).toEqual({
    isItemPromo: 2,
    promoTitle: 'Half price',
  });
  const none = { isItemPromo: undefined, promoTitle: '' };
  // The first coupon has no promotion details, so its code is undefined too; a missing code must
  // not match it.
  expect(general.getAppliedPromoName(undefined, coupons)).toEqual(none);
});

test('the menu tells where an item stands', () => {
  const product = (id: string) => ({ id: `p-${id}`, items: [{ id }] });
  const menu = {
    flatResponse: { itemMapById },
    response: {
      categories: [
        { id: 'root', categories: [{ id: 'c1', products: [product('i0'), product('i1')] }] },
      ],
    },
  };
  expect(getItemIndex('i1', menu)).toBe(1);
  // Undefined means that no category was found, while −1 would mean a category that lacks the
  // item.
  expect(getItemIndex('i9', menu)).toBeUndefined();
  expect(getCategoryId('i1')).toBeUndefined();
  expect(
    getItemVariant([
      { modifiers: [{ name: 'Spicy' }, { name: 'Large' }] },
      {},
      { modifiers: [{ name: 'Cola' }] },
    ]),
  ).toBe('Spicy, Large, Cola');
});
