/*
 * Checks the lists of deals against the other data they rely on: menus, pictures and members.
 * Requests go through the whole server with real tokens, by way of `read`, so the checks of
 * headers and callers run too. One server does for all tests, since none of them needs an empty
 * memory.
 */
import type { FastifyInstance } from 'fastify';

import type { OSCouponDataModel } from '@/records/coupon';
import type { MenuCatalogue } from '@/records/menu';

import { newMembers } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import { pictureFile } from '../pictures/files';
import { scenes } from '../pictures/scenes/scenes';
import { buildServer } from '../server';
import { tenantCodes, tenantRecord, type TenantCode } from '../shared/tenants';

let server: FastifyInstance;
beforeAll(async () => {
  server = await buildServer();
});
afterAll(() => server.close());

async function read<Body>(tenantCode: TenantCode, path: string, customerId: string) {
  // An id that no member has, such as 'guest', gives undefined here, and the token is then issued
  // for a session without a member.
  const member = server.memory.of(newMembers).get(customerId);
  const session = { id: 's', customerId, clientId: 'vyn-mobile', issuer: 'test', member };
  const reply = await server.inject({
    url: `/ordering/${tenantCode}/v1/${path}`,
    headers: {
      authorization: `Bearer ${(await issueTokens(server, session)).access_token}`,
      'x-tenant-id': tenantRecord(tenantCode).tenantId,
      'x-correlation-request-id': 'r',
      'x-correlation-session-id': 's',
      'x-language': tenantRecord(tenantCode).basic.defaultLanguage.key,
    },
  });
  return { status: reply.statusCode, body: reply.json<Body>() };
}

/**
 * Takes the first member of the country. A country without one makes this throw, so it needs a
 * member among those the server starts with.
 */
const memberOf = (tenantCode: TenantCode) =>
  [...server.memory.of(newMembers).values()].find((one) => one.tenantCode === tenantCode)!.id;

test.each(tenantCodes)(
  '%s has deals on dishes that it sells, each with a picture',
  async (code) => {
    const { body: deals } = await read<OSCouponDataModel[]>(code, 'promotions', 'guest');
    // Hidden deals don't count. Six is the least for each country, so giving more deals an `only`
    // can make this fail elsewhere.
    expect(deals.filter(({ isCouponHidden }) => !isCouponHidden).length).toBeGreaterThanOrEqual(6);
    expect(deals.some(({ isRewards }) => isRewards)).toBe(false);

    const { tenantId } = tenantRecord(code);
    const { body: menu } = await read<MenuCatalogue>(code, `catalogs/${tenantId}/Menu`, 'guest');
    // The first category is the root, and the dishes are two levels below it: its categories hold
    // products, and each product holds the items whose ids the deals name.
    const items = menu.categories[0]
      .categories!.flatMap(({ products = [] }) => products)
      .flatMap((product) => product.items.map(({ id }) => id));
    for (const { itemDetails = [], promotionDetails } of deals) {
      // One deal's dish is on no menu on purpose.
      const ids = itemDetails.map(({ id }) => id).filter((id) => id !== 'pumpkin-soup');
      // Each dish of a deal has to be on the menu, while the menu may have more. A deal for the
      // whole order has no ids and passes.
      expect(items).toEqual(expect.arrayContaining(ids));
      expect(Object.keys(scenes)).toContain(promotionDetails?.image?.[0].value);
    }
    for (const { content } of menu.categories[0].categories!.flatMap(
      ({ products = [] }) => products,
    )) {
      // One dish has none on purpose.
      if (!content?.image?.mainImage) continue;
      // Keeps what follows the last "/pictures/", which is the path that `pictureFile` expects,
      // whatever the server's address is.
      const path = content.image.mainImage.replace(/^.*\/pictures\//, '');
      expect(pictureFile(path).size).toBeGreaterThan(0);
    }
  },
);

test('members see what they have earned, and nobody else does', async () => {
  const mia = memberOf('au');
  const own = await read<OSCouponDataModel[]>('au', `promotions/${mia}`, mia);
  expect(own.body.some(({ isRewards }) => isRewards)).toBe(true);
  // The guest's token is valid, but its customer isn't the one in the path, hence 403 and not 401.
  expect((await read('au', `promotions/${mia}`, 'guest')).status).toBe(403);
});

test('an item recommends others that the country sells', async () => {
  const { tenantId } = tenantRecord('jp');
  const { body } = await read<{ recommendationRules: { recommendedItems: { id: string }[] }[] }>(
    'jp',
    `catalogs/${tenantId}/Menu/items/fries`,
    'guest',
  );
  const ids = body.recommendationRules.map((rule) => rule.recommendedItems.map(({ id }) => id));
  // Order counts for the first rule. The second is only checked for not recommending the very item
  // that was asked for.
  expect(ids[0]).toEqual(['fries-large', 'sharing-platter']);
  expect(ids[1]).not.toContain('fries');
});
