import { documentToPlainTextString } from '@contentful/rich-text-plain-text-renderer';

import { getLanguage } from '@/utils/language/translation';

type RichText = Parameters<typeof documentToPlainTextString>[0];

export interface BrandPage {
  title?: string;
  html?: RichText;
  css?: RichText;
  javascript?: RichText;
}

/** The CMS's editor leaves bold tags in what is typed. */
const contentfulDocToHtmlStr = (document?: RichText, separator = ''): string =>
  document ? documentToPlainTextString(document).replace(/<\/?b>/gi, separator) : '';

const REPORT_HEIGHT = `window.onload = () => {
  const { body, documentElement: root } = document;
  const heights = [body.scrollHeight, root.scrollHeight, body.offsetHeight, root.offsetHeight];
  window.ReactNativeWebView.postMessage(String(Math.max(...heights)));
};`;

export const documentOf = ({ html, css, javascript }: BrandPage): string => `<!doctype html>
<html lang="${getLanguage() || 'en'}"><head><title>Vyn</title>
<meta name="viewport" content="width=device-width, initial-scale=0.78, maximum-scale=1">
<style>${contentfulDocToHtmlStr(css)}</style>
</head><body>${contentfulDocToHtmlStr(html)}
<script>${REPORT_HEIGHT}
${contentfulDocToHtmlStr(javascript, '\n\n')}</script>
</body></html>`;
