/*
 * Turns a booking into the texts that a card body shows, so that the bodies need not know the
 * kinds of bookings. Flights get a route, while hotels, rentals and taxis get a name and two
 * labelled ends; all of them get a text for the dates. Ends keep their raw times, which the bodies
 * format, whereas dates is ready to show.
 */
import { getFirstFlightForBoundType } from '../../../domain/booking/journeyData';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { BoundType, FlightTripType, FlowType } from '../../../domain/vocabulary/bookingKinds';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { getPickupAndDropoffLocation } from '../../card/rentalPlaces';
import type { ListType } from './cardState';

/** Start or end of a stay, a rental or a ride. */
export type TripEnd = { label: string; place?: string; when?: string };

export type TripFacts = {
  dates: string;
  route?: { from?: string; to?: string; tripType?: number };
  name?: string;
  ends?: readonly [TripEnd, TripEnd];
  /** Only the first end has a time. */
  isRide?: boolean;
};

export const dayOf = (when?: string): string => getModifiedDateTime(when, TimeFormat.TRIP_CARD_DATE_MONTH);

/** Returns when the journey back begins or, without one, when the trip ends. */
function returnOf({ JourneyDetails, ToDateTime, ArrivalTime }: TripListItem): string | undefined {
  const returnFlight = getFirstFlightForBoundType(JourneyDetails, BoundType.INBOUND);
  // Uses || so that empty strings are passed over as well as missing values. With a flight home at
  // 23:10 on 15 March and a trip end on 16 March, the first wins and the card says "4 Mar - 15
  // Mar".
  return returnFlight?.FromDateTime || returnFlight?.departureDateTime || ToDateTime || ArrivalTime;
}

/** Returns undefined for kinds of bookings that the lists do not show. */
export function tripFacts(trip: TripListItem, type?: ListType): TripFacts | undefined {
  const { FlowType: flowType, FromDateTime: from, ToDateTime: to, FromCity, ToCity } = trip;
  const texts = globalThis.iLn.SelfServeResources;
  // Used by hotels and rentals; flights and taxis build their own dates.
  const stay = `${dayOf(from)} - ${dayOf(to)}`;

  switch (flowType) {
    case FlowType.AIR:
    case FlowType.BREVASSA: {
      const departure = dayOf(from || trip.DepartureTime);
      // Any other trip type, even a missing one, gets a range of two dates.
      const isOneWay = trip.TripType === FlightTripType.ONE_WAY;
      return {
        dates: isOneWay ? departure : `${departure} - ${dayOf(returnOf(trip))}`,
        route: { from: FromCity, to: ToCity, tripType: trip.TripType },
      };
    }
    case FlowType.HOTEL:
      return {
        dates: stay,
        name: trip.HotelName,
        ends: [
          { label: texts.HotelCheckIn, when: from },
          { label: texts.HotelCheckOut, when: to },
        ],
      };
    case FlowType.CAR: {
      const { FromCityCode, ToCityCode, CarTypeName } = trip;
      // With the city Denver and the codes DEN and SLC, a completed rental gets "Denver" and "SLC
      // Airport".
      const places = getPickupAndDropoffLocation(type, FromCityCode, ToCityCode, FromCity);
      return {
        dates: stay,
        name: CarTypeName,
        ends: [
          { label: texts.PickUp, place: places.pickupLocation, when: from },
          { label: texts.DropOff, place: places.dropoffLocation, when: to },
        ],
      };
    }
    case FlowType.AIRPORT_TRANSFER:
      // ToDateTime is left out on purpose of the type: a ride shows one day, its second end has no
      // time, and isRide tells a body so.
      return {
        dates: dayOf(from),
        name: trip.CarTypeName || texts.AirportTaxi,
        ends: [
          { label: texts.TaxiCardPickupLabel, place: FromCity, when: from },
          { label: texts.TaxiCardDropoffLabel, place: ToCity },
        ],
        isRide: true,
      };
    // TripListBodyV2 draws nothing when it gets undefined.
    default:
      return undefined;
  }
}
