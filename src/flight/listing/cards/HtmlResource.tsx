import { type StyleProp, Text, type TextStyle } from 'react-native';

type HtmlResourceProps = {
  content?: string | null;
  style?: StyleProp<TextStyle>;
  /** Puts a dot in front of each list item. */
  dotListView?: boolean;
};

const BREAK = /<br(?:\s?\/)?>/g;
const PAIR = /<(?!\/).+?>.*?<\/.+?>/g;
const PARTS = /^<(.+?)>(.*?)<\/.+?>$/;
const ITEM = /<li>(.*?)<\/li>/g;

const marks: Record<string, TextStyle> = {
  b: { fontWeight: 'bold' },
  u: { textDecorationLine: 'underline' },
};

/**
 * Renders a text with tags. Tags do not nest: a pair ends at the first closing tag. Pairs of unknown tags are left out.
 */
function renderMarkup(content: string, style: StyleProp<TextStyle>) {
  const text = content.replace(BREAK, '\n');
  const pairs = text.match(PAIR) ?? [];
  return text.split(PAIR).flatMap((plain, index) => {
    const [, tag = '', inner = ''] = PARTS.exec(pairs[index] ?? '') ?? [];
    const mark = Object.hasOwn(marks, tag) ? marks[tag] : undefined;
    return [
      plain !== '' && (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change their order
        <Text key={`text${index}`} style={style}>
          {plain}
        </Text>
      ),
      mark && (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change their order
        <Text key={`mark${index}`} style={[style, mark]}>
          {inner}
        </Text>
      ),
    ];
  });
}

/**
 * Renders a resource text with bold and underlined words, line breaks or a list. If the text has a list, only its items
 * are shown.
 */
export function HtmlResource({ content, style = [], dotListView = false }: HtmlResourceProps) {
  if (!content) return null;
  if (!content.includes('<li>')) return <Text style={style}>{renderMarkup(content, style)}</Text>;
  return Array.from(content.matchAll(ITEM), ([item, inner = ''], index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two items may have the same text
    <Text key={`${index}${item}`} style={style}>
      {dotListView && ' • '}
      {renderMarkup(inner, style)}
    </Text>
  ));
}

export default HtmlResource;
