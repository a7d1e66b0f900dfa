import { notePerson } from '../../../common/person';
import { presentPortal } from '../../../common/tables/portals';
import { mayBeAnswered, mayStillRun } from '../../../common/unansweredPurchase';
import type { FlightState, FlightThunk } from '../../store';
import { selectContract } from '../../store/payment/paymentSelectors';
import { contractName, presentContract } from '../contractNames';
import {
  type ContractIds,
  keptBookings,
  type SentBooking,
  type Standing,
  sentContracts,
} from '../sentContracts';
import { noteSince } from './sentPurchases';

// The bookings that `sentContracts.ts` remembers: how they stand, and which of them keeps the present fare from being
// booked.

type LostAnswer = Pick<SentBooking, 'lostAt' | 'isAcceptance'>;

function flightsOf(state: FlightState): string {
  const flights = selectContract(state)?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  return flights
    .map(({ AirlineCode, FlightNumber, departDate }) => `${AirlineCode}${FlightNumber}@${departDate}`)
    .join();
}

/**
 * Notes how a booking stands. Without a standing it is forgotten: it was refused, or waits for an answer of the
 * traveller.
 */
export const noteStanding =
  ({ locatorkey, cid }: ContractIds, standing: Standing | null, lost?: LostAnswer): FlightThunk =>
  (dispatch, getState) => {
    const { bookings, purchases } = sentContracts(getState);
    const contract = contractName(locatorkey, cid);
    const hasEnded = !standing || standing === 'booked';
    if (hasEnded && purchases.get(contract)?.protectionPrice !== undefined)
      dispatch(noteSince(contract, { isEndTold: true }));
    if (!standing) {
      bookings.delete(contract);
      keptBookings.keep(contract, null);
      return;
    }
    const before = bookings.get(contract);
    const isPresent = contract === presentContract(getState());
    const flights = before?.flights || (isPresent ? flightsOf(getState()) : '');
    const isHere = before?.isHere ?? notePerson();
    const sentAt = before?.sentAt ?? Date.now();
    const site = before?.site ?? presentPortal();
    const { isAcceptance, lostAt } = lost ?? {};
    const booking = { locatorkey, cid, flights, site, sentAt, lostAt };
    bookings.set(contract, { ...booking, isAcceptance, standing, isHere });
    keptBookings.keep(contract, standing !== 'booked' ? { ...booking, isYes: isAcceptance } : null, isHere());
  };

/** For a booking that is being sent, since the app may be closed before it is answered, and for one whose answer was lost. */
export const noteUnanswered = (booking: ContractIds, isAcceptance: boolean): FlightThunk =>
  noteStanding(booking, 'unknown', { lostAt: Date.now(), isAcceptance });

/** Whether a booking may still be made of which the service knows nothing. */
export function mayStillBeMade(getState: () => FlightState, { locatorkey, cid }: ContractIds): boolean {
  const lostAt = sentContracts(getState).bookings.get(contractName(locatorkey, cid))?.lostAt;
  return lostAt !== undefined && mayBeAnswered(lostAt);
}

const questions = ['CHANGEPRICE', 'UPSELLSOLDOUT', 'SIMILARBOOKING'];

/** The acceptance may reach the service late: accepting again could book twice. */
export function isAcceptanceSent(
  getState: () => FlightState,
  message: string,
  booking: ContractIds,
): boolean {
  const sent = sentContracts(getState).bookings.get(contractName(booking.locatorkey, booking.cid));
  return questions.includes(message) && Boolean(sent?.isAcceptance) && mayStillBeMade(getState, booking);
}

/**
 * The earlier booking that keeps the present fare from being booked: its own, or one of the same flights that may still
 * be made. Those of a former member don't count: their wait would show that member's card.
 */
export function blockingBooking(getState: () => FlightState): SentBooking | undefined {
  const own = sentContracts(getState).bookings.get(presentContract(getState()));
  const flights = flightsOf(getState());
  return own ?? (flights ? openBookings(getState).find((one) => one.flights === flights) : undefined);
}

/** Bookings that were sent and whose outcome is not known yet. */
export const openBookings = (getState: () => FlightState): SentBooking[] =>
  [...sentContracts(getState).bookings.values()].filter(
    ({ standing, isHere, sentAt }) => standing !== 'booked' && isHere() && mayStillRun(sentAt),
  );

export const isOutcomeOpen = (getState: () => FlightState): boolean => openBookings(getState).length > 0;
