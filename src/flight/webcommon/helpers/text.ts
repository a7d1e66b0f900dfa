export { toCamelCase } from '../../../common/text/toCamelCase';

/**
 * Copies texts into a table in place. By default, only entries with an empty text are filled. With `force`, all entries
 * are replaced and missing keys are added.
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

/**
 * True if a text can be a place, which requires a letter after the first character. Digits or a single letter are not
 * enough.
 */
export const isPlaceText = (text: string): boolean => /.[a-z]/i.test(text);
