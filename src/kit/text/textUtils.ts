/** The first character in upper case, all others in lower case. */
export function capitalizeString<Text extends string | null | undefined>(text: Text): Text | string {
  return text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : text;
}

/** Every run of white space as one blank, and none at the ends. A text of white space alone stays as it is. */
export const removeExtraSpace = (text = ''): string => text.trim().replace(/\s+/g, ' ') || text;

export const capitalizeEachWord = (text?: string): string =>
  removeExtraSpace(text).split(' ').filter(Boolean).map(capitalizeString).join(' ');

/** The text without its tags. A "<" that nothing closes takes the rest of the text along. */
export const removeTags = (text = ''): string => text.replace(/<\/?[^>]+(>|$)/g, '');

/** "first, second and third". */
export const getCommaAndSeparatedString = (texts: readonly string[] = []): string =>
  texts.join(', ').replace(/,(?=[^,]*$)/, () => ` ${globalThis.iLn?.PaymentResources?.and ?? 'and'}`);
