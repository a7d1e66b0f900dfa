export const ParsedStringItemType = {
  TEXT: 'text',
  HIGHLIGHTED_TEXT: 'highlighted_text',
  EMPHASISED_TEXT: 'emphasised_text',
  LINK: 'link',
} as const;
export type ParsedStringItemType = (typeof ParsedStringItemType)[keyof typeof ParsedStringItemType];

/** What a text's placeholder stands for, and how it is drawn. */
export type PlaceholderValue = { placeholder: string; type: ParsedStringItemType; value?: string };

/** A piece of a text. One without `text` is a link, known by its placeholder's name alone. */
type ParsedStringItem = {
  /** Where in the text the piece ended: no two are the same. */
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
 * Cuts a text at its placeholders, names between "{{" and "}}". The marks need not pair: each closes whatever was
 * read since the one before, the first kind as a text and the second as a placeholder.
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
