import { isLetter, isMark } from '../letters';

/** Letters that are no others with a mark, as passports write them in their lower lines. */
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
// Without the flag "i", in whose eyes "ı" is an "i".
const special = /[æđðħıłŋøœĸßþŧÆĐÐĦŁŊØŒẞÞŦ]/g;

/** One capital stands for the first letter of two, unless everything is written in capitals. */
function plainLetter(letter: string, isLoud: boolean): string {
  const small = letter.toLowerCase();
  const plain = passportLetters[small] ?? letter;
  if (letter === small) return plain;
  return isLoud ? plain.toUpperCase() : plain.charAt(0).toUpperCase() + plain.slice(1);
}

/**
 * A text in the letters A to Z as far as they can write it, with straight apostrophes and hyphens. Other alphabets stay
 * as they are: whoever uses them is told (`hasForeignLetters`).
 */
export function toPlainLetters(text: string): string {
  const isLoud = text === text.toUpperCase();
  return text
    .normalize('NFKD')
    .replace(special, (letter) => plainLetter(letter, isLoud))
    .replace(/([A-Za-z])\p{M}+/gu, '$1')
    .replace(/[\u2018\u2019\u02b9-\u02bf]/g, "'")
    .replace(/[\u2010-\u2015]/g, '-')
    .normalize('NFC');
}

/** Whether a text has letters or digits that neither tickets nor payment services can write. */
export const hasForeignLetters = (text: string | null | undefined): boolean =>
  [...toPlainLetters(text ?? '').replace(/[A-Za-z0-9]/g, '')].some(
    (sign) => (isLetter(sign) && !isMark(sign)) || /\p{Nd}/u.test(sign),
  );
