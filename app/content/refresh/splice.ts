/*
 * Pairs fetched entries with their places and puts them into the stored content. Two functions
 * turn an answer and its sync list into a result, and two others apply such a result to the home
 * page or the market configuration. The latter return new objects and leave the stored ones
 * untouched.
 */
import type { CmsEntries, CmsEntry } from '@/records/cms';
import type { MarketConfigEntry, MarketContent } from '@/records/market';

import type { CmsUser } from '../entries';
import { componentsFor, type HomeContent } from '../home/page';
import type { HomeSyncList, MoreSyncList } from './changes';

export interface HomeResult {
  homeResponse: (CmsEntry & { index: number })[];
  hasRootChange: boolean;
  /**
   * Filled by `determineContentfulDataForUserType`, and read only when the page itself has
   * changed.
   */
  newHomeContentfulResp?: CmsEntry[] | null;
}

export interface MoreResult {
  moreResponse: (CmsEntry & { indexObj: string })[];
  hasMoreRootChange: boolean;
}

/** The fetched entries that the list asked for, each with the list's word on where it belongs. */
function fetchedFor<Pair extends { id: string }>(entries: CmsEntries, syncList: Pair[] = []) {
  // Matching goes by id, so the order of the answer does not matter. Entries that the list does
  // not name are dropped.
  return (entries.items ?? []).flatMap((entry) => {
    const pair = syncList.find(({ id }) => id === entry.sys?.id);
    if (!pair) return [];
    const { id: _, ...place } = pair;
    return [{ ...entry, ...place }];
  });
}

export function updatedHomeResponseForReplacing(
  entries: CmsEntries,
  { syncList }: HomeSyncList = {},
): HomeResult {
  const homeResponse = fetchedFor(entries, syncList);
  // Index -1 stands for the page, so no component has that position.
  return { homeResponse, hasRootChange: homeResponse.some(({ index }) => index === -1) };
}

export function updatedMoreResponseForReplacing(
  entries: CmsEntries,
  { syncList }: MoreSyncList = {},
): MoreResult {
  const moreResponse = fetchedFor(entries, syncList);
  return {
    moreResponse,
    hasMoreRootChange: moreResponse.some(({ indexObj }) => indexObj === ''),
  };
}

/** Adds what the changed page shows this user. */
export const determineContentfulDataForUserType = (
  user: CmsUser,
  result: HomeResult,
): HomeResult => ({
  ...result,
  newHomeContentfulResp: componentsFor(result.homeResponse[0], user),
});

export function updateNewEntry(stored: HomeContent, result: HomeResult): HomeContent {
  // The components for the user must have been added before this, because they replace the whole
  // list.
  if (result.hasRootChange) {
    return { ...stored, homeContentfulResp: result.newHomeContentfulResp };
  }
  const components = stored.homeContentfulResp;
  if (!components) return stored;
  // With a fresh entry at index 1, component 1 is swapped and component 0 stays the same object.
  const fresh = new Map(result.homeResponse.map((entry) => [entry.index, entry]));
  return {
    ...stored,
    homeContentfulResp: components.map((component, index) => fresh.get(index) ?? component),
  };
}

export function updateNewMoreEntry(
  stored: MarketContent,
  { hasMoreRootChange, moreResponse }: MoreResult,
): MarketContent {
  if (hasMoreRootChange) {
    return { ...stored, moreContent: moreResponse[0] as MarketConfigEntry };
  }
  if (!stored.moreContent) return stored;
  // A fresh logo becomes `{ logo: entry }` and overrides that field alone.
  const fresh = Object.fromEntries(moreResponse.map((entry) => [entry.indexObj, entry]));
  const fields = { ...stored.moreContent.fields, ...fresh } as MarketConfigEntry['fields'];
  return { ...stored, moreContent: { ...stored.moreContent, fields } };
}
