import { rememberPerson } from '../../common/person';
import { currentPortal } from '../../common/tables/portals';
import type { FlightState, FlightThunk } from '../store';
import { perStore } from '../store/perStore';
import { isWithinWeek, keptByContract } from './keptByContract';
import type { UnpaidBooking } from './outcome/unpaidBookings';
import type { MethodCode } from './payment/bookRequest';
import type { Purchase } from './payment/purchase';
import type { SentCheckout } from './payment/sentPurchases';

// Contracts that were sent to be booked. Each has two records, because they end at different times:
// - the booking (`sentBookings.ts`): until it is refused or asks the traveller something, so the next attempt starts
//   afresh
// - the purchase, i.e. who pays for what and how (`sentPurchases.ts`): until its card is accepted
// A booking made on another phone has a purchase here only if something later, such as a new card, was recorded.

/**
 * Status of a sent booking. `unknown`: the request is unanswered, its response was lost, the app was restarted, or the
 * wait page ended without an outcome.
 */
export type SentBookingStatus = 'running' | 'unknown' | 'booked';

export type ContractIds = { locatorkey?: string | null; cid?: number | string | null };

/** Prevents the same flights from being booked twice. */
export type SentBooking = ContractIds & {
  /** Flights of the booking. A new search returns the same flights under another contract. */
  flights: string;
  status: SentBookingStatus;
  /** Portal where the booking was sent. No other site can return its status. */
  site: number;
  /** True while the traveller who sent the booking is the current one. */
  isSameTraveller: () => boolean;
  sentAt: number;
  /**
   * Time when the unanswered request was sent or, later, when its response was lost. For a while after that, the
   * service may not know the booking yet.
   */
  lostAt?: number;
  /**
   * The unanswered request accepted a new price or a similar booking. The service repeats its question until that
   * request arrives.
   */
  isAcceptance?: boolean;
};

/**
 * Who last sent a contract, with which payment method, and what was bought. A new price is paid with the same method. A
 * card that replaces a declined one pays for what was sent.
 */
export type SentPurchase = {
  /** Missing if the booking was made on another phone. */
  method?: MethodCode;
  /**
   * True while the buyer is the current traveller. No one else may repeat the purchase, because the service would
   * charge the buyer again.
   */
  isSameTraveller: () => boolean;
  /** Older versions of the app saved neither `site` nor `sent`. */
  site?: number;
  sent?: SentCheckout;
  /**
   * A replacement card was sent and not refused. Before the next card is sent, the service is asked whether this one
   * was accepted.
   */
  isCardInDoubt?: boolean;
  /**
   * Price of protection that was added while the booking was being made. Removed once the protection is sold or
   * reported as not bought.
   */
  protectionPrice?: number;
  /** Set if protection was added and the traveller has been told the outcome of the booking, or its question. */
  isEndTold?: boolean;
  /** The checkout as it was sent, and its points. Both are missing after an app restart. */
  checkout?: Purchase['checkout'];
  points?: Purchase['points'];
};

export const sentContracts = perStore(() => ({
  bookings: new Map<string, SentBooking>(),
  purchases: new Map<string, SentPurchase>(),
  /** Bookings that still need another card, by booking number. */
  unpaid: new Map<string, UnpaidBooking>(),
}));

/** True if a contract is booked, or may be. */
export const isSent = (getState: () => FlightState, contract: string): boolean =>
  sentContracts(getState).bookings.has(contract);

type KeptBooking = Pick<SentBooking, 'locatorkey' | 'cid' | 'flights' | 'sentAt' | 'lostAt'> & {
  /** Missing in bookings saved by older versions. */
  site?: number;
  /** Stored name of `isAcceptance`. */
  isYes?: boolean;
};

/**
 * Bookings stored on the device, without names or card data. They prevent a traveller who restarts the app from booking
 * the same flights twice.
 */
export const keptBookings = keptByContract<KeptBooking>('sentBookings');

type KeptPurchase = Omit<SentPurchase, 'isSameTraveller' | 'checkout' | 'points'> & { sentAt: number };

/** Purchases stored on the device for a week, because no airline holds an unpaid seat for longer. */
export const keptPurchases = keptByContract<KeptPurchase>('bookingMethods', isWithinWeek);

/**
 * Loads what was sent before an app restart, with an unknown outcome. Call this before each use, because a member may
 * be recognised only some time after the start.
 */
export const readSentContracts = (): FlightThunk<Promise<void>> => async (_dispatch, getState) => {
  const { bookings, purchases } = sentContracts(getState);
  const isSameTraveller = rememberPerson();
  // An entry recorded before the traveller signed in may not count as theirs any more, so it is renewed.
  for (const [contract, { isYes: isAcceptance, ...booking }] of await keptBookings.read()) {
    const known = bookings.get(contract);
    if (known?.isSameTraveller()) continue;
    bookings.set(contract, {
      site: currentPortal(),
      status: 'unknown',
      ...known,
      ...booking,
      isAcceptance,
      isSameTraveller,
    });
  }
  for (const [contract, { sentAt, ...purchase }] of await keptPurchases.read()) {
    const known = purchases.get(contract);
    if (!known?.isSameTraveller()) purchases.set(contract, { ...known, ...purchase, isSameTraveller });
  }
};
