import { rememberPerson } from '../../../common/person';
import { currentPortal } from '../../../common/tables/portals';
import { mayBeAnswered, mayStillRun } from '../../../common/unansweredPurchase';
import type { FlightState, FlightThunk } from '../../store';
import { selectContract } from '../../store/payment/paymentSelectors';
import { contractName, currentContractName } from '../contractNames';
import {
  type ContractIds,
  keptBookings,
  type SentBooking,
  type SentBookingStatus,
  sentContracts,
} from '../sentContracts';
import { updateSentPurchase } from './sentPurchases';

// Status of the bookings that `sentContracts.ts` stores, and which of them prevents booking the current fare.

type LostAnswer = Pick<SentBooking, 'lostAt' | 'isAcceptance'>;

function flightsOf(state: FlightState): string {
  const flights = selectContract(state)?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  return flights
    .map(({ AirlineCode, FlightNumber, departDate }) => `${AirlineCode}${FlightNumber}@${departDate}`)
    .join();
}

/**
 * Stores the status of a booking. Without a status the booking is removed, because it was refused or waits for a
 * decision of the traveller.
 */
export const recordBookingStatus =
  (
    { locatorkey, cid }: ContractIds,
    status: SentBookingStatus | null,
    lostAnswer?: LostAnswer,
  ): FlightThunk =>
  (dispatch, getState) => {
    const { bookings, purchases } = sentContracts(getState);
    const contract = contractName(locatorkey, cid);
    const hasEnded = !status || status === 'booked';
    if (hasEnded && purchases.get(contract)?.protectionPrice !== undefined)
      dispatch(updateSentPurchase(contract, { isEndTold: true }));
    if (!status) {
      bookings.delete(contract);
      keptBookings.keep(contract, null);
      return;
    }
    const before = bookings.get(contract);
    const isPresent = contract === currentContractName(getState());
    const flights = before?.flights || (isPresent ? flightsOf(getState()) : '');
    const isSameTraveller = before?.isSameTraveller ?? rememberPerson();
    const sentAt = before?.sentAt ?? Date.now();
    const site = before?.site ?? currentPortal();
    const { isAcceptance, lostAt } = lostAnswer ?? {};
    const booking = { locatorkey, cid, flights, site, sentAt, lostAt };
    bookings.set(contract, { ...booking, isAcceptance, status, isSameTraveller });
    keptBookings.keep(
      contract,
      status !== 'booked' ? { ...booking, isYes: isAcceptance } : null,
      isSameTraveller(),
    );
  };

/**
 * Marks the outcome of a booking as unknown. Used while the request runs, since the app may be closed before the
 * response, and after the response was lost.
 */
export const recordUnanswered = (booking: ContractIds, isAcceptance: boolean): FlightThunk =>
  recordBookingStatus(booking, 'unknown', { lostAt: Date.now(), isAcceptance });

/** True if a booking that the service does not know yet may still be made. */
export function mayStillBeMade(getState: () => FlightState, { locatorkey, cid }: ContractIds): boolean {
  const lostAt = sentContracts(getState).bookings.get(contractName(locatorkey, cid))?.lostAt;
  return lostAt !== undefined && mayBeAnswered(lostAt);
}

const questions = ['CHANGEPRICE', 'UPSELLSOLDOUT', 'SIMILARBOOKING'];

/** True if an acceptance was sent that may still reach the service. Accepting again could book twice. */
export function isAcceptanceSent(
  getState: () => FlightState,
  message: string,
  booking: ContractIds,
): boolean {
  const sent = sentContracts(getState).bookings.get(contractName(booking.locatorkey, booking.cid));
  return questions.includes(message) && Boolean(sent?.isAcceptance) && mayStillBeMade(getState, booking);
}

/**
 * Returns the earlier booking that prevents booking the current fare: one of the same contract, or one of the same
 * flights that may still be made. The latter only counts for the traveller who sent it, because its wait page would
 * show that traveller's card.
 */
export function blockingBooking(getState: () => FlightState): SentBooking | undefined {
  const currentBooking = sentContracts(getState).bookings.get(currentContractName(getState()));
  const flights = flightsOf(getState());
  return (
    currentBooking ?? (flights ? getOpenBookings(getState).find((one) => one.flights === flights) : undefined)
  );
}

export const getOpenBookings = (getState: () => FlightState): SentBooking[] =>
  [...sentContracts(getState).bookings.values()].filter(
    ({ status, isSameTraveller, sentAt }) => status !== 'booked' && isSameTraveller() && mayStillRun(sentAt),
  );

export const isOutcomeOpen = (getState: () => FlightState): boolean => getOpenBookings(getState).length > 0;
