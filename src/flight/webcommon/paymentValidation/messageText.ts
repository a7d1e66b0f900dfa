import escapeMarkup from 'lodash/escape';

/** The replacement is a function, so that a "$" in the value stays as it is. */
export const fill = (text: string, placeholder: string, value: string | number): string =>
  text.replace(placeholder, () => String(value));

/** Like `fill`, for values from outside. Escapes them, because the messages contain markup. */
export const fillEscaped = (text: string, placeholder: string, value: string): string =>
  fill(text, placeholder, escapeMarkup(value));
