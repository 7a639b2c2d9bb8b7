/*
 * Runs geocoder replies through the steps that make them a delivery address: choosing a result,
 * reading its components by a country's mapping, cutting off the grid code and checking the
 * outcome for a courier. The first mapping and component list are shared, and later tests override
 * single entries by spreading them. The courier check works on what parseAddress returned, so a
 * change in the order of its lines shows up there too.
 */
import { initialState } from '@/config/tenants';
import type { GeocodeResult } from '@/records/place';

import { getFormatedAddress, validateDeliveryAddress } from './geocodeResults';
import { parseAddress, removePlusCode } from './parseAddress';

const component = (long_name: string, ...types: string[]) => ({
  long_name,
  short_name: long_name.slice(0, 2),
  types,
});

/**
 * A bar takes the first type with a value, a plus joins all that have one with a comma and a
 * blank. There is no addressLine0 here, so the first address line comes out empty.
 */
const mapping = {
  pinCode: 'postal_code',
  country: 'country',
  state: 'administrative_area_level_1',
  city: 'locality|administrative_area_level_2',
  addressLine1Prepend: 'street_number',
  addressLine1: 'route+street_address+neighborhood',
  addressLine1Alt: 'sublocality+administrative_area_level_1',
  addressLine2: 'locality',
};

const victoria = [
  component('12', 'street_number'),
  component('Main St', 'route'),
  component('Springfield', 'locality', 'political'),
  component('Victoria', 'administrative_area_level_1', 'political'),
  component('Australia', 'country', 'political'),
  component('3000', 'postal_code'),
];

test('components become an address as the country writes it', () => {
  // Only two lines are expected: addressLine2 reads the locality, "Springfield", which equals the
  // city and is therefore not repeated as a third line.
  expect(parseAddress(victoria, mapping)).toEqual({
    city: 'Springfield',
    state: 'Victoria',
    pinCode: '3000',
    country: 'Australia',
    addressLines: ['', '12 Main St'],
  });
  // Without a mapping nothing is looked up, yet every field is still a string and both lines
  // exist.
  expect(parseAddress(victoria)).toEqual({
    city: '',
    state: '',
    pinCode: '',
    country: '',
    addressLines: ['', ''],
  });
});

test('a place without street or town is named by what surrounds it', () => {
  const parts = [
    component('', 'locality'),
    component('Greater Springfield', 'administrative_area_level_2'),
    component('Old Town', 'sublocality'),
    component('Victoria', 'administrative_area_level_1'),
  ];
  // The empty locality is passed over, so the city comes from the next type after the bar. With no
  // route, addressLine1Alt supplies "Old Town, Victoria", and "Old Town" becomes a third line
  // because it differs from the city.
  expect(parseAddress(parts, { ...mapping, addressLine2: 'sublocality' })).toMatchObject({
    city: 'Greater Springfield',
    addressLines: ['', 'Old Town, Victoria', 'Old Town'],
  });
});

const result = (fields: Partial<GeocodeResult>): GeocodeResult => ({
  address_components: [],
  formatted_address: 'somewhere',
  geometry: { location: { lat: 1, lng: 2 } },
  place_id: 'P',
  types: [],
  ...fields,
});

test.each([
  ['7JWV+2X Sydney NSW, Australia', '7JWV+2X', 'Sydney NSW, Australia'],
  ['4RQ8+XH, Main Rd, Perth', '4RQ8+XH', 'Main Rd, Perth'],
  ['Main Rd, Perth', '', 'Main Rd, Perth'],
])('"%s" is shown without its grid code', (formatted_address, code, shown) => {
  // The code is recognised by the first of the component's types. In the last row it is empty, so
  // the address passes through unchanged.
  const address_components = [component(code, 'plus_code')];
  const reply = { results: [result({ formatted_address, address_components })] };
  // This relies on the tenant not turning on showPlusCode, which would keep the code. In the
  // second row the removal leaves ", Main Rd, Perth", whose leading comma has to go as well.
  expect(removePlusCode(reply, initialState.au)).toBe(shown);
});

test('the last result for a point counts, the first for a place that none has', () => {
  // A and B share the default point 1, 2, so only their order can decide between them; C is the
  // only one elsewhere.
  const results = [
    result({ formatted_address: 'suburb', place_id: 'A' }),
    result({ formatted_address: 'house', place_id: 'B' }),
    result({ formatted_address: 'far', place_id: 'C', geometry: { location: { lat: 9, lng: 9 } } }),
  ];
  const address = (...choice: [{ lat?: number; lng?: number }?, string?]) =>
    getFormatedAddress(results, ...choice).formattedAddress;
  expect(address({ lat: 1, lng: 2 })).toBe('house');
  // A place id outranks the point: the point alone would give "house".
  expect(address({ lat: 1, lng: 2 }, 'C')).toBe('far');
  // Once an id is given, points are no longer compared, so an unknown id ends at the first result.
  expect(address({}, 'unknown')).toBe('suburb');
  expect(getFormatedAddress([], { lat: 1, lng: 2 }).location).toEqual({ lat: '', lng: '' });
});

test('a courier needs a street: the second line', () => {
  const address = parseAddress(victoria, mapping);
  expect(validateDeliveryAddress(address)).toBe(true);
  // A filled first line does not make up for an empty second one, since the check reads only the
  // latter.
  expect(validateDeliveryAddress({ ...address, addressLines: ['Flat 1', ''] })).toBe(false);
  expect(validateDeliveryAddress({ ...address, pinCode: '' })).toBe(false);
});
