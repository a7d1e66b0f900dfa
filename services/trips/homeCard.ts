/*
 * Builds the home screen's card for one booking from two sources: the flight directions, and the
 * same item that the lists show. Each direction is sent twice, once in a list of legs and once
 * flattened into prefixed fields for departure and return. The two forms write the duration
 * differently. Details of hotels and cars come from the booking itself, so they are also filled
 * for a package, whose item only describes the flight.
 */
import { translateTo } from '../languages';
import { spanOf } from './bookings';
import { OUT, type WayRecord, waysOf } from './flights';
import { endsOf, flowOf, itemOf } from './item';
import { isCardRefused, progressOf, stateOf } from './progress';
import type { Texts } from './texts';
import type { TripBooking } from './tripBooking';

/** One direction in the format of the home screen's card. */
function legOf(way: WayRecord) {
  const { flights, minutes } = way;
  const first = flights[0]!;
  return {
    ...endsOf(way),
    AirlineCode: first.airlineCode,
    AirlineName: first.airlineName,
    // Hours and minutes separated by a point.
    FlightDuration: `${Math.floor(minutes / 60)}.${String(minutes % 60).padStart(2, '0')}`,
    Stops: flights.length - 1 + first.stops,
  };
}

/** Returns the fields of one direction, prefixed with its name. */
const boundOf = (name: 'Depart' | 'Return', way: WayRecord | undefined) => {
  if (!way) return undefined;
  // Drops the direction's type, since the prefix already tells it, and replaces the duration: 125
  // minutes become "2h 5m". The keys then read like "DepartStops" or "ReturnStops".
  const { BoundTypeId, ...leg } = legOf(way);
  const FlightDuration = `${Math.floor(way.minutes / 60)}h ${way.minutes % 60}m`;
  const fields = Object.entries({ ...leg, FlightDuration });
  return Object.fromEntries(fields.map(([field, value]) => [`${name}${field}`, value]));
};

/** Returns the data of the next booking for the host's home screen. */
export function homeCard(trip: TripBooking, texts: Texts) {
  const { flight, hotel, car } = trip;
  const { caStatus } = progressOf(trip);
  const { from, to } = spanOf(trip);
  // These records are separate from those that itemOf creates. The change flightPart makes to
  // `boundType` does not reach them, so a trip to three cities and home has no `returnDetails`.
  const ways = flight ? waysOf(trip, texts) : [];
  const item = itemOf(trip, texts);
  return {
    flowType: flowOf(trip),
    tripType: item.TripType,
    isCCD: isCardRefused(trip),
    isCCV: stateOf(trip) === 'cardVerification',
    scheduleChangeStatusType: item.ScheduleChangeStatusType,
    caStatus,
    tripInfo: ways.map(legOf),
    bookingDetails: {
      transactionId: trip.number,
      transactionGuid: trip.guid,
      portal: trip.portal,
      travelers: trip.people.length,
      caStatus,
      PNR: item.PNR,
      departDetails: boundOf('Depart', ways[0]),
      returnDetails: boundOf(
        'Return',
        ways.find(({ boundType }) => boundType !== OUT),
      ),
      FromDateTime: from,
      ToDateTime: to,
      FromCityName: 'FromCity' in item ? item.FromCity : '',
      ToCityName: 'ToCity' in item ? item.ToCity : '',
      CarTypeName: 'CarTypeName' in item ? item.CarTypeName : '',
      CarModelName: translateTo(texts.locale, car?.model ?? ''),
      HotelName: hotel?.name ?? '',
      HotelAddress: hotel?.address ?? '',
      noOfGuests: hotel ? trip.people.length : 0,
      noOfNights: hotel?.nights ?? 0,
    },
  };
}
