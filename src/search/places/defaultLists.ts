import uniqBy from 'lodash/uniqBy';
import { createHttpClient } from '../../common/http/createHttpClient';
import { widgetAddress } from '../../data/widgetAddresses';
import { getNearestAirport } from '../client/airportLookups';
import { getRecentSearch, getRecentSearchDestinations, popDestination } from '../client/suggestionSources';
import { widgetAnalytics } from '../events/adapter';
import type { StoredSearch } from '../links/storedSearches';
import { logToHost, reportFailure } from '../utils/hostLog';
import { MOST_SEARCHES, offeredSearches } from './offeredSearches';
import { logWidgetEvent } from './pickerEvents';
import type { PlaceField, SuggestionRow, SuggestKind } from './placeTypes';
import { anywhereRow } from './suggestionRows';

type TopPlace = { Code: string; HCode: string; Type: string; Text: string; LocationID: string };
export type TopPlaces = { flights: TopPlace[]; cars: TopPlace[] };

/** A recent flight search as the host's store keeps it. */
export type HostRecentSearch = {
  segmentDetails: {
    originAirportCode: string;
    originAirportName?: string;
    destinationAirportCode: string;
    destinationAirportName?: string;
  }[];
};

/** The picker that needs the lists, and what is already known about its search. */
export type PickerContext = {
  field: PlaceField;
  kind: SuggestKind;
  /** Offers recent and top places. */
  resentTopVal?: boolean;
  tripType: string;
  /** The home widget's tab: "flights", "hotels", "cars" or "vacations". */
  tab?: string;
  recentFlights?: HostRecentSearch[];
  /** Code of the flight's origin. Only set for the lists of its destination. */
  leavesFrom?: string;
};

/** Data that a picker loads when it is shown. */
export type Lookups = {
  savedSearches: StoredSearch[];
  topPlaces: TopPlace[];
  hasNearestPlace: boolean;
};

/** Maximum number of popular destinations to suggest. */
const MOST_POPULAR = 5;

const features = () => globalThis.FEATURES ?? {};

type FirstFlight = { originText: string; destText: string; tripType: string; isOpenJaw: boolean };

/** Returns whether an empty field shows its lists when it gets the focus. */
export function offersLists(field: PlaceField, { originText, destText, tripType, isOpenJaw }: FirstFlight) {
  const { isPopularDestination, isRecentSearchAutoSuggest, islinkToExplore, displayDefaultSuggestion } =
    features();
  if (!isPopularDestination && !isRecentSearchAutoSuggest && !islinkToExplore) return false;
  const isNextToFill = field === 'TO' && /^[a-z]+$/i.test(originText) && destText === '';
  const isSimpleTrip = tripType !== 'MULTICITY' && !isOpenJaw;
  return Boolean(displayDefaultSuggestion) || (isSimpleTrip && isNextToFill);
}

export function hasLists({ kind, resentTopVal }: PickerContext, pickerType?: string): boolean {
  const { isPopularDestination, isRecentSearchAutoSuggest } = features();
  if (pickerType === 'Flight-Status' || !(isPopularDestination || isRecentSearchAutoSuggest)) return false;
  return kind === 'air' || Boolean(resentTopVal);
}

type Purpose = 'Origin' | 'Destination' | 'Pickup' | 'Dropoff';

function headerFor(list: 'Recent' | 'Top', { field, kind }: PickerContext): string | undefined {
  const isArrival = field === 'TO' || kind === 'hotel';
  const ends: [Purpose, Purpose] = kind === 'car' ? ['Pickup', 'Dropoff'] : ['Origin', 'Destination'];
  return globalThis.iLn?.WidgetResources?.[`${list}${ends[isArrival ? 1 : 0]}Search`];
}

const placeRow = (Code: string | undefined, Type: string | undefined, name?: string): SuggestionRow => ({
  Code,
  Type,
  DisplayText: name || Code,
  Text: name || Code,
  isGeoAutoSuggest: false,
  EventName: 'recent_search',
});

