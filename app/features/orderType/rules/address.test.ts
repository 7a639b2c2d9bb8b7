/*
 * Checks the rules for delivery addresses: when a basket needs a new one, what a courier's address
 * is made of, and how a typed flat gets into a place. The cases start from one shared address and
 * change a single part of it.
 */
import { initialState } from '@/config/tenants';
import type { DeliveryAddress, OrderPlace } from '@/records/place';

import {
  checkForChangedDeliveryAddress,
  courierAddress,
  placesWithFlat,
  updateAddressWithAdditionalDetails,
} from './address';

/**
 * The empty first line is the place of the flat, so a typed one replaces it without shifting the
 * street.
 */
const home = {
  addressLines: ['', '1 Lake Road'],
  city: 'Pune',
  pinCode: '411001',
  location: { latitude: 18.5, longitude: 73.8 },
} as DeliveryAddress;

// A shift of 0.000009 degrees still counts as the same pin, one of 0.001 does not.
test.each([
  ['the same, its position as texts', { location: { latitude: '18.5', longitude: '73.8' } }, false],
  ['a point that was cut off', { location: { latitude: 18.500009, longitude: 73.800009 } }, false],
  ['a moved pin', { location: { latitude: 18.501, longitude: 73.8 } }, true],
  ['another flat', { addressLines: ['4B', '1 Lake Road'] }, true],
])('a changed address: %s', (_, change, isChanged) => {
  expect(checkForChangedDeliveryAddress({ ...home, ...change }, home)).toBe(isChanged);
});

// The last argument compares by prefecture, without city, state and country. A basket without
// custom properties skips the company check, so it asks for no change.
test.each([
  ['another company', [{ key: 'companyName', value: 'Old Ltd' }], true],
  ['the same', [{ key: 'companyName', value: 'New Ltd' }], false],
  ['nobody knows which company', undefined, false],
])('a courier’s basket with %s', (_, customProperties, isChanged) => {
  const address = { ...home, customProperties: [{ key: 'companyName', value: 'New Ltd' }] };
  const ofBasket = { ...home, customProperties };
  expect(checkForChangedDeliveryAddress(address, ofBasket, true)).toBe(isChanged);
});

// A filled form makes `courierAddress` leave the basket's address out altogether; it is used only
// when the form is empty.
test('a new address for the courier takes nothing from the old basket', () => {
  const old = { ...home, addressLines: ['東京都', '港区', '1丁目', '2-3', 'Old House', '501'] };
  const form = {
    prefecture: '東京都',
    cityTown: '渋谷区',
    chome: '4丁目',
    streetDetailAddress: '5-6',
  };
  const lines = courierAddress(undefined, form, old).addressLines?.join(' ');
  expect(lines).toContain('4丁目 5-6');
  expect(lines).not.toMatch(/Old House|501/);
});

// The old flat ends at the line break, so everything up to there is cut before 4B is put in front.
test('a typed flat takes the place of the one before', () => {
  const place = { formatted_address: '2A\n1 Lake Road, Pune', deliveryAddress: home } as OrderPlace;
  expect(updateAddressWithAdditionalDetails(place, '4B', true)).toMatchObject({
    formatted_address: '4B\n1 Lake Road, Pune',
    deliveryAddress: { addressLines: ['4B', '1 Lake Road'] },
  });
});

// An empty text counts as typed: the break left in front is trimmed away. Undefined means there is
// no field, and the place stays as it is.
test('the typed flat goes along with its place, where it is asked for', () => {
  const geolocationResult = [{ formatted_address: '1 Lake Road', deliveryAddress: home }];
  const textOf = (flat?: string) =>
    placesWithFlat({ geolocationResult }, initialState.au, flat)[0].formatted_address;
  expect([textOf(' 4B '), textOf('')]).toEqual(['4B\n1 Lake Road', '1 Lake Road']);
  expect(textOf()).toBe('1 Lake Road');
  expect(placesWithFlat({}, initialState.au, '4B')).toEqual([]);
});
