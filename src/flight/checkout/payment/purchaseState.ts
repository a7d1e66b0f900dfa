import type { FlightState } from '../../store';
import { perStore } from '../../store/perStore';
import type { Purchase } from './purchase';

type GetState = () => FlightState;

/** Kept outside the store, so that loading payment data does not replace it. */
export type PurchaseState = {
  /** Current attempt to book, rebook or replace a card, from the press on the button until the response. */
  runningAttempt: Promise<unknown> | null;
  /** Current or most recent purchase. */
  purchase: Purchase | null;
  /** Price next to the book button when it was pressed. The purchase starts later, after the form was validated. */
  pressedPrice: number | null;
};

export const purchaseState = perStore<PurchaseState>(() => ({
  runningAttempt: null,
  purchase: null,
  pressedPrice: null,
}));

/**
 * Runs one attempt at a time. Resolves to undefined without sending anything if another attempt has no response yet.
 */
export async function runOneAttempt<Answer>(
  getState: GetState,
  attempt: () => Promise<Answer>,
): Promise<Answer | undefined> {
  const current = purchaseState(getState);
  if (current.runningAttempt) return undefined;
  const answer = attempt();
  current.runningAttempt = answer;
  try {
    return await answer;
  } finally {
    current.runningAttempt = null;
  }
}
