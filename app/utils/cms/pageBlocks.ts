import type { CmsPage } from '@/records/cmsPages';

/** What the blocks of a small page hold. One that is not published comes without fields, and is left out. */
export const pageBlocks = <Block>(page: CmsPage<Block> | undefined): Block[] =>
  (page?.items?.[0]?.fields?.content ?? []).flatMap(({ fields }) => fields ?? []);
