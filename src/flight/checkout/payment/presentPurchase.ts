import type { FlightState } from '../../store';
import { perStore } from '../../store/perStore';
import type { Purchase } from './purchase';

type GetState = () => FlightState;

/** What is being bought, and whether it is answered. No load of payment data replaces it. */
export type PresentPurchase = {
  /** The attempt under way: from the press to the answer to a booking, a rebooking or a change of card. */
  unanswered: Promise<unknown> | null;
  /** What is being bought, or was bought last. */
  purchase: Purchase | null;
  /** The sum beside the book button when it was pressed: a form is checked before its purchase begins. */
  pressedSum: number | null;
};

export const presentPurchase = perStore<PresentPurchase>(() => ({
  unanswered: null,
  purchase: null,
  pressedSum: null,
}));

/** One attempt at a time: while one is unanswered, nothing else goes out and the call gives nothing. */
export async function sendOnce<Answer>(
  getState: GetState,
  attempt: () => Promise<Answer>,
): Promise<Answer | undefined> {
  const present = presentPurchase(getState);
  if (present.unanswered) return undefined;
  const answer = attempt();
  present.unanswered = answer;
  try {
    return await answer;
  } finally {
    present.unanswered = null;
  }
}
