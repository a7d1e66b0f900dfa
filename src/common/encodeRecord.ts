/**
 * A record as JSON in Base64, as the purchase services take a card. Base64 holds one byte a character; JSON can write
 * the others, such as the first letter of "Łukasz", with plain ones.
 */
export const encodeRecord = (record: object): string =>
  btoa(
    JSON.stringify(record).replace(
      /[^\0-\xff]/g,
      (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
    ),
  );
