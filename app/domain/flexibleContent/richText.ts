import { documentToHtmlString } from '@contentful/rich-text-html-renderer';
import { documentToPlainTextString } from '@contentful/rich-text-plain-text-renderer';

import type { RichText } from './cmsEntries';

type Options = NonNullable<Parameters<typeof documentToHtmlString>[1]>;

/** Entries and files inside a text have no page to lead to: their words stay, without a link. */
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

export const toHtml = (document: RichText): string => documentToHtmlString(document, options);

export const toPlainText = (document: RichText): string => documentToPlainTextString(document);
