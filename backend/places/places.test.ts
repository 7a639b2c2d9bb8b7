import type { FastifyInstance } from 'fastify';

import {
  transformAfriGisGeolocationResponse,
  transformAfriGisReverseGeocodeResponse,
} from '@/features/addresses/rules/afriGisAnswers';
import { validateDeliveryAddress } from '@/features/addresses/rules/geocodeResults';
import { parseAddress } from '@/features/addresses/rules/parseAddress';
import type { GeocodeResult, PlacePrediction } from '@/records/place';
import { straightLineDistance } from '@/utils/places/geohash';

import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { tenantCodes, tenantRecord, type TenantCode } from '../shared/tenants';
import { shopsOf } from '../stores/stores';

let server: FastifyInstance;
beforeAll(async () => {
  server = await buildServer();
});
afterAll(() => server.close());

const correlation = {
  'x-correlation-request-id': 'r',
  'x-correlation-session-id': 's',
  'app-source': 'mobile',
};
const fromApp = { ...correlation, 'x-akamai-origin': 'vyn-corbel-google-places' };

async function google<Body>(code: TenantCode, path: string, query: Record<string, string>) {
  const url = `/places/${code}/maps/api/${path}/json?&${new URLSearchParams(query)}`;
  const reply = await server.inject({ url, headers: fromApp });
  return reply.json<Body>();
}

const suggest = (code: TenantCode, input: string, types = '', language = 'en') =>
  google<{ predictions: PlacePrediction[]; status: string }>(code, 'place/autocomplete', {
    components: `country:${code}`,
    input,
    types,
    language,
  });
const geocode = (code: TenantCode, query: Record<string, string>, language = 'en') =>
  google<{ results: GeocodeResult[]; status: string }>(code, 'geocode', { ...query, language });

const streets: Record<TenantCode, string> = {
  au: '38 lonsdale',
  ca: '1910 mount pleas',
  in: '8-2 road no 12',
  jp: '丸の内1丁目9-1',
  th: '45 ข้าวสาร',
  za: '264 fox',
};

test.each(tenantCodes)('%s: a typed house becomes a full address near a store', async (code) => {
  const { deliveryAddressMapping, deliveryAddressFilter } = tenantRecord(code);
  const language = { jp: 'ja', th: 'th' }[code as string] ?? 'en';
  const { predictions } = await suggest(code, streets[code], 'address', language);
  const [{ place_id, types }] = predictions;
  expect(deliveryAddressFilter ?? types).toEqual(expect.arrayContaining([types[0]]));

  const [result] = (await geocode(code, { place_id }, language)).results;
  const address = parseAddress(result.address_components, deliveryAddressMapping);
  expect(validateDeliveryAddress(address)).toBe(true);
  const { lat: latitude, lng: longitude } = result.geometry.location;
  const metres = shopsOf(code).map(({ record }) =>
    straightLineDistance({ latitude, longitude }, record.location!),
  );
  expect(Math.min(...metres)).toBeLessThan(3000);

  // The same house stands where it is, and where its address says.
  const latlng = `${latitude},${longitude}`;
  const [there] = (await geocode(code, { latlng }, language)).results;
  expect(there.geometry.location).toEqual(result.geometry.location);
  const [written] = (await geocode(code, { address: result.formatted_address }, language)).results;
  expect(written.place_id).toBe(place_id);
});

test('a long road has houses, a town and a postal code only once a number is typed', async () => {
  const texts = async (input: string) =>
    (await suggest('au', input, 'address')).predictions.map(({ description }) => description);
  expect(await texts('Northbourne Avenue')).toEqual(['Northbourne Avenue, ACT']);
  expect(await texts('12 Northbourne')).toEqual(['12 Northbourne Avenue, Civic, ACT']);
  const address = '400 Northbourne Avenue, ACT, Australia';
  const [house] = (await geocode('au', { address })).results;
  expect(house.formatted_address).toBe('400 Northbourne Avenue, Parkes ACT 2600, Australia');
});

