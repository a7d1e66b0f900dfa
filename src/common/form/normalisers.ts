import { isLetter } from '../letters';
import { toCamelCase } from '../toCamelCase';
import { toPlainLetters } from './plainLetters';

/**
 * They clean what is typed before the form holds it. Names are written as tickets write them, in the letters A to Z.
 */
type Normaliser = <Text extends string | null | undefined>(text: Text) => Text | string;

const oneBlank = (text: string) => text.replace(/\s{2,}/g, ' ');
const notBlank = (text: string) => (text === ' ' ? '' : text);
const digits = (text: string) => text.replace(/[^0-9]/g, '');

const unlessEmpty =
  (clean: (text: string) => string): Normaliser =>
  (text) =>
    text ? clean(text) : text;

export const normalizeName = unlessEmpty((text) =>
  // Letters of other alphabets stay: the field tells that it can't take them.
  toCamelCase(
    notBlank(oneBlank(toPlainLetters(text).replace(/\S/gu, (sign) => (isLetter(sign) ? sign : '')))),
  ),
);
export const normalizeNameWithSpecialChar = unlessEmpty((text) =>
  toCamelCase(notBlank(oneBlank(toPlainLetters(text)))),
);
export const normalizeNameWithSpecialCharLowerCase = unlessEmpty((text) =>
  notBlank(oneBlank(toPlainLetters(text))).toLowerCase(),
);
export const normalizeAlphaNumericWithSpace = unlessEmpty((text) =>
  oneBlank(toPlainLetters(text).replace(/[^a-zA-Z0-9\s]/g, '')),
);
export const normalizeAlphaNumericWithSpecialChar = unlessEmpty((text) => oneBlank(text.normalize('NFD')));

/** An address as payment services take it: "1/23 Rue de l'Église" becomes "1-23 Rue de l'Eglise". */
export const normalizeAddress = unlessEmpty((text) =>
  oneBlank(
    // "12½" has two numbers.
    toPlainLetters(text.replace(/\p{No}/gu, ' $&'))
      .replace(/[/\u2044]/g, '-')
      .replace(/[^0-9\s\-\\']/gu, (sign) => (isLetter(sign) ? sign : ' ')),
  ),
);
/** Keyboards end a suggested address with a blank, as does what is pasted. */
export const normalizeEmail = (text: string): string => text.replace(/\s/g, '').toLowerCase();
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

/**
 * The name on a card, or of a city. Its letters are those of tickets, but a hyphen parts two words there, as in a
 * passport's lower lines: "Müller-Łoś" becomes "Muller Los".
 */
export const normalizeSpacedName: Normaliser = (text) =>
  normalizeName(text && toPlainLetters(text).replace(/-/g, ' '));

const BACKSPACE = 8;

export function handleExpiryDate(text: string, isDeletion = false): string {
  const typed = digits(text);
  const date = typed.length > 2 ? `${typed.slice(0, 2)}/${typed.slice(2)}` : typed;
  return date.length === 2 && !isDeletion ? `${date}/` : date;
}

export const normalizeExpiryDate = (text: string, keyCode?: number): string =>
  handleExpiryDate(text, keyCode === BACKSPACE);

/** Room for "12/2028", as phones and browsers fill it in. */
export const CARD_EXPIRY_ROOM = 7;

/** The expiry of a card, whose year may be given in full. */
export const normalizeCardExpiry = (text: string, keyCode?: number): string => {
  const [month = '', year] = normalizeExpiryDate(text, keyCode).split('/');
  if (year === undefined) return month;
  // "20" may still become a year of this century.
  const isInFull = year.length > 2 && year.startsWith('20');
  return `${month}/${isInFull && year.length === 3 ? year : isInFull ? year.slice(2, 4) : year.slice(0, 2)}`;
};

/** Puts the slashes into a date of birth as it is typed; once both stand, the year can be typed freely. */
export function normalizeDOB(input: { value: string }, keyCode?: number): void {
  if (!input.value || keyCode === BACKSPACE || input.value.split('/').length === 3) return;
  const date =
    digits(input.value)
      .match(/.{1,2}/g)
      ?.join('/') ?? '';
  input.value = date.length === 2 || date.length === 5 ? `${date}/` : date;
}
