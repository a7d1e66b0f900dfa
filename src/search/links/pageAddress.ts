/** The phone has no page: its `location` is an inert object that contains no texts and must not be written to. */
const hasPage = () => typeof document !== 'undefined';

const textOf = (part: unknown) => (typeof part === 'string' ? part : '');

export const pageHash = (): string => textOf(globalThis.location?.hash);
export const pageQuery = (): string => textOf(globalThis.location?.search);
export const pageAddress = (): string => textOf(globalThis.location?.href);

export function setPageHash(hash: string): void {
  if (hasPage()) globalThis.location.hash = hash;
}

/** Removes the hash from the page's address by adding a history entry without it. Does nothing on a phone. */
export function dropPageHash(): void {
  if (!hasPage() || !pageHash()) return;
  globalThis.history.pushState('', '', pageAddress().split('#')[0]);
}

/** Returns the text between the first and the second "#". */
export const hashOf = (address: string): string => address.split('#')[1] ?? '';

export function goToPage(address: string): void {
  globalThis.openLink?.(address.startsWith('/') ? `${globalThis.URL_PREFIX}${address}` : address);
}
