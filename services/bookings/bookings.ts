import type { Case } from '../cases';
import type { Contract } from '../offers/contract';
import { writeSearch } from '../offers/search';
import { flightKey, seatFlights } from '../offers/seatMap';
import type { ServiceState } from '../router';
import type { BookRequest } from './purchase';

/** An attempt to book a contract, from the "/book" request to its outcome. */
export type Booking = {
  /** The contract as sold. Later price changes do not affect it. */
  contract: Contract;
  BookingNumber: number;
  BookingGUID: string;
  status: string;
  /** Number of status requests since the booking was sent. */
  statusRequests: number;
  carStatusRequests: number;
  /** The case that makes this booking fail or raise a question, if any. */
  outcome?: Case;
  /**
   * The response that reported the outcome. Later status requests receive it again, unless the booking succeeded or its
   * card check is over.
   */
  answer?: { Message: string };
  total: number;
  totalWithoutAddOns: number;
  bookedOn: string;
  portal: string;
  person: string;
  /** The card's type and last digits only. */
  card: { cardType: string; cardNumber: string };
  billing: Record<string, unknown>;
  /** The accepted request, without card numbers, security codes and tokens. */
  request: BookRequest;
  /** The card was declined after the booking and must be replaced. */
  isCcd: boolean;
  /** The fare sold out, and no other one can be recommended. */
  hasNoAlternative?: boolean;
};

export const bookings = (state: ServiceState) => state.map<Booking>('bookings');

const running = ['INPROGRESS', 'RECOMMENDVERIFICATION', 'PROCESSCARDINAL', 'THIRDPARTYVAL'];
const booked = ['SUCCESS', 'COMPLETE'];
/** The traveller must decide whether to continue. */
const openQuestions = ['CHANGEPRICE', 'UPSELLSOLDOUT', 'SIMILARBOOKING'];
const soldOut = ['SOLDOUT', 'NOTBOOKED'];

const has = (statuses: string[], booking?: Booking): booking is Booking =>
  booking !== undefined && statuses.includes(booking.status);
export const isRunning = (booking?: Booking): booking is Booking => has(running, booking);
export const isBooked = (booking?: Booking): booking is Booking => has(booked, booking);
export const hasOpenQuestion = (booking?: Booking): booking is Booking => has(openQuestions, booking);
export const endedSoldOut = (booking?: Booking): booking is Booking => has(soldOut, booking);

/** Returns the status that the checkout sees for a contract. After an error the contract can be booked again. */
export function statusOf(booking?: Booking): string {
  if (!booking) return 'NONE';
  if (running.includes(booking.status)) return 'INPROGRESS';
  return [...booked, ...openQuestions].includes(booking.status) ? booking.status : 'NONE';
}

/**
 * Returns the latest booking that ended sold out, preferably of this search, otherwise of another one for the same
 * flights.
 */
export function lastSoldOut(search: Contract['search'], state: ServiceState): Booking | undefined {
  const link = writeSearch(search);
  const attempts = [...bookings(state).values()].filter(
    (booking) => endedSoldOut(booking) && writeSearch(booking.contract.search) === link,
  );
  // Other travellers may be searching for the same flights.
  return attempts.findLast(({ contract }) => contract.search === search) ?? attempts.at(-1);
}

/** Seats that were bought after the booking. Keys as in `takenSeats`. */
export const laterSeats = (state: ServiceState) => state.map<true>('laterSeats');

/** Each key consists of the flight, its date and the seat number. */
export function takenSeats(state: ServiceState): Set<string> {
  const seats = [...bookings(state).values()].filter(isBooked).flatMap(({ contract, request }) => {
    const flights = seatFlights(contract);
    return (request.preBookingSeats ?? []).flatMap(({ SeatList }, segment) =>
      flights[segment]
        ? (SeatList ?? []).map(({ SeatNumber }) => `${flightKey(flights[segment]!)}/${SeatNumber}`)
        : [],
    );
  });
  return new Set([...seats, ...laterSeats(state).keys()]);
}
