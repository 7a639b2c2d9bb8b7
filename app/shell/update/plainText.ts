import type { RichText } from './useContentfulAppUpdate';

/** The words of a rich-text document, one line a paragraph. */
export function plainText(document?: RichText): string {
  const textOf = (node: RichText): string =>
    node.value ?? (node.content ?? []).map(textOf).join('');
  return (document?.content ?? []).map(textOf).join('\n').trim();
}
