export type SliderRange = { min: number; max: number; step: number };

/**
 * Returns the value at a position from 0 to 1. Both ends can be reached, even if the range is not a multiple of `step`.
 */
export function valueAt(share: number, { min, max, step }: SliderRange): number {
  if (share >= 1) return max;
  const stepped = min + Math.round((Math.max(share, 0) * (max - min)) / step) * step;
  return Math.min(stepped, max);
}

export const shareOf = (value: number, { min, max }: SliderRange): number =>
  max > min ? Math.min(Math.max((value - min) / (max - min), 0), 1) : 0;

/** Thumbs may meet but never pass each other. */
export function withValue(values: readonly number[], index: number, value: number): number[] {
  const least = values[index - 1] ?? -Infinity;
  const most = values[index + 1] ?? Infinity;
  return values.map((other, position) =>
    position === index ? Math.min(Math.max(value, least), most) : other,
  );
}

/**
 * Returns the index of the thumb nearest to a position, which must have the same unit as `shares`. If thumbs overlap,
 * picks the one that can move towards the position.
 */
export function thumbAt(share: number, shares: readonly number[]): number {
  const distances = shares.map((each) => Math.abs(each - share));
  const nearest = Math.min(...distances);
  const first = distances.indexOf(nearest);
  return share > shares[first]! ? distances.lastIndexOf(nearest) : first;
}
