/*
 * Checks how an accepted order becomes the parameters of the purchase event, with the event sender
 * mocked. The `track` helper runs the full path from the state's slices to the logged event, while
 * other tests call the payload builder, the item lists and the choice of transaction directly. The
 * fixture's amounts are in minor units, so a total of 1980 is expected as 19.8.
 */
import { initialState } from '@/config/tenants';

import { logEvent } from './logEvent';
import * as purchase from './purchase';
import { getPurchaseItems } from './purchaseItems';
import { itemMapById, line } from '../testing/menuState';

jest.mock('./logEvent');
const last = () => jest.mocked(logEvent).mock.calls.at(-1) as [string, Record<string, unknown>?];

beforeEach(() => jest.mocked(logEvent).mockClear());

const groups = ['Spicy', 'Large'].map((name) => ({ id: name, modifiers: [{ id: name, name }] }));
const accepted = {
  id: 'o1',
  foodLines: [line({}, { modGrps: groups })],
  total: 1980,
  taxTotal: 180,
  orderingDateTime: 1_700_000_000,
  paymentReferences: [{ paymentType: 'card', transactionId: 't1' }],
  customer: { id: 'u1' },
};
/**
 * Each key in `changes` replaces a top-level slice as a whole; nothing is merged inside it.
 */
const track = (changes: object = {}, orderAccepted: object | undefined = accepted) =>
  purchase.createAnalyticsEvent({
    postOrderReducer: { orderAccepted },
    itemMapById,
    storeReducer: {},
    tenantReducer: initialState.au,
    appState: { userStatus: { loggedIn: true, localized: true } },
    customerInfo: {},
    ...changes,
  });

test('an accepted order is told in every list', () => {
  // Past orders run from newest to oldest, so the undated last one is the first purchase and gives
  // 'NA'. Two past orders and the present one make a total of 3.
  track({ customerInfo: { pastOrders: [{ orderedOn: 1_600_000_000 }, {}] } });
  const [name, parameters] = last();
  expect(name).toBe('logPurchase');
  // The date pattern leaves the day's last digit open, because 1,700,000,000 seconds fall on 14
  // November 2023 in UTC but on the 15th in zones further east.
  expect(parameters).toMatchObject({
    '%value%': 19.8,
    '%tax%': 1.8,
    '%shipping%': 0,
    '%transactionId%': 't1',
    '%userType%': 'lo-member',
    '%total_purchase%': 3,
    '%first_purchase%': 'NA',
    '%last_purchase%': expect.stringMatching(/^2023-11-1\d \d\d:\d\d:\d\d$/),
    '%item_sku%': 'Big burger',
    '%item_quantity%': 3,
    '%custom_properties%': {},
    '%items%': [
      {
        item_sku: 'i1',
        value: 6,
        discount: '1.00',
        index: '1',
        item_variant: 'Spicy, Large, ',
        item_quantity: 3,
      },
    ],
    '%fullStoryItems%': [{ price: '6', quantity: '3', coupon: 'NA' }],
    '%products%': [{ product_id: 'ORDER_o1', item_price: '19.8', quantity: 1 }],
  });
});

test.each([
  ['without an amount', { ...accepted, total: 0 }],
  ['without a transaction', { ...accepted, paymentReferences: [] }],
  ['that is not accepted', undefined],
])('an order %s is no purchase', (_, orderAccepted) => {
  // The order goes in through `changes`, since an undefined second argument would bring back the
  // default accepted order.
  track({ postOrderReducer: { orderAccepted } });
  expect(logEvent).not.toHaveBeenCalled();
});

test('countries decide on currency and circumstances', () => {
  const { items, ga4Items, fullStoryItems, dayPart } = getPurchaseItems({
    foodLines: [line(), line({ id: 'l2' }, { id: 'i2', unitPrice: undefined })],
  });
  const payload = purchase.purchaseEventPayload({
    items,
    ga4Items,
    fullStoryItems,
    dayPart,
    currencyShortName: 'THB',
    orderAccepted: {},
    transactionIds: [{ transactionId: 't9' }],
    loggedIn: false,
    pastOrders: [],
    tenantReducer: {
      analyticsSkipEvents: {
        ...initialState.ca.analyticsSkipEvents,
        EnhancedBraze: { skipLogPurchase: false, useNewParams: true, forceCurrencyCodeUSD: true },
      },
    },
    paymentAnalyticsData: { storeid: 's1', orderHour: 0 },
  });
  // Two lines of 3 give the list [3, 3] and the sum 6. Hour 0 must survive as '0', and the product
  // is named after transaction 't9' because the order has no id.
  expect(payload).toMatchObject({
    '%currency%': 'USD',
    '%first_purchase%': 'NA',
    '%total_purchase%': 'NA',
    '%quantity%': 6,
    '%item_quantity%': [3, 3],
    '%order_hour%': '0',
    '%custom_properties%': { store_id: 's1', dayPart },
    '%products%': [{ product_id: 'ORDER_t9' }],
  });
  // Without a price of its own the item's surcharge starts as NaN, which must not reach the event
  // as text.
  expect(items[1].discount).toBe('0.00');
});

test("a line without a coupon takes the basket's for its item", () => {
  const cartReducer = {
    cartData: {
      discountLines: [{ couponCode: 'HALF', itemPromo: [{ itemId: 'i1', min: 0, max: 1 }] }],
    },
  };
  const foodLines = [line()];
  // The basket's coupon is matched by the item's id 'i1'; the limits `min` and `max` play no part
  // in it.
  const couponOf = (sendCartCouponWithItem: boolean) =>
    getPurchaseItems({ foodLines, cartReducer, sendCartCouponWithItem }).items[0].couponCode;
  expect([couponOf(true), couponOf(false)]).toEqual(['HALF', undefined]);
});

test('cash has a transaction of its own', () => {
  const references = accepted.paymentReferences;
  const cash = { transactionId: 'cash' };
  expect(purchase.getTransactionIds(cash, 'pay-by-cash', references)).toEqual([cash]);
  // A cash reply alone is not enough: with another payment type the references decide.
  expect(purchase.getTransactionIds(cash, 'card', references)).toEqual([{ transactionId: 't1' }]);
});
