import type { AirlineNames, FilterOption } from '../store/types';
import { ALL, FILTER_TYPE, type ListFilter } from './filterTables';

export type FilterDataInfo = { code: string; text: string; price?: number; isChecked: boolean };

const separatorOf = (kind: ListFilter) => (kind === FILTER_TYPE.ALLIANCES ? '$' : ',');

const codesOf = (kind: ListFilter, chosen: string | undefined) =>
  String(chosen ?? ALL)
    .split(separatorOf(kind))
    .filter((code) => code && code !== ALL);

/** The options of a list with their ticks. An option may stand for several codes; the first one tells. */
export function filterOptions(
  kind: ListFilter,
  options: FilterOption[] | undefined,
  chosen: string | undefined,
): FilterDataInfo[] {
  const codes = codesOf(kind, chosen);
  return (options ?? []).map(({ Code, Text, Price }) => ({
    code: Code,
    text: Text ?? Code,
    price: typeof Price === 'number' ? Number(Price.toFixed(2)) : undefined,
    isChecked: codes.includes(Code.split(',')[0]!),
  }));
}

/** The choice after a press on an option, codes in the order of their choosing. Without any it is "all". */
export function toggleChoice(kind: ListFilter, chosen: string | undefined, code: string): string {
  if (code === ALL) return ALL;
  const before = codesOf(kind, chosen);
  const pressed = code.split(',');
  const after = before.includes(pressed[0]!)
    ? before.filter((other) => !pressed.includes(other))
    : [...before, ...pressed];
  return after.join(separatorOf(kind)) || ALL;
}

/** The name of an airline option: of its first code that has one. A "+" behind a code stands for other airlines. */
export function getAirlineName(code: string, names: AirlineNames | null): string {
  const parts = code.split(',').map((part) => part.split('+'));
  const [airline = code, others] = parts.find(([part]) => names?.[part!]) ?? parts[0]!;
  const name = names?.[airline] ?? airline;
  return others === undefined ? name : `${name}(${globalThis.iLn.ListingResources.withOthers})`;
}

const byName = (one: string, other: string) => (one < other ? -1 : Number(one > other));

export const sortByName = (options: FilterDataInfo[]): FilterDataInfo[] =>
  [...options].sort((one, other) => byName(one.text.toUpperCase(), other.text.toUpperCase()));
