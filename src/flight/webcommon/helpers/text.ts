export { toCamelCase } from '../../../common/toCamelCase';

/**
 * Copies texts into a table in place: without force only into entries that are still the empty text, with force all
 * of them, adding keys that the table lacks.
 */
export function mapObject(
  target: object | null | undefined,
  source: object | null | undefined,
  force = false,
): void {
  if (!target || !source) return;
  const table = target as Record<string, unknown>;
  for (const [key, value] of Object.entries(source)) {
    if (force || table[key] === '') table[key] = value;
  }
}

/** Every value of every key, in order; keys in lower case. Expects the leading "?". */
export function parseQueryParams(text: string): Record<string, (string | undefined)[]> {
  // Without the members that every record inherits, whose names are keys like any other.
  const params: Record<string, (string | undefined)[]> = Object.create(null);
  for (const pair of text.slice(1).split('&')) {
    const [key = '', value] = pair.split('=');
    const name = key.toLowerCase();
    params[name] = [...(params[name] ?? []), value];
  }
  return params;
}

/** A place has a letter behind its first character; digits only or a single letter are no place. */
export const isPlaceText = (text: string): boolean => /.[a-z]/i.test(text);
