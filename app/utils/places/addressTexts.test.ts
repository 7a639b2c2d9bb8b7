/*
 * Checks the texts made from addresses, phone numbers, order types and stores, and the mapping of
 * a geocoder's components to address parts. Tests that depend on a tenant's options put them into
 * the shared state with holdState; the handle is dropped after each test, so the others see no
 * tenant.
 */
import { setStoreHandle } from '@/store/handle';
import { holdState } from '@/store/testing/holdState';

import { formatPhoneNumber, getUpdatedPhoneNumber } from '../customer/phoneNumbers';
import {
  getDispositionType,
  getDisplayDispositionType,
  getStoreDetails,
} from '../ordering/dispositions';
import {
  getAddress,
  getAddressLines,
  getCityAddress,
  getPlaceText,
  mapAddress,
  pickupAndDropoffLatLng,
} from './addressTexts';

afterEach(() => setStoreHandle(null));

/**
 * The blank second line and the comma ending the third show what is dropped and what is kept.
 */
const address = {
  addressLines: ['A', '', 'B,'],
  city: 'C',
  state: 'S',
  country: 'K',
  pinCode: 'P',
};

// Skipping the first line drops the prefix too. The comma and blank follow the first two lines
// only, so 'C' and 'D' run together.
test.each([
  [['A'], false, '', 'A, '],
  [['A'], true, '', ''],
  [['A', 'B'], false, 'H', 'H, A, B, '],
  [['A', '', 'C', 'D'], false, '', 'A, CD'],
  [null, false, '', ''],
])('lines %j, first skipped: %s, prefix "%s"', (lines, skipsFirst, prefix, text) => {
  expect(getAddressLines(lines, skipsFirst, prefix)).toBe(text);
});

test('an address in one line, with its parts missing, and as Japanese post writes it', () => {
  // The blank line is left out, but the comma of 'B,' stays and meets the one before the city.
  expect(getAddress(address)).toBe('A,B,, C, S, K, P.');
  expect(getAddress({ addressLines: 'A', city: 'C' })).toBe('A, C');
  expect(getAddress(undefined)).toBe('');
  expect(getCityAddress({ state: 'S', pinCode: 'P' })).toBe(', S, P');

  holdState({ tenantReducer: { isAddressShowWithoutComma: true } });
  // The order is reversed: postcode, state, city, second line, first line. The country is left
  // out, and commas inside a line go too, so '1-2,3' becomes '1-23'.
  expect(getAddress({ ...address, addressLines: ['1-2,3', 'Ginza'] })).toBe('〒P\nSCGinza1-23');
  expect(getAddress({ city: 'C' })).toBe('C');
});

test.each([
  [['', '7 Harbour Lane', 'Old Town'], '7 Harbour Lane, Old Town, 千代田区, 東京都, 100-0005'],
  // A room may have the number of its house.
  [
    ['東京都', '千代田区', '丸の内1丁目', '7', '7'],
    '東京都, 千代田区, 丸の内1丁目, 7, 7, 100-0005',
  ],
])('the text of a place with the lines %j names its city once', (addressLines, text) => {
  // City and state are added only where no line equals them. Other repeated lines must stay, as
  // the two 7s do.
  const area = { name: '', city: '千代田区', state: '東京都', country: '', pinCode: '100-0005' };
  expect(getPlaceText({ ...area, addressLines })).toBe(text);
});

test('a geocoder’s components become the parts of an address', () => {
  const part = (long_name: string, ...types: string[]) => ({ long_name, short_name: '', types });
  // Only the first type of a component decides its field: 'Main St' goes to the name although
  // 'country' is its second type. Several matches are joined with a comma.
  const components = [
    part('Main St', 'route', 'country'),
    part('Surry', 'sublocality', 'political'),
    part('Sydney', 'administrative_area_level_2'),
    part('NSW', 'administrative_area_level_1'),
    part('Australia', 'country'),
  ];
  expect(mapAddress(components)).toEqual({
    name: 'Main St, Surry',
    city: 'Sydney',
    state: 'NSW',
    country: 'Australia',
    pinCode: '',
  });
  // No component gives a postcode, and strict mapping refuses an address with any part empty.
  expect(mapAddress(components, true)).toBe(false);
  expect(mapAddress([...components, part('2000', 'postal_code')], true)).toHaveProperty(
    'pinCode',
    '2000',
  );
});

test('the courier is told the exact place only where the tenant wants it', () => {
  // Built anew for each call, because the coordinates are written into the request itself.
  const request = () => ({ storeId: 's', dropoffAddress: { city: 'C' } });
  // Latitude 0 is a real place on the equator, so it must not be taken for a missing value.
  const places = { geolocationResult: [{ geometry: { location: { lat: 0, lng: 151.2 } } }] };
  const tenant = (isOn: boolean) => ({
    componentOptions: { app: { storeSearch: { addPickupAndDropoffLatLngInStatusApi: isOn } } },
  });
  // An empty result list from the place search gives way to the one held with the stores.
  holdState({
    tenantReducer: tenant(true),
    placesAutocompleteReducer: { geolocationResult: [] },
    storesReducer: places,
  });
  expect(pickupAndDropoffLatLng(request()).dropoffAddress).toEqual({
    city: 'C',
    latitude: 0,
    longitude: 151.2,
  });
  holdState({ tenantReducer: tenant(false), storesReducer: places });
  expect(pickupAndDropoffLatLng(request())).toEqual(request());
  holdState({ tenantReducer: tenant(true) });
  expect(pickupAndDropoffLatLng(request())).toEqual(request());
});

test('phone numbers', () => {
  // A pattern with the g flag remembers its lastIndex between calls to test(), so the same object
  // is used for two rounds to show that the result does not change.
  const tenDigits = /^\d{10}$/g;
  for (let round = 0; round < 2; round += 1) {
    expect(formatPhoneNumber('0412345678', true, tenDigits)).toBe('•••• ••• 678');
    expect(formatPhoneNumber('0412345678', false, tenDigits)).toBe('0412 345 678');
  }
  expect(formatPhoneNumber('123', true, tenDigits)).toBe('');
  expect(formatPhoneNumber('0412345678', true)).toBe('');

  expect(getUpdatedPhoneNumber('+27+27')).toBe('+27+27');
  holdState({
    tenantReducer: { replaceCountryCode: { countryCode: '+27', replacementCode: '0' } },
  });
  // The tenant's replacement turns the leading '+27' into '0'; without that option, above, the
  // number stayed as it was.
  expect(getUpdatedPhoneNumber('+27821234')).toBe('0821234');
});

test('order types have a text each, and stores tell analytics where they are', () => {
  expect(['delivery', 'takeAway', 'dineIn', 'event', 'other'].map(getDispositionType)).toEqual([
    'delivery',
    'pickup',
    'dine-in',
    'event',
    '',
  ]);
  expect(getDisplayDispositionType('pickup', true)).toBe('takeaway');
  expect(getDisplayDispositionType('dineIn')).toBe('');

  // The only translated name is French, and the expected name is the one in the summary. The
  // missing city becomes an empty text, and the posType 'lsr' is looked up in the map passed
  // along.
  const store = {
    storeId: '7',
    name: [{ lang: 'fr-CA', value: 'Rue' }],
    summary: { name: 'Street', posType: 'lsr' },
  };
  expect(getStoreDetails(store as never, { lsr: 'ENTITY' })).toEqual({
    storeName: 'Street',
    storeId: '7',
    storeCity: '',
    storeEntity: 'ENTITY',
  });
});
