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

/** A place has a letter behind its first character; digits only or a single letter are no place. */
export const isPlaceText = (text: string): boolean => /.[a-z]/i.test(text);
