import escapeMarkup from 'lodash/escape';

/** Puts a value in the place of a placeholder's first occurrence. The function keeps a "$" in the value as it is. */
export const fill = (text: string, placeholder: string, value: string | number): string =>
  text.replace(placeholder, () => String(value));

/** Like fill, for values from outside: the messages are markup. */
export const fillEscaped = (text: string, placeholder: string, value: string): string =>
  fill(text, placeholder, escapeMarkup(value));
