import resolveResponse from 'contentful-resolve-response';

import { httpClient, HttpError, type HttpRequest } from '@/api/httpClient';
import { API_REQUEST_TIMEOUT_DEFAULT_SEC } from '@/config/timings';
import type { CmsEntry } from '@/records/cms';

import { readEntries } from './cmsAnswers';

interface CmsSpace {
  /** Address of the delivery API, with its protocol. */
  host: string;
  space: string;
  environment: string;
  accessToken: string;
}

type Query = Record<string, unknown>;

/** The entries of an answer to a query, with what they link in place. */
export function entriesIn(answer: unknown, query: Query): CmsEntry[] {
  if (!Array.isArray((answer as { items?: unknown } | null)?.items))
    throw new Error('The CMS gave no list of entries');
  return readEntries(resolveResponse(answer, { itemEntryPoints: ['fields'] }), query);
}

interface EntryCollection {
  /** Each with what it links in place, as deep as the query's `include` goes. */
  items: CmsEntry[];
}

/**
 * The few calls that the app makes to the CMS. The vendor's own client can do a hundred times as
 * much and would be a tenth of what a phone loads before its first screen.
 */
export interface CmsClient {
  /** The entries that match a query in the API's own terms; rejects when they cannot be had. */
  getEntries(query: object): Promise<EntryCollection>;
  getSpace(): Promise<unknown>;
  /** Starts a request ahead of time: the next `getEntries` with the same query uses its answer. */
  fetchAhead(query: object): void;
}

const MOST_REPEATS = 5;
const TOO_MANY_REQUESTS = 429;

/** Whether the failure may soon be over: no answer, too many requests, or a server error. */
function isPassing(error: unknown): boolean {
  if (!(error instanceof HttpError)) return false;
  const { status } = error.response ?? {};
  return status === undefined || status === TOO_MANY_REQUESTS || status >= 500;
}

/** From two seconds to six, and for every phone a little different, so that not all come at once. */
const pauseBefore = (repeat: number): number =>
  500 + 1000 * Math.SQRT2 ** repeat + 200 * Math.random();

/** Set when all repeats have failed. Further requests then fail at once, until one succeeds. */
let isSilent = false;

/** Fetches a body from the CMS. Repeats the request while the CMS is busy or out of reach. */
export async function getPatiently(url: string, options: Partial<HttpRequest>): Promise<unknown> {
  for (let repeat = 1; ; repeat += 1) {
    try {
      const { data } = await httpClient.get(url, options);
      isSilent = false;
      return data;
    } catch (error) {
      if (!isPassing(error)) throw error;
      if (repeat > MOST_REPEATS) isSilent = true;
      if (isSilent) throw error;
      await new Promise((resolve) => setTimeout(resolve, pauseBefore(repeat)));
    }
  }
}

const queryText = (query: object): string =>
  Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');

/** An answer that was fetched ahead is not used after this time. */
const AHEAD_MILLIS = 10_000;
const ahead = new Map<string, { since: number; body: Promise<unknown> }>();

/** The answer of a request that was started ahead; undefined if there is none, or it failed. */
function takeOver(url: string): Promise<unknown> | undefined {
  const started = ahead.get(url);
  ahead.delete(url);
  return started && Date.now() - started.since < AHEAD_MILLIS ? started.body : undefined;
}

export function newCmsClient({ host, space, environment, accessToken }: CmsSpace): CmsClient {
  const address = `${host.replace(/\/$/, '')}/spaces/${space}`;
  const options = {
    headers: { Authorization: `Bearer ${accessToken}` },
    timeout: API_REQUEST_TIMEOUT_DEFAULT_SEC * 1000,
  };
  const urlOf = (query: object) =>
    `${address}/environments/${environment}/entries?${queryText(query)}`;
  return {
    fetchAhead(query) {
      const url = urlOf(query);
      const body = httpClient.get(url, options).then(
        ({ data }) => data,
        () => undefined,
      );
      ahead.set(url, { since: Date.now(), body });
    },
    async getEntries(query) {
      const url = urlOf(query);
      const answer = (await takeOver(url)) ?? (await getPatiently(url, options));
      return { ...(answer as object), items: entriesIn(answer, query as Query) };
    },
    getSpace: () => getPatiently(address, options),
  };
}
