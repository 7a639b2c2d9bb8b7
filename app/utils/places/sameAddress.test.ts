/*
 * Tries pairs of written addresses against two questions that are not opposites: whether two are
 * the same, and whether they are surely different houses. Both answers rest on points and house
 * numbers rather than spelling, and on words where isSameAddress lacks a point. Each pair is asked
 * in both orders, because the answer must not depend on which address comes first.
 */
import { isOtherHouse, isSameAddress } from './sameAddress';

const here = { latitude: -26.20412, longitude: 28.04731 };
/**
 * isSameAddress skips the first line, so "Flat 5" has no part in its answer.
 */
const at = (line: string, location: object | undefined = here) => ({
  addressLines: ['Flat 5', line],
  location,
});

// The shorter list of numbers must begin the longer one: 48 fits 48, 2001, but 7, 48 does not, and
// "48b" is a number of its own.
test.each([
  ['in capitals', at('48 COMMISSIONER STREET, 2001'), true],
  ['short', at('48 Commissioner St'), true],
  [
    'with a point that is rounded and a text',
    at('48 Commissioner Street', { latitude: '-26.2041', longitude: '28.0473' }),
    true,
  ],
  ['in other digits', at('４８ Commissioner Street'), true],
  ['next door', at('50 Commissioner Street, 2001'), false],
  ['in another flat of the house', at('7/48 Commissioner Street, 2001'), false],
  ['in another flat, and short', at('7/48 Commissioner St'), false],
  ['at the back of the same house', at('48b Commissioner Street'), false],
  [
    'in the next suburb',
    at('48 Commissioner Street', { latitude: -26.21, longitude: 28.05 }),
    false,
  ],
  ['without a point', at('48 commissioner street, 2001', {}), true],
  ['without a point, and short', at('48 Commissioner St', {}), false],
])('an address %s is the same: %s', (_, other, isSame) => {
  expect(isSameAddress(at('48 Commissioner Street, 2001'), other)).toBe(isSame);
  expect(isSameAddress(other, at('48 Commissioner Street, 2001'))).toBe(isSame);
});

describe('another house', () => {
  // About 109 m from `here`, within the 200 m that still allow one house.
  const near = { latitude: -26.2051, longitude: 28.0473 };
  // About 265 m away, which decides the matter whatever the lines say.
  const far = { latitude: -26.2065, longitude: 28.0473 };
  type Lines = (string | null)[];
  // The postal code is taken out of the lines before their numbers are compared, so "Ward 7, 2001"
  // leaves just 7.
  const written = (addressLines: Lines, location?: object | null) =>
    ({ addressLines, location, pinCode: '2001' }) as never;
  const mine: Lines = ['Flat 5', '48 Commissioner Street', 'Marshalltown'];
  const tokyo: Lines = ['東京都', '港区', '六本木1-2-3'];

  // Both sides must lack a number of the other. Repeats count: 1-2-2 needs two 2s and 1-2-3 has
  // one, while 1-2-2 has no 3, so these are different houses.
  test.each<[string, Lines, Lines, object | null | undefined, boolean]>([
    ['in capitals, shorter, at a rounded point', mine, [null, '48 COMMISSIONER ST'], near, false],
    ['without a point', mine, ['Flat 5', 'Commissioner St'], null, false],
    ['with the house in the first line', mine, ['48 Commissioner St', 'Ward 7, 2001'], near, false],
    ['in one line, with the flat', mine, ['5/48 Commissioner St, Marshalltown, 2001'], {}, false],
    ['next door', mine, ['Flat 5', '50 Commissioner Street'], here, true],
    ['next door, in one line', mine, ['50 Commissioner St'], null, true],
    ['far away', mine, ['Flat 5', '48 Commissioner Street'], far, true],
    ['on a street without numbers', ['', 'Orchard View'], ['', 'Orchard Vw'], near, false],
    ['elsewhere on a street without numbers', ['', 'Orchard View'], ['', 'Orchard Vw'], far, true],
    ['with a letter that stands apart', mine, ['', '48 B Commissioner St'], near, false],
    ['with a flat before the number', ['', '12/48 Main Road'], ['12', '48 Main Rd'], null, false],
    ['in another flat', ['', '12/48 Main Road'], ['', '14/48 Main Rd'], here, true],
    ['in Tokyo, without the building', [...tokyo, 'Tower 101'], tokyo, null, false],
    ['in Tokyo, in other digits', tokyo, ['六本木１−２−３', 'Tower'], near, false],
    ['in Tokyo, next door', tokyo, ['東京都', '港区', '六本木1-2-2'], near, true],
    ['left out', mine, [], undefined, false],
  ])('%s', (_, one, other, location, isOther) => {
    expect(isOtherHouse(written(one, here), written(other, location))).toBe(isOther);
    expect(isOtherHouse(written(other, location), written(one, here))).toBe(isOther);
  });
});
