/**
 * The address of the page around the widgets. The phone has no page: `location` is an inert record there whose parts
 * are no texts, so pop-up marks are never found and nothing may be written to it.
 */
const hasPage = () => typeof document !== 'undefined';

const textOf = (part: unknown) => (typeof part === 'string' ? part : '');

export const pageHash = (): string => textOf(globalThis.location?.hash);
export const pageQuery = (): string => textOf(globalThis.location?.search);
export const pageAddress = (): string => textOf(globalThis.location?.href);

export function setPageHash(hash: string): void {
  if (hasPage()) globalThis.location.hash = hash;
}

/** Adds a history entry with the page's address less its hash, so that a step back does not reopen a pop-up. */
export function dropPageHash(): void {
  if (!hasPage() || !pageHash()) return;
  globalThis.history.pushState('', '', pageAddress().split('#')[0]);
}

/** The hash that an address of a "hashchange" event carries: between its first and its second "#". */
export const hashOf = (address: string): string => address.split('#')[1] ?? '';

/** Leaves for another page. A bare path is one of the portal's site. */
export function goToPage(address: string): void {
  globalThis.openLink?.(address.startsWith('/') ? `${globalThis.URL_PREFIX}${address}` : address);
}
