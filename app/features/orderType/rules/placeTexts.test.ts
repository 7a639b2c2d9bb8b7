/*
 * Follows one courier address through both of its sources: the form's fields before the order, and
 * the address built from them for the basket afterwards. Both must give the same line.
 */
import { initialState } from '@/config/tenants';
import type { OrderPlace } from '@/records/place';

import { addressForBasket, courierAddress } from './address';
import { addressOnBar, getLocationName } from './placeTexts';

const { jp: japan } = initialState;

test('a courier’s address reads alike before and after it is confirmed, its room apart', () => {
  const form = {
    postalCode: '102-0072',
    prefecture: '東京都',
    cityTown: '千代田区',
    chome: '飯田橋2丁目',
    streetDetailAddress: '5-1',
    roomNumber: '703',
  };
  const ordered: OrderPlace = {
    deliveryAddress: addressForBasket(courierAddress(undefined, form)),
  };
  const wanted = { tenant: japan, isUberDirect: true, flat: '', hasFlatField: false };
  const line = '102-0072 東京都千代田区 飯田橋2丁目5-1 703';

  // Here the place is empty and only the form speaks; in the next call it is the other way round.
  expect(getLocationName({}, { ...wanted, params: { preSelectedAddress: form } })).toEqual([line]);
  expect(getLocationName(ordered, { ...wanted, params: {} })).toEqual([line]);
  expect(addressOnBar(ordered, japan)).toBe('〒102-0072飯田橋2丁目5-1');
});
