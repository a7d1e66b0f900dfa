const encoded = (value: unknown, characters: RegExp): string =>
  String(value ?? '').replace(characters, encodeURIComponent);

/** A guid may come from a link: it is one piece of an address and never changes the rest. */
export const guidInAddress = (guid?: string | null): string => encodeURIComponent(guid ?? '');

/** A value of a query. Only what would end or change it is encoded: the services compare the rest as written. */
export const inQuery = (value: unknown): string => encoded(value, /[%&#+]/g);

export const inPath = (value: unknown): string => encoded(value, /[%&#+/?]/g);
