/**
 * Encodes a record as JSON in Base64, the format in which the purchase services accept a card. Base64 allows only one
 * byte per character, so others, such as the first letter of "Łukasz", are escaped in the JSON.
 */
export const encodeRecord = (record: object): string =>
  btoa(
    JSON.stringify(record).replace(
      /[^\0-\xff]/g,
      (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
    ),
  );
