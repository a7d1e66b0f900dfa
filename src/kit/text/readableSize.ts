/** On a low window the texts of the design would become too small to read. */
const SMALLEST = 12;

/** The size of a text on this window. Only what was designed smaller is drawn smaller. */
export const readableSize = (scaled: number, designed = SMALLEST): number =>
  Math.max(scaled, Math.min(designed, SMALLEST));
