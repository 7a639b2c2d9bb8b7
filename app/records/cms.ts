import {
  asWritten,
  type Described,
  type Kind,
  listOf,
  number,
  record,
  text,
  texts,
  type ValueOf,
} from './fields';

/**
 * An entry of the CMS. Linked entries stand in its fields, as deep as the query asked for them.
 * Entries may link each other in a circle, so don't turn one into JSON, to store or to compare it.
 */
export interface CmsEntry<Fields = Record<string, unknown>> {
  sys?: { id?: string; locale?: string; contentType?: { sys?: { id?: string } } };
  fields?: Fields;
}

export interface CmsEntries<Entry = CmsEntry> {
  items?: Entry[];
  /** The entries that `items` link to, the nearest first. */
  includes?: { Entry?: CmsEntry[] };
}

/** Describes an entry by the fields that the app reads. An unpublished linked entry has none. */
export const entry = <By extends Record<string, Kind<unknown>>>(
  fields: By,
): Kind<CmsEntry<Described<By>>> => record({ fields: record(fields) });

/** Describes an entry whose fields depend on its content type. */
export function byContentType(
  kinds: Record<string, Kind<CmsEntry>>,
  others: Kind<CmsEntry> = asWritten,
): Kind<CmsEntry> {
  const known = new Map(Object.entries(kinds));
  return (value) => {
    const type = (value as CmsEntry | null)?.sys?.contentType?.sys?.id;
    return (known.get(type ?? '') ?? others)(value);
  };
}

export interface CmsRichText {
  content?: { content?: { value?: string }[] }[];
}

export const richText: Kind<CmsRichText> = (value) => {
  const document = asWritten(value);
  return Array.isArray(document?.content) ? document : undefined;
};

export const pictureFields = record({
  title: text,
  description: text,
  file: record({
    url: text,
    fileName: text,
    contentType: text,
    details: record({ image: record({ width: number, height: number }) }),
  }),
});

/** A picture or a film. Its address comes without a scheme. */
export const picture = record({ fields: pictureFields });
export type CmsPicture = ValueOf<typeof picture>;

/** A picture in its two sizes. */
export const image = entry({ altText: text, mobileImage: picture, desktopImage: picture });
export type CmsImage = ValueOf<typeof image>;

export const button = entry({
  buttonText: text,
  url: text,
  externalUrl: text,
  /** Lower case, as the gift card's button has it. */
  externalurl: text,
});

const blockFields = {
  title: text,
  name: text,
  headline: text,
  subHeadline: text,
  description: text,
  shortText: text,
  longText: text,
  richText,
  listText: texts,
  buttonText: text,
  phoneNumber: text,
  image: picture,
  mobileImage: picture,
  icon: image,
  linkId: text,
  linkText: text,
  externalurl: text,
  topics: texts,
  faqOption: text,
  key: text,
  value: text,
  category: text,
  bannerType: text,
  bannerText: text,
  faqTopics: listOf(
    entry({ title: text, topicContent: listOf(entry({ question: text, answer: richText })) }),
  ),
};

/** What a link, a section or a passage of a page may hold; any of it may be missing. */
export type CmsBlock = Described<typeof blockFields> & {
  links?: CmsEntry<CmsBlock>[];
  content?: CmsEntry<CmsBlock>[];
  body?: CmsEntry<CmsBlock>[];
};

export const block: Kind<CmsEntry<CmsBlock>> = (value) => wholeBlock(value);
const blocks = listOf(block);
const wholeBlock = entry({ ...blockFields, links: blocks, content: blocks, body: blocks });
