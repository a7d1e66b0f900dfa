export const ParsedStringItemType = {
  TEXT: 'text',
  HIGHLIGHTED_TEXT: 'highlighted_text',
  EMPHASISED_TEXT: 'emphasised_text',
  LINK: 'link',
} as const;
export type ParsedStringItemType = (typeof ParsedStringItemType)[keyof typeof ParsedStringItemType];

export type PlaceholderValue = { placeholder: string; type: ParsedStringItemType; value?: string };

/** Piece of a text. A piece without `text` is a link, identified by the name of its placeholder. */
type ParsedStringItem = {
  /** Position in the text where the piece ends, which is unique. */
  id: number;
  type: ParsedStringItemType;
  payload: { text?: string; placeholderText?: string };
};

function placeholderItem(id: number, name: string, values: readonly PlaceholderValue[]): ParsedStringItem {
  const value = values.find(({ placeholder }) => placeholder === name);
  return value
    ? { id, type: value.type, payload: { text: value.value || name } }
    : { id, type: ParsedStringItemType.LINK, payload: { placeholderText: name } };
}

/**
 * Splits a text at its placeholders, which are names between "{{" and "}}". The marks need not be paired: "{{" turns
 * everything since the previous mark into a text, "}}" turns it into a placeholder.
 */
export function generateListOfTextsAndLinks(
  text?: string,
  values: readonly PlaceholderValue[] = [],
): ParsedStringItem[] {
  if (text === undefined || text === null) return [];
  const items: ParsedStringItem[] = [];
  let read = 0;
  for (const { index, 0: mark } of text.matchAll(/\{\{|\}\}/g)) {
    const piece = text.slice(read, index);
    items.push(
      mark === '{{'
        ? { id: index, type: ParsedStringItemType.TEXT, payload: { text: piece } }
        : placeholderItem(index, piece.trim(), values),
    );
    read = index + mark.length;
  }
  items.push({ id: text.length, type: ParsedStringItemType.TEXT, payload: { text: text.slice(read) } });
  return items;
}
