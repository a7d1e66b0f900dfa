type Words = {
  /** Shown on its own line above the note. */
  title?: string;
  /** Bold text at the beginning of the note. */
  legend?: string;
  text?: string;
  points?: readonly string[];
};

const PLACEHOLDER = /\{\{(=|!)?([^{}|]+)(?:\|([^{}]+))?\}\}/g;

/**
 * Returns a note as JSON, which is the format that the Trips screens read and the services can override. Its texts can
 * contain:
 * - `{{our fare rules|farerules}}`: a link to the page "farerules"
 * - `{{=currency_amount}}`: a value of the booking
 * - `{{waiting_time}}`: a value that the screen provides
 * - `{{!waiting_time}}`: the same, highlighted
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
 * Returns the receipt's note for a booking that was quoted in another currency than its own. `selected` is shown while
 * the receipt uses the quoted currency, `notSelected` while it uses another.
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
