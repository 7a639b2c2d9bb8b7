import type { GeocodeResult } from '@/records/place';

import { isHouseFound } from './door';

const answer = (number: string, street: string, numberType = 'street_number') =>
  ({
    address_components: [
      { long_name: number, short_name: number, types: [numberType] },
      { long_name: street, short_name: street, types: ['route'] },
      { long_name: 'Civic', short_name: 'Civic', types: ['locality'] },
    ],
  }) as GeocodeResult;

test.each([
  ['12', answer('12', 'Long Road'), true],
  ['12a', answer('12', 'Long Road'), true],
  ['5/12', answer('12', 'Long Road'), true],
  ['Unit 5, 12', answer('12', 'Long Road'), true],
  ['the willows', answer('The Willows', 'Long Road', 'premise'), true],
  ['12', answer('14', 'Long Road'), false],
  ['5/12', answer('5', 'Long Road'), false],
  ['Lot 12', answer('12', 'Long Road'), false],
  ['12', answer('12', 'Long Road West'), false],
  ['12', answer('', 'Long Road'), false],
])('of "%s", the geocoder has found the house or not: case %#', (door, found, expected) => {
  // The line may name the quarter, too.
  expect(isHouseFound(found, { door, street: 'Long Road, Civic' })).toBe(expected);
});
