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

/** A picture or a film. Its address comes without a scheme. */
export type CmsPicture = CmsEntry<{ file?: { url?: string; contentType?: string } }>;

/** A picture in its two sizes. */
export type CmsImage = CmsEntry<{ mobileImage?: CmsPicture; desktopImage?: CmsPicture }>;

export interface CmsRichText {
  content?: { content?: { value?: string }[] }[];
}

/** What a link, a section or a passage of a page may hold; any of it may be missing. */
export type CmsBlock = {
  title?: string;
  name?: string;
  headline?: string;
  subHeadline?: string;
  description?: string;
  shortText?: string;
  richText?: CmsRichText;
  buttonText?: string;
  phoneNumber?: string;
  image?: CmsPicture;
  icon?: CmsImage;
  linkId?: string;
  linkText?: string;
  externalurl?: string;
  topics?: string[];
  faqOption?: string;
  key?: string;
  value?: string;
  category?: string;
  links?: CmsEntry<CmsBlock>[];
  bannerType?: string;
  bannerText?: string;
  content?: CmsEntry<CmsBlock>[];
};
