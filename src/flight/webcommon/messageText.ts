import escapeMarkup from 'lodash/escape';

/** Puts a value in the place of a placeholder's first occurrence. The function keeps a "$" in the value as it is. */
export const fill = (text: string, placeholder: string, value: string | number): string =>
  text.replace(placeholder, () => String(value));

/** Like fill, for values from outside: the messages are markup. */
export const fillEscaped = (text: string, placeholder: string, value: string): string =>
  fill(text, placeholder, escapeMarkup(value));

/** Reads a date text as a local date: 03/15/2024, 03-15-2024, 2024-03-15 and that with a time. */
export function readLocalDate(value: string | Date | null | undefined): Date {
  if (value instanceof Date) return value;
  const [, month, day, year] = /^(\d{1,2})[/-](\d{1,2})[/-](\d{4})/.exec(value ?? '') ?? [];
  if (year) return new Date(Number(year), Number(month) - 1, Number(day));
  return new Date(/^\d{4}-\d{2}-\d{2}$/.test(value ?? '') ? `${value}T00:00:00` : (value ?? ''));
}
