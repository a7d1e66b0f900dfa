/** What a page or a text may open outside the app; other schemes would start other apps. */
export const isOutsideAddress = (address: string): boolean => /^(https?|tel|mailto):/i.test(address);

/**
 * An address that the phone takes as it is. With both encoded values and raw signs such as "|" in it, iOS would encode
 * the encoded ones once more.
 */
export const asUri = (address: string): string =>
  address.includes('%') ? encodeURI(address).replace(/%25/g, '%') : address;
