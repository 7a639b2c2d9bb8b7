import type { FastifyInstance } from 'fastify';

import type { GeocodeResult, PlacePrediction } from '@/records/place';
import type { StoreDistance } from '@/records/store';
import { VYN_CORBEL_GOOGLE_PLACES, X_AKAMAI_ORIGIN } from '@/store/actionTypes';

import { Refusal } from '../shared/errors';
import { correlationHeaders, needsHeaders } from '../shared/requests';
import { tenantOf, type TenantCode } from '../shared/tenants';
import { addressOf, geocodeResult, gridResult, prediction } from './addresses';
import { houseAt, type Place, placeAt, placeOf } from './gazetteer';
import { measure, readPoint, readPoints } from './measures';
import { suggest } from './suggestions';

const text = { type: 'string' };
const name = { type: 'string', minLength: 1 };

const querySchema = (required: string[], properties: Record<string, object>) => ({
  querystring: {
    type: 'object',
    required,
    additionalProperties: false,
    properties: { ...properties, key: text },
  },
});

/** The proxy lets only the app's own requests through to the map service. */
const fromProxy = [
  needsHeaders(X_AKAMAI_ORIGIN, ...correlationHeaders),
  (request: { headers: Record<string, unknown> }, _reply: unknown, done: (error?: Error) => void) =>
    done(
      request.headers[X_AKAMAI_ORIGIN] === VYN_CORBEL_GOOGLE_PLACES
        ? undefined
        : new Refusal(403, 'UNKNOWN_ORIGIN', `${X_AKAMAI_ORIGIN} names no known origin`),
    ),
];

interface Geocode {
  place_id?: string;
  address?: string;
  latlng?: string;
  language: string;
}

function geocode(code: TenantCode, { place_id: id, address = '', latlng, language }: Geocode) {
  const point = readPoint(latlng ?? address);
  const place: Place | undefined = id
    ? placeOf(id)
    : point
      ? houseAt(code, point)
      : placeAt(code, address);
  if (!place) return [];
  if (!point) return [geocodeResult(place, language)];
  // A point is answered by all that lies there, from the house to its area.
  const { area, street } = place;
  return [
    // As with the real service, not everywhere.
    ...(area.index % 2 === 1 || !street ? [gridResult(place, language, point)] : []),
    geocodeResult(place, language),
    geocodeResult({ area, street }, language),
    geocodeResult({ area }, language),
  ];
}

const statusOf = (found: unknown[]) => (found.length > 0 ? 'OK' : 'ZERO_RESULTS');

const KILOMETRES_A_MILE = 1.609;

function distanceText(metres: number, units: string): string {
  const kilometres = metres / 1000;
  return units === 'imperial'
    ? `${(kilometres / KILOMETRES_A_MILE).toFixed(1)} mi`
    : `${kilometres.toFixed(1)} km`;
}

/** Google's map services, as the chain's own proxy passes them on. */
export async function google(server: FastifyInstance) {
  const base = '/places/:tenantCode/maps/api';

  server.get<{ Querystring: { input: string; types?: string; language: string } }>(
    `${base}/place/autocomplete/json`,
    {
      preHandler: fromProxy,
      schema: querySchema(['components', 'input', 'language'], {
        components: { type: 'string', pattern: '^(country:[a-z]{2}(\\|country:[a-z]{2})*)?$' },
        country: text,
        input: text,
        types: text,
        language: name,
      }),
    },
    async (request): Promise<{ predictions: PlacePrediction[]; status: string }> => {
      const { input, types, language } = request.query;
      const found = suggest(tenantOf(request), input, types);
      return {
        predictions: found.map((place) => prediction(place, language)),
        status: statusOf(found),
      };
    },
  );

  server.get<{ Querystring: Geocode }>(
    `${base}/geocode/json`,
    {
      preHandler: fromProxy,
      schema: querySchema(['language'], {
        place_id: name,
        address: name,
        latlng: name,
        language: name,
      }),
    },
    async (request): Promise<{ results: GeocodeResult[]; status: string }> => {
      const { place_id, address, latlng } = request.query;
      if (!place_id && !address && !latlng) {
        throw new Refusal(400, 'INVALID_REQUEST', 'A place_id, an address or a latlng is needed');
      }
      const results = geocode(tenantOf(request), request.query);
      return { results, status: statusOf(results) };
    },
  );

  server.get<{ Querystring: { origins: string; destinations: string; units: string } }>(
    `${base}/distancematrix/json`,
    {
      preHandler: needsHeaders(...correlationHeaders),
      schema: querySchema(['origins', 'destinations', 'units'], {
        origins: name,
        destinations: name,
        units: { enum: ['metric', 'imperial'] },
      }),
    },
    async (request) => {
      const { origins, destinations, units } = request.query;
      const [from, to] = [readPoints(origins), readPoints(destinations)];
      const code = tenantOf(request);
      const write = (point: (typeof from)[number]) => {
        const house = houseAt(code, point);
        return house ? addressOf(house, 'en') : '';
      };
      return {
        origin_addresses: from.map(write),
        destination_addresses: to.map(write),
        rows: from.map((origin) => ({
          elements: to.map((destination): StoreDistance => {
            const { metres, seconds } = measure(origin, destination);
            return {
              distance: { text: distanceText(metres, units), value: metres },
              duration: { text: `${Math.ceil(seconds / 60)} mins`, value: seconds },
              status: 'OK',
            };
          }),
        })),
        status: 'OK',
      };
    },
  );
}
