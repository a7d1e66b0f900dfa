/** Minimum font size. In a low window, the design's texts would otherwise become too small to read. */
const SMALLEST = 12;

/** Returns the font size of a text in this window. Only texts designed below the minimum may be smaller. */
export const readableSize = (scaled: number, designed = SMALLEST): number =>
  Math.max(scaled, Math.min(designed, SMALLEST));
