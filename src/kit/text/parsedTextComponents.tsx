import { getParsedData } from '../../common/storage/parsedData';
import { generateListOfTextsAndLinks, type PlaceholderValue } from './parsedText';
import { ResponsiveText } from './ResponsiveText';

type RichTextItem = { text?: string; values?: PlaceholderValue[]; bold?: boolean };

/**
 * Returns a text component for each piece of a resource text, which contains a list of rich texts as JSON.
 * `replacements` maps a piece or placeholder to the text shown instead.
 */
export function getParsedTextComponentList(
  text?: string,
  replacements: Readonly<Record<string, string | number | undefined>> = {},
) {
  const items = getParsedData<RichTextItem[]>(text, []);
  if (!Array.isArray(items)) return [];
  const pieces = items.flatMap(({ text, values, bold }) =>
    generateListOfTextsAndLinks(text, values).map(({ payload }) => ({
      bold,
      words: payload.text ?? payload.placeholderText ?? '',
    })),
  );
  return pieces.map(({ bold, words }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change their order
    <ResponsiveText key={place} style={bold ? { fontWeight: '600' } : undefined}>
      {(Object.hasOwn(replacements, words) && replacements[words]) || words}
    </ResponsiveText>
  ));
}
