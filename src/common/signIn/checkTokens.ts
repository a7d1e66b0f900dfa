/** Matches reCAPTCHA tokens with sign-in attempts, one token per attempt. Whichever comes first waits for the other. */
export function createCheckTokens() {
  let arrived: string | undefined;
  let deliver: ((token: string) => void) | undefined;

  return {
    put(token: string): void {
      if (deliver) deliver(token);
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
          deliver = undefined;
          resolve(late);
        };
        const timer = setTimeout(settle, patienceMs);
        deliver = settle;
      });
    },
  };
}
