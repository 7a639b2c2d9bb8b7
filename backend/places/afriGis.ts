/*
 * Serves a map service's endpoints from the gazetteer: autocomplete, details, geocoding, reverse
 * geocoding and a distance matrix. A client first fetches a map token from the ordering route,
 * then sends it with a key on each of the other calls. Autocomplete hands out ids that the details
 * route resolves again. The answers carry their own `code` in the body, and all texts are in
 * English.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, preHandlerHookHandler } from 'fastify';

import { needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { needsHeaders } from '../shared/requests';
import { needsTenantId, tenantOf } from '../shared/tenants';
import { addressOf, placedAt, titleOf } from './addresses';
import { houseAt, idOf, type Place, placeAt, placeOf } from './gazetteer';
import { measure, readPoints } from './measures';
import { suggest } from './suggestions';

const TOKEN_SECONDS = 3600;
/**
 * The route that adds a token and the hook that looks it up both reach the set through this one
 * function.
 */
const newMapTokens = () => new Set<string>();

/**
 * Autocomplete's text is the exception and may be empty.
 */
const name = { type: 'string', minLength: 1 };
/**
 * A query arrives as text; Fastify's default validation turns it into a number because of this
 * type.
 */
const degrees = { type: 'number' };

/**
 * Whatever is listed is also required, so a route cannot describe an optional parameter with this.
 */
const querySchema = (properties: Record<string, object>) => ({
  querystring: {
    type: 'object',
    required: Object.keys(properties),
    additionalProperties: false,
    properties,
  },
});

const typesOf = ({ number, building }: Place) => {
  // Comes first because a building has a house's number, too, and would otherwise count as a
  // street address.
  if (building) return ['subpremise_level_1'];
  return [number ? 'street_address_level_1' : 'street_level_1'];
};

/**
 * The country is given separately, since a South African address is written without it.
 */
const write = (place: Place) => ({
  ...placedAt(place),
  formatted_address: addressOf(place, 'en'),
  country: place.area.country.english,
  place_id: idOf(place),
  types: typesOf(place),
});

const answer = <Result>(result: Result) => ({ code: 200, result });
/**
 * The 404 is only in the body; the HTTP status remains that of a successful answer.
 */
const found = (place: Place | undefined) => (place ? answer(write(place)) : { code: 404 });

/** South Africa's own map service. The ordering service hands out its tokens. */
export async function afriGis(server: FastifyInstance) {
  const base = '/afrigis/:tenantCode';

  const needsMapToken: preHandlerHookHandler = ({ headers }, _reply, done) => {
    // A missing header becomes empty text, which is never in the set, as just random UUIDs are
    // added.
    const token = headers.authorization?.replace('Bearer ', '') ?? '';
    const isAllowed =
      server.memory.of(newMapTokens).has(token) && headers['x-api-key'] !== undefined;
    done(
      isAllowed ? undefined : new Refusal(401, 'NO_MAP_TOKEN', 'A map token and a key are needed'),
    );
  };
  // Fastify validates before it runs `preHandler`, so a malformed query is refused as such even
  // without a token.
  const route = (properties: Record<string, object>) => ({
    preHandler: needsMapToken,
    schema: querySchema(properties),
  });

  server.get(
    '/ordering/:tenantCode/v1/stores/afrigisaccesstoken',
    {
      preHandler: [
        needsHeaders('x-correlation-request-id', 'x-correlation-session-id'),
        needsTenantId,
        needsToken,
      ],
    },
    async () => {
      const token = randomUUID();
      server.memory.of(newMapTokens).add(token);
      return { access_token: token, expires_in: TOKEN_SECONDS };
    },
  );

  server.get<{ Querystring: { query: string; include_types: string } }>(
    `${base}/places-autocomplete/api/v3/autocomplete`,
    route({ query: { type: 'string' }, include_types: name }),
    async (request) =>
      answer(
        suggest(tenantOf(request), request.query.query, 'address').map((place) => {
          const { title, surroundings } = titleOf(place, 'en');
          return {
            description: `${title}, ${surroundings}`,
            place_id: idOf(place),
            title,
            types: typesOf(place),
          };
        }),
      ),
  );

  server.get<{ Querystring: { reference: string } }>(
    `${base}/places-details/api/v3/details`,
    route({ reference: name }),
    async ({ query }) => found(placeOf(query.reference)),
  );

  server.get<{ Querystring: { query: string } }>(
    `${base}/geocode/api/v3/address`,
    route({ query: name }),
    async (request) => found(placeAt(tenantOf(request), request.query.query)),
  );

  server.get<{ Querystring: { longitude: number; latitude: number } }>(
    `${base}/srw-reversegeocode-sq/api/v3.2/storedquery/reversegeocode/smart`,
    route({ longitude: degrees, latitude: degrees }),
    async (request) => {
      // Far from every area there is no house, and the answer is an empty list with code 200,
      // unlike the 404 of the single lookups.
      const house = houseAt(tenantOf(request), request.query);
      return answer(house ? [write(house)] : []);
    },
  );

  server.get<{ Querystring: { origins: string; destinations: string } }>(
    `${base}/routing/GetDistanceMatrixAG`,
    route({
      version: name,
      routing: name,
      origins: name,
      destinations: name,
      outputformat: { enum: ['JSON'] },
    }),
    async ({ query }) => {
      // `readPoints` takes the first number for the latitude. The pair 18.4 and -33.9 is thus read
      // as latitude 18.4, and the swap puts it right.
      const [from, to] = [query.origins, query.destinations].map((points) =>
        // Longitudes come first.
        readPoints(points, '^').map(({ latitude, longitude }) => ({
          latitude: longitude,
          longitude: latitude,
        })),
      );
      // One entry for each origin, holding one for each destination, both in the order of the
      // query.
      return {
        code: 200,
        origins: from.map((origin) => ({
          destinations: to.map((destination) => {
            const { metres, seconds } = measure(origin, destination);
            // Kilometres and minutes: 2500 metres and 300 seconds become 2.5 and 5.
            return { distance: metres / 1000, duration: seconds / 60, status: 'OK' };
          }),
        })),
      };
    },
  );
}
