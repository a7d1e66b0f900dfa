export type LatestCall = {
  /** Goes with the request's settings, so that a newer call ends the request. */
  signal: AbortSignal;
  /** False once a newer call has started: what this one brings is then to be dropped. */
  isLatest: () => boolean;
};

/** The newest call wins: each `start` ends the call before it. A service keeps one handle for each kind of request. */
export function latestOnly() {
  let latest: AbortController | undefined;

  function cancel(): void {
    latest?.abort();
    latest = undefined;
  }

  return {
    start(): LatestCall {
      cancel();
      const call = new AbortController();
      latest = call;
      return { signal: call.signal, isLatest: () => latest === call };
    },
    cancel,
  };
}
