import type { Flight } from './itinerary';

const applicationSettings = () => globalThis.torvikSetting.ApplicationSettings;

type Group<Item, GroupField extends string, MembersField extends string> = Record<GroupField, string> &
  Record<MembersField, Item[]>;

/** Groups the items by the text of one field, in order of first appearance. */
export function groupObject<Item extends object, GroupField extends string, MembersField extends string>(
  items: readonly Item[],
  field: keyof Item,
  groupField: GroupField,
  membersField: MembersField,
): Group<Item, GroupField, MembersField>[] {
  const groups = new Map<string, Item[]>();
  for (const item of items) {
    const name = String(item[field]);
    groups.set(name, [...(groups.get(name) ?? []), item]);
  }
  return [...groups].map(
    ([name, members]) =>
      ({ [groupField]: name, [membersField]: members }) as Group<Item, GroupField, MembersField>,
  );
}

const SORT_TITLES: Readonly<Record<string, [text: string, otherwise?: string]>> = {
  recommender: ['Recommended'],
  price: ['Cheapest'],
  cheapest: ['Cheapest'],
  shortest: ['Shortest'],
  earliestdeparture: ['EarliestDeparture', 'Earliest Departure'],
  latestdeparture: ['LatestDeparture', 'Latest Departure'],
  earliestarrival: ['EarliestArrival', 'Earliest Arrival'],
  latestarrival: ['LatestArrival', 'Latest Arrival'],
};

export function GetSortingTitle(
  sortKey: string | null | undefined,
  texts: Readonly<Record<string, string | undefined>>,
): string | undefined {
  const key = (sortKey ?? '').toLowerCase();
  const title = Object.hasOwn(SORT_TITLES, key) ? SORT_TITLES[key] : undefined;
  return title ? texts[title[0]] || title[1] : key;
}

export function combineOperatedBy<F extends Pick<Flight, 'OperatedByText'>>(
  flights: readonly F[] | null | undefined,
  keep: true,
): readonly F[] | null | undefined;
export function combineOperatedBy(
  flights?: readonly Pick<Flight, 'OperatedByText'>[] | null,
  keep?: false,
): string;
export function combineOperatedBy(
  flights?: readonly Pick<Flight, 'OperatedByText'>[] | null,
  keep?: boolean,
) {
  if (keep) return flights;
  const operators = flights?.map(({ OperatedByText }) => OperatedByText).filter(Boolean);
  return [...new Set(operators)].join(', ');
}

export const isTFRyanairBooking = (suppliers?: string | null, airlines?: readonly string[] | null): boolean =>
  suppliers === '19' && airlines?.length === 1 && airlines[0] === 'FR';

export const ShowAllFiltersSelected = (
  selected?: readonly unknown[] | null,
  allValues?: string | null,
  splitAtDollar = false,
): boolean => selected?.length === allValues?.split(splitAtDollar ? '$' : ',').length;

export const getUpsellAttrLength = (
  list: readonly unknown[] | null | undefined,
  limit: number,
  strict?: boolean,
): boolean => Boolean(list && (strict ? list.length > limit : list.length >= limit));

export const getFeatureShowHideKey = (): Record<string, unknown> =>
  JSON.parse(applicationSettings().ShowHideFeatureKey || '{}');

export function showLoyaltyRightRailPopup(): unknown {
  const setting = applicationSettings().loyaltyPopupPropensity;
  try {
    return JSON.parse(setting ?? '');
  } catch {
    return setting;
  }
}

export function opaqueConfig(opaqueType: number): unknown {
  const key = opaqueType === -1 ? 1 : opaqueType;
  const map: Record<string, unknown> = JSON.parse(applicationSettings().opaqueMap || '{}');
  return Object.keys(map).length > 0 ? map[key] : key;
}

export const showStreaming = (): boolean => globalThis.skeleton === 'v3';
export const getTaxFeesUrl = (link: string): string => link;
export const getAirSearchApiStatus = (): boolean => true;