const flightRow =
  (field: PlaceField) =>
  ({ segmentDetails: [flight] }: HostRecentSearch): SuggestionRow =>
    field === 'TO'
      ? placeRow(flight?.destinationAirportCode, 'Airport', flight?.destinationAirportName)
      : placeRow(flight?.originAirportCode, 'Airport', flight?.originAirportName);

const hotelRow = ({ segments: [stay] = [] }: StoredSearch): SuggestionRow => ({
  ...placeRow(stay?.origin, stay?.floctype, stay?.originText),
  LocationID: stay?.LocationID,
});

const carRow =
  (field: PlaceField) =>
  ({ segments = [], isSameDropoffLocation }: StoredSearch): SuggestionRow => {
    const place = field === 'FROM' ? segments[0] : isSameDropoffLocation ? undefined : segments[1];
    const { Type, LocationID, Source } = place?.item ?? {};
    return { ...placeRow(place?.origin, Type, place?.originText), LocationID, Source };
  };

const packageRow =
  (field: PlaceField) =>
  ({ segments = [] }: StoredSearch): SuggestionRow => {
    const place = segments[field === 'FROM' ? 0 : 1];
    return placeRow(place?.origin, 'Airport', place?.originText);
  };

function recentRows(context: PickerContext & Lookups): SuggestionRow[] {
  const { kind, tab, field, recentFlights = [], savedSearches } = context;
  if (kind === 'air') return recentFlights.slice(0, MOST_SEARCHES).map(flightRow(field));
  if (tab === 'hotels') return savedSearches.map(hotelRow);
  if (tab === 'cars') return savedSearches.map(carRow(field));
  if (tab !== 'vacations' || kind !== 'vacation') return [];
  return savedSearches.filter(({ tripType }) => tripType !== 'HC').map(packageRow(field));
}

/** Returns the places of the user's latest searches for the same product. */
export function getRecentData(context: PickerContext & Lookups): SuggestionRow[] {
  if (!context.resentTopVal) return [];
  // A car that is returned to its pick-up place has no drop-off place. That row stays empty and gets no header.
  const rows = recentRows(context).map((row, index) => ({
    ...row,
    HeaderText: index === 0 && row.Code ? headerFor('Recent', context) : '',
  }));
  return uniqBy(rows, ({ Code, Type }) => `${Code} ${Type}`);
}

/** Resolves to the city nearest to the user. Only used for flights. */
export async function geoLocationList(context: PickerContext): Promise<SuggestionRow[]> {
  if (!features().isGeoLocAutoSuggest || ['car', 'hotel', 'vacation'].includes(context.kind)) return [];
  const place = await getNearestAirport().catch(() => undefined);
  if (!place) return [];
  return [
    {
      HeaderText: headerFor(context.resentTopVal ? 'Top' : 'Recent', context),
      Code: place.code,
      Type: 'City',
      DisplayText: place.location,
      Text: place.location,
      CountoryCode: place.countryCode,
      isGeoAutoSuggest: true,
      EventName: 'geo_location',
    },
  ];
}

/** Resolves to the destinations of the user's recent flight searches. */
export async function recentSearchList(): Promise<SuggestionRow[]> {
  if (!features().isRecentSearchAutoSuggest) return [];
  if (!globalThis.recentSearchPromise?.FLIGHTS) {
    getRecentSearch('FLIGHTS', globalThis.torvikSetting?.ProfileSettings?.DomainId);
  }
  const rows = getRecentSearchDestinations((await globalThis.recentSearchPromise?.FLIGHTS) ?? []);
  if (rows.length) logWidgetEvent('recentsearchdestinationInitiated', { suggestions: rows });
  return rows;
}

