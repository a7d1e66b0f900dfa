import { isLetter } from './letters';

/** Capitalises every word and lower-cases the rest. Supports the letters of all languages: "MUÑOZ" becomes "Muñoz". */
export function toCamelCase(text: string): string {
  let isInWord = false;
  const write = (sign: string) => {
    const isFirst = !isInWord;
    isInWord = isLetter(sign) || /[\p{N}_]/u.test(sign);
    return isInWord && isFirst ? sign.toUpperCase() : sign;
  };
  return Array.from(text.toLowerCase(), write).join('');
}
