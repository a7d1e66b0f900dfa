import { normalizeWidth } from '../../../common/ui/normalize';

/** Positions of the arrow below each trip option, by the number of options. */
const offsets: Readonly<Record<number, number[]>> = { 3: [43, 148, 254, 254], 4: [30, 110, 187, 267] };
const defaultOffsets = [40, 110, 185, 260];

export function getArrowOffsetValueAncMessage(index: number | string, count: number | string): number {
  const row = offsets[Number(count)] ?? defaultOffsets;
  return normalizeWidth(row[Number(index)] ?? row.at(-1)!);
}
