/*
 * Turns a text with simple HTML tags into nested native `Text` elements. `parseMarkup` scans the
 * text once and builds a tree of strings and elements. `draw` then walks that tree from the
 * innermost contents outwards and lets a table of functions, keyed by tag, make the output. A
 * caller can add to or replace entries of that table through the `tags` property.
 */
import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

type Element = { tag: string; attributes: Record<string, string>; children: MarkupNode[] };
export type MarkupNode = string | Element;

const ENTITIES: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: '\u00a0' };
/**
 * The groups are the closing slash, the name, the attributes and the self-closing slash. A letter
 * must follow "<" or "</", so "2 < 3" stays text.
 */
const TOKEN = /<(\/?)([a-z][a-z0-9]*)((?:\s[^<>]*?)?)\s*(\/?)>/gi;
const ATTRIBUTE = /([a-z-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/gi;
const EMPTY_TAGS = new Set(['br', 'hr', 'img']);

/**
 * Decodes in a single pass, so "&amp;lt;" becomes "&lt;" and not "<". Names missing from
 * `ENTITIES` stay as written.
 */
const decode = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|([a-z]+));/gi, (entity, decimal, hex, name) => {
    if (name) return ENTITIES[name.toLowerCase()] ?? entity;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    // `String.fromCodePoint` throws above 0x10ffff, so a larger number stays as written.
    return code <= 0x10ffff ? String.fromCodePoint(code) : entity;
  });

/** Parses text with HTML tags. A "<" that does not begin a tag is text. An unclosed tag ends with its parent. */
export function parseMarkup(text: string): MarkupNode[] {
  const root: Element = { tag: '', attributes: {}, children: [] };
  // The stack of elements not yet closed. New nodes go into the last one, and the root stays at
  // index 0.
  const open = [root];
  let end = 0;
  const addText = (upTo: number) => {
    if (upTo > end) open.at(-1)!.children.push(decode(text.slice(end, upTo)));
  };
  for (const match of text.matchAll(TOKEN)) {
    const [token, closing, name = '', attributes = '', selfClosed] = match;
    // Must run before `end` moves past the tag, since it adds the text between the previous tag
    // and this one.
    addText(match.index);
    end = match.index + token.length;
    const tag = name.toLowerCase();
    if (closing) {
      const opened = open.findLastIndex((element) => element.tag === tag);
      // Also closes what was opened inside: with root, b and i open, "</b>" is found at 1 and
      // leaves only the root. A stray closing tag gives -1 and is dropped.
      if (opened > 0) open.length = opened;
      continue;
    }
    const pairs = [...attributes.matchAll(ATTRIBUTE)].map(([, key = '', double, single]) => [
      key.toLowerCase(),
      decode(double ?? single ?? ''),
    ]);
    const element: Element = { tag, attributes: Object.fromEntries(pairs), children: [] };
    open.at(-1)!.children.push(element);
    // An element that cannot have contents is not opened, or the text after "<br>" would become
    // its child and vanish when drawn.
    if (!selfClosed && !EMPTY_TAGS.has(tag)) open.push(element);
  }
  addText(text.length);
  return root.children;
}

export type TagTable = Record<string, (children: ReactNode, attributes: Record<string, string>) => ReactNode>;

const styled = (style: TextStyle) => (children: ReactNode) => <Text style={style}>{children}</Text>;
const bold = styled({ fontWeight: 'bold' });
const italic = styled({ fontStyle: 'italic' });
const block = (children: ReactNode) => (
  <Text>
    {children}
    {'\n'}
  </Text>
);

const TAGS: TagTable = {
  b: bold,
  strong: bold,
  i: italic,
  em: italic,
  u: styled({ textDecorationLine: 'underline' }),
  br: () => '\n',
  p: block,
  div: block,
  li: (children) => (
    <Text>
      {'\u2022 '}
      {children}
      {'\n'}
    </Text>
  ),
  a: (children, { href = '' }) => (
    <Text style={styles.link} accessibilityRole="link" onPress={() => globalThis.openLink?.(href)}>
      {children}
    </Text>
  ),
  // Contents of these tags are never displayed.
  script: () => null,
  style: () => null,
};

function draw(nodes: MarkupNode[], tags: TagTable): ReactNode[] {
  return nodes.map((node, index) => {
    if (typeof node === 'string') return node;
    const children = draw(node.children, tags);
    // Without the check for own keys, a tag named "constructor" would find the function that
    // objects inherit.
    const make = Object.hasOwn(tags, node.tag) ? tags[node.tag] : undefined;
    // The parts of a text have no key but their position.
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change their order
    return <Fragment key={index}>{make ? make(children, node.attributes) : children}</Fragment>;
  });
}

type MarkupProps = { text?: string | null; tags?: TagTable; style?: StyleProp<TextStyle>; testID?: string };

/** Renders a text with HTML tags as native text. Of unknown tags only the contents are displayed. */
export function Markup({ text, tags, style, testID }: MarkupProps) {
  return (
    <Text style={style} testID={testID}>
      {draw(parseMarkup(text ?? ''), tags ? { ...TAGS, ...tags } : TAGS)}
    </Text>
  );
}

const styles = StyleSheet.create({ link: { color: '#006ee3', textDecorationLine: 'underline' } });
