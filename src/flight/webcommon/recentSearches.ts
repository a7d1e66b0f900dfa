import { createHttpClient } from '../../common/http/createHttpClient';
import { withServiceOrigin } from '../../common/tables/addresses';
import { CABINS } from '../../common/tables/cabins';
import { wholeNumber } from '../../common/text/wholeNumber';
import { daysBetween, formatDate, readDate, toStamp } from '../../common/time/dates';
import { readVisitorGuid } from '../../common/visitorGuid';
import { ANY_TIME } from '../store/searchForm/segments';
import type { Segment } from '../store/types';
import { readCookie } from './cookieManager';
import { parseUTCDate } from './helpers/serverDates';

type Room = { Adults?: number; adults?: number; childAges: (number | string)[] };

type FlightSearch = {
  Segments?: NoteSegment[];
  Segment?: NoteSegment[];
  Travelers: { Adults: number; Seniors: number; Child: number; InfantsOnLap: number; SeatInfants: number };
  ServiceClass: number | string;
  PreferredAirLine?: unknown;
  TripType: string;
  IsDirectFlight: boolean;
};

type NoteSegment = {
  Origin: string;
  OriginName?: string;
  Destination: string;
  DestinationName?: string;
  Date: string;
};

type HotelSearch = {
  CheckinDate: string;
  CheckoutDate: string;
  LocationDisplayName: string;
  LocationID: string;
  Rooms?: Room[];
  Room?: Room[];
  StarRating?: unknown;
  PreferredHotelName?: string;
};

type CurrencyInfo = { Ratio: string | number; Symbol: string };

export type FareDetails = {
  BaseFare?: string | number;
  Tax?: string | number;
  DisplayCurrencyInfo?: CurrencyInfo | '' | null;
  price?: number;
  refreshDate?: string;
  wholePrice?: string;
  decimalPrice?: string;
  symbol?: string;
};

type ContractDetail = {
  HotelName?: string;
  OriginalNightlyRateHotel?: string | number;
  AverageNightlyRateHotel?: string | number;
};

/** Search recorded by the profile service, for a flight or a hotel depending on the category that was requested. */
export type RecentSearchNote = {
  ArgsLabel: string;
  ArgsCategory: string;
  Data: {
    SearchDetail?: FlightSearch | HotelSearch;
    SearchDetails?: FlightSearch | HotelSearch;
    ContractDetail?: ContractDetail;
    ContractDetails?: ContractDetail;
    DeepLinkUrl?: string;
    FareDetails?: FareDetails;
    PriceExDateTime: string;
    RefreshDateTime: string;
  };
};

export type RecentSearch = {
  type: string;
  key: string;
  deepLink?: string;
  fareDetails: FareDetails;
  contractDetail: ContractDetail;
  searchDetails?: ReturnType<typeof flightSearchDetails> | ReturnType<typeof hotelSearchDetails>;
};

const MOST_ENTRIES = 3;
const LONGEST_HOTEL_NAME = 20;

const STAGING_MARKERS = [
  'MKT_STG1',
  'MKT_STG2',
  'MKT_PRELIVE1',
  'MKT_PRELIVE2',
  'MKT_PRELIVE3',
  'MKT_PRELIVE4',
].map((name) => `_____${name}_____=true`);

const getPreliveCookie = () => document.cookie.split('; ').some((cookie) => STAGING_MARKERS.includes(cookie));

function setRequestHeader() {
  const personGuid = readVisitorGuid();
  return {
    'X-DomainId': document.domain,
    'X-AID': readCookie('uid'),
    // Sent as text because the HTTP client omits headers that are `false`.
    'X-Debug': String(getPreliveCookie()),
    ...(personGuid && { 'X-PersonGuid': personGuid }),
  };
}

/** Requests the recorded searches of a person. Works on a web page only and throws elsewhere. */
export function getDataFromNoteAPI(
  product: string = 'FLIGHTS',
  domain = globalThis.torvikSetting.ProfileSettings.DomainId,
) {
  const category = product === 'HOTELS' ? 'recentsearchhotel' : 'recentsearchairv2';
  return createHttpClient({}).get(
    withServiceOrigin(`https://${domain}/profiles/publicapi/v1/personnote/?&category_=${category}&take_=10`),
    { headers: setRequestHeader() },
  );
}

