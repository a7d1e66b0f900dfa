import { formatStamp, readDate, todayStamp, toStamp } from '../../common/time/dates';
import { ANY_TIME } from '../store/searchForm/segments';
import type { Criteria, FlightSearchDetails, PreferredAirline, Segment, TripType } from '../store/types';
import { getDataFromLocalStorage } from './helpers/browserStorage';
import { parseUTCDate } from './helpers/serverDates';

/** Flight in a response of the payment service: places, their texts, departure date and time. */
type PaymentSegment = {
  O: string;
  D: string;
  HdntextFromCity: string;
  HdntextToCity: string;
  DD: string;
  DT: string;
};

export type PaymentSearchDetails = {
  SegmentDetails: PaymentSegment[];
  Adults: number;
  Seniors: number;
  Children: number;
  InfantsInLap: number;
  InfantsOnSeat: number;
  ClassOfService: number;
  TripType: number;
  PreferredAirlines: string | null;
  DirectFlight: boolean;
};

type WebPlace = { code: string; value: string; CountoryCode: string; Timezone?: string };

/** A search as the web site stores it. */
type WebSearch = {
  flights: {
    origin: WebPlace;
    destination: WebPlace;
    departureDate: string;
    departureTime?: string;
    returnDate?: string;
    returnTime?: string;
  }[];
  openJaw?: { returnFrom: WebPlace; returnTo: WebPlace };
  travelers: {
    adults: number;
    seniors: number;
    children: number;
    kids?: number;
    lapInfants: number;
    seatInfants: number;
    childAge?: string;
  };
  serviceClass: number;
  preferredAirline?: PreferredAirline | null;
  tripType: TripType;
  isDirectFlight: boolean;
  isOpenJaw: boolean;
};

const TRIP_NUMBERS: Record<TripType, number> = { ONEWAYTRIP: 1, ROUNDTRIP: 2, MULTICITY: 4 };
const OPEN_JAW = 3;

const tripNumber = (tripType: TripType) => TRIP_NUMBERS[tripType] ?? 1;

/** An open jaw counts as a multi-city trip. */
export function tripTypeName(number: number): TripType {
  if (number === 1) return 'ONEWAYTRIP';
  return number === 2 ? 'ROUNDTRIP' : 'MULTICITY';
}

const minorsAloneSwitch = () => globalThis.torvikSetting?.ApplicationSettings?.EnableSearchWidgetUMNR;

export function getSearchCriteria(form: FlightSearchDetails): Criteria {
  const { adults, seniors, child, infantsOnLap, infantsOnSeat, childAge } = form.travelers;
  return {
    numTravelers: {
      adults,
      seniors,
      children: child,
      lapInfants: infantsOnLap,
      seatInfants: infantsOnSeat,
      childAge: childAge ?? [],
      total: adults + seniors + child + infantsOnLap + infantsOnSeat,
    },
    tripType: form.tripType === 'ROUNDTRIP' && form.isOpenJaw ? OPEN_JAW : tripNumber(form.tripType),
    seatClass: form.serviceClass,
    DirectFlight: form.isDirectFlight,
    flights: form.segments.map((segment) => ({
      originAirportCode: segment.origin,
      originAirportName: segment.originText,
      originCountoryCode: segment.originCountoryCode,
      destinationAirportCode: segment.destination,
      destinationAirportName: segment.destinationText,
      destinationCountoryCode: segment.destinationCountoryCode,
      // The time is always written as midnight, because the timestamp is an hour later on days when the clocks skip
      // midnight.
      flightDate: formatStamp(segment.date, "yyyy-mm-dd'T00:00:00'"),
      departureTime: ANY_TIME,
    })),
    Sorting: 'price',
    eachWayDefault: false,
    PreferredAirlines: form.preferredAirline?.code ?? null,
    enableSearchWidgetUMNR: minorsAloneSwitch(),
    isFlexibleDate: form.isFlexibleDate,
    isEditSearch: form.isEditSearch,
  };
}

/**
 * Returns the query that repeats a search. Also used for forms that have not been validated yet, so a flight may lack
 * its date.
 */
export function getSearchDeeplink(
  form: Pick<FlightSearchDetails, 'segments' | 'travelers' | 'serviceClass' | 'tripType'>,
): string {
  const { adults, seniors, child, infantsOnLap, infantsOnSeat, childAge } = form.travelers;
  const segments = form.segments.map(
    ({ origin, destination, date }) =>
      encodeURIComponent(origin) + encodeURIComponent(destination) + formatStamp(date, 'yyyymmdd'),
  );
  const ages = childAge?.map((age, index) => (age ? `c${index}-${encodeURIComponent(age)}` : ''));
  return [
    `tripType=${tripNumber(form.tripType)}`,
    `ad=${adults}`,
    `se=${seniors}`,
    `ch=${child}`,
    `infs=${infantsOnSeat}`,
    `infl=${infantsOnLap}`,
    `class=${form.serviceClass}`,
    'airpref=',
    'curr=',
    `segments=${segments.join('-')}`,
    ...(ages?.length ? [`childAge=${ages.join('')}`] : []),
  ].join('&');
}

