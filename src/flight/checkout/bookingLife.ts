import { latestOnly } from '../../common/latestOnly';
import type { FlightState } from '../store';
import { perStore } from '../store/perStore';
import type { Bought } from './extras/boughtExtras';
import type { Unpaid } from './outcome/cardsWanted';
import type { KeptPurchase } from './payment/keptBookings';
import type { Purchase } from './payment/purchase';
import type { SentBooking } from './payment/sentBookings';

type GetState = () => FlightState;

/**
 * Where the booking of a store stands, beside what the store itself tells. No load of payment data replaces it, and
 * another store starts afresh.
 *
 *     ready → purchase (open, approved, sent) → waiting → asked (new price, similar booking) → ended
 */
export type BookingLife = {
  /** The attempt under way: from the press to the answer to a booking, a rebooking or a change of card. */
  unanswered: Promise<unknown> | null;
  /** What was sent to be booked, by contract, until it is known not to be. */
  readonly sent: Map<string, SentBooking>;
  /**
   * Who sent a contract last, how he pays and what he bought: the service would charge him again, whoever asks. The checkout
   * itself is gone after a new start of the app.
   */
  readonly buyers: Map<
    string,
    Omit<KeptPurchase, 'sentAt'> & Partial<Pick<Purchase, 'checkout' | 'points'>> & { isHere: () => boolean }
  >;
  /** Who took a code off a contract, or had the promised one tried there: none is put on it without his press. */
  readonly codesSettled: Map<string, () => boolean>;
  /** The code that was tried last is the promised one, which nobody has typed. */
  isCodePromised: boolean;
  /** What is being bought, or was bought last. */
  purchase: Purchase | null;
  /** The sum beside the book button when it was pressed: a form is checked before its purchase begins. */
  pressedSum: number | null;
  /** Bookings whose declined card is not replaced yet, by their number. */
  readonly unpaid: Map<string, Unpaid>;
  /** The booking that was given another card without an answer. */
  cardInDoubt: string | null;
  /** Ends when the price that the traveller is asked to accept holds all that he has chosen. */
  newPrice: Promise<unknown> | null;
  /** What was bought beside a fare that has sold out since, or beside an upgrade that has. */
  extrasBefore: Bought;
  /** The bags and seats that went with a brand of the present fare. */
  lostWithBrand: Bought & { contract: string };
  /** What points paid of the fare when he last gave them, before an upgrade raised it. */
  pointsGiven: { amount: number; isHere: () => boolean } | null;
  /** Where each gift card was sent to, by its number in capitals: the service asks for it with each use. */
  readonly giftCards: Map<string, string>;
  /** Ends when all that the traveller has asked for is in the price. */
  repriced: Promise<unknown> | null;
  /** The last of those changes that follow each other. */
  priceChange: Promise<unknown> | null;
  /**
   * A change of the price got no answer: only the service knows which brand, code and price count now ("unknown"). What it
   * told later made another total, which the traveller may not have seen ("unseen").
   */
  priceDoubt: 'unknown' | 'unseen' | null;
  /** How many times a fare was loaded. Its brand may be another one each time. */
  fareLoads: number;
  /** The service has not told what add-ons cost at the present price and address. */
  areOffersOld: boolean;
  /** Stores what is typed into the open payment form; set by the page that holds the forms while it is open. */
  keepTyped: (() => void) | null;
  /** What was typed into a payment form in place of the first traveller's e-mail address, for one fare. */
  typedEmail: { email: string; insteadOf: string; locatorkey: unknown } | null;
  /** The e-mail address with which no booking could be made. */
  refusedEmail: string | null;
  /** For whom and for which contract saved cards were asked last. */
  cardsAskedFor: string;
  /** Each step of the wait ends the one before it: its requests, pauses and answers. */
  readonly wait: ReturnType<typeof latestOnly>;
};

export const bookingLife = perStore<BookingLife>(() => ({
  unanswered: null,
  sent: new Map(),
  buyers: new Map(),
  codesSettled: new Map(),
  isCodePromised: false,
  purchase: null,
  pressedSum: null,
  unpaid: new Map(),
  cardInDoubt: null,
  newPrice: null,
  extrasBefore: { names: [], code: null },
  lostWithBrand: { contract: '', names: [], code: null },
  pointsGiven: null,
  giftCards: new Map(),
  repriced: null,
  priceChange: null,
  priceDoubt: null,
  fareLoads: 0,
  areOffersOld: false,
  keepTyped: null,
  typedEmail: null,
  refusedEmail: null,
  cardsAskedFor: '',
  wait: latestOnly(),
}));

/** One attempt at a time: while one is unanswered, nothing else goes out and the call gives nothing. */
export async function sendOnce<Answer>(
  getState: GetState,
  attempt: () => Promise<Answer>,
): Promise<Answer | undefined> {
  const life = bookingLife(getState);
  if (life.unanswered) return undefined;
  const answer = attempt();
  life.unanswered = answer;
  try {
    return await answer;
  } finally {
    life.unanswered = null;
  }
}

/** Notes a change of the price that a service makes, such as a promo code: a press on the book button waits for it. */
export function noteRepricing<Answer>(getState: GetState, change: Promise<Answer>): Promise<Answer> {
  const life = bookingLife(getState);
  life.repriced = Promise.allSettled([life.repriced, change]);
  return change;
}

/** One change of the price may bring another, as a code does whose price has other add-ons. */
export async function waitForPrices(life: BookingLife): Promise<void> {
  for (let change = life.repriced; change; change = life.repriced === change ? null : life.repriced)
    await change;
}
