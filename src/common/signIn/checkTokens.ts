/**
 * Hands the tokens of the person check to the attempts to sign in, one each: a token that came first waits for its
 * attempt, and an attempt that came first for its token.
 */
export function createCheckTokens() {
  let arrived: string | undefined;
  let hand: ((token: string) => void) | undefined;

  return {
    put(token: string): void {
      if (hand) hand(token);
      else arrived = token;
    },
    /** Resolves with nothing when the check stays silent for so long. */
    take(patienceMs: number): Promise<string | undefined> {
      const token = arrived;
      arrived = undefined;
      if (token) return Promise.resolve(token);
      return new Promise((resolve) => {
        const settle = (late?: string) => {
          clearTimeout(timer);
          hand = undefined;
          resolve(late);
        };
        const timer = setTimeout(settle, patienceMs);
        hand = settle;
      });
    },
  };
}
