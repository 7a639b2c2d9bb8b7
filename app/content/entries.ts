import type { CMSManager } from './CMSManager';

/** The part of the CMS client that requests use. Screens hand it over with each request. */
export type CmsClient = Pick<CMSManager['client'], 'getEntries'>;

/** Parameters of the CMS's entries query, under its own names: `content_type`, `fields.title` … */
export type CmsQuery = Record<string, string | number | undefined>;

/**
 * An entry as the CMS gives it: what it links stands in its fields, down to the depth asked for.
 * Entries may link each other in a circle, so they are neither stored as text nor compared as such.
 */
export interface CmsEntry<Fields = Record<string, unknown>> {
  sys?: { id?: string; locale?: string; contentType?: { sys?: { id?: string } } };
  fields?: Fields;
}

export interface CmsEntries<Entry = CmsEntry> {
  items?: Entry[];
  /** What the items link, the nearest first. */
  includes?: { Entry?: CmsEntry[] };
}

/** Who the content is for: the CMS holds a home page for each kind of user. */
export interface CmsUser {
  /** A member is signed in. */
  loggedIn?: boolean;
  /** A store is selected. */
  localized?: boolean;
}
