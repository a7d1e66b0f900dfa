let last = 0;

/** A text that no earlier call gave. */
export function getRandomKey(): string {
  last += 1;
  return `suggest-${last}`;
}
