/*
 * Describes flight searches for analytics as flat objects. A search with criteria goes through
 * `GTMSearchDetailsProps`, which merges in the result of `tripParams`. A form without results goes
 * through `searchFormParams`, which reads other field names and has some fallbacks of its own.
 * Both choose the destination alike: where the first flight lands on a round trip, otherwise where
 * the last one does. What the page knows about the visitor and currency is built separately,
 * without a search.
 */
import { CABINS } from '../../../common/tables/cabins';
import { MAIN_PORTAL } from '../../../common/tables/portals';
import { formatDate, formatStamp } from '../../../common/time/dates';
import type { Criteria, FlightSearchDetails } from '../../store/types';
import { cookieManager } from '../cookieManager';
import { tripTypeName } from '../flightSearch';
import { parseUTCDate } from '../helpers/serverDates';
import { queryStringHelper } from '../queryStringHelper';

/**
 * The campaign can arrive under two names, and `cmpid` wins over `campaignID`. The values are
 * passed on unchecked.
 */
export type FareTracking = {
  vqprice?: unknown;
  audid?: unknown;
  cmpid?: unknown;
  campaignID?: unknown;
  mktrefid?: unknown;
  adgroupId?: unknown;
};

/**
 * Both kinds of search write their dates this way, so 15 March 2024 becomes 2024-03-15.
 */
const MASK = 'yyyy-mm-dd';

// Forms may hold the cabin's number as text.
const cabinEventName = (cabin: number) => CABINS.find(({ code }) => code === Number(cabin))?.eventName;

/** Returns the name of a cabin for analytics and customer notes. */
export const reportedCabinName = (seatClass: number): string =>
  cabinEventName(seatClass) ?? 'Premium Economy';

function dayText(flightDate: string): string {
  // Unreadable input comes back as a text, not as an exception, hence the type check below. The
  // written day is kept in any time zone: 2024-03-15T23:45:59Z gives 2024-03-15.
  const date = parseUTCDate(flightDate);
  // Nothing is published for a search whose dates cannot be read.
  if (typeof date === 'string') throw new TypeError(date);
  return formatDate(date, MASK);
}

/** Returns what a page reports about the visitor, the portal and the currency, whatever the search. */
export function GTMGenralProps() {
  // The settings may be absent altogether. Since the fallbacks use `||`, an empty setting gets its
  // default too.
  const settings = globalThis.appSettings;
  return {
    AffiliateId: settings?.affiliateId || '',
    VqSubAffiliate: settings?.vqSubAffiliate || '',
    ClientIP: settings?.clientIP || '',
    IP: settings?.IP || '',
    PortalId: settings?.portalId || String(MAIN_PORTAL),
    PixelCulture: settings?.pixelCulture || 'en-US',
    DispalySymbol: settings?.displaySymbol || '$',
    DisplayCurrency: settings?.displayCurrency || 'USD',
    DisplayRatio: settings?.displayRatio || '1',
    AirProductDetails: '',
    FlowType: 'flights',
    PageType: 'purchase',
    UserId: cookieManager.readCookie('uid'),
  };
}

/** Returns the first flight of a trip, and the flight that reaches the destination. */
export function tripEnds({ flights, tripType }: Criteria) {
  // At least one flight is required. For JFK to CDG and back, the last flight ends at JFK, so type
  // 2 takes the first flight as the goal. For JFK to CDG followed by CDG to FCO, the goal is the
  // flight to FCO.
  const first = flights[0]!;
  return { first, goal: tripType === 2 ? first : flights.at(-1)! };
}

/**
 * Reads no dates, so unlike `GTMSearchDetailsProps` it does not fail on an unreadable one.
 */
