import { isLetter, isMark } from '../text/letters';

/** Letters that are not just another letter with an accent, as the machine-readable lines of a passport write them. */
const passportLetters: Readonly<Record<string, string>> = {
  æ: 'ae',
  đ: 'd',
  ð: 'd',
  ħ: 'h',
  ı: 'i',
  ł: 'l',
  ŋ: 'n',
  ø: 'oe',
  œ: 'oe',
  ĸ: 'q',
  ß: 'ss',
  þ: 'th',
  ŧ: 't',
};
// Lists the capitals instead of using the flag "i", which may treat "ı" as "i".
const special = /[æđðħıłŋøœĸßþŧÆĐÐĦŁŊØŒẞÞŦ]/g;

/**
 * Writes a capital that becomes two letters with only the first in upper case, unless the whole text is in capitals.
 */
function plainLetter(letter: string, isAllCapitals: boolean): string {
  const small = letter.toLowerCase();
  const plain = passportLetters[small] ?? letter;
  if (letter === small) return plain;
  return isAllCapitals ? plain.toUpperCase() : plain.charAt(0).toUpperCase() + plain.slice(1);
}

/**
 * Converts a text to the letters A to Z where possible, with straight apostrophes and hyphens. Other alphabets are
 * kept, and the form reports them with `hasForeignLetters`.
 */
export function toPlainLetters(text: string): string {
  const isAllCapitals = text === text.toUpperCase();
  return text
    .normalize('NFKD')
    .replace(special, (letter) => plainLetter(letter, isAllCapitals))
    .replace(/([A-Za-z])\p{M}+/gu, '$1')
    .replace(/[\u2018\u2019\u02b9-\u02bf]/g, "'")
    .replace(/[\u2010-\u2015]/g, '-')
    .normalize('NFC');
}

/** True if a text contains letters or digits that tickets and payment services do not support. */
export const hasForeignLetters = (text: string | null | undefined): boolean =>
  [...toPlainLetters(text ?? '').replace(/[A-Za-z0-9]/g, '')].some(
    (sign) => (isLetter(sign) && !isMark(sign)) || /\p{Nd}/u.test(sign),
  );
