/*
 * Turns rich text of the CMS into HTML or into plain text through Contentful's two renderers. Both
 * exports cast the record to the HTML renderer's document type, and only the HTML path uses the
 * overrides for links and inline embeds.
 */
import { documentToHtmlString } from '@contentful/rich-text-html-renderer';
import { documentToPlainTextString } from '@contentful/rich-text-plain-text-renderer';

import type { CmsRichText } from '@/records/cms';

/**
 * Read from the renderer's signature, so the types follow the installed package.
 */
type Document = Parameters<typeof documentToHtmlString>[0];
type Options = NonNullable<Parameters<typeof documentToHtmlString>[1]>;

/** Links to entries and files lead to no page: their words are kept, without the link. */
const withoutLink: NonNullable<Options['renderNode']>[string] = ({ content }, next) =>
  next(content);

const options: Options = {
  preserveWhitespace: true,
  renderNode: {
    'asset-hyperlink': withoutLink,
    'entry-hyperlink': withoutLink,
    'resource-hyperlink': withoutLink,
    'embedded-entry-inline': withoutLink,
    'embedded-resource-inline': withoutLink,
  },
};

export const toHtml = (document: CmsRichText): string =>
  documentToHtmlString(document as Document, options);

export const toPlainText = (document: CmsRichText): string =>
  documentToPlainTextString(document as Document);
