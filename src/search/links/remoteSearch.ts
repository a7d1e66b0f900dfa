/** Returns the address of the web site's search page. */
export const remoteSearch = (): string => globalThis.RSHUrl || `${globalThis.URL_PREFIX}/remotesearch`;

export const searchLanguage = (): string => globalThis.appSettings?.pixelCulture ?? 'en-US';

export const flightSearchAddress = (query: string): string =>
  `${remoteSearch()}?t=f&${query}&lang=${searchLanguage()}`;
