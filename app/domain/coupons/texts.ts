import type { LocalisedText } from '@/records/shared';
import { wordsOf } from '@/utils/language/parseHtml';

/** A text of a deal. Marketing types it, at times with HTML, as it does the pages of the CMS. */
export function dealText(text: string | LocalisedText[] | undefined): string | undefined {
  const html = typeof text === 'string' ? text : text?.[0]?.value;
  return html && wordsOf(html);
}
