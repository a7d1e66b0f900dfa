import { latestOnly } from '../../../common/async/latestOnly';
import { perStore } from '../../store/perStore';

export type WaitState = {
  /** Steps of the wait page. Starting one cancels the previous one, with its requests, pauses and responses. */
  readonly wait: ReturnType<typeof latestOnly>;
  /** Settles once the new price that the traveller is asked to accept includes everything that was selected. */
  newPrice: Promise<unknown> | null;
};

export const waitState = perStore<WaitState>(() => ({
  wait: latestOnly(),
  newPrice: null,
}));
