import axios, { type CancelToken, type CancelTokenSource } from 'axios';

export type LatestCall = {
  /** Goes with the request's settings, so that a newer call ends the request. */
  cancelToken: CancelToken;
  /** False once a newer call has started: what this one brings is then to be dropped. */
  isLatest: () => boolean;
};

/**
 * The newest call wins: each `start` cancels the call before it, whose request fails with the given reason as its
 * message. A service keeps one handle for each kind of request.
 */
export function latestOnly(reason?: unknown) {
  let latest: CancelTokenSource | undefined;

  function cancel(): void {
    // The library types the reason as text but hands on whatever it is given.
    latest?.cancel(reason as string | undefined);
    latest = undefined;
  }

  return {
    start(): LatestCall {
      cancel();
      const source = axios.CancelToken.source();
      latest = source;
      return { cancelToken: source.token, isLatest: () => latest === source };
    },
    cancel,
  };
}
