import { isLetter } from '../text/letters';
import { toCamelCase } from '../text/toCamelCase';
import { toPlainLetters } from './plainLetters';

/** Cleans up typed text before the form stores it. Names are written as on tickets, in the letters A to Z. */
type Normaliser = <Text extends string | null | undefined>(text: Text) => Text | string;

const collapseBlanks = (text: string) => text.replace(/\s{2,}/g, ' ');
const emptyIfBlank = (text: string) => (text === ' ' ? '' : text);
const digits = (text: string) => text.replace(/[^0-9]/g, '');

const unlessEmpty =
  (clean: (text: string) => string): Normaliser =>
  (text) =>
    text ? clean(text) : text;

export const normalizeName = unlessEmpty((text) =>
  // Letters of other alphabets are kept, since the field reports them as an error.
  toCamelCase(
    emptyIfBlank(
      collapseBlanks(toPlainLetters(text).replace(/\S/gu, (sign) => (isLetter(sign) ? sign : ''))),
    ),
  ),
);
export const normalizeNameWithSpecialChar = unlessEmpty((text) =>
  toCamelCase(emptyIfBlank(collapseBlanks(toPlainLetters(text)))),
);
export const normalizeNameWithSpecialCharLowerCase = unlessEmpty((text) =>
  emptyIfBlank(collapseBlanks(toPlainLetters(text))).toLowerCase(),
);
export const normalizeAlphaNumericWithSpace = unlessEmpty((text) =>
  collapseBlanks(toPlainLetters(text).replace(/[^a-zA-Z0-9\s]/g, '')),
);
export const normalizeAlphaNumericWithSpecialChar = unlessEmpty((text) =>
  collapseBlanks(text.normalize('NFD')),
);

/** Converts an address to what payment services accept: "1/23 Rue de l'Église" becomes "1-23 Rue de l'Eglise". */
export const normalizeAddress = unlessEmpty((text) =>
  collapseBlanks(
    // Separates the fraction in "12½" from the number before it.
    toPlainLetters(text.replace(/\p{No}/gu, ' $&'))
      .replace(/[/\u2044]/g, '-')
      .replace(/[^0-9\s\-\\']/gu, (sign) => (isLetter(sign) ? sign : ' ')),
  ),
);
/** Removes all spaces, since keyboards add one after a suggested address and pasted text often contains some. */
export const normalizeEmail = (text: string): string => text.replace(/\s/g, '').toLowerCase();
export const normalizeNumeric = unlessEmpty(digits);
export const normalizeFloatAmount = (text: string): string => text.replace(/[^0-9.]/g, '');

/**
 * Formats a card number in groups of four digits. If `previous` is longer, the traveller is deleting, and the text
 * stays as it is.
 */
export function normalizeCardNumber(text: string, previous?: string): string {
  if (previous && previous.length > text.length) return text;
  return (
    digits(text)
      .match(/.{1,4}/g)
      ?.join(' ') ?? ''
  );
}

/**
 * Normalises the name on a card or of a city. Like `normalizeName`, but a hyphen becomes a space, as in the
 * machine-readable lines of a passport: "Müller-Łoś" becomes "Muller Los".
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

/** Maximum length of an expiry date. Phones and browsers may fill in "12/2028". */
export const CARD_EXPIRY_ROOM = 7;

/** Formats the expiry date of a card as MM/YY. The year may be typed with four digits. */
export const normalizeCardExpiry = (text: string, keyCode?: number): string => {
  const [month = '', year] = normalizeExpiryDate(text, keyCode).split('/');
  if (year === undefined) return month;
  // A third digit after "20" means that the traveller is typing a four-digit year.
  const isInFull = year.length > 2 && year.startsWith('20');
  return `${month}/${isInFull && year.length === 3 ? year : isInFull ? year.slice(2, 4) : year.slice(0, 2)}`;
};

/** Inserts the slashes of a date of birth while it is typed. Once there are two, the year can be typed freely. */
export function normalizeDOB(input: { value: string }, keyCode?: number): void {
  if (!input.value || keyCode === BACKSPACE || input.value.split('/').length === 3) return;
  const date =
    digits(input.value)
      .match(/.{1,2}/g)
      ?.join('/') ?? '';
  input.value = date.length === 2 || date.length === 5 ? `${date}/` : date;
}