test('nothing is found where nothing is', async () => {
  const nothing = { results: [], status: 'ZERO_RESULTS' };
  expect(await geocode('au', { latlng: '51.5,0' })).toEqual(nothing);
  expect(await geocode('au', { address: 'Atlantis' })).toEqual(nothing);
  expect((await suggest('au', 'Atlantis')).predictions).toEqual([]);
  expect((await suggest('au', '2612', '(regions)')).predictions).toHaveLength(2);
});

test('distances come for every store, in the units asked for', async () => {
  const query = { origins: '-35,149|-35.01,149', destinations: '-35,149.01', units: 'imperial' };
  const { rows } = await google<{ rows: { elements: { distance: { text: string } }[] }[] }>(
    'au',
    'distancematrix',
    query,
  );
  expect(rows.map(({ elements }) => elements[0].distance.text)).toEqual(['0.7 mi', '1.2 mi']);
});

test('requests that the real services would refuse are refused', async () => {
  const url = '/places/au/maps/api/geocode/json?language=en&address=x';
  const statusOf = async (path: string, headers: Record<string, string>) =>
    (await server.inject({ url: path, headers })).statusCode;
  expect(await statusOf(url, correlation)).toBe(400);
  expect(await statusOf(`${url}&region=au`, fromApp)).toBe(400);
  expect(await statusOf('/places/au/maps/api/geocode/json?language=en', fromApp)).toBe(400);
  expect(await statusOf('/afrigis/za/places-details/api/v3/details?reference=za.0', {})).toBe(401);
});

test('AfriGis answers whoever has a token of the ordering service', async () => {
  const session = { id: 's', customerId: 'guest', clientId: 'vyn-mobile', issuer: 'test' };
  const { access_token } = await issueTokens(server, session);
  const reply = await server.inject({
    url: '/ordering/za/v1/stores/afrigisaccesstoken',
    headers: {
      ...correlation,
      authorization: `Bearer ${access_token}`,
      'x-tenant-id': tenantRecord('za').tenantId,
    },
  });
  const headers = { authorization: `Bearer ${reply.json().access_token}`, 'x-api-key': '' };
  const ask = async (path: string) =>
    (await server.inject({ url: `/afrigis/za/${path}`, headers })).json();

  const { result } = await ask(
    'places-autocomplete/api/v3/autocomplete?query=50%20bath&include_types=premise_level_1',
  );
  expect(result[0]).toMatchObject({ title: '50 Bath Avenue' });
  const details = await ask(`places-details/api/v3/details?reference=${result[0].place_id}`);
  const [place] = transformAfriGisGeolocationResponse(details).results!;
  const { lat, lng } = place.geometry.location;
  const path = 'srw-reversegeocode-sq/api/v3.2/storedquery/reversegeocode/smart';
  const there = await ask(`${path}?longitude=${lng}&latitude=${lat}`);
  for (const { address_components } of [
    place,
    transformAfriGisReverseGeocodeResponse(there).results![0],
  ]) {
    expect(parseAddress(address_components, tenantRecord('za').deliveryAddressMapping)).toEqual({
      city: 'Johannesburg',
      state: 'Gauteng',
      pinCode: '2196',
      country: 'South Africa',
      addressLines: ['', '50 Bath Avenue', 'Rosebank'],
    });
  }
  const matrix = `routing/GetDistanceMatrixAG?version=1.0.0&routing=AG_STREETS$TRAVELTIME&origins=${lng},${lat}&destinations=28,-26^28.1,-26&outputformat=JSON`;
  expect((await ask(matrix)).origins[0].destinations).toHaveLength(2);
});

test("Japan's delivery districts name their store, and the geocoder knows them", async () => {
  const url = '/spaces/vyn-jp/environments/master/entries';
  const query = 'content_type=deliveryLocalization&fields.slug=postcodes&locale=ja-JP';
  const headers = { authorization: 'Bearer delivery' };
  const reply = await server.inject({ url: `${url}?${query}`, headers });
  const { data } = reply.json().items[0].fields;
  const [chome, [storeId, , , prefecture, city]] = Object.entries<string[]>(data['1000005'])[0];
  expect(storeId).toBe('JP101');
  const address = `1000005 ${prefecture} ${city} ${chome} 9-1`;
  const [result] = (await geocode('jp', { address }, 'ja')).results;
  expect(result.formatted_address).toBe('日本、〒100-0005 東京都千代田区丸の内1丁目9-1');
});
