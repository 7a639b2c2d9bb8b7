import type { CmsEntry } from '@/records/cms';
import type { SmartBannerContent } from '@/records/homePage';

import type { CmsUser } from '../entries';

export interface HomeContent {
  rootSysId?: string | null;
  /** The components of the page, in their order. */
  homeContentfulResp?: CmsEntry[] | null;
  /** A campaign's banner on other pages. */
  smartBanner?: SmartBannerContent | null;
  seoStructureData?: Record<string, unknown> | null;
}

/** The CMS's names of the home page's lists, for users with and without a store. */
const lists = {
  guest: { without: 'nonlocalizedguest', with: 'localizedguest' },
  member: { without: 'nonlocalizedauthenticated', with: 'localizedAuthenticated' },
};

/** The user's own list first. If it is empty, another one is better than an empty page. */
function listsFor({ loggedIn, localized }: CmsUser): string[] {
  const kinds = loggedIn ? [lists.member, lists.guest] : [lists.guest, lists.member];
  return kinds.flatMap((kind) =>
    localized ? [kind.with, kind.without] : [kind.without, kind.with],
  );
}

/** What the home page shows this user, or null when the page has nothing for anybody. */
export const componentsFor = (page: CmsEntry, user: CmsUser): CmsEntry[] | null =>
  listsFor(user)
    .map((name) => page.fields?.[name] as CmsEntry[] | undefined)
    .find((blocks) => blocks && blocks.length > 0) ?? null;
