import { toCamelCase } from '../toCamelCase';

/**
 * They clean what is typed before the form holds it. An accented letter becomes its base letter and a mark, so that
 * what keeps letters alone keeps the letter.
 */
type Normaliser = <Text extends string | null | undefined>(text: Text) => Text | string;

const decomposed = (text: string) => text.normalize('NFD');
const oneBlank = (text: string) => text.replace(/\s{2,}/g, ' ');
const notBlank = (text: string) => (text === ' ' ? '' : text);
const digits = (text: string) => text.replace(/[^0-9]/g, '');

const unlessEmpty =
  (clean: (text: string) => string): Normaliser =>
  (text) =>
    text ? clean(text) : text;

export const normalizeName = unlessEmpty((text) =>
  toCamelCase(notBlank(oneBlank(decomposed(text).replace(/[^a-zA-Z\s]/g, '')))),
);
export const normalizeNameWithSpecialChar = unlessEmpty((text) =>
  toCamelCase(notBlank(oneBlank(decomposed(text)))),
);
export const normalizeNameWithSpecialCharLowerCase = unlessEmpty((text) =>
  notBlank(oneBlank(decomposed(text))).toLowerCase(),
);
export const normalizeAlphaNumericWithSpace = unlessEmpty((text) =>
  oneBlank(decomposed(text).replace(/[^a-zA-Z0-9\s]/g, '')),
);
export const normalizeAlphaNumericWithSpecialChar = unlessEmpty((text) => oneBlank(decomposed(text)));
export const normalizeNumeric = unlessEmpty(digits);
export const normalizeFloatAmount = (text: string): string => text.replace(/[^0-9.]/g, '');

/** In groups of four. What is being deleted stays as it is. */
export function normalizeCardNumber(text: string, previous?: string): string {
  if (previous && previous.length > text.length) return text;
  return (
    digits(text)
      .match(/.{1,4}/g)
      ?.join(' ') ?? ''
  );
}

const BACKSPACE = 8;

export function handleExpiryDate(text: string, isDeletion = false): string {
  const typed = digits(text);
  const date = typed.length > 2 ? `${typed.slice(0, 2)}/${typed.slice(2)}` : typed;
  return date.length === 2 && !isDeletion ? `${date}/` : date;
}

export const normalizeExpiryDate = (text: string, keyCode?: number): string =>
  handleExpiryDate(text, keyCode === BACKSPACE);

/** Puts the slashes into a date of birth as it is typed; once both stand, the year can be typed freely. */
export function normalizeDOB(input: { value: string }, keyCode?: number): void {
  if (!input.value || keyCode === BACKSPACE || input.value.split('/').length === 3) return;
  const date =
    digits(input.value)
      .match(/.{1,2}/g)
      ?.join('/') ?? '';
  input.value = date.length === 2 || date.length === 5 ? `${date}/` : date;
}
