type Words = {
  /** A line of its own above the note. */
  title?: string;
  /** Begins the note, in bold. */
  legend?: string;
  text?: string;
  points?: readonly string[];
};

const PLACEHOLDER = /\{\{(=|!)?([^{}|]+)(?:\|([^{}]+))?\}\}/g;

/**
 * A note as JSON, in the form that the Trips screens read and the services can replace. In its texts stand
 * `{{our fare rules|farerules}}`, words that lead to a page; `{{=currency_amount}}`, a value of the booking; and
 * `{{waiting_time}}`, which the screen knows, or `{{!waiting_time}}` where it should be noticed.
 */
export function writtenNote(words: string | Words): string {
  const { title, legend, text, points } = typeof words === 'string' ? ({ text: words } as Words) : words;
  const links: Record<string, string> = {};
  const values: { placeholder: string; type: string; value: string }[] = [];
  const read = (written?: string) =>
    written?.replace(PLACEHOLDER, (_, sign: string | undefined, name: string, page?: string) => {
      if (page || sign === '=') links[name] = page ?? name;
      else values.push({ placeholder: name, type: sign ? 'highlighted_text' : 'text', value: name });
      return `{{${name}}}`;
    });
  return JSON.stringify({
    DisclaimerTitle: title,
    DisclaimerLegend: legend,
    DisclaimerDescription: read(text),
    DisclaimerPoints: points?.map((point) => read(point)),
    DisclaimerMap: links,
    DisclaimerValues: values.length ? values : undefined,
  });
}

const QUOTED_VALUES = [
  'display_currency',
  'display_currency_ratio',
  'default_currency',
  'default_currency_symbol',
  'total_price',
  'total_price_in_quoted_currency',
  'charged_total',
];

/**
 * What a receipt says of a booking that was quoted in another currency than its own: while that one is shown, and
 * while another one is.
 */
export const quotedCurrencyNote = (selected: string, notSelected: string): string =>
  JSON.stringify({
    QuotedCurrencySelectedPoints: [selected],
    QuotedCurrencyNotSelectedPoints: [notSelected],
    QuotedCurrencyDisclaimerValues: QUOTED_VALUES.map((value) => ({
      placeholder: value,
      type: 'text',
      value,
    })),
  });
