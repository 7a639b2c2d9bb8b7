/** A piece of HTML: a text, or an element with what it holds. */
export type HtmlNode = string | HtmlElement;

export interface HtmlElement {
  tag: string;
  href?: string;
  children: HtmlNode[];
}

const EMPTY_TAGS = ['br', 'hr', 'img'];

// prettier-ignore
export const INLINE_TAGS = ['a', 'b', 'strong', 'i', 'em', 'u', 's', 'del', 'code', 'sup', 'sub', 'span', 'br'];

const entities: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
};

function characterOf(entity: string, name: string): string {
  if (!name.startsWith('#')) return entities[name] ?? entity;
  const code = /^#x/i.test(name) ? parseInt(name.slice(2), 16) : parseInt(name.slice(1), 10);
  return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : entity;
}

const decode = (text: string) => text.replace(/&(#?\w+);/g, characterOf);

const TOKEN = /<!--[\s\S]*?-->|<(\/?)([a-z][a-z0-9]*)([^>]*)>|[^<]+|</gi;

/**
 * Reads the HTML that rich texts of the CMS become. It runs nothing and loads nothing; an element
 * that is never closed ends with what holds it.
 */
export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlElement = { tag: '', children: [] };
  const open = [root];
  for (const [token, slash, name, attributes] of html.matchAll(TOKEN)) {
    const { children } = open[open.length - 1];
    if (!name) {
      if (!token.startsWith('<!--')) children.push(decode(token));
      continue;
    }
    const tag = name.toLowerCase();
    if (slash) {
      const depth = open.findLastIndex((element) => element.tag === tag);
      if (depth > 0) open.length = depth;
      continue;
    }
    const [, , href] = /\bhref\s*=\s*(["'])(.*?)\1/i.exec(attributes) ?? [];
    const element: HtmlElement = { tag, children: [], ...(href && { href: decode(href) }) };
    children.push(element);
    if (!EMPTY_TAGS.includes(tag) && !attributes.endsWith('/')) open.push(element);
  }
  return root.children;
}

function wordsIn(node: HtmlNode): string {
  if (typeof node === 'string') return node;
  if (node.tag === 'br') return '\n';
  const words = node.children.map(wordsIn).join('');
  return INLINE_TAGS.includes(node.tag) ? words : `\n${words}\n`;
}

/** The words of HTML alone, for names, labels and lists. A plain text stays as it is. */
export function wordsOf(html: string): string {
  if (!/[<&]/.test(html)) return html;
  return parseHtml(html)
    .map(wordsIn)
    .join('')
    .replace(/\s*\n\s*\n\s*/g, '\n\n')
    .trim();
}
