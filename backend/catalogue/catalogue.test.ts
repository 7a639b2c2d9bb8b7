/*
 * Checks the menu of each country, the hours of its day parts, the state and price of single
 * items, and the favourites of a member. One server is built for all tests, and its memory is
 * cleared after each, so a switch or favourite set in one doesn't reach the next. Some tests call
 * the catalogue's functions directly, while others send requests through inject to cover the
 * routes as well.
 */
import type { FastifyInstance } from 'fastify';

import type { MenuCatalogue } from '@/records/menu';

import { customerOf } from '../customers';
import { newMembers, sampleEmail } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { pictureFile } from '../pictures/files';
import { buildServer } from '../server';
import { tenantCodes, tenantRecord } from '../shared/tenants';
import { menuSwitches, nowInSeconds } from './changes';
import { holdsAt, hoursOf } from './hours';
import { shelfOf, type ShelfQuestion } from './lookup';
import { menuOf, placedItems } from './menu';

/**
 * Filled in by beforeAll, so it may be used inside tests but not while they are being declared.
 */
let server: FastifyInstance;
beforeAll(async () => {
  server = await buildServer();
});
afterEach(() => server.memory.clear());
afterAll(() => server.close());

const correlation = { 'x-correlation-request-id': 'r', 'x-correlation-session-id': 's' };

test.each(tenantCodes)('%s has a whole menu, and every picture that it names', (tenantCode) => {
  const menu = menuOf({ tenantCode, origin: '' }, 'Menu');
  // The first category is the root, and the sections of the menu are its children. Hidden ones
  // don't count towards the minimum.
  const listed = menu.categories[0].categories?.filter(({ isHidden }) => !isHidden) ?? [];
  expect(listed.length).toBeGreaterThanOrEqual(10);
  expect(listed.flatMap(({ products }) => products).length).toBeGreaterThanOrEqual(70);
  // Searching the menu as text finds pictures at any depth, and the Set looks up each path once.
  // There is no expect, as a throw from pictureFile fails the test.
  for (const path of new Set(JSON.stringify(menu).match(/(emoji|scenes)\/[\w-]+\.webp/g)))
    pictureFile(path);

  const { addLumen, carryBag } = tenantRecord(tenantCode);
  const names = placedItems({ tenantCode, origin: '' }).map(({ item }) => item.name);
  // Packing looks these items up by name, so a menu without them could not supply the bag or the
  // "no" utensil.
  expect(names).toEqual(expect.arrayContaining([carryBag, '*No Forks']));
  // Comparing with a boolean also fails if a country outside the list has the charity item.
  expect(names.includes(addLumen)).toBe(['au', 'in', 'za'].includes(tenantCode));
});

test('a menu comes in the asked language, and again only after a change', async () => {
  const read = (headers = {}) =>
    server.inject({
      url: `/ordering/ca/v1/catalogs/${tenantRecord('ca').tenantId}/Menu`,
      headers: { ...correlation, 'x-language': 'fr-CA', ...headers },
    });
  const first = await read();
  const [burger] = first.json<MenuCatalogue>().categories[0].categories?.[0].products ?? [];
  expect(burger.dname?.[0].value).toBe('Burger classique');

  // Sending back the date of the first answer must give 304 while nothing has changed.
  const known = { 'if-modified-since': first.headers['last-modified'] };
  expect((await read(known)).statusCode).toBe(304);
  // A switch moves the date on by at least one second, so the next read differs even within the
  // same second.
  menuSwitches['dearer-dish'].set(server, true);
  expect((await read(known)).statusCode).toBe(200);
});

test.each([undefined, { from: nowInSeconds(), minutes: 16 }])(
  'one menu of the day is served at every moment of the week (early end: %j)',
  (earlyEnd) => {
    // A week has 7 × 48 = 336 half hours, and each step is 1800 seconds.
    for (let step = 0; step < 7 * 48; step++) {
      const running = (['morning', 'daytime', 'night'] as const).filter((part) =>
        hoursOf(part, 'au', earlyEnd).some((entry) => holdsAt(entry, step * 1800, 'au')),
      );
      // Exactly one part may run: none would be a gap, two an overlap.
      expect(running).toHaveLength(1);
    }
  },
);

/**
 * The question is spread last, so it can replace any default, the country included.
 */
const find = (itemId: string, question: Partial<ShelfQuestion> = {}) =>
  shelfOf(server, {
    tenantCode: 'au',
    origin: '',
    storeId: 'AU101',
    service: 'pickup',
    ...question,
  }).find(itemId);

test.each<[string, Partial<ShelfQuestion>]>([
  ['shaved-ice', { service: 'delivery' }],
  ['berry-cake', { at: nowInSeconds() + 2 * 86_400 }],
  ['margherita', { storeId: 'AU102' }],
])('%s is sold out only for %j', (itemId, question) => {
  // The plain question must find the item available, which shows that the changed condition alone
  // makes it sold out.
  expect([find(itemId)?.state, find(itemId, question)?.state]).toEqual(['available', 'soldOut']);
});

test('prices follow the store, a promotion, and India’s tax', () => {
  expect(find('classic-burger')?.price).toBe(1095);
  expect(find('classic-burger', { storeId: 'AU102' })?.price).toBe(1195);
  expect(find('lamb-wrap')?.price).toBe(1045);
  // The 5 percent tax goes on top: 19,900 + 995 = 20,895.
  expect(find('classic-burger', { tenantCode: 'in', storeId: 'IN101' })).toMatchObject({
    priceWithoutTax: 19_900,
    price: 20_895,
  });
});

test('a favourite is kept once, with its properties, until it is removed', async () => {
  const members = server.memory.of(newMembers);
  const [customerId, member] = [...members].find(([, one]) => one.email === sampleEmail('in'))!;
  const session = { id: 's', customerId, clientId: 'vyn-mobile', issuer: 'test', member };
  const headers = {
    ...correlation,
    authorization: `Bearer ${(await issueTokens(server, session)).access_token}`,
    'app-source': 'app',
    'x-tenant-id': tenantRecord('in').tenantId,
    'x-user-id': customerId,
    'x-is-registered-user': 'true',
  };
  const url = `/ordering/in/v1/customers/${customerId}/favourite-items`;
  // A function, so that each expectation reads the list as it is by then.
  const kept = () => customerOf(server, customerId).favouriteItems;
  const properties = [{ key: 'veg', value: 'True' }];
  const payload = { id: 'cola', name: 'Cola', CustomProperties: properties };

  await server.inject({ method: 'POST', url, headers, payload });
  // The repeated request must not lengthen the list: it holds 12 after both and 11 once cola is
  // removed.
  await server.inject({ method: 'POST', url, headers, payload });
  expect(kept()).toHaveLength(12);
  // The newest favourite comes first, and the properties sent as CustomProperties are kept under
  // both names.
  expect(kept()[0]).toMatchObject({
    additionalProperties: properties,
    customProperties: properties,
  });
  await server.inject({ method: 'DELETE', url: `${url}/cola`, headers });
  expect(kept()).toHaveLength(11);
});
