import { notePerson } from '../../common/person';
import { presentPortal } from '../../common/tables/portals';
import type { FlightState, FlightThunk } from '../store';
import { perStore } from '../store/perStore';
import { forAWeek, keptByContract } from './keptByContract';
import type { Unpaid } from './outcome/cardsWanted';
import type { MethodCode } from './payment/bookRequest';
import type { Purchase } from './payment/purchase';
import type { SentCheckout } from './payment/sentPurchases';

// What is remembered of contracts that were sent to be booked. Each has two records, as they end at different times:
// - the booking, how it stands (`sentBookings.ts`): until it is refused, or asks the traveller something, so that the next
//   attempt begins afresh
// - the purchase, who pays for what and how (`sentPurchases.ts`): until its card is accepted. What was sent from another
//   phone has none here.

/** Nobody knows what became of a booking whose answer was lost, or whose wait has ended without an outcome. */
export type Standing = 'running' | 'unknown' | 'booked';

export type ContractIds = { locatorkey?: string | null; cid?: number | string | null };

/** How a booking stands. It keeps the same flights from being booked twice. */
export type SentBooking = ContractIds & {
  /** A new search gives the same flights under another contract. */
  flights: string;
  standing: Standing;
  /** Where it was sent: no other site can tell how it stands. */
  site: number;
  /** Whether the traveller who sent it is there. */
  isHere: () => boolean;
  sentAt: number;
  /**
   * When it was sent, until it is answered, or when its answer was lost. The service may hear of it a little later than it
   * is asked.
   */
  lostAt?: number;
  /** The unanswered request accepted a new price, or a similar booking: the service asks until it hears of it. */
  isAcceptance?: boolean;
};

/**
 * Who sent a contract last, by which way to pay, and what was bought. A new price is paid in the same way, and another
 * card for a declined one pays what was sent.
 */
export type SentPurchase = {
  /** Missing where it was booked on another phone. */
  method?: MethodCode;
  /** On another try the service would charge this traveller again. */
  isHere: () => boolean;
  /** Older versions of the app kept neither of these two. */
  site?: number;
  sent?: SentCheckout;
  /** Another card was sent for it and not refused: before the next one, the service is asked whether it was taken. */
  isCardInDoubt?: boolean;
  /** For how much protection was added while it was being booked. It is there until that is sold, or told as not bought. */
  protectionPrice?: number;
  /** Set with it once the traveller has heard how the booking ended, or what it asks. */
  isEndTold?: boolean;
  /** The checkout as it stood, and its points. After a new start of the app both are missing. */
  checkout?: Purchase['checkout'];
  points?: Purchase['points'];
};

export const sentContracts = perStore(() => ({
  bookings: new Map<string, SentBooking>(),
  purchases: new Map<string, SentPurchase>(),
  /** Bookings that still need another card, by their number. */
  unpaid: new Map<string, Unpaid>(),
}));

/** Whether a contract is booked, or may be. */
export const isSent = (getState: () => FlightState, contract: string): boolean =>
  sentContracts(getState).bookings.has(contract);

type KeptBooking = Pick<SentBooking, 'locatorkey' | 'cid' | 'flights' | 'sentAt' | 'lostAt'> & {
  /** Older versions did not keep it. */
  site?: number;
  /** What is called `isAcceptance` here. */
  isYes?: boolean;
};

/**
 * On the device: flights, and neither a person nor a card. Without them a traveller who starts the app again could book
 * the same flights twice.
 */
export const keptBookings = keptByContract<KeptBooking>('sentBookings');

type KeptPurchase = Omit<SentPurchase, 'isHere' | 'checkout' | 'points'> & { sentAt: number };

/** On the device as well. No airline holds an unpaid seat for more than a week. */
export const keptPurchases = keptByContract<KeptPurchase>('bookingMethods', forAWeek);

/**
 * Reads from the device what was sent before a new start of the app; how it ended is unknown. Call it before each use:
 * a member may be recognised only some time after the start.
 */
export const readSentContracts = (): FlightThunk<Promise<void>> => async (_dispatch, getState) => {
  const { bookings, purchases } = sentContracts(getState);
  const isHere = notePerson();
  // The traveller may have signed in since they were noted here.
  for (const [contract, { isYes: isAcceptance, ...booking }] of await keptBookings.read()) {
    const known = bookings.get(contract);
    if (known?.isHere()) continue;
    bookings.set(contract, {
      site: presentPortal(),
      standing: 'unknown',
      ...known,
      ...booking,
      isAcceptance,
      isHere,
    });
  }
  for (const [contract, { sentAt, ...kept }] of await keptPurchases.read()) {
    const known = purchases.get(contract);
    if (!known?.isHere()) purchases.set(contract, { ...known, ...kept, isHere });
  }
};
