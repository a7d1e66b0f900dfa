/*
 * Builds the seat map answer for a trip that is already booked. `seatsAnswer` first decides
 * whether the trip can have a map at all, then gives the keys collected by `takenOn` to the
 * checkout's `seatSegments`, and extends each segment that comes back. `mapOf` does the detailed
 * conversion of one map and copies each level that it changes.
 */
import { takenSeats } from '../bookings/bookings';
import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import { kinds } from '../offers/kinds';
import { flightKey, type SeatSegment, seatFlights, seatSegments } from '../offers/seatMap';
import type { ServiceState } from '../router';
import { type Asking, kindOf } from './bookings';
import { type Texts, textsFor } from './texts';
import type { TripBooking } from './tripBooking';

/** Seats on sale for a booked flight: those of the checkout, with additional data. */

const SEAT_FEE = 15;
const OTHER_FEE = 20;
/**
 * Stands in for a `ColumnType` that is missing, zero or empty.
 */
const MIDDLE = 3;

/** Numbers of the traveller types in these services. */
const paxNumbers: Record<string, number> = {
  ADULT: 1,
  CHILD: 2,
  SENIOR: 4,
  INFANTONSEAT: 6,
  INFANTINLAP: 7,
  KID: 11,
};
/**
 * Used for a price whose traveller type is missing or not in `paxNumbers`.
 */
const EVERYBODY = 10;

/** Removes leading zeros, since "07C" and "7C" are the same seat. */
export const seatName = (number: string) => number.replace(/^0+/, '');

/**
 * In one sample trip the second flight has no seat map, and the first flight has a seat that one traveller may not
 * select.
 */
const hasNoMap = (trip: TripBooking, segment: number) => trip.row.pendingSeat !== undefined && segment === 1;
/**
 * Compared with `RowIndex`: the refusal falls on the first available seat from this index on.
 */
const REFUSING_ROW = 9;
/**
 * Returns a `PaxId`, or undefined when nobody is to be refused.
 */
const refused = (trip: TripBooking, segment: number) =>
  trip.row.pendingSeat !== undefined && segment === 0 ? 1 : undefined;

function mapOf(trip: TripBooking, { SegmentId, SeatMap }: SeatSegment, texts: Texts) {
  // Lives for one call only and is cleared at the first match, so the order in which rows and
  // seats are visited decides which seat is refused.
  let refusedPax = refused(trip, SegmentId);
  return {
    ...SeatMap,
    IsEligibleForSitTogether: true,
    SeatColumns: SeatMap.SeatColumns.map((column) => ({
      ...column,
      ColumnType: column.ColumnType || MIDDLE,
    })),
    SeatRows: SeatMap.SeatRows.map((row) => ({
      ...row,
      Seats: row.Seats.map((seat) => {
        const IsSeatAvailableToBook = seat.CssClass.includes('avail');
        const isRefusing = refusedPax !== undefined && IsSeatAvailableToBook && row.RowIndex >= REFUSING_ROW;
        // Must be read before the next line clears it. For other seats it is undefined, which
        // equals no real `PaxId`, so their eligibility stays as it was.
        const refusedHere = isRefusing ? refusedPax : undefined;
        if (isRefusing) refusedPax = undefined;
        return {
          ...seat,
          IsSeatAvailableToBook,
          SeatDescription: texts.seats[seat.SeatCode] ?? '',
          SeatPaxPriceDetails: seat.SeatPaxPriceDetails.map((price) => ({
            ...price,
            SeatPaxDetail: {
              ...price.SeatPaxDetail,
              PaxType: paxNumbers[price.SeatPaxDetail.PaxType ?? ''] ?? EVERYBODY,
              SeatEligibleForPax:
                price.SeatPaxDetail.SeatEligibleForPax && price.SeatPaxDetail.PaxId !== refusedHere,
            },
          })),
        };
      }),
    })),
  };
}

/**
 * Requires a trip with a flight; `seatsAnswer` calls it after checking that.
 */
export function takenOn(trip: TripBooking, state: ServiceState): Set<string> {
  const flights = seatFlights(trip.flight!);
  // `segment` is an index into the trip's flights. A seat bought as "07C" gives a key that ends in
  // "/7C".
  const ownSeats = trip.activity.seats.map(
    ({ segment, number }) => `${flightKey(flights[segment]!)}/${seatName(number)}`,
  );
  return new Set([...takenSeats(state), ...ownSeats]);
}

export function seatsAnswer(trip: TripBooking, request: Asking, state: ServiceState) {
  const { flight, activity, portal } = trip;
  const isAvailable =
    flight && kindOf(trip) === 'Upcoming' && flight.kind !== kinds.noSeatMap && !request.hasCase('noSeatMap');
  if (!isAvailable) return { IsSeatMapAvailable: false, SeatMapSegment: [] };
  const { ratio } = currencyOf(portal);
  const texts = textsFor(request);
  // Segment 0 is falsy, so the first flight costs 15 even in the case "twoSeatFees"; later flights
  // then cost 20. The portal's ratio is applied afterwards.
  const feeOf = (segment: number) => (segment && request.hasCase('twoSeatFees') ? OTHER_FEE : SEAT_FEE);
  const segments = seatSegments(flight, takenOn(trip, state));
  return {
    IsSeatMapAvailable: true,
    SeatMapSegment: segments.map((segment) => {
      const { SegmentId, FlightDetail, SeatMapVerbiage } = segment;
      // A flight without a map stays in the list with its fee and booked seats, but offers nothing
      // to book.
      const hasMap = !hasNoMap(trip, SegmentId);
      return {
        ...segment,
        FlightDetail: {
          ...FlightDetail,
          Origin: FlightDetail.DepartureAirport,
          Destination: FlightDetail.ArrivalAirport,
        },
        SeatMap: hasMap ? mapOf(trip, segment, texts) : undefined,
        AnySeatAvailableToBook: hasMap && segment.AnySeatAvailableToBook,
        EsaTotal: cents(feeOf(SegmentId) * ratio),
        BookedSeats: activity.seats
          .filter((seat) => seat.segment === SegmentId)
          .map(({ pax, number, amount }) => ({
            PaxId: pax,
            SegmentID: SegmentId,
            SeatNumber: number,
            TotalAmount: amount,
          })),
        SeatMapVerbiage: { ...SeatMapVerbiage, Legends: texts.seatLegends },
      };
    }),
  };
}
export type SeatsAnswer = ReturnType<typeof seatsAnswer>;
