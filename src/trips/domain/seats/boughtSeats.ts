import { needsSeat } from '../../../common/seats/needsSeat';
import { getBooking } from '../booking/getBooking';
import type { BookedSeat, BookingData, MaybeTrip, Passenger } from '../records/confirmationTrip';
import type { SeatMapResponse } from '../records/seatMapResponse';
import { getSeatMapSegments } from './readSeatMap';

type Guid = string | null | undefined;

const REJECTED = 10;

/**
 * True if the airline has refused the seat for good. "CANCELLED" does not count: travellers see such a seat as pending.
 */
const isSeatLost = ({ seatStatus }: BookedSeat): boolean =>
  seatStatus?.toUpperCase() === 'GDSCONFIRMATIONFAILED';

/** Returns the bought seats, without pending ones that have no seat number yet. */
export const getPurchasedSeatsFromBooking = (booking?: BookingData | null): BookedSeat[] =>
  (booking?.seatInfo?.bookedSeats ?? []).filter(
    ({ seatNumber, seatStatus }) => seatNumber || seatStatus?.toUpperCase() !== 'PENDING',
  );

export const getTotalPurchasedSeats = (trip?: MaybeTrip, guid?: Guid): number =>
  getPurchasedSeatsFromBooking(getBooking(trip, guid)).length;

/**
 * Returns how many seats the travellers can have: one per flight for everybody except infants on a lap. Flights without
 * a seat map only count if no flight has one.
 */
export function getTotalPurchaseableSeats(
  trip?: MaybeTrip,
  guid?: Guid,
  answer?: SeatMapResponse | null,
): number {
  const { contract, passengerInfo } = getBooking(trip, guid);
  const withSeatMap = getSeatMapSegments(answer).filter(({ SeatMap }) => SeatMap).length;
  const flights = withSeatMap || (contract?.trips ?? []).flatMap((one) => one.flights ?? []).length;
  const seated = (passengerInfo?.passengerDetails ?? []).filter(({ paxType }) => needsSeat(paxType));
  return flights * seated.length;
}

/**
 * True if all seats of the trip have been bought. Like `getTotalPurchaseableSeats`, ignores flights without a seat map
 * unless no flight has one.
 */
export function hasAllSeatsPurchasedForTrip(
  trip?: MaybeTrip,
  answer?: SeatMapResponse | null,
  guid?: Guid,
): boolean {
  const segments = getSeatMapSegments(answer);
  const hidden = segments.filter(({ SeatMap }) => !SeatMap).map(({ SegmentId }) => SegmentId);
  const isCounted = (seat: BookedSeat) =>
    !isSeatLost(seat) && (hidden.length === segments.length || !hidden.includes(seat.segmentId));
  const purchasedSeats = getPurchasedSeatsFromBooking(getBooking(trip, guid)).filter(isCounted);
  return purchasedSeats.length === getTotalPurchaseableSeats(trip, guid, answer);
}

export const hasSeatPurchased = (trip?: MaybeTrip): boolean => getTotalPurchasedSeats(trip) > 0;

const declinedPayments = (booking?: BookingData | null) =>
  (booking?.seatInfo?.bookedSeatDetailsList ?? []).filter(
    ({ emdDocumentNumber, verificationStatus }) => !emdDocumentNumber && verificationStatus === REJECTED,
  );

const hasDeclinedSeat = (booking?: BookingData | null): boolean => declinedPayments(booking).length > 0;

/** True if a card was declined for a seat of the booking. */
export const checkCCDForBookedSeats = (trip?: MaybeTrip, guid?: Guid): boolean =>
  hasDeclinedSeat(getBooking(trip, guid));

// The booking does not say which seat a declined payment was for. Unless all seat payments were declined, only the seat
// map shows which seats have been bought.

/** Ignores leading zeros: "07C" and "7C" are the same seat. */
const isSameSeat = (one: BookedSeat, other: BookedSeat): boolean =>
  one.segmentId === other.segmentId &&
  one.paxId === other.paxId &&
  one.seatNumber?.replace(/^0+/, '') === other.seatNumber?.replace(/^0+/, '');

/**
 * Returns how often the airline has refused the seat, plus the number of declined seat payments if all of them were
 * declined.
 */
export function countLostSeats(booking: BookingData, seat: BookedSeat): number {
  const declined = declinedPayments(booking).length;
  const isNonePaid = declined === booking.seatInfo?.bookedSeatDetailsList?.length;
  const refused = getPurchasedSeatsFromBooking(booking).filter(
    (one) => isSeatLost(one) && isSameSeat(one, seat),
  );
  return refused.length + (isNonePaid ? declined : 0);
}

/**
 * Returns the seats that need not be bought again. Empty if a seat payment was declined, because it may have been for
 * any of them. Leaves out seats without a number, because some are only assigned at the airport.
 */
export const getHeldSeats = (booking?: BookingData | null): BookedSeat[] =>
  hasDeclinedSeat(booking)
    ? []
    : getPurchasedSeatsFromBooking(booking).filter((seat) => seat.seatNumber && !isSeatLost(seat));

export type SegmentSeatDetail = BookedSeat &
  Pick<Passenger, 'firstName' | 'middleName' | 'lastName' | 'paxType'>;

/** Returns every passenger, with their seat on the flight if they have one. */
export function getSegmentSeatDetails(
  passengers: readonly Passenger[] | null | undefined,
  segmentId: number | undefined,
  trip?: MaybeTrip,
): SegmentSeatDetail[] {
  const booked = getBooking(trip).seatInfo?.bookedSeats ?? [];
  return (passengers ?? []).map(({ paxOrder, firstName, lastName, middleName, paxType }) => ({
    ...booked.find((seat) => seat.segmentId === segmentId && seat.paxId === paxOrder),
    firstName,
    lastName,
    middleName,
    paxType,
  }));
}
