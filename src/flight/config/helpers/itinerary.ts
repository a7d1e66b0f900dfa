type Flight = {
  DepartureAirport?: string;
  ArrivalAirport?: string;
  DepartureCountryCode?: string;
  ArrivalCountryCode?: string;
  Layover?: unknown;
  OperatedByText?: string | null;
  AirlineCode?: string;
  AirlineName?: string;
};
type Trip<F = Flight> = { ListOfFlight: readonly F[] };
type ContractDetail = { trips?: readonly Trip[] | null };

export const listOfFlights = <F>(trips?: readonly Trip<F>[] | null): F[] | undefined =>
  trips?.flatMap(({ ListOfFlight }) => ListOfFlight);

const flightsOf = (contract?: ContractDetail | null) => listOfFlights(contract?.trips) ?? [];

/** China to Taiwan with a layover: mainland passport holders need to know more. */
export const showTravelAdvisory = (contract?: ContractDetail | null): boolean =>
  flightsOf(contract).some(
    ({ DepartureCountryCode, ArrivalCountryCode, Layover }) =>
      DepartureCountryCode === 'CN' && ArrivalCountryCode === 'TW' && Boolean(Layover),
  );

const HONG_KONG_AND_XIAMEN = ['HKG', 'XMN'];

/** From the United States with a layover, and between Hong Kong and Xiamen. */
export function showTravelAdvisoryHKandM(contract?: ContractDetail | null, multiLeg?: boolean): boolean {
  const flights = flightsOf(contract);
  const isOneOfBoth = (airport = '') => HONG_KONG_AND_XIAMEN.includes(airport);
  const leavesUnitedStates = flights.some(
    ({ DepartureCountryCode, ArrivalAirport, Layover }) =>
      DepartureCountryCode === 'US' && Boolean(Layover) && (!multiLeg || isOneOfBoth(ArrivalAirport)),
  );
  const connects = flights.some(
    ({ DepartureAirport, ArrivalAirport }) =>
      isOneOfBoth(DepartureAirport) && isOneOfBoth(ArrivalAirport) && DepartureAirport !== ArrivalAirport,
  );
  return leavesUnitedStates && connects;
}

type Group<Item, GroupField extends string, MembersField extends string> = Record<GroupField, string> &
  Record<MembersField, Item[]>;

/** Files the items under the text of one of their fields, in the order in which the texts first appear. */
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

export const getAirlineMappingFromFlights = (
  contract?: ContractDetail | null,
): Record<string, string | undefined> =>
  Object.fromEntries(
    flightsOf(contract).map(({ AirlineCode = '', AirlineName }) => [AirlineCode.trim(), AirlineName]),
  );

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
