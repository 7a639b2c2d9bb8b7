/*
 * Sends requests to the store routes of every country and reads the replies with the app's own
 * rules, so that the backend and the app are held to the same understanding of a store. One
 * server, one member and one token serve all the tests, and whatever a test changes in the
 * member's record stays there for the next. Store ids follow the order of the plans: number 101
 * has the first plan, 112 the twelfth.
 */
import type { FastifyInstance, InjectOptions } from 'fastify';

import { getStatusText } from '@/features/stores/rules/openState';
import { storeClock } from '@/features/stores/rules/storeClock';
import { filterValidStoresWithSummary } from '@/features/stores/rules/storeRecords';
import type { StoreDetailsReply, StoreRecord, StoreStatus } from '@/records/store';
import { calculateGH, checkAndProceed } from '@/utils/places/geoToSearch';

import { customerOf } from '../customers';
import { newMembers } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { buildServer } from '../server';
import { tenantCodes, tenantRecord, type TenantCode } from '../shared/tenants';

let server: FastifyInstance;
let token: string;
let memberId: string;

const headersOf = (code: TenantCode) => ({
  authorization: `Bearer ${token}`,
  'x-tenant-id': tenantRecord(code).tenantId,
  'x-correlation-request-id': 'r',
  'x-correlation-session-id': 's',
  'app-source': 'mobile',
});

/**
 * Headers given in the options are spread last and so replace the usual ones, which is how a test
 * can pose as another tenant. A reply without a body becomes an empty object, since parsing an
 * empty text as JSON would throw.
 */
async function ask<Body>(code: TenantCode, path: string, options: InjectOptions = {}) {
  const headers = { ...headersOf(code), ...options.headers };
  const url = `/ordering/${code}/v1/${path}`;
  const reply = await server.inject({ ...options, url, headers });
  return { status: reply.statusCode, body: (reply.body ? reply.json() : {}) as Body };
}

const statusOf = (code: TenantCode, service: string, ...storeIds: string[]) =>
  ask<StoreStatus[]>(code, 'stores/status', {
    method: 'POST',
    payload: storeIds.map((storeId) => ({ storeId, channel: 'app', service })),
  });

beforeAll(async () => {
  // Built without a tenant code, because the tests go through all the countries on this one
  // server.
  server = await buildServer();
  const member = [...server.memory.of(newMembers).values()][0];
  memberId = member.id;
  const session = { id: 's', customerId: memberId, clientId: 'vyn-mobile', issuer: 'test', member };
  token = (await issueTokens(server, session)).access_token;
});
afterAll(() => server.close());

describe.each(tenantCodes)('%s', (code) => {
  const { defaultLocation, tenantId, basic } = tenantRecord(code);

  test('has a dozen stores around its default location, beyond the edge of the cell too', async () => {
    const { lat, lng: lon } = defaultLocation;
    const cells = calculateGH({ lat, lon, distanceFromCurrentLoc: 10, callApi: false });
    const found = await Promise.all(
      cells.map((cell) => ask<StoreRecord[]>(code, `nearby-stores/${tenantId}/${cell}`)),
    );
    const stores = found.flatMap(({ body }) => body);
    // Neighbouring cells are put together and the ids counted once. India's extra store, 70
    // kilometres to the south, must not turn up, so twelve holds there too.
    expect(new Set(stores.map(({ id }) => id)).size).toBe(12);
    expect(found.filter(({ body }) => body.length > 0).length).toBeGreaterThan(1);
    for (const disposition of basic.allowedServices) {
      const near = checkAndProceed({ stores, disposition, distanceInMtrs: 2000, driveTime: 12 });
      expect(near?.length).toBeGreaterThanOrEqual(3);
    }
  });

  test('has them in every state, and one that is always open', async () => {
    const ids = Array.from({ length: 12 }, (_, index) => `${code.toUpperCase()}${101 + index}`);
    const { body } = await statusOf(code, 'pickup', ...ids);
    expect(body.filter(filterValidStoresWithSummary)).toHaveLength(12);
    // Each text is worked out on the store's own clock. The places checked below are those of the
    // plans, so they rely on the replies coming in the order of the ids.
    const texts = body.map((status) =>
      getStatusText(status, storeClock(status.summary.timeZoneIANA)),
    );
    expect(texts[0]).toEqual({ key: 'open24Hr' });
    // Only the key is compared: this store's closing time is reckoned from the present moment and
    // differs from run to run.
    expect(texts[2]?.key).toBe('closingSoon');
    expect(texts[3]).toEqual({ key: 'openTomorrow', time: '10:00' });
    // Its hours would have it open today; the holiday status closes it for this day alone.
    expect(texts[4]).toEqual({ key: 'openTomorrow', time: '10:00' });
    expect(texts[5]).toEqual({ key: 'technicalError' });
    expect(texts[10]).toEqual({ key: 'openNow', time: '23:30' });
  });

  test('describes a store that is asked for by its name', async () => {
    const { body } = await ask<StoreDetailsReply>(code, `stores/${code.toUpperCase()}101/details`);
    const { displayNames, localAddress } = body.basicDetails!;
    // Must be spelled as the lookup by name spells it: small letters, with hyphens for spaces.
    const name = displayNames![0].value.toLowerCase().replaceAll(' ', '-');
    const postCode = localAddress![0].address.pinCode;
    // Names in local scripts need encoding. `encodeURI` leaves the slash in the first part as it
    // is, where `encodeURIComponent` would escape it and break the path.
    const path = ['stores/details', name, postCode].map(encodeURI).join('/');
    expect((await ask(code, path)).body).toEqual(body);
  });
});

test('a courier delivers for one store, and events are held at another', async () => {
  const delivery = await statusOf('jp', 'delivery', 'JP108', 'JP107');
  // The match needs arrays of equal length, so this also shows that JP107, whose plan lists only
  // events and pickup, gets no entry for delivery.
  expect(delivery.body).toMatchObject([{ summary: { deliveryPartner: 'uberdirect' } }]);
  const [event] = (await statusOf('jp', 'event', 'JP107')).body;
  expect(event.summary.specialEventItemAvailabilityLevel).toBe('HIGH');
});

test('a member keeps favourite stores, each once', async () => {
  const headers = { 'x-user-id': memberId, 'x-is-registered-user': 'true' };
  const path = `customers/${memberId}/favourite-stores`;
  const add = () => ask('au', path, { method: 'POST', headers, payload: { storeId: 'AU101' } });
  await add();
  expect((await add()).status).toBe(200);
  const favourites = () =>
    customerOf(server, memberId).favouriteStores.map(({ storeBasic }) => storeBasic.id);
  // Expects that the member had no favourites before; the removal below leaves the list empty
  // again.
  expect(favourites()).toEqual(['AU101']);
  await ask('au', `${path}/AU101`, { method: 'DELETE', headers });
  expect(favourites()).toEqual([]);
});

test('calls that the real service would refuse are refused', async () => {
  expect(await ask('au', 'stores/AU999/details')).toMatchObject({
    status: 404,
    body: { errorCode: 'SOS003' },
  });
  expect((await statusOf('au', 'by drone', 'AU101')).status).toBe(400);
  const foreign = { headers: { 'x-tenant-id': 'other' } };
  expect((await ask('au', 'stores/AU101/details', foreign)).status).toBe(400);
});
