import { isLetter } from './letters';

/** Writes every word with a capital. Letters of all languages belong to words, so "MUÑOZ" gives "Muñoz". */
export function toCamelCase(text: string): string {
  let isInWord = false;
  const write = (sign: string) => {
    const isFirst = !isInWord;
    isInWord = isLetter(sign) || /[\p{N}_]/u.test(sign);
    return isInWord && isFirst ? sign.toUpperCase() : sign;
  };
  return Array.from(text.toLowerCase(), write).join('');
}
