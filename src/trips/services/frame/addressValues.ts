const encoded = (value: unknown, characters: RegExp): string =>
  String(value ?? '').replace(characters, encodeURIComponent);

/** A guid may come from a link: it is one piece of an address and never changes the rest. */
export const guidInAddress = (guid?: string | null): string => encodeURIComponent(guid ?? '');

/** A value of a query. Only what would end or change it is encoded: the services compare the rest as written. */
export const inQuery = (value: unknown): string => encoded(value, /[%&#+]/g);

export const inPath = (value: unknown): string => encoded(value, /[%&#+/?]/g);

/** A value that a link may have brought along, encoded already, or the app itself, as it is: both arrive whole. */
export const onceEncoded = (value: unknown): string => encoded(value, /%(?![\da-f]{2})|[&#+]/gi);
