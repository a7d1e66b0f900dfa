export type SliderRange = { min: number; max: number; step: number };

/** The value at a share of the way from one end to the other. Both ends are reached, also when no step leads there. */
export function valueAt(share: number, { min, max, step }: SliderRange): number {
  if (share >= 1) return max;
  const stepped = min + Math.round((Math.max(share, 0) * (max - min)) / step) * step;
  return Math.min(stepped, max);
}

export const shareOf = (value: number, { min, max }: SliderRange): number =>
  max > min ? Math.min(Math.max((value - min) / (max - min), 0), 1) : 0;

/** The values after one thumb was moved; thumbs may meet and never pass each other. */
export function withValue(values: readonly number[], index: number, value: number): number[] {
  const least = values[index - 1] ?? -Infinity;
  const most = values[index + 1] ?? Infinity;
  return values.map((other, position) =>
    position === index ? Math.min(Math.max(value, least), most) : other,
  );
}

/** The thumb that a finger at a share of the way means. Of thumbs that lie together it is the one that can go there. */
export function thumbAt(share: number, shares: readonly number[]): number {
  const distances = shares.map((each) => Math.abs(each - share));
  const nearest = Math.min(...distances);
  const first = distances.indexOf(nearest);
  return share > shares[first]! ? distances.lastIndexOf(nearest) : first;
}
