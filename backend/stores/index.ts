/*
 * Registers the store routes and keeps their handlers short. Header, token and schema checks come
 * first; then a handler finds the shop and hands it to `summaryOf`, `detailsOf` or `capacityOn`
 * for the answer. A store that cannot be found ends the request through `known`, which throws a
 * 404 refusal. Times are whole seconds since 1970, taken from the path or from `now`. The two
 * favourites routes work on the customer that `customerOf` returns.
 */
import type { FastifyInstance } from 'fastify';

import type {
  OrderCapacity,
  StoreDetailsReply,
  StoreRecord,
  StoreStatus,
  StoreStatusRequest,
  StoreSummary,
} from '@/records/store';
import { encodeGeohash } from '@/utils/places/geohash';

import { storeTime } from '../availability/clock';
import { customerOf, fromMember } from '../customers';
import { needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { correlationHeaders, needsHeaders, originOf } from '../shared/requests';
import { needsTenantId, tenantOf } from '../shared/tenants';
import { withArrival } from './courier';
import { detailsOf } from './details';
import { addFavourite } from './regular';
import { capacityOn } from './slots';
import { findShop, findShopByName, type Shop, shopsOf } from './stores';
import { summaryOf } from './summary';

/**
 * One type covers the path parameters of all these routes, but a request fills just those that its
 * own address names. A handler that reads another one gets undefined, and the compiler does not
 * notice.
 */
interface Call {
  Params: {
    tenantId: string;
    geohash: string;
    storeId: string;
    storeName: string;
    postCode: string;
    service: string;
    channel: string;
    seconds?: number;
    customerId: string;
  };
}

const text = { type: 'string', minLength: 1 };

/**
 * The list is checked as a whole, so one bad item refuses them all, as does an empty list.
 * `dropoffAddress` may be missing; when given, it needs its four texts, which may be empty, while
 * the coordinates stay optional.
 */
const statusSchema = {
  body: {
    type: 'array',
    minItems: 1,
    items: {
      type: 'object',
      required: ['storeId', 'channel', 'service'],
      additionalProperties: false,
      properties: {
        storeId: text,
        channel: { enum: ['app'] },
        service: { enum: ['delivery', 'pickup', 'dine-in', 'event'] },
        dropoffAddress: {
          type: 'object',
          required: ['city', 'state', 'street', 'zipcode'],
          additionalProperties: false,
          properties: {
            city: { type: 'string' },
            state: { type: 'string' },
            street: { type: 'string' },
            zipcode: { type: 'string' },
            latitude: { type: 'number' },
            longitude: { type: 'number' },
          },
        },
      },
    },
  },
};
/**
 * Makes Fastify turn the path's text into a number, as `Call` promises, and refuse one that is not
 * whole. `seconds` is not required, because the schema also serves the status address without a
 * time.
 */
const timeSchema = { params: { type: 'object', properties: { seconds: { type: 'integer' } } } };
const favouriteSchema = {
  body: {
    type: 'object',
    required: ['storeId'],
    additionalProperties: false,
    properties: { storeId: text },
  },
};

const now = () => Math.floor(Date.now() / 1000);

/**
 * Gives back the shop with undefined ruled out, so callers need no check of their own. `asked`
 * serves only the message.
 */
function known(shop: Shop | undefined, asked: string): Shop {
  if (shop) return shop;
  throw new Refusal(404, 'SOS003', `There is no store "${asked}"`);
}

const knownShop = (storeId: string) => known(findShop(storeId), storeId);

/** The ordering service's stores: which are near, what they can do and when, and whose favourites they are. */
export async function stores(server: FastifyInstance) {
  const base = '/ordering/:tenantCode/v1';
  // Enough for routes that need no tenant header: the nearby search has the tenant in its path,
  // and the capacity route takes the country from the shop.
  const fromApp = [needsHeaders(...correlationHeaders)];
  const ofTenant = [...fromApp, needsTenantId];

  server.get<Call>(
    `${base}/nearby-stores/:tenantId/:geohash`,
    { preHandler: fromApp },
    async (request): Promise<StoreRecord[]> => {
      const { geohash } = request.params;
      return shopsOf(tenantOf(request))
        .map(({ record }) => record)
        .filter(({ location }) => {
          // Each record must have a location; one without it would make the whole search fail.
          const { latitude, longitude } = location!;
          // The store's position is encoded to the length that was asked for, so a shorter geohash
          // covers a larger area. A store just across the edge of the cell is left out, however
          // near it is.
          return encodeGeohash(latitude, longitude, geohash.length) === geohash;
        });
    },
  );

  server.post<Call & { Body: StoreStatusRequest[] }>(
    `${base}/stores/status`,
    { preHandler: [...ofTenant, needsToken], schema: statusSchema },
    async ({ body, headers }): Promise<StoreStatus[]> =>
      body.flatMap((asked) => {
        const { storeId, channel, service } = asked;
        // An unknown store fails the whole request with a 404, whereas a service that the store
        // lacks just drops its item. Three items can thus bring two answers, so they have to be
        // matched by their ids and not by position.
        const shop = knownShop(storeId);
        if (!shop.services.includes(service)) return [];
        const summary = withArrival(
          summaryOf(shop, service, now(), headers['x-language']?.toString()),
          asked,
          now(),
        );
        return [{ storeId, channel, service, summary }];
      }),
  );

  // Without a time the status is that of now.
  const status = `${base}/stores/:storeId/:channel/:service/status`;
  for (const url of [status, `${status}/:seconds`]) {
    server.get<Call>(
      url,
      { preHandler: ofTenant, schema: timeSchema },
      async ({ params: { storeId, service, seconds }, headers }): Promise<StoreSummary> =>
        summaryOf(knownShop(storeId), service, seconds ?? now(), headers['x-language']?.toString()),
    );
  }

  server.get<Call>(
    `${base}/stores/:storeId/details`,
    { preHandler: ofTenant },
    async (request): Promise<StoreDetailsReply> =>
      detailsOf(knownShop(request.params.storeId), now(), originOf(request)),
  );

  server.get<Call>(
    `${base}/stores/details/:storeName/:postCode`,
    { preHandler: ofTenant },
    async (request): Promise<StoreDetailsReply> => {
      const { storeName, postCode } = request.params;
      const shop = findShopByName(tenantOf(request), storeName, postCode);
      // The 404 then names both parts, such as "Vyn Braddon, 2612".
      return detailsOf(known(shop, `${storeName}, ${postCode}`), now(), originOf(request));
    },
  );

  server.get<Call>(
    '/api/v1/capacity/timeslots/:storeId/:seconds',
    { preHandler: fromApp, schema: timeSchema },
    async ({ params: { storeId, seconds = now() } }): Promise<OrderCapacity> => {
      const shop = knownShop(storeId);
      // The day is that of the store's own clock: 20:00 UTC on 31 May is 05:00 on 1 June in Tokyo,
      // which gives a key ending in 0601.
      const day = storeTime(seconds, shop.tenantCode).format('YYYYMMDD');
      return { [storeId]: { [day]: capacityOn(server, shop, seconds) } };
    },
  );

  const favourites = `${base}/customers/:customerId/favourite-stores`;
  server.post<Call & { Body: { storeId: string } }>(
    favourites,
    { preHandler: fromMember, schema: favouriteSchema },
    async ({ params: { customerId }, body }) => {
      // Both lookups run before `addFavourite`, so an unknown store throws and leaves the
      // favourites as they were.
      addFavourite(customerOf(server, customerId), knownShop(body.storeId));
      return {};
    },
  );

  server.delete<Call>(
    `${favourites}/:storeId`,
    { preHandler: fromMember },
    async ({ params: { customerId, storeId } }) => {
      const customer = customerOf(server, customerId);
      // A store that is not among the favourites changes nothing and gets the same empty answer,
      // so the request can be repeated.
      customer.favouriteStores = customer.favouriteStores.filter(
        ({ storeBasic }) => storeBasic.id !== storeId,
      );
      return {};
    },
  );
}
