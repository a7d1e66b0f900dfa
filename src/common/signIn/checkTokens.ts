/** Matches reCAPTCHA tokens with sign-in attempts, one token per attempt. Whichever comes first waits for the other. */
export function createCheckTokens() {
  let arrived: string | undefined;
  let hand: ((token: string) => void) | undefined;

  return {
    put(token: string): void {
      if (hand) hand(token);
      else arrived = token;
    },
    /** Resolves to undefined if no token arrives in time. */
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
