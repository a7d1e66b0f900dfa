import { latestOnly } from '../../../common/latestOnly';
import { perStore } from '../../store/perStore';

/** The wait for a booking. */
export type WaitState = {
  /** Each step of the wait ends the one before it: its requests, pauses and answers. */
  readonly wait: ReturnType<typeof latestOnly>;
  /** Ends when the price that the traveller is asked to accept holds all that was chosen. */
  newPrice: Promise<unknown> | null;
};

export const waitState = perStore<WaitState>(() => ({
  wait: latestOnly(),
  newPrice: null,
}));
