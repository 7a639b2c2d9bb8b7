import type { CmsEntry } from '@/content/entries';

type Asset = CmsEntry<{ file?: { url?: string; contentType?: string } }>;
type Image = CmsEntry<{ mobileImage?: Asset; desktopImage?: Asset }>;

export interface RichText {
  content?: { content?: { value?: string }[] }[];
}

/** What the entries of these pages may hold. They are read by position, and any of it may be missing. */
export interface Block {
  title?: string;
  name?: string;
  headline?: string;
  subHeadline?: string;
  description?: string;
  shortText?: string;
  richText?: RichText;
  buttonText?: string;
  phoneNumber?: string;
  image?: Asset;
  icon?: Image;
  linkId?: string;
  linkText?: string;
  externalurl?: string;
  topics?: string[];
  faqOption?: string;
  key?: string;
  value?: string;
  category?: string;
  links?: Entry[];
  bannerType?: string;
  bannerText?: string;
  content?: Entry[];
}

export type Entry = CmsEntry<Block>;

export interface Page {
  title?: string;
  body?: Entry[];
  faqTopics?: CmsEntry<{
    title?: string;
    topicContent?: CmsEntry<{ question?: string; answer?: RichText }>[];
  }>[];
}

export const blockAt = (entries: Entry[] | undefined, index: number): Block =>
  entries?.[index]?.fields ?? {};

export const imageOf = ({ image }: Block) => image?.fields?.file?.url;
export const iconOf = ({ icon }: Block) => icon?.fields?.mobileImage?.fields?.file?.url;
