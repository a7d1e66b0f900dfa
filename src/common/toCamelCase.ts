/** Writes every word with a capital. Letters of all languages belong to words, so "MUÑOZ" gives "Muñoz". */
export function toCamelCase(text: string): string {
  return text
    .toLowerCase()
    .replace(/[\p{L}\p{M}\p{N}_]+/gu, (word) => word.charAt(0).toUpperCase() + word.slice(1));
}
