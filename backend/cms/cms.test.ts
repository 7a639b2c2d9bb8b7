/*
 * Runs the real server on a local port and questions it with the `contentful` client, so that
 * requests, link resolution and errors take the same path as in a client of the CMS. One server
 * serves all tests; each test makes its own client for a country's space.
 */
import { createClient } from 'contentful';
import type { FastifyInstance } from 'fastify';

import { buildServer } from '../server';
import { tenantCodes, tenantRecord } from '../shared/tenants';

interface Tray {
  icons: { fields: { itemId: string; label: string; activeIcon: { fields: { file: File } } } }[];
}
interface File {
  url: string;
  contentType: string;
}

describe('the CMS, through its own client', () => {
  let server: FastifyInstance;
  let host: string;

  beforeAll(async () => {
    server = await buildServer();
    // Port 0 lets the system pick a free port, so the host with its port is known only after
    // `listen` resolves.
    host = new URL(await server.listen({ port: 0, host: '127.0.0.1' })).host;
  });
  afterAll(() => server.close());

  // `insecure` makes the client speak plain HTTP, and without retries an expected error arrives at
  // once.
  const clientFor = (space: string, accessToken = 'delivery') =>
    createClient({ space, accessToken, host, insecure: true, retryLimit: 0 });

  test('links come resolved, texts in the language asked for, pictures with an address that works', async () => {
    const { items } = await clientFor('vyn-ca').getEntries({
      content_type: 'marketConfig',
      'fields.channel': 'app',
      include: 5,
      locale: 'fr-CA',
    });
    const tray = items[0].fields.navigationTray as unknown as { fields: Tray };
    const [home] = tray.fields.icons;
    expect(home.fields).toMatchObject({ itemId: 'home', label: 'Accueil' });

    const { url, contentType } = home.fields.activeIcon.fields.file;
    // The address begins with two slashes and no scheme, hence the `http:` in front.
    const picture = await fetch(`http:${url}`);
    expect(picture.headers.get('content-type')).toBe(contentType);
    expect(await picture.text()).toMatch(/^<svg .*stroke="#E4002B"/);
  });

  test('filters, selection, paging and depth narrow the answer', async () => {
    const client = clientFor('vyn-au');
    const minor = await client.getEntries({
      content_type: 'appUpdate',
      'fields.updateStatus': 'minor',
      select: ['sys.id', 'fields.updateStatus'],
      include: 0,
    } as never);
    expect(minor.items.map(({ fields }) => fields)).toEqual([{ updateStatus: 'minor' }]);
    expect(minor.includes).toEqual({ Entry: [], Asset: [] });

    // One id is fixed and the other comes from the answer above, so ids must stay the same between
    // requests.
    const byId = await client.getEntries({
      'sys.id[in]': ['market-config', minor.items[0].sys.id],
    });
    expect(byId.total).toBe(2);
    const second = await client.getEntries({ skip: 1, limit: 1, order: ['-sys.id'] });
    expect(second.items).toHaveLength(1);
  });

  test.each(tenantCodes)(
    'every entry of %s can be read, with pictures that exist',
    async (code) => {
      const locale = tenantRecord(code).basic.defaultLanguage.key;
      // The check of `total` below holds only while a space fits into one page of 1000 entries.
      const { items, total, includes } = await clientFor(`vyn-${code}`).getEntries({
        limit: 1000,
        locale,
      });
      expect(items).toHaveLength(total);
      expect(includes?.Asset?.length).toBeGreaterThan(20);
    },
  );

  test('wrong tokens, spaces and parameters are refused', async () => {
    await expect(clientFor('vyn-au', 'stolen').getSpace()).rejects.toThrow(/access token/);
    await expect(clientFor('vyn-xx').getEntries()).rejects.toThrow(/No tenant/);
    // The parameter's right name is `content_type`; a misspelt one must fail instead of being
    // ignored.
    await expect(clientFor('vyn-au').getEntries({ contentType: 'x' } as never)).rejects.toThrow(
      /contentType/,
    );
  });
});