/** Returns the fields of the search form that can be derived from criteria. Callers merge them into their own form. */
export function getFsdFromSearchCriteria(criteria: Criteria) {
  const { adults, seniors, children, lapInfants, seatInfants, childAge } = criteria.numTravelers;
  return {
    segments: criteria.flights.map((flight): Segment => {
      const date = parseUTCDate(flight.flightDate);
      if (typeof date === 'string') throw new Error('A flight of the search criteria has no readable date');
      return {
        origin: flight.originAirportCode,
        originCountoryCode: flight.originCountoryCode,
        originText: flight.originAirportName || flight.originAirportCode,
        destination: flight.destinationAirportCode,
        destinationCountoryCode: flight.destinationCountoryCode,
        destinationText: flight.destinationAirportName || flight.destinationAirportCode,
        date: toStamp(date),
        departureTime: '',
      };
    }),
    travelers: {
      adults,
      seniors,
      child: children,
      infantsOnLap: lapInfants,
      infantsOnSeat: seatInfants,
      childAge: childAge ?? [],
    },
    serviceClass: criteria.seatClass,
    tripType: tripTypeName(criteria.tripType),
    prefferedAirline: criteria.PreferredAirlines,
    isDirectFlight: criteria.DirectFlight,
    isFlexibleDate: criteria.isFlexibleDate ?? false,
    isDomesticSearch: !criteria.isInternationalSearch,
    enableSearchWidgetUMNR: minorsAloneSwitch(),
  };
}

const withoutPassedDay = (stamp: number | null | '') => (stamp && stamp >= todayStamp() ? stamp : null);

function storedLeg(
  from: WebPlace,
  to: WebPlace,
  date: string | undefined,
  time: string | undefined,
): Segment {
  return {
    origin: from.code,
    originText: from.value,
    originCountoryCode: from.CountoryCode,
    originTimeZone: from.Timezone,
    destination: to.code,
    destinationText: to.value,
    destinationCountoryCode: to.CountoryCode,
    destinationTimeZone: to.Timezone || '',
    date: date ? withoutPassedDay(toStamp(readDate(date))) : null,
    departureTime: time || ANY_TIME,
  };
}

/** Returns the flights up to the first one that lacks its places. */
function storedLegs({ flights, tripType, isOpenJaw, openJaw }: WebSearch): Segment[] {
  const legs: Segment[] = [];
  try {
    const outbound = tripType === 'ROUNDTRIP' ? flights.slice(0, 1) : flights;
    for (const { origin, destination, departureDate, departureTime } of outbound) {
      legs.push(storedLeg(origin, destination, departureDate, departureTime));
    }
    if (tripType === 'ROUNDTRIP') {
      const { origin, destination, returnDate, returnTime } = flights[0]!;
      const returnRoute = isOpenJaw ? openJaw! : { returnFrom: destination, returnTo: origin };
      legs.push(storedLeg(returnRoute.returnFrom, returnRoute.returnTo, returnDate, returnTime));
    }
  } catch {}
  return legs;
}

/** Returns the children's ages from a text such as "c0-7c1-12c2-1L", where L and S mark infants. */
const storedAges = (text = '') =>
  text
    .split('c')
    .map((piece) => piece.split('-')[1])
    .filter((age): age is string => Boolean(age) && !/[LS]/.test(age!));

/**
 * Reads the search stored under a key, in the app's or the web site's format. Returns the values for the search form,
 * without dates in the past.
 */
export function getFlightSeachDetailsLS(key: string) {
  const stored = getDataFromLocalStorage<FlightSearchDetails | WebSearch>(key);
  if (!stored || typeof stored !== 'object') return undefined;
  if ('segments' in stored) {
    for (const segment of stored.segments) segment.date = withoutPassedDay(segment.date);
    return stored;
  }
  if (!('flights' in stored)) return undefined;

  const { travelers, preferredAirline: airline } = stored;
  return {
    segments: storedLegs(stored),
    travelers: {
      adults: travelers.adults,
      seniors: travelers.seniors,
      child: travelers.children + (travelers.kids || 0),
      infantsOnLap: travelers.lapInfants,
      infantsOnSeat: travelers.seatInfants,
      childAge: storedAges(travelers.childAge),
    },
    serviceClass: stored.serviceClass,
    tripType: stored.tripType,
    isDirectFlight: stored.isDirectFlight,
    preferredAirline: airline?.code && airline.value ? { code: airline.code, value: airline.value } : null,
    isOpenJaw: stored.tripType === 'ROUNDTRIP' && stored.isOpenJaw,
  };
}
