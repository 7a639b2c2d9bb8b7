import type { CmsEntry } from '@/records/cms';

import type { CmsUser } from '../entries';

export interface HomeContent {
  rootSysId?: string | null;
  /** The components of the page, in their order. */
  homeContentfulResp?: CmsEntry[] | null;
  /** A campaign's banner on other pages. */
  smartBanner?: Record<string, unknown> | null;
  seoStructureData?: Record<string, unknown> | null;
}

/** The lists of the home page, one for each kind of user. The CMS writes their names so. */
const variantFor = ({ loggedIn, localized }: CmsUser) => {
  if (loggedIn) return localized ? 'localizedAuthenticated' : 'nonlocalizedauthenticated';
  return localized ? 'localizedguest' : 'nonlocalizedguest';
};

/** What the home page shows this user, or null when the page has nothing for them. */
export const componentsFor = (page: CmsEntry, user: CmsUser): CmsEntry[] | null =>
  (page.fields?.[variantFor(user)] as CmsEntry[] | undefined) ?? null;
