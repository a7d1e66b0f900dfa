/**
 * Fills a text's placeholders. One value takes the place of the first "%s"; with any other number of values each
 * "%s" that carries a number takes the value at that position, counted from 1.
 */
export function parameterizedString(template?: string | null, ...values: unknown[]): string {
  if (!template) return '';
  if (values.length === 1) return template.replace('%s', () => String(values[0]));
  return template.replace(/%s(\d+)/g, (_, position) => String(values[Number(position) - 1]));
}
