/**
 * Fills the placeholders of a text. A single value replaces the first "%s". With several values, "%s1" is replaced by
 * the first, "%s2" by the second, and so on.
 */
export function parameterizedString(template?: string | null, ...values: unknown[]): string {
  if (!template) return '';
  if (values.length === 1) return template.replace('%s', () => String(values[0]));
  return template.replace(/%s(\d+)/g, (_, position) => String(values[Number(position) - 1]));
}
