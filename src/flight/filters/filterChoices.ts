import type { AirlineNames, FilterOption } from '../store/types';
import { ALL, FILTER_TYPE, type ListFilter } from './filterTables';

export type FilterDataInfo = { code: string; text: string; price?: number; isChecked: boolean };

const separatorOf = (kind: ListFilter) => (kind === FILTER_TYPE.ALLIANCES ? '$' : ',');

const codesOf = (kind: ListFilter, chosen: string | undefined) =>
  String(chosen ?? ALL)
    .split(separatorOf(kind))
    .filter((code) => code && code !== ALL);

/** Returns the options of a list with their ticks. If an option stands for several codes, the first one decides. */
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

/**
 * Returns the choice after an option was pressed, with the codes in the order they were chosen, or "all" if none is
 * left.
 */
export function toggleChoice(kind: ListFilter, chosen: string | undefined, code: string): string {
  if (code === ALL) return ALL;
  const before = codesOf(kind, chosen);
  const pressed = code.split(',');
  const after = before.includes(pressed[0]!)
    ? before.filter((other) => !pressed.includes(other))
    : [...before, ...pressed];
  return after.join(separatorOf(kind)) || ALL;
}

/**
 * Returns the name of an airline option, from its first code with a known name. A "+" after a code stands for other
 * airlines.
 */
export function getAirlineName(code: string, names: AirlineNames | null): string {
  const parts = code.split(',').map((part) => part.split('+'));
  const [airline = code, others] = parts.find(([part]) => names?.[part!]) ?? parts[0]!;
  const name = names?.[airline] ?? airline;
  return others === undefined ? name : `${name}(${globalThis.iLn.ListingResources.withOthers})`;
}

const byName = (one: string, other: string) => (one < other ? -1 : Number(one > other));

export const sortByName = (options: FilterDataInfo[]): FilterDataInfo[] =>
  [...options].sort((one, other) => byName(one.text.toUpperCase(), other.text.toUpperCase()));
