import type { CmsEntry } from '@/records/cms';
import type { MarketContent } from '@/records/market';

import type { HomeContent } from '../home/page';

/** Entries that are known to have changed in the CMS. */
interface ChangeList {
  entries: CmsEntry[];
}

/** The positions of changed home components. -1 is the page itself. */
export interface HomeSyncList {
  type?: 'home';
  syncList?: { id: string; index: number }[];
}

/** Which field of the market configuration changed; "" is the configuration itself. */
export interface MoreSyncList {
  type?: 'more';
  syncList?: { id: string; indexObj: string }[];
}

/** The links whose entries are drawn as part of a component, by the component's content type. */
const ownLinks: Record<string, string[] | undefined> = {
  routingComponent: ['routingContent'],
  disposition: ['headline', 'supportedDispositions'],
  carousalComponent: ['carousalContent'],
  crmSignUp: ['DesktopImage', 'button', 'mobileImage'],
};

const marketConfigLinks = ['footer', 'header', 'logo', 'navigationTray'];

const idOf = (entry?: CmsEntry) => entry?.sys?.id;

function partsOf({ sys, fields }: CmsEntry): CmsEntry[] {
  const links = ownLinks[sys?.contentType?.sys?.id ?? ''] ?? [];
  return links.flatMap((name) => (fields?.[name] as CmsEntry | CmsEntry[] | undefined) ?? []);
}

/** The id of the stored entry if it has changed. With `deep`, its parts count too. */
function findMatchingContentfulIds(
  changed: CmsEntry,
  stored: CmsEntry,
  deep = false,
): string | undefined {
  const candidates = deep ? [stored, ...partsOf(stored)] : [stored];
  const isTouched = candidates.some((entry) => idOf(entry) === idOf(changed));
  return isTouched ? idOf(stored) : undefined;
}

/** What to fetch again of the home page. If the page itself has changed, nothing else is listed. */
export function needsHomeScreenRefresh(changes?: ChangeList, stored?: HomeContent): HomeSyncList {
  const components = stored?.homeContentfulResp ?? [];
  if (!changes || components.length === 0) return {};
  const root = stored?.rootSysId;
  if (root && changes.entries.some((changed) => idOf(changed) === root)) {
    return { type: 'home', syncList: [{ id: root, index: -1 }] };
  }
  const syncList = changes.entries.flatMap((changed) =>
    components.flatMap((component, index) => {
      const id = findMatchingContentfulIds(changed, component, true);
      return id ? [{ id, index }] : [];
    }),
  );
  return syncList.length > 0 ? { type: 'home', syncList } : {};
}

/** Adds the field to the list if its linked entry has changed. */
function prepareMoreContentSyncList(
  list: MoreSyncList,
  changed: CmsEntry,
  linked: CmsEntry,
  indexObj: string,
): void {
  const id = findMatchingContentfulIds(changed, linked);
  if (!id) return;
  list.type = 'more';
  list.syncList = [...(list.syncList ?? []), { id, indexObj }];
}

/** The same for the market configuration. Only its links are compared, not the entries' parts. */
export function needsMoreScreenRefresh(changes?: ChangeList, stored?: MarketContent): MoreSyncList {
  if (!changes || !stored) return {};
  const { rootSysId: root, moreContent } = stored;
  if (root && changes.entries.some((changed) => idOf(changed) === root)) {
    return { type: 'more', syncList: [{ id: root, indexObj: '' }] };
  }
  const fields: Record<string, unknown> = moreContent?.fields ?? {};
  const list: MoreSyncList = {};
  for (const changed of changes.entries) {
    for (const name of marketConfigLinks) {
      const linked = fields[name] as CmsEntry | undefined;
      if (linked) prepareMoreContentSyncList(list, changed, linked, name);
    }
  }
  return list;
}
