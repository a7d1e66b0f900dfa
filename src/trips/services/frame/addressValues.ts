const encoded = (value: unknown, characters: RegExp): string =>
  String(value ?? '').replace(characters, encodeURIComponent);

/** Encodes a guid for use in an address. The guid may come from a link and must not change the rest of the address. */
export const guidInAddress = (guid?: string | null): string => encodeURIComponent(guid ?? '');

/**
 * Encodes a query value. Only characters that would end or change the value are replaced, because the services compare
 * all others as written.
 */
export const inQuery = (value: unknown): string => encoded(value, /[%&#+]/g);

export const inPath = (value: unknown): string => encoded(value, /[%&#+/?]/g);

/** Encodes a value that may already be encoded, such as one from a link. Encoded parts are not encoded again. */
export const onceEncoded = (value: unknown): string => encoded(value, /%(?![\da-f]{2})|[&#+]/gi);
