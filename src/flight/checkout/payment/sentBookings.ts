import { notePerson } from '../../../common/person';
import { presentPortal } from '../../../common/tables/portals';
import { mayBeAnswered, mayStillRun } from '../../../common/unansweredPurchase';
import type { FlightState, FlightThunk } from '../../store';
import { selectContract } from '../../store/payment/paymentSelectors';
import { contractName, presentContract } from '../contractNames';
import { sentContracts } from '../sentContracts';
import type { MethodCode } from './bookRequest';
import { keptBookings, keptPurchases } from './keptBookings';

/** Nobody knows what became of a booking whose answer was lost, or whose wait has ended without an outcome. */
export type Standing = 'running' | 'unknown' | 'booked';

export type ContractIds = { locatorkey?: string | null; cid?: number | string | null };

export type SentBooking = ContractIds & {
  /** A new search gives the same flights under another contract. */
  flights: string;
  standing: Standing;
  /** Where it was sent: no other site can tell how it stands. */
  site: number;
  /** Whether the traveller who sent it is there. */
  isHere: () => boolean;
  sentAt: number;
  /** When its answer was lost. The service may hear of it a little later than it is asked. */
  lostAt?: number;
  /** The lost request accepted a new price, or a similar booking: the service asks until it hears of it. */
  isAcceptance?: boolean;
};

type LostAnswer = Pick<SentBooking, 'lostAt' | 'isAcceptance'>;

function flightsOf(state: FlightState): string {
  const flights = selectContract(state)?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  return flights
    .map(({ AirlineCode, FlightNumber, departDate }) => `${AirlineCode}${FlightNumber}@${departDate}`)
    .join();
}

/** Whether a contract was last sent by a former member. */
export const isOfFormerBuyer =
  (locatorKey: unknown, id: unknown): FlightThunk<boolean> =>
  (_dispatch, getState) =>
    sentContracts(getState).buyers.get(contractName(locatorKey, id))?.isHere() === false;

/**
 * Notes how a booking stands. Without a standing it is forgotten: it was refused, or waits for an answer of the
 * traveller.
 */
export const noteStanding =
  ({ locatorkey, cid }: ContractIds, standing: Standing | null, lost?: LostAnswer): FlightThunk =>
  (_dispatch, getState) => {
    const { sent } = sentContracts(getState);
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
    const { isAcceptance, lostAt } = lost ?? {};
    const booking = { locatorkey, cid, flights, site, sentAt, lostAt };
    sent.set(contract, { ...booking, isAcceptance, standing, isHere });
    keptBookings.keep(contract, standing !== 'booked' ? { ...booking, isYes: isAcceptance } : null, isHere());
  };

/** Whether a booking may still be made of which the service knows nothing. */
export const mayStillBeMade =
  ({ locatorkey, cid }: ContractIds): FlightThunk<boolean> =>
  (_dispatch, getState) => {
    const lostAt = sentContracts(getState).sent.get(contractName(locatorkey, cid))?.lostAt;
    return lostAt !== undefined && mayBeAnswered(lostAt);
  };

const questions = ['CHANGEPRICE', 'UPSELLSOLDOUT', 'SIMILARBOOKING'];

/** The acceptance may reach the service late: accepting again could book twice. */
export const isAcceptanceSent =
  (message: string, booking: ContractIds): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const sent = sentContracts(getState).sent.get(contractName(booking.locatorkey, booking.cid));
    return questions.includes(message) && Boolean(sent?.isAcceptance) && dispatch(mayStillBeMade(booking));
  };

/**
 * Reads from the device what was sent before a new start of the app; how it ended is unknown. Call it before each use:
 * a member may be recognised only some time after the start.
 */
export const readSentBookings = (): FlightThunk<Promise<void>> => async (_dispatch, getState) => {
  const { sent, buyers } = sentContracts(getState);
  const isHere = notePerson();
  // The traveller may have signed in since they were noted here.
  for (const [contract, { isYes: isAcceptance, ...booking }] of await keptBookings.read()) {
    const known = sent.get(contract);
    if (known?.isHere()) continue;
    sent.set(contract, {
      site: presentPortal(),
      standing: 'unknown',
      ...known,
      ...booking,
      isAcceptance,
      isHere,
    });
  }
  for (const [contract, { sentAt, ...kept }] of await keptPurchases.read()) {
    const known = buyers.get(contract);
    if (!known?.isHere()) buyers.set(contract, { ...known, ...kept, isHere });
  }
};

/** How a contract was paid that was sent to be booked, also before the app was started anew. */
export const paidBy =
  ({ locatorkey, cid }: ContractIds): FlightThunk<Promise<MethodCode | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(readSentBookings());
    return sentContracts(getState).buyers.get(contractName(locatorkey, cid))?.method;
  };

/**
 * The earlier booking that keeps the present fare from being booked: its own, or one of the same flights that may still
 * be made. Those of a former member don't count: their wait would show that member's card.
 */
export const blockingBooking = (): FlightThunk<SentBooking | undefined> => (_dispatch, getState) => {
  const { sent } = sentContracts(getState);
  const own = sent.get(presentContract(getState()));
  if (own) return own;
  const flights = flightsOf(getState());
  const isBlocking = (one: SentBooking) =>
    one.flights === flights && one.standing !== 'booked' && one.isHere() && mayStillRun(one.sentAt);
  return flights ? [...sent.values()].find(isBlocking) : undefined;
};

/** Bookings that were sent and whose outcome is not known yet. */
export const openBookings = (): FlightThunk<SentBooking[]> => (_dispatch, getState) =>
  [...sentContracts(getState).sent.values()].filter(
    ({ standing, isHere, sentAt }) => standing !== 'booked' && isHere() && mayStillRun(sentAt),
  );

export const isOutcomeOpen = (): FlightThunk<boolean> => (dispatch) => dispatch(openBookings()).length > 0;
