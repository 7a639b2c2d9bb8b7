/*
 * Checks the amounts, categories and quantities that the cart functions hand to a mocked logEvent.
 * Shared state is reset before each test and replaced where a test needs its own basket or menu,
 * because the functions read discounts and menus from there. Prices go in as minor units and are
 * expected back in major ones.
 */
import { initialState } from '@/config/tenants';
import type { Basket } from '@/records/basket';

import { calculateCustomizedPrice } from './basket';
import * as cart from './cart';
import { logEvent } from './logEvent';
import { holdMenuState, itemMapById, line } from '../testing/menuState';

jest.mock('./logEvent');
const last = () => jest.mocked(logEvent).mock.calls.at(-1) as [string, Record<string, unknown>?];

beforeEach(() => holdMenuState());

/**
 * Modifier 'm' was added by the customer and counts; 'n' has no custom flag, so its price of 9
 * must not show up in a total.
 */
const custom = {
  custom: true,
  customProperties: [{ key: 'pricewithouttax', value: '500' }],
  modGrps: [
    {
      id: 'g',
      modifiers: [
        {
          id: 'm',
          custom: true,
          quantity: 2,
          customProperties: [{ key: 'price', value: '1.5' }],
        },
        { id: 'n', quantity: 1, customProperties: [{ key: 'price', value: '9' }] },
      ],
    },
  ],
};

test('chosen modifiers add to the price', () => {
  // 500 for the item plus 1.5 × 100 × 2 for modifier 'm' makes 800. The base price of 450 is
  // ignored for a customized item and returned as it is for a plain one.
  expect(calculateCustomizedPrice(line({}, custom).item, 100, 450)).toBe(800);
  expect(calculateCustomizedPrice(line().item, 100, 450)).toBe(450);
});

test('an added unit is told with the value of its whole line', () => {
  const cartData: Partial<Basket> = { foodLines: [line()], discountTotal: 250 };
  // The same basket goes into shared state and into the call: the discount of '2.50' is read from
  // state, the lines from the call.
  holdMenuState({ cartReducer: { cartData } });
  const { currencyShortName, currencyConversionFactor } = initialState.au;
  cart.logAddToCart({
    data: { cartData, currencyShortName, currencyConversionFactor },
    itemListName: 'Burgers',
    customQuantity: 1,
  });
  // The quantity is the one unit that was added, while the value of 13.5 covers the line's three
  // units at 4.5.
  const item = { item_id: 'i1', item_name: 'Burger', item_category: 'Burgers', quantity: 1 };
  expect(last()).toEqual([
    'logAddToCart',
    {
      '%currency%': 'AUD',
      '%value%': 13.5,
      '%couponCode%': '',
      '%product_action_type%': 1,
      '%item_id%': 'i1',
      '%item_name%': 'Burger',
      '%quantity%': 1,
      '%items%': [{ ...item, item_list_name: 'Burgers' }],
      '%fullstoryItems%': [
        expect.objectContaining({ ...item, index: 0, price: 4.5, coupon: '', discount: '2.50' }),
      ],
    },
  ]);
});

test('an order placed again takes its categories from its own menu', () => {
  const reordered = { i1: { categoryName: 'Old burgers' } };
  // Item 'i1' is in both menus under different category names, so the result shows which menu was
  // searched.
  holdMenuState({ reorderReducer: { flatResponse: { itemMapById: reordered } } });
  const { items, fullstoryItems } = cart.getAddToCartItems({
    lineItems: [line()],
    itemListName: 'Order It Again',
    fullStoryListName: 'Homepage - Order History',
  });
  // Without a customQuantity the line's own quantity of 3 is told.
  expect(items[0]).toMatchObject({
    item_category: 'Old burgers',
    item_list_name: 'Order It Again',
    quantity: 3,
  });
  expect(fullstoryItems[0].item_list_name).toBe('Homepage - Order History');
});

test('a removed unit is told with its price before tax', () => {
  cart.logRemoveFromCart({
    data: { cartData: { foodLines: [line({}, custom)] }, currencyConversionFactor: 100 },
    itemListName: 'Burgers',
    customQuantity: 1,
  });
  // The modifiers are left out: 500 gives 5, where the customized price would give 8.
  expect(last()).toEqual([
    'remove_from_cart',
    expect.objectContaining({ '%value%': 5, '%product_action_type%': 2, '%item_id%': 'i1' }),
  ]);
});

test('the basket and the contact details are told with their totals', () => {
  // This basket has no total, which is told as 0 and not as a missing value.
  cart.logViewCartEvent({ foodLines: [line()] }, 100, 'AUD', itemMapById);
  expect(last()[1]).toMatchObject({
    '%value%': 0,
    '%items%': [{ item_category: 'Burgers', price: 5, index: 0, coupon: '' }],
  });
  // A basket without discount lines gives 'NA' as its coupon, and 1250 at a factor of 100 gives
  // 12.5.
  cart.addContactDetailsAnalytics('AUD', { subtotal: 1250 }, [], false, initialState.au);
  expect(last()[1]).toMatchObject({
    '%value%': 12.5,
    '%coupon%': 'NA',
    '%userType%': 'lo-guest',
  });
});
