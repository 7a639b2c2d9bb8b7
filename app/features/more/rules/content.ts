import type { CmsBlock, CmsEntry, CmsRichText } from '@/records/cms';

export type RichText = CmsRichText;

/** The entries of these pages are read by position. */
export type Block = CmsBlock;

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