const withoutQuotes = (text: string) => text.replace(/"/g, '');

/** False if the text contains no date. */
const hasDayPassed = (text: string) => daysBetween(new Date(), readDate(withoutQuotes(text))) < 0;

/** False if the text contains no date. */
const isDateExpired = (text: string) => Date.now() > new Date(withoutQuotes(text)).getTime();

const bestPriceFormatedDate = (text: string) =>
  formatDate(new Date(withoutQuotes(text)), 'ddd, mmm d, h:MMTT');

/** Converts a price to the note's display currency and splits it into the parts of a price tag. */
function changeCurrencyByCulture(info: FareDetails['DisplayCurrencyInfo'], price: number) {
  const ratio = info ? info.Ratio.toString().replace(',', '.') : '1';
  const [wholePrice, decimalPrice] = (price * Number(ratio)).toFixed(2).split('.');
  return { wholePrice, decimalPrice, symbol: info ? info.Symbol.replace('.', '') : '$' };
}

export const getServiceClass = (name: string): number =>
  CABINS.find(({ requestName }) => requestName === name)?.code ?? 1;

// The notes do not contain the children's ages, so each child counts as 7 years old.
const getChildAge = (count: unknown) => Array<string>(Math.max(wholeNumber(count), 0)).fill('7');

const segmentsOf = (search: FlightSearch) => (search.Segments ?? search.Segment)!;

const getSegments = (segments: NoteSegment[]): Segment[] =>
  segments.map(({ Origin, OriginName, Destination, DestinationName, Date: day }) => {
    const date = parseUTCDate(`${day}T00:00:00`);
    if (typeof date === 'string') throw new Error('A flight of a recent search has no readable date');
    return {
      origin: Origin,
      originText: OriginName || Origin,
      originCountoryCode: '',
      destination: Destination,
      destinationText: DestinationName || Destination,
      destinationCountoryCode: '',
      date: toStamp(date),
      departureTime: ANY_TIME,
    };
  });

function flightSearchDetails(search: FlightSearch) {
  const { Travelers: travelers, ServiceClass: serviceClass } = search;
  return {
    segments: getSegments(segmentsOf(search)),
    travelers: {
      adults: travelers.Adults,
      seniors: travelers.Seniors,
      child: travelers.Child,
      infantsOnLap: travelers.InfantsOnLap,
      infantsOnSeat: travelers.SeatInfants,
      childAge: getChildAge(travelers.Child),
    },
    serviceClass: typeof serviceClass === 'number' ? serviceClass : getServiceClass(serviceClass),
    preferredAirline: search.PreferredAirLine,
    tripType: search.TripType === 'OPENJAW' ? 'ROUNDTRIP' : search.TripType,
    isOpenJaw: search.TripType === 'OPENJAW',
    isDirectFlight: search.IsDirectFlight,
  };
}

function hotelSearchDetails(search: HotelSearch, category: string, contract: ContractDetail) {
  const day = (text: string) => toStamp(readDate(withoutQuotes(text)));
  return {
    location: (category !== 'LST' && contract.HotelName) || search.LocationDisplayName,
    segments: [
      { origin: search.LocationID, destination: '', date: day(search.CheckinDate) },
      { origin: '', destination: '', date: day(search.CheckoutDate) },
    ],
    rooms: (search.Rooms ?? search.Room ?? []).map((room) => ({
      adults: 'Adults' in room ? room.Adults : room.adults,
      child: room.childAges.length,
      childAge: room.childAges,
    })),
    hotelRating: search.StarRating,
    hotelName: search.PreferredHotelName,
  };
}

function shortenHotelName(contract: ContractDetail): void {
  const { HotelName: name } = contract;
  if (name && name.length > LONGEST_HOTEL_NAME) {
    contract.HotelName = `${name.slice(0, LONGEST_HOTEL_NAME).trim()}...`;
  }
}

function findPrice(note: RecentSearchNote, product: string, contract: ContractDetail) {
  if (product === 'FLIGHTS') {
    const { BaseFare, Tax } = note.Data.FareDetails!;
    return Number.parseFloat(String(BaseFare)) + Number.parseFloat(String(Tax));
  }
  if (product !== 'HOTELS' || isDateExpired(note.Data.PriceExDateTime)) return undefined;
  const rate =
    note.ArgsCategory === 'PYT' ? contract.OriginalNightlyRateHotel : contract.AverageNightlyRateHotel;
  return Number.parseFloat(String(rate));
}

/**
 * Returns null for a search that is booked or in the past. Throws if the note lacks data for the search or its price.
 */
function recentSearchSummary(note: RecentSearchNote, product: string): RecentSearch | null {
  const { Data: data, ArgsCategory: category } = note;
  // `product` determines whether the note contains a flight or a hotel search.
  const search = (data.SearchDetail ?? data.SearchDetails)!;
  const flight = product === 'FLIGHTS' ? (search as FlightSearch) : null;
  const hotel = product === 'HOTELS' ? (search as HotelSearch) : null;
  if (flight && hasDayPassed(segmentsOf(flight)[0]!.Date)) return null;
  if (hotel && hasDayPassed(hotel.CheckinDate)) return null;
  if (category === 'BKD') return null;

  const contract = data.ContractDetail ?? data.ContractDetails ?? {};
  const fare = data.FareDetails ?? {};
  let type = category;
  if (category === 'PYT' || category === 'DTL') {
    const price = findPrice(note, product, contract);
    if (price !== undefined) fare.price = price;
    if (flight && isDateExpired(data.PriceExDateTime)) type = 'LST';
    else if (price) {
      fare.refreshDate = bestPriceFormatedDate(data.RefreshDateTime);
      Object.assign(fare, changeCurrencyByCulture(data.FareDetails!.DisplayCurrencyInfo, price));
    }
  }
  if (hotel) shortenHotelName(contract);
  return {
    type,
    key: note.ArgsLabel,
    deepLink: data.DeepLinkUrl,
    fareDetails: fare,
    contractDetail: contract,
    searchDetails:
      (flight && flightSearchDetails(flight)) ??
      (hotel && hotelSearchDetails(hotel, category, contract)) ??
      undefined,
  };
}

/** Returns the first three searches that are readable, not booked and not in the past, at most one per label. */
export function getRecentSearches(notes: RecentSearchNote[], product: string = 'FLIGHTS'): RecentSearch[] {
  const found = new Map<string, RecentSearch>();
  for (const note of notes) {
    if (found.size === MOST_ENTRIES) break;
    if (found.has(note.ArgsLabel)) continue;
    try {
      const entry = recentSearchSummary(note, product);
      if (entry) found.set(entry.key, entry);
    } catch {
      // Skip notes that cannot be read.
    }
  }
  return [...found.values()];
}
