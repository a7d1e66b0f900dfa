import { latestOnly } from '../../common/latestOnly';
import type { FlightState } from '../store';
import { type BookingMidScreenData, selectMidScreen } from '../store/bookingMidScreen';
import { selectPayment } from '../store/payment/paymentSelectors';
import type { NotedPurchase } from './payment/purchaseNote';

type GetState = () => FlightState;

/**
 * Where the booking of a store stands, beside what the store itself tells. No load of payment data replaces it, and
 * another store starts afresh.
 *
 *     ready → paying (wallet or lender open) → sent → waiting → asked (new price, similar booking) → ended
 */
export type BookingLife = {
  /** A booking, a rebooking or a change of card that was sent and has no answer yet. */
  unanswered: Promise<unknown> | null;
  /** Contracts of which nobody knows yet whether they are booked: whoever books one asks first. */
  readonly unknown: Set<string>;
  /** What was shown when a wallet or a lender was opened. */
  noted: NotedPurchase | null;
  /** When a wallet of the phone was opened last; 0 once it has answered. */
  walletOpenedAt: number;
  /** The wallet's answer that waits for an address accepts a changed price. */
  isWalletRebook: boolean;
  /** Ends when the price that the traveller is asked to accept holds all that he has chosen. */
  newPrice: Promise<unknown> | null;
  /** What the total was on the screen when the book button was pressed last. */
  shownTotal: number | null;
  /** Ends when all that the traveller has asked for is in the price. */
  repriced: Promise<unknown> | null;
  /** Stores what is typed into the open payment form; set by the page that holds the forms while it is open. */
  keepTyped: (() => void) | null;
  /** What was typed into a payment form in place of the first traveller's e-mail address, for one fare. */
  typedEmail: { email: string; insteadOf: string; locatorkey: unknown } | null;
  /** For whom and for which contract saved cards were asked last. */
  cardsAskedFor: string;
  /** Each step of the wait ends the one before it: its requests, pauses and answers. */
  readonly wait: ReturnType<typeof latestOnly>;
};

const lives = new WeakMap<GetState, BookingLife>();

export function bookingLife(getState: GetState): BookingLife {
  let life = lives.get(getState);
  if (!life) {
    life = {
      unanswered: null,
      unknown: new Set(),
      noted: null,
      walletOpenedAt: 0,
      isWalletRebook: false,
      newPrice: null,
      shownTotal: null,
      repriced: null,
      keepTyped: null,
      typedEmail: null,
      cardsAskedFor: '',
      wait: latestOnly(),
    };
    lives.set(getState, life);
  }
  return life;
}

/** Names a contract. Ids come as numbers and as text. */
export const contractName = (locatorKey: unknown, id: unknown): string =>
  `${locatorKey}/${Number.parseInt(String(id), 10)}`;

export const presentContract = (state: FlightState): string => {
  const { locatorkey, cid } = selectPayment(state);
  return contractName(locatorkey, cid);
};

/** Sends one thing at a time: while something is unanswered, nothing else goes out and the call gives nothing. */
export async function sendOnce<Answer>(
  getState: GetState,
  send: () => Promise<Answer>,
): Promise<Answer | undefined> {
  const life = bookingLife(getState);
  if (life.unanswered) return undefined;
  const answer = send();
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

const underWay = ['NONE', 'INPROGRESS', 'RECOMMENDVERIFICATION', 'PROCESSCARDINAL', 'SUCCESS', 'COMPLETE'];

const isWaitOf = ({ locatorkey, cid }: BookingMidScreenData, contract: string) =>
  Boolean(locatorkey) && contractName(locatorkey, cid) === contract;

/** Whether the contract is booked, or its booking still runs. */
export function isUnderWay(state: FlightState, contract: string): boolean {
  const shown = selectMidScreen(state);
  return isWaitOf(shown, contract) && underWay.includes(shown.bookingStatus ?? '');
}
