/*
 * Builds the HTML document for a brand page's web view from rich text of the CMS, flattened to
 * plain text.
 */
import { toPlainText } from '@/domain/flexibleContent/richText';
import type { CmsRichText } from '@/records/cms';
import type { WebPageContent } from '@/records/homePage';
import { getLanguage } from '@/utils/language/translation';

/** The CMS's editor leaves bold tags in what is typed. */
const contentfulDocToHtmlStr = (document?: CmsRichText, separator = ''): string =>
  document ? toPlainText(document).replace(/<\/?b>/gi, separator) : '';

/**
 * Waits for the load event, so that images count, then posts the greatest of four heights as a
 * string, such as "640".
 */
const REPORT_HEIGHT = `window.onload = () => {
  const { body, documentElement: root } = document;
  const heights = [body.scrollHeight, root.scrollHeight, body.offsetHeight, root.offsetHeight];
  window.ReactNativeWebView.postMessage(String(Math.max(...heights)));
};`;

/**
 * A bold tag in the script becomes two line breaks, which keeps the statements around it apart; in
 * markup and styles it just vanishes.
 */
export const documentOf = ({ html, css, javascript }: WebPageContent): string => `<!doctype html>
<html lang="${getLanguage() || 'en'}"><head><title>Vyn</title>
<meta name="viewport" content="width=device-width, initial-scale=0.78, maximum-scale=1">
<style>${contentfulDocToHtmlStr(css)}</style>
</head><body>${contentfulDocToHtmlStr(html)}
<script>${REPORT_HEIGHT}
${contentfulDocToHtmlStr(javascript, '\n\n')}</script>
</body></html>`;
