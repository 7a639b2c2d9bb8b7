/*
 * Checks how one-line AfriGis addresses are split into components in Google's form. Most cases run
 * through two helpers, one for each transform, because the two differ: geolocation keeps parts
 * with empty text and adds Johannesburg's municipality, while the reverse lookup drops empty parts
 * and adds no municipality. The last case covers replies that bring their own components or no
 * result.
 */
import {
  transformAfriGisGeolocationResponse,
  transformAfriGisReverseGeocodeResponse,
} from './afriGisAnswers';

/**
 * Has no address_components, so the geolocation transform must derive them from the text.
 */
const place = (formatted_address: string) => ({
  formatted_address,
  country: 'South Africa',
  location: { lat: -26.1, lng: 28 },
  place_id: 'P',
});

const JOHANNESBURG = 'City of Johannesburg Metropolitan Municipality';

/**
 * A single object here, a list in the reverse helper: the geolocation transform accepts both.
 */
const found = (address: string) =>
  transformAfriGisGeolocationResponse({ code: 200, result: place(address) }).results?.[0];
const pointedAt = (address: string) =>
  transformAfriGisReverseGeocodeResponse({ code: 200, result: [place(address)] }).results?.[0];

const namesOf = (result: ReturnType<typeof found>) =>
  result?.address_components.map(({ long_name }) => long_name);

test('an address is taken apart', () => {
  const address = '12 Main Road, Rosebank, Johannesburg, Gauteng, 2196';
  const after = ['Gauteng', 'South Africa', '2196'];
  const before = ['12', 'Main Road', 'Rosebank', 'Johannesburg'];
  expect(namesOf(found(address))).toEqual([...before, JOHANNESBURG, ...after]);
  expect(namesOf(pointedAt(address))).toEqual([...before, ...after]);
  // The slice takes province and country, which stand just before the postal code; "GA" is the
  // first two letters of Gauteng in capitals.
  expect(found(address)?.address_components.slice(-3, -1)).toMatchObject([
    { short_name: 'GA' },
    { short_name: 'ZA' },
  ]);
});

// A numbered second part marks the first as a building. Without one, five parts before the code do
// so, unless the first is numbered: that is why the last row, lengthened by its municipality, has
// no building.
test.each([
  ['Unit 4 Villa Roma, 48 Rissik Street, Marshalltown, Johannesburg, Gauteng, 2001', '48'],
  ['Carlton Centre, 48 Rissik Street, Marshalltown, Johannesburg, Gauteng, 2001', '48'],
  ['Carlton Centre, Rissik Street, Marshalltown, Johannesburg, Gauteng, 2001', ''],
  ['Rissik Street, Marshalltown, Johannesburg, Gauteng, 2001', ''],
  ['48 Rissik Street, Marshalltown, Johannesburg, City of Johannesburg, Gauteng, 2001', '48'],
])('building, number and street are told apart in "%s"', (address, number) => {
  for (const result of [found(address), pointedAt(address)]) {
    const partOf = (type: string) =>
      result?.address_components.find(({ types }) => types[0] === type)?.long_name ?? '';
    // The rows that open with "Unit" or "Carlton" are those with a building, so the expected value
    // is read from the address itself.
    expect(partOf('subpremise')).toBe(/^(Unit|Carl)/.test(address) ? address.split(',')[0] : '');
    expect(partOf('street_number')).toBe(number);
    expect(partOf('route')).toBe('Rissik Street');
    expect(partOf('locality')).toBe('Johannesburg');
  }
});

test.each([
  ['4th Avenue', '', '4th Avenue'],
  ['12 4th Avenue', '12', '4th Avenue'],
])('"%s" has the number "%s"', (street, number, road) => {
  expect(namesOf(found(`${street}, Melville, Johannesburg, 2109`))).toEqual(
    expect.arrayContaining([number, road]),
  );
});

test('an address elsewhere does not lie in Johannesburg', () => {
  expect(namesOf(found('1 Long Street, Gardens, Cape Town, Western Cape, 8001'))).not.toContain(
    JOHANNESBURG,
  );
});

// The trailing digits are taken off before the parts are assigned, which leaves the province empty
// and filtered out. "Zoo", one word without a number, becomes a premise.
test('the postal code of a short address is no province', () => {
  expect(pointedAt('Zoo, Saxonwold, Johannesburg, 2193')?.address_components).toMatchObject([
    { long_name: 'Zoo', types: ['premise'] },
    { long_name: 'Saxonwold' },
    { long_name: 'Johannesburg' },
    { long_name: 'South Africa' },
    { long_name: '2193', types: ['postal_code'] },
  ]);
});

test("a place's own parts are kept, all but the three spellings of the country", () => {
  const country = { long_name: 'South Africa', short_name: 'ZAF', types: ['country'] };
  const own = { ...place('x'), address_components: [country], types: ['premise'] };
  expect(transformAfriGisGeolocationResponse({ code: 200, result: [own] })).toMatchObject({
    status: 'OK',
    results: [{ address_components: [{ short_name: 'ZA' }], types: ['premise'] }],
  });
  // Without a result the reply passes through unchanged, so the caller can still read the 404.
  expect(transformAfriGisGeolocationResponse({ code: 404 })).toEqual({ code: 404 });
});
