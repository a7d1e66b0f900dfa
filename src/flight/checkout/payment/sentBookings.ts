import { notePerson } from '../../../common/person';
import { mayStillRun } from '../../../common/unansweredPurchase';
import type { FlightState, FlightThunk } from '../../store';
import { selectContract } from '../../store/payment/paymentSelectors';
import { bookingLife } from '../bookingLife';
import { contractName, presentContract } from '../contractNames';
import type { MethodCode } from './bookRequest';
import { keptBookings, keptMethods } from './keptBookings';

/** Nobody knows what became of a booking whose answer was lost, or whose wait has ended without an outcome. */
export type Standing = 'running' | 'unknown' | 'booked';

export type ContractIds = { locatorkey?: string | null; cid?: number | string | null };

export type SentBooking = ContractIds & {
  /** A new search gives the same flights under another contract. */
  flights: string;
  standing: Standing;
  /** Whether whoever sent it is there: the device keeps nothing of somebody who has left. */
  isHere: () => boolean;
  sentAt: number;
};

function flightsOf(state: FlightState): string {
  const flights = selectContract(state)?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  return flights
    .map(({ AirlineCode, FlightNumber, departDate }) => `${AirlineCode}${FlightNumber}@${departDate}`)
    .join();
}

/** Whether a contract was last sent by somebody who has left. */
export const isOfFormerBuyer =
  (locatorKey: unknown, id: unknown): FlightThunk<boolean> =>
  (_dispatch, getState) =>
    bookingLife(getState).buyers.get(contractName(locatorKey, id))?.isHere() === false;

/** Notes what is known of a booking. One that was refused, or that asks for something, is none any more. */
export const noteStanding =
  ({ locatorkey, cid }: ContractIds, standing: Standing | null): FlightThunk =>
  (_dispatch, getState) => {
    const { sent } = bookingLife(getState);
    const contract = contractName(locatorkey, cid);
    if (!standing) {
      sent.delete(contract);
      keptBookings.keep(contract, null);
      return;
    }
    const before = sent.get(contract);
    const isPresent = contract === presentContract(getState());
    const flights = before?.flights || (isPresent ? flightsOf(getState()) : '');
    const isHere = before?.isHere ?? notePerson();
    const sentAt = before?.sentAt ?? Date.now();
    sent.set(contract, { locatorkey, cid, flights, standing, isHere, sentAt });
    const isKept = standing !== 'booked' && isHere();
    keptBookings.keep(contract, isKept ? { locatorkey, cid, flights, sentAt } : null);
  };

/** Notes who sends a contract, and how he pays. */
export const noteBuyer =
  (contract: string, method: MethodCode): FlightThunk =>
  (_dispatch, getState) => {
    bookingLife(getState).buyers.set(contract, { method, isHere: notePerson() });
    keptMethods.keep(contract, { method, sentAt: Date.now() });
  };

/**
 * What was sent before the app was started anew: nobody here knows how it ended. Who is there may be known only later, so
 * ask this each time.
 */
export const recallSent = (): FlightThunk<Promise<void>> => async (_dispatch, getState) => {
  const { sent, buyers } = bookingLife(getState);
  const isHere = notePerson();
  for (const [contract, booking] of await keptBookings.read())
    if (!sent.has(contract)) sent.set(contract, { ...booking, standing: 'unknown', isHere });
  for (const [contract, { method }] of await keptMethods.read())
    if (!buyers.has(contract)) buyers.set(contract, { method, isHere });
};

/** How a contract was paid that was sent to be booked, also before the app was started anew. */
export const paidBy =
  ({ locatorkey, cid }: ContractIds): FlightThunk<Promise<MethodCode | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(recallSent());
    return bookingLife(getState).buyers.get(contractName(locatorkey, cid))?.method;
  };

/**
 * The booking that keeps the present fare from being booked: its own, or one of the same flights that may still run. The
 * wait of somebody who has left would show his card to whoever is there now.
 */
export const bookingInTheWay = (): FlightThunk<SentBooking | undefined> => (_dispatch, getState) => {
  const { sent } = bookingLife(getState);
  const own = sent.get(presentContract(getState()));
  if (own) return own;
  const flights = flightsOf(getState());
  const isInTheWay = (one: SentBooking) =>
    one.flights === flights && one.standing !== 'booked' && one.isHere() && mayStillRun(one.sentAt);
  return flights ? [...sent.values()].find(isInTheWay) : undefined;
};

/** What was sent and nobody knows yet how it ended. */
export const openBookings = (): FlightThunk<SentBooking[]> => (_dispatch, getState) =>
  [...bookingLife(getState).sent.values()].filter(
    ({ standing, isHere, sentAt }) => standing !== 'booked' && isHere() && mayStillRun(sentAt),
  );

export const isOutcomeOpen = (): FlightThunk<boolean> => (dispatch) => dispatch(openBookings()).length > 0;
