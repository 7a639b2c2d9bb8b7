/*
 * Tests how saved addresses are named and in which shape they go to the address book.
 */
import { nextAddressName, prefectureAddressBody, validateAddressName } from './addressBook';
import { basicAddressData } from './prefectureAddress';

/**
 * Builds the least that the functions need to know of a saved address, its name.
 */
const named = (...names: string[]) => names.map((name) => ({ name }));

test.each([
  ['', ''],
  ['自宅 2', ''],
  ['Home', 'nameExistMsgSaved'],
  ['home', ''],
  ['Home!', 'specialCharErr'],
  ['x'.repeat(101), 'specialCharErr'],
])('the name "%s" gives the error "%s"', (name, error) => {
  // "Home" is the only name taken; "home" passes because the comparison minds upper and lower
  // case.
  expect(validateAddressName(name, named('Home'))).toBe(error);
});

test('an address without a name gets the next number that is free', () => {
  const first = nextAddressName([]);
  expect(first).toMatch(/ 1$/);
  expect(nextAddressName(named('Home'))).toMatch(/ 2$/);
  // "Address 1" was deleted: the third address must not become a second "Address 3".
  const left = named(first.replace('1', '2'), first.replace('1', '3'));
  // Two addresses are left, so counting starts at 3; that name is taken, which leads to 4.
  expect(nextAddressName(left)).toMatch(/ 4$/);
});

test('the address book keeps eight lines, from the large to the small', () => {
  const address = { ...basicAddressData, prefecture: '東京都', roomNumber: '501', postalCode: '1' };
  // The room number lands in the sixth line, and fields without content keep their place as empty
  // texts.
  const body = prefectureAddressBody({ address, name: '自宅', isPrimary: true }, []);
  expect(body).toEqual({
    postalCode: '1',
    addressName: '自宅',
    isPrimary: true,
    addressLines: ['東京都', '', '', '', '', '501', '', ''],
  });
});
