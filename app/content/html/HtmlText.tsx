/*
 * Draws HTML as nested native texts. `parseHtml` yields a tree, `blocksOf` sorts its nodes into
 * paragraphs and blocks, `Block` draws one block and goes back to `Blocks` for nested ones, and
 * `Inline` draws the words, bold parts and links inside a paragraph.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { openAddress } from '@/platform/appLinks';
import { colors } from '@/theme/colors';
import { BrandSansBold } from '@/theme/fonts';
import {
  type HtmlElement,
  type HtmlNode,
  INLINE_TAGS,
  parseHtml,
} from '@/utils/language/parseHtml';

interface Props {
  /** HTML, or plain text. */
  html: string;
  /** Of every text; its alignment holds for lists too. */
  style?: StyleProp<TextStyle>;
  /** Laid over the texts of a tag: `a`, `h2`. */
  tagStyles?: Record<string, StyleProp<TextStyle>>;
}

const isElement = (node: HtmlNode): node is HtmlElement => typeof node !== 'string';
const isInline = (node: HtmlNode) => !isElement(node) || INLINE_TAGS.includes(node.tag);

/** Neighbours that make up one paragraph, and the blocks between them. */
function blocksOf(nodes: HtmlNode[]): HtmlElement[] {
  const blocks: HtmlElement[] = [];
  // The paragraph being gathered. A block ends it, so for text, b, ul, text the result is a p with
  // two children, the ul, and a p with one.
  let line: HtmlElement | undefined;
  for (const node of nodes) {
    if (!isInline(node)) {
      blocks.push(node as HtmlElement);
      line = undefined;
    } else if (line) {
      line.children.push(node);
    } else if (isElement(node) || node.trim()) {
      // Blank text does not get here, so line breaks between blocks leave no empty paragraphs;
      // once a paragraph has begun, blanks are kept as spaces between words.
      line = { tag: 'p', children: [node] };
      blocks.push(line);
    }
  }
  return blocks;
}

/** Opens pages, mail and calls; a link that would run something does nothing. */
function open(href: string): void {
  // An address needs one of these schemes, in capitals or not, so a javascript: link and a
  // relative path like /menu do nothing. A failed opening is swallowed and would otherwise be an
  // unhandled rejection.
  if (/^(https?|mailto|tel|vyn):/i.test(href)) openAddress(href).catch(() => undefined);
}

/** The rich texts of the CMS as the app's own texts, readable by screen readers. */
export const HtmlText = ({ html, ...rest }: Props) => <Blocks nodes={parseHtml(html)} {...rest} />;

type Shared = Omit<Props, 'html'>;

const Blocks = ({ nodes, ...rest }: Shared & { nodes: HtmlNode[] }) => (
  <>
    {blocksOf(nodes).map((block, index) => (
      <Block key={index} block={block} {...rest} />
    ))}
  </>
);

function Block({ block: { tag, children }, style, tagStyles }: Shared & { block: HtmlElement }) {
  const shared = { style, tagStyles };
  if (tag === 'hr') return <View style={styles.line} />;
  if (tag === 'ul' || tag === 'ol') {
    // Text directly in the list, such as white space between items, is dropped, so it gets no
    // bullet and does not shift the numbers.
    const items = children.filter(isElement);
    return items.map((item, index) => (
      <View key={index} style={styles.item}>
        <Text style={style}>{tag === 'ol' ? `${index + 1}. ` : '•  '}</Text>
        <View style={styles.itemText}>
          <Blocks nodes={item.children} {...shared} />
        </View>
      </View>
    ));
  }
  // One block child is enough to make this tag a mere container: its children are split again, and
  // its own tag style is not applied.
  if (!children.every(isInline)) return <Blocks nodes={children} {...shared} />;
  const isHeading = /^h[1-6]$/.test(tag);
  return (
    <Text
      style={[style, isHeading && BrandSansBold(), tagStyles?.[tag]]}
      accessibilityRole={isHeading ? 'header' : undefined}
    >
      <Inline nodes={children} tagStyles={tagStyles} />
    </Text>
  );
}

/**
 * Nested texts inherit the paragraph's style in React Native, so `style` is not passed on. A tag
 * style comes last and wins over the built-in one.
 */
function Inline({ nodes, tagStyles }: { nodes: HtmlNode[] } & Pick<Props, 'tagStyles'>) {
  return nodes.map((node, index) => {
    if (!isElement(node)) return node;
    const { tag, href, children } = node;
    if (tag === 'br') return '\n';
    return (
      <Text
        key={index}
        style={[inlineStyleOf(tag), tagStyles?.[tag]]}
        {...(href && { accessibilityRole: 'link' as const, onPress: () => open(href) })}
      >
        <Inline nodes={children} tagStyles={tagStyles} />
      </Text>
    );
  });
}

function inlineStyleOf(tag: string): StyleProp<TextStyle> {
  if (tag === 'b' || tag === 'strong' || tag === 'a') return BrandSansBold();
  if (tag === 'i' || tag === 'em') return styles.italic;
  if (tag === 'u') return styles.underlined;
  if (tag === 's' || tag === 'del') return styles.struck;
  return undefined;
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row' },
  itemText: { flexShrink: 1 },
  line: { height: 1, marginVertical: 8, backgroundColor: colors.DARKER_GRAY },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
});
