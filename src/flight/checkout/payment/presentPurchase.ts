import type { FlightState } from '../../store';
import { perStore } from '../../store/perStore';
import type { Purchase } from './purchase';

type GetState = () => FlightState;

/** Loading payment data does not replace this state. */
export type PresentPurchase = {
  /** Current attempt to book, rebook or replace a card, from the press on the button until the response. */
  unanswered: Promise<unknown> | null;
  /** Current or most recent purchase. */
  purchase: Purchase | null;
  /** Price next to the book button when it was pressed. The purchase starts later, after the form was validated. */
  pressedSum: number | null;
};

export const presentPurchase = perStore<PresentPurchase>(() => ({
  unanswered: null,
  purchase: null,
  pressedSum: null,
}));

/**
 * Runs one attempt at a time. Resolves to undefined without sending anything if another attempt has no response yet.
 */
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
