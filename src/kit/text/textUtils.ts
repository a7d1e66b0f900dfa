/** Also puts the rest of the text in lower case. */
export function capitalizeString<Text extends string | null | undefined>(text: Text): Text | string {
  return text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : text;
}

/**
 * Replaces each run of white space with one space and trims both ends. Text that is only white space stays unchanged.
 */
export const removeExtraSpace = (text = ''): string => text.trim().replace(/\s+/g, ' ') || text;

export const capitalizeEachWord = (text?: string): string =>
  removeExtraSpace(text).split(' ').filter(Boolean).map(capitalizeString).join(' ');

/** A "<" that is never closed removes the rest of the text. */
export const removeTags = (text = ''): string => text.replace(/<\/?[^>]+(>|$)/g, '');

/** Returns a list such as "first, second and third". */
export const getCommaAndSeparatedString = (texts: readonly string[] = []): string =>
  texts.join(', ').replace(/,(?=[^,]*$)/, () => ` ${globalThis.iLn?.PaymentResources?.and ?? 'and'}`);
