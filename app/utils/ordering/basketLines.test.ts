/*
 * Checks helpers around an order: telling food from bag and donation, adding up the lines of an
 * item, deciding whether the scan of a table's code still counts, and keeping an order as a
 * favourite. State goes into a held store whose dispatch is a mock, so that the actions sent can
 * be checked. The favourite gets its data as arguments instead.
 */
import type { BasketLine } from '@/records/basket';
import { QR_CODE_SCAN_TIME } from '@/store/actionTypes';
import { setStoreHandle } from '@/store/handle';
import { nativeConfigHolder } from '@/config/reader';
import { holdState } from '@/store/testing/holdState';

import { getFoodItemsAddLumenAndCarryBag, getLineItemId } from './basketLines';
import { createFavOrder } from './favouriteOrder';
import { checkQROrder } from './tableOrder';

const dispatch = jest.fn();
const hold = (state: object) => holdState(state, dispatch);

afterEach(() => {
  setStoreHandle(null);
  dispatch.mockClear();
  jest.useRealTimers();
});

/**
 * One quantity and one item id throughout: the four lines below add up to 4 × 2 = 8 for item "i".
 */
const line = (id: string, name: string) =>
  ({ id, quantity: 2, item: { id: 'i', name, displayName: name } }) as BasketLine;

test('bag and donation are told from the food by the names that the tenant gives them', () => {
  const lines = [
    line('1', 'Burger'),
    line('2', 'Paper Bag Fee'),
    line('3', 'Add Lumen'),
    line('4', ''),
  ];
  hold({ tenantReducer: { carryBag: 'Paper Bag Fee', addLumen: 'Add Lumen' } });
  const { addCarryBag, addLumen, foodItems } = getFoodItemsAddLumenAndCarryBag(lines);
  // The line without a name stays with the food.
  expect([addCarryBag, addLumen, foodItems]).toEqual([
    [lines[1]],
    [lines[2]],
    [lines[0], lines[3]],
  ]);
  expect(getLineItemId(lines, 'i')).toEqual({
    lineItemQuantity: 8,
    lineItemId: ['1', '2', '3', '4'],
  });
  expect(getLineItemId(undefined, 'i')).toEqual({ lineItemQuantity: 0, lineItemId: [] });
});

describe('a table’s code', () => {
  const now = Date.parse('2024-05-01T10:00:00Z');
  const scan = { disposition: 'dine-in', storeId: 's', getStoreId: () => 's' };

  // The first two cases put the usual limit between 29 and 31 minutes. The others are recent
  // enough and fail for their store or order type.
  test.each([
    ['29 minutes ago', 29, scan, true],
    ['31 minutes ago', 31, scan, false],
    ['for another store', 1, { ...scan, storeId: 't' }, false],
    ['for another order type', 1, { ...scan, disposition: 'pickup' }, false],
    ['for a store that nobody can tell', 1, { disposition: 'dine-in' }, false],
  ])('scanned %s', (_, minutes, order, counts) => {
    jest.useFakeTimers({ now });
    // The scan is kept in seconds while the clock runs in milliseconds: 29 minutes ago is 1,740
    // seconds before now / 1000.
    const qrCodeScanTime = now / 1000 - minutes * 60;
    hold({ cartReducer: { qrCodeScanTime }, storesReducer: { disposition: 'dine-in' } });
    expect(checkQROrder(order)).toEqual(
      counts ? { qrOrder: { isQROrder: true, qrScannedTime: qrCodeScanTime } } : undefined,
    );
    // A code that does not count is also forgotten, by setting its time to 0.
    expect(dispatch.mock.calls).toEqual(counts ? [] : [[{ type: QR_CODE_SCAN_TIME, time: 0 }]]);
  });

  test('counts for as long as the chain says, which may name the unit', () => {
    jest.useFakeTimers({ now });
    jest.spyOn(nativeConfigHolder, 'config').mockReturnValue('10 minutes');
    // A scan 11 minutes old would pass under the usual limit, so its refusal shows that the
    // configured one is used.
    for (const [minutes, counts] of [
      [9, true],
      [11, false],
    ] as const) {
      const qrCodeScanTime = now / 1000 - minutes * 60;
      hold({ cartReducer: { qrCodeScanTime }, storesReducer: { disposition: 'dine-in' } });
      expect(checkQROrder(scan) !== undefined).toBe(counts);
    }
  });
});

// The second name clashes with FRIENDS below, so neither capitals nor outer blanks make a name
// new.
test.each([
  ['Friday lunch', undefined],
  ['  friends ', 'nameExistMsg'],
  ['ab', 'invalidMsg'],
  ['', 'emptyMsg'],
])('an order called "%s" is kept as a favourite, or says why not', (orderName, message) => {
  const addFavOrder = jest.fn();
  const setErrorMsgFunc = jest.fn();
  const dialog = createFavOrder({
    addFavOrder,
    setErrorMsgFunc,
    orderName,
    tenantReducer: { tenantId: 't' },
    customerInfo: { customerId: 'c' },
    occasionNameArr: ['FRIENDS'],
    historyItems: [{ id: 'o1' }, { id: 'o2' }],
    lineItemId: 1,
  });
  if (message) {
    expect(dialog).toMatchObject({ isVisibleModal: true, errorMsg: message });
    expect(setErrorMsgFunc).toHaveBeenCalledWith(message);
    expect(addFavOrder).not.toHaveBeenCalled();
  } else {
    expect(dialog).toEqual({ isVisibleModal: false });
    // The lineItemId is a position counted from 0, so 1 picks the second order, o2.
    expect(addFavOrder).toHaveBeenCalledWith(
      { customerId: 'c', tenantId: 't', phoneNumber: '' },
      { orderId: 'o2', name: orderName },
      undefined,
    );
  }
});
