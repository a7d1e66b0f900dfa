let last = 0;

/** Returns a different text on every call. */
export function getRandomKey(): string {
  last += 1;
  return `suggest-${last}`;
}
