import { notePerson } from '../../../common/person';
import { presentPortal } from '../../../common/tables/portals';
import { mayBeAnswered, mayStillRun } from '../../../common/unansweredPurchase';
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
  /** Where it was sent: no other site can tell how it stands. */
  site: number;
  /** Whether whoever sent it is there. */
  isHere: () => boolean;
  sentAt: number;
  /** When its answer was lost. The service may hear of it a little later than it is asked. */
  lostAt?: number;
  /** What was lost is his yes to a question of the wait, which the service asks until it hears of it. */
  isYes?: boolean;
};

type Lost = Pick<SentBooking, 'lostAt' | 'isYes'>;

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
  ({ locatorkey, cid }: ContractIds, standing: Standing | null, lost?: Lost): FlightThunk =>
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
    const site = before?.site ?? presentPortal();
    const booking = { locatorkey, cid, flights, site, sentAt, ...lost };
    sent.set(contract, { ...booking, standing, isHere });
    keptBookings.keep(contract, standing !== 'booked' ? booking : null, isHere());
  };

/** Whether a booking may still be made of which the service knows nothing. */
export const mayFollow =
  ({ locatorkey, cid }: ContractIds): FlightThunk<boolean> =>
  (_dispatch, getState) => {
    const lostAt = bookingLife(getState).sent.get(contractName(locatorkey, cid))?.lostAt;
    return lostAt !== undefined && mayBeAnswered(lostAt);
  };

const questions = ['CHANGEPRICE', 'UPSELLSOLDOUT', 'SIMILARBOOKING'];

/** What he has accepted already may reach the service late: a second yes could book twice. */
export const isAnswered =
  (message: string, booking: ContractIds): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const sent = bookingLife(getState).sent.get(contractName(booking.locatorkey, booking.cid));
    return questions.includes(message) && Boolean(sent?.isYes) && dispatch(mayFollow(booking));
  };

/**
 * What was sent before the app was started anew: nobody here knows how it ended. Who is there may be known only later, so
 * ask this each time.
 */
export const recallSent = (): FlightThunk<Promise<void>> => async (_dispatch, getState) => {
  const { sent, buyers } = bookingLife(getState);
  const isHere = notePerson();
  // He may have been known by no name when they were noted here, and have signed in again since.
  for (const [contract, booking] of await keptBookings.read()) {
    const known = sent.get(contract);
    if (known?.isHere()) continue;
    sent.set(contract, { site: presentPortal(), standing: 'unknown', ...known, ...booking, isHere });
  }
  for (const [contract, { sentAt, ...kept }] of await keptMethods.read()) {
    const known = buyers.get(contract);
    if (!known?.isHere()) buyers.set(contract, { ...known, ...kept, isHere });
  }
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
