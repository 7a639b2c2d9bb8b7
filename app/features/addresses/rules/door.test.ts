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
  ['No. 12', answer('12', 'Long Road'), true],
  ['Unit 5 12', answer('12', 'Long Road'), true],
  ['12 Flat 5', answer('12', 'Long Road'), true],
  ['10-12', answer('12', 'Long Road'), true],
  ['Lot 12', answer('12', 'Long Road'), false],
  ['12', answer('12', 'Long Road West'), false],
  ['12', answer('', 'Long Road'), false],
])('of "%s", the geocoder has found the house or not: case %#', (door, found, expected) => {
  // The line may name the quarter, too.
  expect(isHouseFound(found, { door, street: 'Long Road, Civic' })).toBe(expected);
});

test.each([
  ['2601', true],
  ['2914', false],
  ['', true],
])('a street with the postal code "%s" is not that of another region', (postalCode, expected) => {
  const found = answer('12', 'Long Road');
  found.address_components.push({ long_name: '2612', short_name: '2612', types: ['postal_code'] });
  expect(isHouseFound(found, { door: '12', street: 'Long Road', postalCode })).toBe(expected);
});