export function tripParams(criteria: Criteria) {
  const { numTravelers } = criteria;
  const { first, goal } = tripEnds(criteria);
  return {
    NoAdults: numTravelers.adults,
    NoChildren: numTravelers.children,
    NoSeniors: numTravelers.seniors,
    NoInfantsInLap: numTravelers.lapInfants,
    NoInfantsOnSeat: numTravelers.seatInfants,
    FlightClass: reportedCabinName(criteria.seatClass),
    PreferedAirLine: criteria.PreferredAirlines,
    OrgCountry: first.originCountoryCode,
    OrgCity: first.originCity,
    OrgState: first.originState,
    OrgRegion: first.originRegion,
    DesCity: first.destinationCity,
    DesState: first.destinationState,
    DesRegion: first.destinationRegion,
    DesCountry: goal.destinationCountoryCode,
  };
}

/**
 * Throws if the date of any flight is unreadable, because each segment is formatted too.
 */
export function GTMSearchDetailsProps(criteria: Criteria, fareTracking?: FareTracking | null) {
  const { flights, numTravelers, tripType } = criteria;
  const { first, goal } = tripEnds(criteria);
  // With a single flight, `ReturnDate` is left out entirely, since spreading false adds nothing.
  // The tracking fields are likewise absent without `fareTracking`.
  return {
    TripType: tripTypeName(tripType),
    Origin: first.originAirportCode,
    Destination: goal.destinationAirportCode,
    DepartureDate: dayText(first.flightDate),
    ...(flights.length > 1 && { ReturnDate: dayText(flights.at(-1)!.flightDate) }),
    Segments: JSON.stringify(
      flights.map((flight) => ({
        Origin: flight.originAirportCode,
        OriginName: flight.originAirportName,
        Destination: flight.destinationAirportCode,
        DestinationName: flight.destinationAirportName,
        Date: dayText(flight.flightDate),
      })),
    ),
    IsDirectFlight: String(criteria.DirectFlight || false),
    ...tripParams(criteria),
    NoKid: numTravelers.children,
    DealRefId: queryStringHelper.getKeyValQueryString(globalThis.location?.search ?? '').dealrefid ?? '',
    ...(fareTracking && {
      vqprice: fareTracking.vqprice,
      audienceid: fareTracking.audid,
      campaignid: fareTracking.cmpid || fareTracking.campaignID,
      mktrefid: fareTracking.mktrefid,
      adgroupid: fareTracking.adgroupId,
    }),
  };
}

/** Like `GTMSearchDetailsProps`, for a search form whose search has no results yet. */
export function searchFormParams(form: FlightSearchDetails) {
  // The form must hold at least one segment. The goal follows the same rule as in `tripEnds`, but
  // the form names its trip type in text.
  const { segments, travelers, tripType } = form;
  const first = segments[0]!;
  const last = segments.at(-1)!;
  const goal = tripType === 'ROUNDTRIP' ? first : last;
  // Differs from the criteria's version in two fallbacks: `ReturnDate` is null for a single
  // segment, and an unknown cabin is reported as ECONOMY, not as Premium Economy.
  return {
    TripType: tripType,
    Origin: first.origin,
    OrgCountry: first.originCountoryCode,
    Destination: goal.destination,
    DesCountry: goal.destinationCountoryCode,
    DepartureDate: formatStamp(first.date, MASK),
    ReturnDate: segments.length > 1 ? formatStamp(last.date, MASK) : null,
    Segments: JSON.stringify(
      segments.map((segment) => ({
        Origin: segment.origin,
        OriginName: segment.originText,
        Destination: segment.destination,
        DestinationName: segment.destinationText,
        Date: formatStamp(segment.date, MASK),
      })),
    ),
    IsDirectFlight: String(form.isDirectFlight || false),
    NoAdults: travelers.adults,
    NoChildren: travelers.child,
    NoSeniors: travelers.seniors,
    NoInfantsInLap: travelers.infantsOnLap,
    NoInfantsOnSeat: travelers.infantsOnSeat,
    ChildAge: travelers.childAge,
    FlightClass: cabinEventName(form.serviceClass) ?? 'ECONOMY',
    PreferedAirLine: form.preferredAirline,
  };
}
