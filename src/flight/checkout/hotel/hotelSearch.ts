import type { Contract, Criteria } from '../../store/types';

/** The values come from the checkout or from a booking. */
export type HotelSearchSource = {
  contract: Contract;
  criteria: Criteria | null | undefined;
  LocatorKey: string | null | undefined;
  CID: number | string | null | undefined;
  Airline: string | undefined;
  Engine: unknown;
  travellers?: { adults: number; seniors: number; children: number };
  tripType?: number;
  bookingSource?: '0' | '1';
};

const USUAL_CHILD_AGE = 7;

/** Returns one age per child, separated by commas. If no ages were asked for, each child counts as seven. */
function writeAges({ childAge, children }: Criteria['numTravelers']): string {
  return (childAge ?? []).join(',') || Array(children).fill(USUAL_CHILD_AGE).join(',');
}

const dayOf = (time?: string) => time?.split('T')[0];

/** Covers the nights between the arrival and the return flight. */
export function hotelSearchData({ contract, criteria, ...source }: HotelSearchSource) {
  const [outbound, inbound] = contract.trips;
  const arrival = outbound?.ListOfFlight.at(-1);
  const [searched] = criteria?.flights ?? [];
  const travellers = source.travellers ?? criteria?.numTravelers;
  return {
    PortalID: globalThis.PORTAL_ID,
    BookingSource: source.bookingSource ?? '1',
    LocatorKey: source.LocatorKey,
    CID: source.CID,
    Airline: source.Airline,
    Engine: source.Engine,
    IsBrevassa: contract.IsBrevassa,
    FromLocation: outbound?.ListOfFlight[0]?.DepartureAirport,
    ToLocation: arrival?.ArrivalAirport,
    InboundStops: outbound?.stops,
    OutboundStops: inbound?.stops,
    DepartureDate: dayOf(arrival?.arrivalDate),
    ReturnDate: dayOf(inbound?.ListOfFlight[0]?.departDate),
    TripType: source.tripType ?? criteria?.tripType,
    AirPortCode: searched?.destinationAirportCode,
    ArrivalAirport: arrival?.ArrivalAirport,
    DestinationCity: searched?.destinationCity || 'NA',
    DestinationAirportCode: searched?.destinationAirportCode || 'NA',
    NumberOfAdults: travellers?.adults,
    NumberOfSeniors: travellers?.seniors,
    NumberOfChildren: travellers?.children,
    ChildAges: criteria ? writeAges(criteria.numTravelers) : '',
  };
}
