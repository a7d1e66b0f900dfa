import { latestOnly } from './latestOnly';

type PollSettings<Answer> = {
  /** Whether to ask again after this answer. */
  isOpen(answer: Answer): boolean;
  /** Before each repeat, in milliseconds. */
  pauseMs?: number;
  /** Before the first request. */
  firstPauseMs?: number;
  /** A failed request is asked again, where otherwise it ends the run with its failure. */
  outlivesFailures?: boolean;
};

/** A service that refuses at once must not be asked in a tight loop. */
const SHORTEST_PAUSE_AFTER_FAILURE_MS = 1000;

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Asks again while the answer leaves the matter open. A newer run ends the older one. */
export function createPoll<Answer>(settings: PollSettings<Answer>) {
  const { isOpen, pauseMs = 0, firstPauseMs = 0, outlivesFailures = false } = settings;
  const runs = latestOnly();

  return {
    /**
     * Resolves with the answer that settles the matter, or with nothing once a newer run or `stop` has ended this
     * one. `onOpen` hears of the answers before it.
     */
    async start(
      request: (signal: AbortSignal) => Promise<Answer>,
      onOpen?: (answer: Answer) => void,
    ): Promise<Answer | undefined> {
      const { signal, isLatest } = runs.start();
      let pause = firstPauseMs;
      while (isLatest()) {
        if (pause) await wait(pause);
        if (!isLatest()) break;
        try {
          const answer = await request(signal);
          if (!isLatest()) break;
          if (!isOpen(answer)) return answer;
          onOpen?.(answer);
          pause = pauseMs;
        } catch (error) {
          if (!isLatest()) break;
          if (!outlivesFailures) throw error;
          pause = Math.max(pauseMs, SHORTEST_PAUSE_AFTER_FAILURE_MS);
        }
      }
      return undefined;
    },
    stop: runs.cancel,
  };
}
