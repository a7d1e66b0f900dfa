export type LatestCall = {
  /** Pass it to the request, so that a newer call aborts it. */
  signal: AbortSignal;
  /** False once a newer call has started. The result of this one must then be ignored. */
  isLatest: () => boolean;
};

/** Lets only the latest call win: each `start` aborts the previous call. Create one for each kind of request. */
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
