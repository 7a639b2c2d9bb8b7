/*
 * Checks how typed postal codes are shaped, how choices lead through the district trees, and how a
 * finished or saved address gets its district. The tests share two small trees, one keyed by
 * postal code and one by prefecture, whose leaves are the two district arrays. Addresses are made
 * by laying a few fields over `basicAddressData`.
 */
import type { DeliveryLocalization } from '@/features/stores';

import {
  choose,
  followDistricts,
  formatPostalCode,
  getStoreFromLocalizationData,
  isPostalCodeComplete,
  linesOf,
  readLines,
} from './districts';
import { basicAddressData, getDeliveryAddressSearchTypes } from './prefectureAddress';

const marunouchi = ['JP101', '131010011', '13101', '東京都', '千代田区'];
const ginza = ['JP102', '131020021', '13102', '東京都', '中央区'];

/**
 * 丸の内2丁目 has blanks around its key, so finding it takes the trimmed comparison. It is absent under
 * the prefecture, so only the postal code leads to it.
 */
const trees: DeliveryLocalization = {
  postalCodes: { '1000005': { ' 丸の内2丁目 ': marunouchi, 丸の内1丁目: marunouchi } },
  prefectures: { 東京都: { 千代田区: { 丸の内1丁目: marunouchi }, 中央区: { 銀座1丁目: ginza } } },
};
const none: DeliveryLocalization = { postalCodes: {}, prefectures: {} };
const [byCode, byPrefecture] = getDeliveryAddressSearchTypes();

const address = (parts: Partial<typeof basicAddressData>) => ({ ...basicAddressData, ...parts });

describe('a postal code', () => {
  test.each([
    ['100', '100'],
    ['1000', '100-0'],
    ['100-', '100-'],
    ['1000005', '100-0005'],
    ['100-00056', '100-0005'],
    ['１０００００５', '100-0005'],
  ])('typed as %s shows as %s', (typed, shown) => {
    // The hyphen follows the typed length, not the digits: "100-" has four characters and keeps
    // it, "100" has three and gets none.
    expect(formatPostalCode(typed)).toBe(shown);
  });

  test('is complete with seven digits, pasted ones too', () => {
    expect(isPostalCodeComplete('100-000')).toBe(false);
    expect(isPostalCodeComplete('1000005')).toBe(true);
  });
});

describe('the way through the lists', () => {
  test('opens one list after the other', () => {
    const start = followDistricts(byPrefecture, basicAddressData, trees);
    expect(start).toMatchObject({ options: { prefecture: ['東京都'] }, isComplete: false });
    const city = followDistricts(byPrefecture, address({ prefecture: '東京都' }), trees);
    expect(city.options.cityTown).toEqual(['千代田区', '中央区']);
    const chosen = address({ prefecture: '東京都', cityTown: '中央区', chome: '銀座1丁目' });
    expect(followDistricts(byPrefecture, chosen, trees)).toMatchObject({
      isComplete: true,
      district: ginza,
      isUnknown: false,
    });
  });

  test.each([
    ['1000005', trees, false],
    ['999-9999', trees, true],
    ['999-99', trees, false],
    ['999-9999', none, false],
  ])('from %s', (postalCode, lists, isUnknown) => {
    // Unknown needs loaded lists and a complete code: "999-99" counts as no value yet, and with
    // empty trees the walk never starts.
    expect(followDistricts(byCode, address({ postalCode }), lists).isUnknown).toBe(isUnknown);
  });
});

test('a new choice takes away what depended on the old one', () => {
  const old = address({
    prefecture: '東京都',
    cityTown: '中央区',
    chome: '銀座1丁目',
    roomNumber: '5',
  });
  expect(choose(byPrefecture, old, 'cityTown', '千代田区')).toEqual(
    address({ prefecture: '東京都', cityTown: '千代田区', roomNumber: '5' }),
  );
  // By prefecture the postal code must go, since the district lookup prefers it and would still
  // find the former district.
  const coded = { ...old, postalCode: '104-0061' };
  expect(choose(byPrefecture, coded, 'chome', '銀座5丁目')).toEqual({ ...old, chome: '銀座5丁目' });
  expect(choose(byCode, coded, 'chome', '銀座5丁目').postalCode).toBe('104-0061');
  // This address was found by prefecture, so a new postal code starts from the empty one and even
  // the room number goes.
  expect(choose(byCode, old, 'postalCode', '100-0005')).toEqual(
    address({ postalCode: '100-0005' }),
  );
});

test.each([
  [{ postalCode: '100-0005', chome: '丸の内2丁目' }, marunouchi],
  [{ prefecture: '東京都', cityTown: '中央区', chome: ' 銀座1丁目' }, ginza],
  [{ prefecture: '東京都', cityTown: '中央区', chome: '銀座9丁目' }, undefined],
  [{ prefecture: 'constructor', cityTown: 'name', chome: '0' }, undefined],
  [{}, undefined],
])('%j lies in %j', (parts, district) => {
  // "constructor" is inherited, not a key of the tree, so the lookup ends at its first step.
  expect(getStoreFromLocalizationData(trees, parts)).toEqual(district);
});

test('an address that an older version has saved in a courier’s two lines is found again', () => {
  const addressLines = ['丸の内2丁目 5-1', '丸の内ビル, 703'];
  const area = { state: '東京都', city: '千代田区', pinCode: '100-0005' };
  const read = readLines({ ...area, addressLines });
  expect(linesOf(read).slice(0, 6)).toEqual([
    ...['東京都', '千代田区', '丸の内2丁目', '5-1', '丸の内ビル', '703'],
  ]);
  // Success here shows that the postal code survived the reading, as the prefecture tree lacks
  // this district.
  expect(getStoreFromLocalizationData(trees, read)).toEqual(marunouchi);
});
