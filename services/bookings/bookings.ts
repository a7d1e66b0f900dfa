import type { Case } from '../cases';
import type { Contract } from '../offers/contract';
import { writeSearch } from '../offers/search';
import { flightKey, seatFlights } from '../offers/seatMap';
import type { ServiceState } from '../router';
import type { BookRequest } from './purchase';

/** An attempt to book a contract, from "/book" to its end. */
export type Booking = {
  /** The contract as it was sold: its price does not follow later changes. */
  contract: Contract;
  BookingNumber: number;
  BookingGUID: string;
  status: string;
  /** How often its status was asked for since it was sent. */
  asked: number;
  carAsked: number;
  /** What goes wrong with it, if anything does. */
  outcome?: Case;
  /** What was told of its end, which is told again to whoever asks again. */
  answer?: { Message: string };
  total: number;
  totalWithoutAddOns: number;
  bookedOn: string;
  portal: string;
  person: string;
  /** Of the card only the type and the end of its number. */
  card: { cardType: string; cardNumber: string };
  /** Where whoever paid lives. */
  billing: Record<string, unknown>;
  /** What was accepted, without card numbers, codes and tokens. */
  request: BookRequest;
  /** Its card was declined after the booking and must be replaced. */
  isCcd: boolean;
  /** It sold out, and there is nothing to recommend in its place. */
  hasNoOther?: boolean;
};

export const bookings = (state: ServiceState) => state.map<Booking>('bookings');

const running = ['INPROGRESS', 'RECOMMENDVERIFICATION', 'PROCESSCARDINAL', 'THIRDPARTYVAL'];
const booked = ['SUCCESS', 'COMPLETE'];
/** The traveller is asked whether he goes on. */
const openQuestions = ['CHANGEPRICE', 'UPSELLSOLDOUT', 'SIMILARBOOKING'];
const soldOut = ['SOLDOUT', 'NOTBOOKED'];

const has = (statuses: string[], booking?: Booking): booking is Booking =>
  booking !== undefined && statuses.includes(booking.status);
export const isRunning = (booking?: Booking): booking is Booking => has(running, booking);
export const isBooked = (booking?: Booking): booking is Booking => has(booked, booking);
export const isQuestion = (booking?: Booking): booking is Booking => has(openQuestions, booking);
export const endedSoldOut = (booking?: Booking): booking is Booking => has(soldOut, booking);

/** What the checkout is told about a contract: after an error it is free again. */
export function statusOf(booking?: Booking): string {
  if (!booking) return 'NONE';
  if (running.includes(booking.status)) return 'INPROGRESS';
  return [...booked, ...openQuestions].includes(booking.status) ? booking.status : 'NONE';
}

/** The newest attempt at a fare that ended sold out: of this search, else of one for the same flights. */
export function lastSoldOut(search: Contract['search'], state: ServiceState): Booking | undefined {
  const link = writeSearch(search);
  const attempts = [...bookings(state).values()].filter(
    (booking) => endedSoldOut(booking) && writeSearch(booking.contract.search) === link,
  );
  // Others may search the same at the same time.
  return attempts.findLast(({ contract }) => contract.search === search) ?? attempts.at(-1);
}

/** Seats that were bought after the booking, named as `takenSeats` names them. */
export const laterSeats = (state: ServiceState) => state.map<true>('laterSeats');

/** The seats that belong to somebody: flight and day, then the seat's number. */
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
