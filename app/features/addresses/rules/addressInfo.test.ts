/*
 * Follows an address from typed text or a geocoder's answer into the form's fields, and from there
 * into the body that is saved. The geocoder cases build a small result from texts and types, so
 * each states just the components its outcome depends on. The last case joins the steps: a saved
 * address is read into the form and written back, then overlaid with another place and written
 * again.
 */
import { initialState } from '@/config/tenants';
import type { GeocodeResult } from '@/records/place';

import {
  addressBodyOf,
  keepAllowed,
  processGeolocationResult,
  readSavedAddress,
} from './addressInfo';

const resultOf = (...parts: [text: string, ...types: string[]][]): GeocodeResult => ({
  address_components: parts.map(([text, ...types]) => ({
    long_name: text,
    short_name: text,
    types,
  })),
  formatted_address: 'anywhere',
  geometry: { location: { lat: -35.28, lng: 149.13 } },
  place_id: 'place',
  types: [],
});

test('a house number stays, whatever script a keyboard writes it in', () => {
  const { au, jp } = initialState;
  // A refused character is made plain and tried again, so both scripts' digits survive, while the
  // angle brackets fail twice and vanish.
  expect(keepAllowed('١٢/१४<b>', au.addressRegex)).toBe('12/14b');
  expect(keepAllowed('２／１４, 12–14', au.addressRegex)).toBe('2/14, 12-14');
  // Japan's expression accepts full-width digits as they stand, so they are not converted.
  expect(keepAllowed('１０３号室', jp.addressRegex)).toBe('１０３号室');
});

describe('a geocoder’s result', () => {
  test('fills the fields of the form', () => {
    const result = resultOf(
      ['12', 'street_number'],
      ['High Street', 'route'],
      ['Springfield', 'locality', 'political'],
      ['Northshire', 'administrative_area_level_1', 'political'],
      ['Australia', 'country', 'political'],
      ['987', 'postal_code'],
    );
    // toEqual passes over the undefined otherLines that the result also carries; the last test
    // depends on that key.
    expect(processGeolocationResult(result)).toEqual({
      address: '12 High Street',
      floor: '',
      city: 'Springfield',
      state: 'Northshire',
      postalCode: '987',
      country: 'Australia',
      place_id: 'place',
      location: { latitude: -35.28, longitude: 149.13 },
    });
    const pin = { latitude: 1, longitude: 2 };
    expect(processGeolocationResult(result, pin).location).toEqual(pin);
  });

  // A premise is joined to the street by a comma, whereas a street_number goes before it with a
  // blank. Gauteng is used because no smaller area was taken first.
  test.each([
    [
      'street and quarters',
      'Soi 5, Talat Yot',
      [
        ['Soi 5', 'route'],
        ['Talat Yot', 'sublocality_level_2', 'political'],
      ],
    ],
    [
      'house and street',
      '12, Film Nagar Road',
      [
        ['12', 'premise'],
        ['Film Nagar Road', 'route'],
      ],
    ],
    [
      'a quarter that has two types, once',
      'Soweto',
      [['Soweto', 'political', 'sublocality', 'sublocality_level_1']],
    ],
    [
      'a province where nothing smaller is known',
      'Gauteng',
      [['Gauteng', 'administrative_area_level_1']],
    ],
  ] as [string, string, [string, ...string[]][]][])('names %s', (_, line, parts) => {
    expect(processGeolocationResult(resultOf(...parts)).address).toBe(line);
  });
});

test('a saved address comes back as it was, under its id, until another place is picked', () => {
  const saved = {
    id: 'a1',
    name: 'Home',
    addressLines: ['Flat 3', '12 High Street', 'Riverside'],
    city: 'Springfield',
    state: 'ACT',
    pinCode: '2601',
    country: 'Australia',
    location: { latitude: -35.28, longitude: 149.13 },
    placeId: 'place',
    deliveryOptions: 'Hand it to me',
    deliveryInstructions: 'Ring twice',
  };
  // These four fields have other names in the body; the rest must come back under their own.
  const { id, name, pinCode, placeId, ...rest } = saved;
  const body = addressBodyOf(readSavedAddress(saved), { addressName: name, isPrimary: true });
  expect(body).toEqual({
    ...rest,
    addressId: id,
    addressName: name,
    postalCode: pinCode,
    PlaceId: placeId,
    isPrimary: true,
  });
  const elsewhere = processGeolocationResult(resultOf(['Low Street', 'route']));
  // The new place must be spread last. Its explicit undefined otherLines removes "Riverside" and
  // its empty floor removes "Flat 3"; with those keys absent, both would move along to Low Street.
  const moved = { ...readSavedAddress(saved), ...elsewhere };
  expect(addressBodyOf(moved, { addressName: name, isPrimary: true }).addressLines).toEqual([
    '',
    'Low Street',
  ]);
});
