/*
 * Serves the content of each country over HTTP in the shape of a headless CMS: a space, lists of
 * entries, single entries and single assets. A request first passes the token check; its space
 * then picks the tenant, whose Library is built once and kept in the server's memory. Entries are
 * written out in the asked language before they are filtered, sorted, cut to a page and reduced to
 * the selected fields. For lists, linked entries and assets are then collected beside the items.
 * editContent changes what the libraries are built from, and so has to discard them.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { Refusal } from '../shared/errors';
import { asTenantCode, type TenantCode } from '../shared/tenants';
import type { Market } from './authoring';
import { contents } from './content';
import {
  isPlainRecord,
  Library,
  writeAsset,
  writeEntry,
  type Link,
  type WrittenEntry,
} from './library';
import { count, filterOf, selected, sorted } from './query';
import { asTyped } from './typing';

/**
 * One shape for all four routes. Those without an id or environment in their path must not read
 * it.
 */
interface Call {
  Params: { space: string; environment: string; id: string };
  Querystring: Record<string, string | undefined>;
}

/**
 * Libraries by tenant, filled at the first request for each one.
 */
const newLibraries = () => new Map<TenantCode, Library>();

/** What editors have changed in all countries. */
export const newEdits = (): Omit<Market, 'tenantCode'> => ({});

/**
 * Edits are merged into the earlier ones, so a setting that is not named keeps its value.
 */
export function editContent(server: FastifyInstance, edits: ReturnType<typeof newEdits>): void {
  Object.assign(server.memory.of(newEdits), edits);
  // A Library reads the market only while it is built. Without this, tenants already asked for
  // would keep their old content.
  server.memory.of(newLibraries).clear();
}

/** The headless CMS, as its vendor's client library calls it. Each country is a space. */
export async function cms(server: FastifyInstance) {
  // Runs before each route below. Returning lets the request go on; throwing ends it with a 401.
  server.addHook('preHandler', async (request) => {
    const { access_token } = request.query as Call['Querystring'];
    // The header wins, and the query parameter counts only when there is no header at all.
    const token = request.headers.authorization?.replace('Bearer ', '') ?? access_token;
    if (token === 'delivery' || token === 'preview') return;
    throw cmsRefusal(401, 'AccessTokenInvalid', 'The access token is missing or unknown');
  });

  server.get<Call>('/spaces/:space', async (request) => ({
    sys: { type: 'Space', id: request.params.space },
    name: `Vyn ${tenantOfSpace(request)}`,
    locales: [{ code: 'en', default: true, name: 'English', fallbackCode: null }],
  }));

  server.get<Call>('/spaces/:space/environments/:environment/entries', async (request) => {
    const { query } = request;
    const library = libraryOf(request);
    const answer = answerFor(request);
    // Filters and order see the translated texts, so the same query can match other entries in
    // another locale.
    const matching = sorted(
      [...library.entries.values()].map((one) => writeEntry(one, answer)).filter(filterOf(query)),
      query.order,
    );
    // With 250 matches, skip=200 and the usual limit of 100, the page holds the last 50 while
    // total still says 250. A skip past the end gives an empty page.
    const skip = count(query, 'skip', 0, Infinity);
    const limit = count(query, 'limit', 100, 1000);
    const items = matching.slice(skip, skip + limit).map((one) => selected(one, query.select));
    return {
      sys: { type: 'Array' },
      total: matching.length,
      skip,
      limit,
      items: items.map(asTyped),
      includes: includesOf(items, count(query, 'include', 1, 10), library, answer),
    };
  });

  server.get<Call>('/spaces/:space/environments/:environment/entries/:id', async (request) => {
    const entry = libraryOf(request).entries.get(request.params.id);
    if (!entry) throw cmsRefusal(404, 'NotFound', `No entry "${request.params.id}"`);
    return writeEntry(entry, answerFor(request));
  });

  server.get<Call>('/spaces/:space/environments/:environment/assets/:id', async (request) => {
    const asset = libraryOf(request).assets.get(request.params.id);
    if (!asset) throw cmsRefusal(404, 'NotFound', `No asset "${request.params.id}"`);
    return writeAsset(request.params.id, asset, answerFor(request));
  });

  // Edits are spread after the tenant code, and the Library is made only if the tenant has none
  // yet.
  function libraryOf(request: FastifyRequest<Call>): Library {
    const tenantCode = tenantOfSpace(request);
    const libraries = server.memory.of(newLibraries);
    const market = { tenantCode, ...server.memory.of(newEdits) };
    const library = libraries.get(tenantCode) ?? new Library(contents, market);
    libraries.set(tenantCode, library);
    return library;
  }
}

/**
 * The space 'vyn-jp' belongs to the tenant 'jp'.
 */
const tenantOfSpace = (request: FastifyRequest<Call>) =>
  asTenantCode(request.params.space.replace('vyn-', ''));

/**
 * An empty locale counts as a missing one and gives 'en'.
 */
const answerFor = ({ params, query, host }: FastifyRequest<Call>) => ({
  space: params.space,
  environment: params.environment,
  locale: query.locale || 'en',
  host,
});

const cmsRefusal = (status: number, id: string, message: string) =>
  new Refusal(status, id, message, { sys: { type: 'Error', id } });

type Answer = ReturnType<typeof answerFor>;

/** The entries and files to which the items link, and those to which these link, up to a depth. */
function includesOf(items: WrittenEntry[], depth: number, library: Library, answer: Answer) {
  // Starts with the items themselves, so an item to which another one links is not listed again.
  // Entries already in the map are not followed twice, which also ends circles of links.
  const entries = new Map(items.map((item) => [item.sys.id, item]));
  const assets = new Map<string, ReturnType<typeof writeAsset>>();
  let level = items;
  // Each round goes one link further: depth 1 gives what the items link to directly, 0 gives
  // nothing. Links in fields that the selection dropped are not followed from the items.
  for (let remaining = depth; remaining > 0 && level.length > 0; remaining -= 1) {
    const next: WrittenEntry[] = [];
    for (const { sys } of level.flatMap((entry) => linksIn(entry.fields))) {
      const asset = sys.linkType === 'Asset' && library.assets.get(sys.id);
      if (asset) assets.set(sys.id, writeAsset(sys.id, asset, answer));
      const entry = sys.linkType === 'Entry' && library.entries.get(sys.id);
      if (!entry || entries.has(sys.id)) continue;
      const written = writeEntry(entry, answer);
      entries.set(sys.id, written);
      next.push(written);
    }
    level = next;
  }
  // The map keeps the order of insertion and the items went in first, so the slice leaves only
  // linked entries.
  return {
    Entry: [...entries.values()].slice(items.length).map(asTyped),
    Asset: [...assets.values()],
  };
}

/**
 * Looks through nested lists and records, such as rich text, and stops at a link.
 */
function linksIn(value: unknown): Link[] {
  if (Array.isArray(value)) return value.flatMap(linksIn);
  if (!isPlainRecord(value)) return [];
  const sys = value.sys as Link['sys'] | undefined;
  return sys?.type === 'Link' ? [value as unknown as Link] : Object.values(value).flatMap(linksIn);
}
