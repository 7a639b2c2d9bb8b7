import type { CMSManager } from './CMSManager';

/** The part of the CMS client that requests use. Screens hand it over with each request. */
export type CmsClient = Pick<CMSManager['client'], 'getEntries'>;

/** Parameters of the CMS's entries query, under its own names: `content_type`, `fields.title` … */
export type CmsQuery = Record<string, string | number | undefined>;

/** Who the content is for: the CMS holds a home page for each kind of user. */
export interface CmsUser {
  /** A member is signed in. */
  loggedIn?: boolean;
  /** A store is selected. */
  localized?: boolean;
}