export async function popularDestinationList(
  code: string | undefined,
  { tripType, kind }: Pick<PickerContext, 'tripType' | 'kind'>,
): Promise<SuggestionRow[]> {
  if (!features().isPopularDestination || code?.length !== 3) return [];
  try {
    const rows = await popDestination(code, tripType, MOST_POPULAR);
    logToHost('autosuggest', 'populardestination_initiated', { code, productType: kind });
    widgetAnalytics.logGA4Event({ Category: 'populardest', Action: 'initiate' });
    return rows;
  } catch (error) {
    reportFailure('autosuggest', 'populardestination_apifailure', error);
    return [];
  }
}

/** Returns the most popular places. */
export function getDefaultLoction(context: PickerContext & Lookups): SuggestionRow[] {
  const { kind, resentTopVal, topPlaces, hasNearestPlace } = context;
  if (!resentTopVal) return [];
  // For flights, the header is already above the nearest city, which is listed earlier.
  const hasHeader = !hasNearestPlace || kind === 'car' || kind === 'hotel';
  return topPlaces.map(({ Code, HCode, Type, Text, LocationID }, index) => ({
    HeaderText: index === 0 && hasHeader ? headerFor('Top', context) : '',
    Code: kind === 'hotel' ? HCode : Code,
    Type,
    DisplayText: Text,
    Text,
    isGeoAutoSuggest: false,
    EventName: 'top_destination',
    LocationID,
    Source: `${kind.toUpperCase()}_LOCATIONS`,
  }));
}

/**
 * Removes the flight's origin from its possible destinations. The next row takes over the header of the removed one.
 */
function withoutOrigin(rows: SuggestionRow[], { leavesFrom }: PickerContext): SuggestionRow[] {
  let header: SuggestionRow['HeaderText'];
  return rows.flatMap((row) => {
    const HeaderText = row.HeaderText || header;
    const isOrigin = Boolean(leavesFrom) && row.Code === leavesFrom;
    header = isOrigin ? HeaderText : undefined;
    return isOrigin ? [] : [{ ...row, HeaderText }];
  });
}

/**
 * Resolves to the rows that the picker shows before anything is typed. Never rejects: a source that fails adds no rows.
 */
export async function getdestinationList(
  originCode: string | undefined,
  context: PickerContext,
  lookups: Promise<Lookups>,
): Promise<SuggestionRow[]> {
  const fullContext = lookups.then((found) => ({ ...context, ...found }));
  const sources = [
    fullContext.then(getRecentData),
    geoLocationList(context),
    recentSearchList(),
    popularDestinationList(originCode, context),
    fullContext.then(getDefaultLoction),
  ];
  const found = await Promise.all(sources.map((rows) => rows.catch(() => [])));
  const offersAnywhere = features().isAnyWhereText && context.field === 'TO' && context.kind === 'air';
  return [...withoutOrigin(found.flat(), context), ...(offersAnywhere ? [anywhereRow()] : [])];
}

/** Loads the file of top destinations. */
export async function fetchTopOnds(): Promise<TopPlaces | undefined> {
  const { data } = await createHttpClient({}).get<TopPlaces | null>(
    `${widgetAddress('content')}/n/portals/air/top-onds/toponds.json`,
    { params: { v: globalThis.torvikSetting?.ContentSettings?.AppPromoCdnVersion } },
  );
  return data || undefined;
}

const topListOf: Partial<Record<SuggestKind, keyof TopPlaces>> = { car: 'cars', air: 'flights' };

async function readTopPlaces({ kind, resentTopVal }: PickerContext): Promise<TopPlace[]> {
  const list = resentTopVal && topListOf[kind];
  return (list && (await fetchTopOnds())?.[list]) || [];
}

/** Loads the data that the lists need. Never rejects: whatever cannot be loaded stays empty. */
export async function startLookups(context: PickerContext): Promise<Lookups> {
  const [hasNearestPlace, savedSearches, topPlaces] = await Promise.all([
    getNearestAirport().then(Boolean, () => false),
    offeredSearches(context.tab).catch(() => []),
    readTopPlaces(context).catch(() => []),
  ]);
  return { hasNearestPlace, savedSearches, topPlaces };
}
