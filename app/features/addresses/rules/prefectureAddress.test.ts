/*
 * Covers addresses written from prefecture down to house: the courier form and the way back from
 * it, the fields of the search form, the order of saved addresses and the texts shown for them.
 * Some rules read the tenant from shared state instead of taking it as an argument, so a tenant
 * has to be held before they run. One form serves most courier cases, and single fields are
 * overridden per case.
 */
import { initialState } from '@/config/tenants';
import { holdState } from '@/store/testing/holdState';

import * as texts from './addressTexts';
import {
  basicAddressData,
  getDeliveryAddressSearchTypes,
  getSelectedDeliveryAddressDataUber,
  readCourierAddress,
  sortSavedAddress,
} from './prefectureAddress';

const countryIs = (code: 'jp' | 'au') => holdState({ tenantReducer: initialState[code] });

// Sets the tenant back for each test, as one of them switches country halfway.
beforeEach(() => void countryIs('jp'));

const form = {
  addressName: '自宅',
  postalCode: '1000005',
  prefecture: '東京都',
  cityTown: '千代田区',
  cityId: '13101',
  chome: '丸の内1丁目',
  chomeId: '13101-1',
  streetDetailAddress: '9-1',
  apartmentName: '丸の内ビル',
  roomNumber: '501',
};

test('the courier gets street, building and room in two lines, and codes for the district', () => {
  const address = getSelectedDeliveryAddressDataUber(form, { latitude: 1, longitude: 2 }, '日本');
  expect(address).toMatchObject({
    name: '自宅',
    addressLines: ['丸の内1丁目 9-1', '丸の内ビル, 501'],
    pinCode: '1000005',
    location: { latitude: 1, longitude: 2 },
  });
  // The values come in a fixed order: city code, district code, company. The form has no company,
  // which gives an empty string and not a missing entry.
  expect(address.customProperties.map(({ value }) => value)).toEqual(['13101', '13101-1', '']);
  // Missing parts must leave neither a trailing blank after the district nor a comma for the
  // absent room.
  const unfinished = getSelectedDeliveryAddressDataUber({ chome: '丸の内' }, {}, '日本');
  expect(unfinished.addressLines).toEqual(['丸の内', '']);
});

test.each([
  ['a building and a room', {}],
  ['a room alone', { apartmentName: '' }],
  ['a building alone', { roomNumber: '' }],
  ['neither', { apartmentName: '', roomNumber: '' }],
  [
    'a company, and blanks in the street',
    { companyName: '株式会社', streetDetailAddress: '9-1 B' },
  ],
])('a courier’s address with %s is read as it was entered', (_, parts) => {
  // The name and both codes are set apart because reading an address back does not return them;
  // what remains is exactly the form to expect, with blanks for untouched fields.
  const { addressName, cityId, chomeId, ...given } = { ...basicAddressData, ...form, ...parts };
  const codes = { addressName, cityId, chomeId };
  const address = getSelectedDeliveryAddressDataUber({ ...given, ...codes }, {}, '日本');
  // A room alone is stored as ", 501": the separator at position 0 still splits it into no
  // building and room 501. Blanks in the street survive because only the first word is taken as
  // the district.
  expect(readCourierAddress({ ...address, location: undefined })).toEqual(given);
  // A null line has to be turned into an empty string first, as destructuring defaults replace
  // only undefined.
  const old = { addressLines: ['丸の内2丁目 5-1', null] } as never;
  expect(readCourierAddress(old)).toMatchObject({ streetDetailAddress: '5-1', apartmentName: '' });
});

test('only who brings the food without a courier service can read a note', () => {
  const fieldsOf = () =>
    getDeliveryAddressSearchTypes().map(({ textFieldOrder }) => textFieldOrder.length);
  // Both searches share one list of text fields, so the two counts move together; specialNote is
  // the fifth field.
  expect(fieldsOf()).toEqual([4, 4]);
  countryIs('au');
  expect(fieldsOf()).toEqual([5, 5]);
});

test('saved addresses: the default one first, numbers by their value, the list itself untouched', () => {
  const list = [
    { name: 'flat 10', isPrimary: false },
    { name: 'Flat 2', isPrimary: false },
    { name: 'Work', isPrimary: true },
  ];
  // Sorting a frozen array in place would throw, so this also proves that a copy is sorted.
  // Compared as plain text, "flat 10" would come before "Flat 2".
  expect(sortSavedAddress(Object.freeze(list) as typeof list).map(({ name }) => name)).toEqual([
    'Work',
    'Flat 2',
    'flat 10',
  ]);
});

test('an address by prefecture is written without blanks, the postal code before it', () => {
  // Eight lines mark an address as one by prefecture, so the empty ones must stay in their places.
  const lines = ['東京都', '千代田区', '丸の内', '9-1', 'ビル', '', '株式会社', ''];
  const holder = (pinCode: string, addressLines = lines) => ({
    deliveryAddress: { city: '', state: '', country: '', pinCode, addressLines },
  });
  // With a postal code the short form drops prefecture and town; without one it has to spell them
  // out, as the next case shows.
  expect(texts.formatDeliveryAddressUiDisplay(holder('1000005'), '〒')).toBe('〒1000005丸の内9-1');
  expect(texts.formatDeliveryAddressUiDisplay(holder(''), '〒')).toBe('東京都千代田区丸の内9-1');
  expect(texts.formatSelectedDeliveryAddress(holder('1000005'), '〒')).toBe(
    '〒1000005東京都千代田区丸の内9-1',
  );
  // The two blanks are expected: the empty room between building and company keeps its separators.
  expect(texts.formatAdditionalDeliveryInfo(holder(''))).toBe('ビル  株式会社');
  expect(texts.formatAdditionalDeliveryInfo(holder('', [...'abcdefgh']))).toMatch(/^e f g \n.* h$/);
  expect(texts.formatSelectedDeliveryAddress(undefined)).toBe('');
});

test('the courier address in one line has no commas, gaps or placeholders', () => {
  // The words "null" and "undefined" stand here as text and have to vanish like empty values; the
  // double blank after the comma has to shrink to one.
  const address = {
    pinCode: '1000005',
    state: '東京都',
    city: 'null',
    addressLines: ['丸の内 9-1', 'ビル,  501', 'undefined'],
    customProperties: [{ key: 'companyName', value: '株式会社' }],
  };
  expect(texts.getUberDirectCartDeliveryAddress(address)).toBe(
    '1000005 東京都 丸の内 9-1 ビル 501 株式会社',
  );
  const full = (withCompany: boolean) =>
    texts.getDeliveryFullAddress(address.addressLines, { ...address, city: '' }, withCompany);
  expect(full(true)).toBe('1000005 東京都 丸の内 9-1 ビル 501 株式会社');
  // Without the company the building line keeps its comma, and only the extra blank is removed.
  expect(full(false)).toBe('1000005 東京都 丸の内 9-1 ビル, 501');
  // An empty postal code still leaves its separator, hence the blank at the start.
  expect(texts.getUberDirectAddress({ ...form, postalCode: '' })).toMatch(/^ 東京都 .* 501$/);
});

test('a prefecture and a town that stand in the lines too are said once', () => {
  // State and city repeat the first two lines, so six given parts must shrink to four.
  const address = { pinCode: '100-0005', state: '東京都', city: '千代田区' };
  expect(texts.getDeliveryFullAddress(['東京都', '千代田区', '5-1'], address)).toBe(
    '100-0005 東京都 千代田区 5-1',
  );
});
