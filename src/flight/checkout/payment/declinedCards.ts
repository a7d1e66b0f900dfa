import { perStore } from '../../store/perStore';
import type { Unpaid } from '../outcome/cardsWanted';

/** Bookings whose card was declined. */
export type DeclinedCards = {
  /** Bookings that still need another card, by their number. */
  readonly unpaid: Map<string, Unpaid>;
  /** The booking for which another card was sent, without an answer. It may have been sent from another phone. */
  cardInDoubt: string | null;
};

export const declinedCards = perStore<DeclinedCards>(() => ({
  unpaid: new Map(),
  cardInDoubt: null,
}));
