import { needsSeat } from '../../../common/seats/needsSeat';
import { getBooking } from '../booking/getBooking';
import type { BookedSeat, BookingData, MaybeTrip, Passenger } from '../records/confirmationTrip';
import type { SeatMapResponse } from '../records/seatMapResponse';
import { getSeatMapSegments } from './readSeatMap';

type Guid = string | null | undefined;

const REJECTED = 10;

/** The airline has refused the seat for good. "CANCELLED" is told as pending. */
const isSeatLost = ({ seatStatus }: BookedSeat): boolean =>
  seatStatus?.toUpperCase() === 'GDSCONFIRMATIONFAILED';

/** A seat that is pending and has no number yet does not count. */
export const getPurchasedSeatsFromBooking = (booking?: BookingData | null): BookedSeat[] =>
  (booking?.seatInfo?.bookedSeats ?? []).filter(
    ({ seatNumber, seatStatus }) => seatNumber || seatStatus?.toUpperCase() !== 'PENDING',
  );

export const getTotalPurchasedSeats = (trip?: MaybeTrip, guid?: Guid): number =>
  getPurchasedSeatsFromBooking(getBooking(trip, guid)).length;

/** A seat for everybody but infants on a lap, on each flight. */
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

/** Seats on flights without a seat map count only where no flight has one, as do the seats that can be bought. */
export function hasAllSeatsPurchasedForTrip(
  trip?: MaybeTrip,
  answer?: SeatMapResponse | null,
  guid?: Guid,
): boolean {
  const segments = getSeatMapSegments(answer);
  const hidden = segments.filter(({ SeatMap }) => !SeatMap).map(({ SegmentId }) => SegmentId);
  const isCounted = (seat: BookedSeat) =>
    !isSeatLost(seat) && (hidden.length === segments.length || !hidden.includes(seat.segmentId));
  const held = getPurchasedSeatsFromBooking(getBooking(trip, guid)).filter(isCounted);
  return held.length === getTotalPurchaseableSeats(trip, guid, answer);
}

export const hasSeatPurchased = (trip?: MaybeTrip): boolean => getTotalPurchasedSeats(trip) > 0;

const declinedPayments = (booking?: BookingData | null) =>
  (booking?.seatInfo?.bookedSeatDetailsList ?? []).filter(
    ({ emdDocumentNumber, verificationStatus }) => !emdDocumentNumber && verificationStatus === REJECTED,
  );

const hasDeclinedSeat = (booking?: BookingData | null): boolean => declinedPayments(booking).length > 0;

/** Whether the card was declined for a seat of the booking. */
export const checkCCDForBookedSeats = (trip?: MaybeTrip, guid?: Guid): boolean =>
  hasDeclinedSeat(getBooking(trip, guid));

// Which seat a declined card was for isn't told: unless all were declined, the seat map alone decides about those seats.

/** "07C" and "7C" are the same. */
const isSameSeat = (one: BookedSeat, other: BookedSeat): boolean =>
  one.segmentId === other.segmentId &&
  one.paxId === other.paxId &&
  one.seatNumber?.replace(/^0+/, '') === other.seatNumber?.replace(/^0+/, '');

/** How often the booking tells that the airline has refused a seat, or that no card has paid for any. */
export function countLostSeats(booking: BookingData, seat: BookedSeat): number {
  const declined = declinedPayments(booking).length;
  const isNonePaid = declined === booking.seatInfo?.bookedSeatDetailsList?.length;
  const refused = getPurchasedSeatsFromBooking(booking).filter(
    (one) => isSeatLost(one) && isSameSeat(one, seat),
  );
  return refused.length + (isNonePaid ? declined : 0);
}

/** Those that nobody needs to buy again. Some are only given at the airport. */
export const getHeldSeats = (booking?: BookingData | null): BookedSeat[] =>
  hasDeclinedSeat(booking)
    ? []
    : getPurchasedSeatsFromBooking(booking).filter((seat) => seat.seatNumber && !isSeatLost(seat));

export type SegmentSeatDetail = BookedSeat &
  Pick<Passenger, 'firstName' | 'middleName' | 'lastName' | 'paxType'>;

/** Each passenger with the seat on the flight, if there is one. */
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
