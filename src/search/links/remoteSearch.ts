/** Where the web site takes searches: an address of the host's own, or the portal's. */
export const remoteSearch = (): string => globalThis.RSHUrl || `${globalThis.URL_PREFIX}/remotesearch`;

export const searchLanguage = (): string => globalThis.appSettings?.pixelCulture ?? 'en-US';

/** A flight search on the web site. */
export const flightSearchAddress = (query: string): string =>
  `${remoteSearch()}?t=f&${query}&lang=${searchLanguage()}`;
