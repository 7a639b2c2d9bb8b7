import type { CmsBlock, CmsEntry } from '@/records/cms';

/** The entries of these pages are read by position. */
export type Block = CmsBlock;

export type Entry = CmsEntry<Block>;

export const blockAt = (entries: Entry[] | undefined, index: number): Block =>
  entries?.[index]?.fields ?? {};

export const imageOf = ({ image }: Block) => image?.fields?.file?.url;
export const iconOf = ({ icon }: Block) => icon?.fields?.mobileImage?.fields?.file?.url;
